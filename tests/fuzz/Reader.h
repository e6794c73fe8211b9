// Describes a reader for the mutation test.
#pragma once

#include <gtest/gtest.h>

#include <ostream>
#include <string>

struct Reader {
    const char* name;
    std::string (*seed)();  // returns a valid input; may use the writable folder
    void (*read)(const std::string& bytes);
};

inline std::ostream& operator<<(std::ostream& out, const Reader& reader) {
    return out << reader.name;
}

class ReaderMutation : public testing::TestWithParam<Reader> {};
