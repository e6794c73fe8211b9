// An empty writable folder for one test, gone afterwards.
#pragma once

#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>
#include <string>

#include "engine/files/Files.h"

class WithTemporaryFolder : public testing::Test {
protected:
    WithTemporaryFolder() {
        std::string pattern = (std::filesystem::temp_directory_path() / "engine-services-XXXXXX").string();
        folder = std::string(mkdtemp(pattern.data())) + "/";
        engine::Files::setWritableFolder(folder);
    }
    ~WithTemporaryFolder() override { std::filesystem::remove_all(folder); }

    std::size_t fileCount() const {
        return static_cast<std::size_t>(std::distance(std::filesystem::directory_iterator(folder), {}));
    }

    std::string folder;
};
