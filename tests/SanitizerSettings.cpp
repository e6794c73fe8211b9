// Sanitizer settings for third-party libraries. Linked into every sanitized program.

// The address sanitizer guesses where libraries loaded at run time keep thread-local data; a wrong guess
// crashes the leak check, so guessing is switched off.
extern "C" const char* __asan_default_options() {
    return "intercept_tls_get_addr=0:print_suppressions=0";
}

// A streaming library loaded by FFmpeg never frees its initial allocations; D-Bus leaks a buffer when there
// is a screen but no session; the software renderer (libgallium) leaks parts of its shaders; Mesa 26
// (libEGL_mesa) leaks a display that is still open when the program ends.
extern "C" const char* __lsan_default_suppressions() {
    return "leak:libsrt-\nleak:libdbus\nleak:libgallium\nleak:libEGL_mesa";
}

// The test server and the software renderer aren't built with the thread sanitizer, which therefore reports
// false data races in them.
extern "C" const char* __tsan_default_suppressions() {
    return "race:libcpp-httplib\nrace:swrast_dri\nrace:libgallium";
}
