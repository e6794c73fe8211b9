// wyvernholt [--headless] [--size 720x1280] [--home FOLDER] [--assets FOLDER] [--script FILE]
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <iterator>
#include <string>

#include "desktop/Program.h"
#include "desktop/Script.h"

namespace {

std::string dataFolder() {
    if (const char* folder = std::getenv("XDG_DATA_HOME")) return std::string(folder) + "/wyvernholt";
    const char* home = std::getenv("HOME");
    return std::string(home ? home : ".") + "/.local/share/wyvernholt";
}

int usage() {
    std::cerr
        << "wyvernholt [--headless] [--size 720x1280] [--home FOLDER] [--assets FOLDER] [--script FILE]\n";
    return 2;
}

}  // namespace

int main(int count, char** arguments) {
    ProgramOptions options;
    options.home = dataFolder();
    options.assets = ASSET_ROOT;
    std::string scriptFile;
    for (int i = 1; i < count; ++i) {
        const std::string name = arguments[i];
        if (name == "--headless") {
            options.headless = true;
            continue;
        }
        if (++i >= count) return usage();
        const std::string value = arguments[i];
        if (name == "--size") {
            const int numbers =
                std::sscanf(value.c_str(), "%fx%f", &options.size.width, &options.size.height);
            if (numbers != 2 || options.size.width < 1 || options.size.height < 1) return usage();
        } else if (name == "--home") {
            options.home = std::filesystem::absolute(value).string();
        } else if (name == "--assets") {
            options.assets = std::filesystem::absolute(value).string();
        } else if (name == "--script") {
            scriptFile = value;
        } else {
            return usage();
        }
    }
    std::ifstream file(scriptFile);
    if (!scriptFile.empty() && !file) {
        std::cerr << "Can't read " << scriptFile << "\n";
        return 2;
    }
    if (options.headless) {
        setenv("SDL_VIDEODRIVER", "offscreen", 0);
        setenv("SDL_AUDIODRIVER", "dummy", 0);
    }

    Program program(options);
    if (!program.start()) return 1;
    if (scriptFile.empty()) {
        program.playToTheEnd();
        return 0;
    }
    const std::string script{std::istreambuf_iterator<char>(file), std::istreambuf_iterator<char>()};
    const std::string failure = Script::play(script, program);
    if (!failure.empty()) std::cerr << scriptFile << ", " << failure << "\n";
    return failure.empty() ? 0 : 1;
}
