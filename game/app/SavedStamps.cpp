#include "game/app/SavedStamps.h"

#include <algorithm>
#include <cctype>
#include <charconv>
#include <string>
#include <vector>

#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/files/Settings.h"
#include "game/app/Texts.h"
#include "game/app/Times.h"
#include "game/data/Databases.h"

namespace {

struct StampColumn {
    const char *table, *name;
    bool isPlan = false;  // it also holds times to come, which only move together
};
constexpr StampColumn columns[] = {{"my_product", "time_stamp"},
                                   {"my_farm", "time_stamp"},
                                   {"active_decor", "c4"},
                                   {"my_products_land", "last_time_coin_collection"},
                                   {"my_battle", "last_time_collect"},
                                   {"resources", "c2"},
                                   {"active_daily", "time_stamp", true}};
constexpr int latestPlan = 30 * daySeconds;

class Move {
public:
    Move(std::int64_t start, std::int64_t distance)
        : after(start), until(engine::WallClock::now() + latestPlan), seconds(distance) {}

    bool concerns(int stamp) const { return timeOf(stamp) > after && timeOf(stamp) < until; }
    int of(int stamp) const { return concerns(stamp) ? static_cast<int>(timeOf(stamp) - seconds) : stamp; }
    // Each whole number of a record such as "2-14-1804672800".
    std::string of(const std::string& text) const;

private:
    std::int64_t after, until, seconds;
};

std::string Move::of(const std::string& text) const {
    const auto isWord = [](char c) { return std::isalnum(static_cast<unsigned char>(c)) || c == '.'; };
    std::string moved;
    for (auto at = text.begin(); at != text.end();) {
        const auto end = std::find_if(at, text.end(), [&](char c) { return isWord(c) != isWord(*at); });
        const std::string part(at, end);
        std::uint32_t number = 0;
        const auto [rest, error] = std::from_chars(part.data(), part.data() + part.size(), number);
        const bool isStamp =
            error == std::errc() && rest == part.data() + part.size() && concerns(static_cast<int>(number));
        moved += isStamp ? std::to_string(static_cast<std::uint32_t>(of(static_cast<int>(number)))) : part;
        at = end;
    }
    return moved;
}

struct Cell {
    std::string key;
    int number = 0;
    std::string text;  // empty for a number
};

std::vector<Cell> read(const std::string& sql) {
    std::vector<Cell> cells;
    for (Statement rows(Databases::save, sql); rows.next();) {
        Cell& cell = cells.emplace_back();
        rows.read(0, cell.key);
        if (rows.type(1) == Statement::Type::text)
            rows.read(1, cell.text);
        else if (rows.type(1) == Statement::Type::integer)
            rows.read(1, cell.number);
    }
    return cells;
}

bool moveColumn(const StampColumn& column, const Move& move) {
    const auto cells = read(engine::formatText("SELECT rowid, {} FROM {}", {column.name, column.table}));
    const auto stays = [&](const Cell& cell) { return cell.number != 0 && !move.concerns(cell.number); };
    if (column.isPlan && std::ranges::any_of(cells, stays)) return true;
    const std::string update =
        engine::formatText("UPDATE {} SET {}=? WHERE rowid=?", {column.table, column.name});
    return std::ranges::all_of(cells, [&](const Cell& cell) {
        if (const std::string text = move.of(cell.text); text != cell.text)
            return Databases::save.run(update, text, cell.key);
        const int number = move.of(cell.number);
        return number == cell.number || Databases::save.run(update, number, cell.key);
    });
}

}  // namespace

bool SavedStamps::moveBack(std::int64_t after, std::int64_t seconds) {
    const Move move(after, seconds);
    for (const Cell& setting : read("SELECT key, value FROM settings")) {
        if (const std::string text = move.of(setting.text); text != setting.text)
            engine::Settings::setText(setting.key, text);
        if (const int number = move.of(setting.number); number != setting.number)
            engine::Settings::setInt(setting.key, number);
    }
    return std::ranges::all_of(columns, [&](const StampColumn& column) { return moveColumn(column, move); });
}
