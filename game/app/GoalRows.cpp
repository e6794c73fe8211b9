#include "game/app/GoalRows.h"

#include <set>
#include <vector>

#include "game/data/Databases.h"

namespace {

std::vector<int> numbers(Database& database, const char* sql) {
    std::vector<int> list;
    Statement statement(database, sql);
    while (statement.next()) list.push_back(statement.integer(0));
    return list;
}

}  // namespace

void createMissingGoalRows() {
    const std::vector<int> goals =
        numbers(Databases::design,
                "SELECT goal_id FROM goal_info WHERE disable=0 ORDER BY goal_level ASC, goal_order ASC");
    Transaction transaction(Databases::save);
    const std::vector<int> present = numbers(Databases::save, "SELECT goal_id FROM my_goal");
    const std::set<int> known(present.begin(), present.end());
    const std::vector<int> keys = numbers(Databases::save, "SELECT my_goal_id FROM my_goal");
    std::set<int> taken(keys.begin(), keys.end());

    for (size_t i = 0; i < goals.size(); ++i) {
        if (known.count(goals[i])) continue;
        // The key is the goal's place in the order. A goal that came later finds it taken and gets the next free one.
        const int place = static_cast<int>(i) + 1;
        const int key = taken.count(place) ? *taken.rbegin() + 1 : place;
        taken.insert(key);
        Databases::save.run("INSERT INTO my_goal VALUES(?,?,0,0,'0','0','0','0','0','0','0','0','0')", key,
                            goals[i]);
    }
    transaction.commit();
}
