// Suppresses standard output during its lifetime, because some libraries print messages there that would mix
// with the output for scripts.
#pragma once

#include <fcntl.h>
#include <unistd.h>

#include <cstdio>

namespace engine {

class QuietOutput {
public:
    QuietOutput() : original(dup(STDOUT_FILENO)) {
        if (original >= 0) sendTo(open("/dev/null", O_WRONLY));
    }
    ~QuietOutput() { sendTo(original); }
    QuietOutput(const QuietOutput&) = delete;
    QuietOutput& operator=(const QuietOutput&) = delete;

private:
    static void sendTo(int file) {
        if (file < 0) return;
        std::fflush(stdout);
        dup2(file, STDOUT_FILENO);
        close(file);
    }
    int original;
};

}  // namespace engine
