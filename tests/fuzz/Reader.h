// What the mutation test needs to know of a reader.
#pragma once

#include <gtest/gtest.h>

#include <ostream>
#include <string>

struct Reader {
    const char* name;
    std::string (*seed)();  // a whole input; the writable folder is the test's own by then
    void (*read)(const std::string& bytes);
};

inline std::ostream& operator<<(std::ostream& out, const Reader& reader) {
    return out << reader.name;
}

class ReaderMutation : public testing::TestWithParam<Reader> {};
