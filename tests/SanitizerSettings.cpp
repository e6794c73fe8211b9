// How the address sanitizer treats libraries that are loaded late. Every sanitized program is linked with this file.

// It guesses where such a library keeps its thread-local data, and a wrong guess crashes the search for leaks.
extern "C" const char* __asan_default_options() {
    return "intercept_tls_get_addr=0:print_suppressions=0";
}

// A streaming library that FFmpeg brings along never frees what it allocates while it is loaded.
extern "C" const char* __lsan_default_suppressions() {
    return "leak:libsrt-";
}
