#include "engine/files/Settings.h"

#include <gtest/gtest.h>

#include <thread>

using namespace engine;

TEST(SettingsTest, ConvertsBetweenKinds) {
    Settings::setInt("flag", 1);
    EXPECT_TRUE(Settings::getBool("flag"));
    Settings::setBool("flag", false);
    EXPECT_EQ(Settings::getInt("flag", 9), 0);
    EXPECT_EQ(Settings::getText("flag"), "0");
    Settings::setText("number", "12.5");
    EXPECT_EQ(Settings::getInt("number"), 12);
    EXPECT_EQ(Settings::getFloat("number"), 12.5f);
    Settings::remove("number");
    EXPECT_FALSE(Settings::has("number"));
    EXPECT_EQ(Settings::getInt("number", 5), 5);
    EXPECT_EQ(Settings::getText("number", "none"), "none");
}

TEST(SettingsTest, TakesWritesFromSeveralThreads) {
    std::vector<std::thread> threads;
    for (int thread = 0; thread < 4; ++thread) {
        threads.emplace_back([thread] {
            const std::string key = "thread" + std::to_string(thread);
            for (int i = 1; i <= 200; ++i) {
                Settings::setInt(key, i);
                EXPECT_EQ(Settings::getInt(key), i);
            }
        });
    }
    for (std::thread& thread : threads) thread.join();
}
