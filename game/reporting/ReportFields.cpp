#include "game/reporting/ReportFields.h"

#include "engine/net/Http.h"

ReportFields ReportFields::withoutSpaces() const {
    ReportFields fields = *this;
    for (ReportField& field : fields) std::erase(field.value, ' ');
    return fields;
}

std::string ReportFields::asQuery() const {
    std::string query;
    for (const auto& [key, value] : *this)
        query += (query.empty() ? "" : "&") + key + "=" + engine::Http::percentEncoded(value);
    return query;
}

std::string ReportFields::packed() const {
    std::string data;
    for (const auto& [key, value] : *this)
        data += (data.empty() ? "" : "-plom-") + key + "-quillmoss-" + value;
    return data;
}
