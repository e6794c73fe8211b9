// Describes a reader for the mutation test.
#pragma once

#include <gtest/gtest.h>

#include <ostream>
#include <string>

struct Reader {
    const char* name;
    std::string (*seed)();  // creates a complete input; the writable folder already belongs to the test
    void (*read)(const std::string& bytes);
};

inline std::ostream& operator<<(std::ostream& out, const Reader& reader) {
    return out << reader.name;
}

class ReaderMutation : public testing::TestWithParam<Reader> {};
