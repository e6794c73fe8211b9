// Listens to the log, while it lives, for pictures, sounds, figures and fonts that aren't there or are broken. The game
// goes on without them; scripts and tests fail.
#pragma once

#include <mutex>
#include <string>

class MissingAssets {
public:
    MissingAssets();
    ~MissingAssets();
    MissingAssets(const MissingAssets&) = delete;
    MissingAssets& operator=(const MissingAssets&) = delete;

    std::string lines() const;

private:
    mutable std::mutex guard;  // workers write to the log too
    std::string heard;
};
