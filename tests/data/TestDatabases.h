// Empty databases in memory, with the tables that a test asks for.
#pragma once

#include "game/data/Databases.h"

class TestDatabases {
public:
    TestDatabases() {
        for (Database* database :
             {&Databases::save, &Databases::design, &Databases::saveTemplate, &Databases::legacy})
            database->open(":memory:", Database::Use::save);
    }
    ~TestDatabases() {
        for (Database* database :
             {&Databases::save, &Databases::design, &Databases::saveTemplate, &Databases::legacy})
            database->close();
    }

    // Creates a table from its row class. The first column is the primary key.
    template <class Row>
    static void createTable(Database& database) {
        struct {
            std::string list;
            void operator()(const std::string& name, int) {
                list += (list.empty() ? "" : ",") + name + " INTEGER" + (list.empty() ? " PRIMARY KEY" : "");
            }
            void operator()(const std::string& name, double) { list += "," + name + " REAL"; }
            void operator()(const std::string& name, const std::string&) {
                list += "," + name + " TEXT DEFAULT '0'";
            }
        } columns;
        Row row;
        Row::eachColumn(row, columns);
        database.run(std::string("CREATE TABLE ") + Row::tableName + "(" + columns.list + ")");
    }
};
