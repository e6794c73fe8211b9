// An empty writable folder for one test, deleted afterwards.
#pragma once

#include <gtest/gtest.h>

#include "engine/files/Files.h"
#include "tests/TemporaryFolder.h"

class WithTemporaryFolder : public testing::Test {
protected:
    WithTemporaryFolder() { engine::Files::setWritableFolder(folder); }

    std::size_t fileCount() const {
        return static_cast<std::size_t>(std::distance(std::filesystem::directory_iterator(folder), {}));
    }

private:
    const TemporaryFolder temporary;

protected:
    const std::string& folder = temporary.path;
};
