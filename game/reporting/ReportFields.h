// The named fields of a report, in the order that the server expects.
#pragma once

#include <concepts>
#include <string>
#include <utility>
#include <vector>

struct ReportField {
    ReportField(std::string name, std::string text) : key(std::move(name)), value(std::move(text)) {}
    ReportField(std::string name, std::integral auto number)
        : key(std::move(name)), value(std::to_string(+number)) {}

    std::string key, value;
};

struct ReportFields : std::vector<ReportField> {
    using std::vector<ReportField>::vector;

    void append(const ReportFields& more) { insert(end(), more.begin(), more.end()); }
    ReportFields withoutSpaces() const;
    // "a=1&b=2". Values are percent-encoded, so that they can't add other fields.
    std::string asQuery() const;
    // All fields packed into the value of a single one.
    std::string packed() const;
};
