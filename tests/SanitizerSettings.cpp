// How the sanitizers treat other people's libraries. Every sanitized program is linked with this file.

// The address sanitizer guesses where a library that is loaded late keeps its thread-local data, and a wrong guess crashes the search for leaks.
extern "C" const char* __asan_default_options() {
    return "intercept_tls_get_addr=0:print_suppressions=0";
}

// A streaming library that FFmpeg brings along never frees what it allocates while it is loaded; D-Bus forgets a buffer when
// there is a screen and no session; Debian 13's graphics driver forgets parts of a shader.
extern "C" const char* __lsan_default_suppressions() {
    return "leak:libsrt-\nleak:libdbus\nleak:libgallium";
}

// The tests' server and the graphics driver without a card are built without the thread sanitizer, which therefore can't see how
// their threads agree.
extern "C" const char* __tsan_default_suppressions() {
    return "race:libcpp-httplib\nrace:swrast_dri\nrace:libgallium";
}
