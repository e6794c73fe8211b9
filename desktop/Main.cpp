// wyvernholt [--headless] [--size 720x1280] [--home FOLDER] [--assets FOLDER] [--script FILE]
//
// "--size 720x1280+40" also sets ProgramOptions::inset, to 40.
#include <cstdlib>
#include <filesystem>
#include <iostream>
#include <optional>
#include <string>

#include "desktop/Program.h"
#include "desktop/ScreenSearch.h"
#include "desktop/Script.h"
#include "engine/draw/Textures.h"

namespace {

// Returns an empty text when the environment variable isn't set.
std::string folderIn(const char* variable) {
    const char* folder = std::getenv(variable);
    return folder ? folder : "";
}

std::string dataFolder() {
    if (const std::string folder = folderIn("XDG_DATA_HOME"); !folder.empty()) return folder + "/wyvernholt";
    const std::string home = folderIn("HOME");
    return (home.empty() ? "." : home) + "/.local/share/wyvernholt";
}

void printUsage(std::ostream& out) {
    out << "wyvernholt [--size 720x1280] [--home FOLDER] [--script FILE] [--headless] [--assets FOLDER]\n\n"
           "  --size      of the window, or of the pictures without one\n"
           "  --home      where your game lies, in the file scores.sqlite; otherwise "
        << dataFolder()
        << "\n"
           "  --script    plays the lines of a file, or with - those of the standard input "
           "(docs/scripts.md)\n"
           "  --headless  plays it without a window, as fast as the machine can\n"
           "  --assets    the folder with pictures, sounds and data; otherwise "
        << ASSET_ROOT << "\n";
}

int rejectArguments() {
    printUsage(std::cerr);
    return 2;
}

void showFailure(Program& program) {
    if (!program.hasStarted()) return;
    std::cout << "The screen shows:";
    for (const std::string& text : ScreenSearch::texts()) std::cout << " \"" << text << '"';
    if (Player(program).shot("failure.png").empty()) std::cout << "; see failure.png";
    std::cout << std::endl;
}

int playScript(const std::string& file, const ProgramOptions& options, char** arguments) {
    ScriptLines lines;
    if (!lines.open(file)) {
        std::cerr << "Can't read " << file << "\n";
        return 2;
    }
    std::optional<Program> program(options);
    Script script(lines, *program);
    if (const std::string failure = script.play(); !failure.empty()) {
        showFailure(*program);
        std::cerr << file << ", " << failure << "\n";
        return 1;
    }
    if (script.ending() == Script::Ending::none) return 0;
    if (script.ending() == Script::Ending::restart) program.reset();
    lines.restartProcess(arguments);
    std::cerr << "Can't start again\n";
    return 1;
}

}  // namespace

int main(int count, char** arguments) {
    ProgramOptions options;
    options.home = dataFolder();
    options.assets = ASSET_ROOT;
    std::string scriptFile;
    for (int i = 1; i < count; ++i) {
        const std::string name = arguments[i];
        if (name == "--help") {
            printUsage(std::cout);
            return 0;
        }
        if (name == "--headless") {
            options.headless = true;
            continue;
        }
        if (++i >= count) return rejectArguments();
        const std::string value = arguments[i];
        if (value.empty()) return rejectArguments();
        if (name == "--size") {
            const int numbers = std::sscanf(value.c_str(), "%fx%f+%f", &options.size.width,
                                            &options.size.height, &options.inset);
            if (numbers < 2 || options.size.width < 1 || options.size.height < 1) return rejectArguments();
        } else if (name == "--home") {
            options.home = std::filesystem::absolute(value).string();
        } else if (name == "--assets") {
            options.assets = std::filesystem::absolute(value).string();
        } else if (name == "--script") {
            scriptFile = value;
        } else {
            return rejectArguments();
        }
    }
    if (options.headless) {
        engine::Textures::setBackgroundDecoding(false);
        setenv("SDL_VIDEODRIVER", "offscreen", 0);
        setenv("SDL_AUDIODRIVER", "dummy", 0);
    }

    if (!scriptFile.empty()) return playScript(scriptFile, options, arguments);
    Program program(options);
    if (!program.start()) return 1;
    program.playToTheEnd();
    return 0;
}
