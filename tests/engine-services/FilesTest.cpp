#include "engine/files/Files.h"

#include <fstream>
#include <thread>

#include "engine/core/Value.h"
#include "engine/files/PropertyList.h"
#include "tests/engine-services/WithTemporaryFolder.h"

using namespace engine;

class FilesTest : public WithTemporaryFolder {};

TEST_F(FilesTest, KnowsPackagedAndWrittenFiles) {
    ASSERT_TRUE(Files::createFolder("assets/Images"));
    EXPECT_TRUE(Files::createFolder("assets/Images/")) << "success when it exists";
    ASSERT_TRUE(Files::write("assets/Images/egg.txt", "egg"));
    Files::setAssetRoot(folder + "assets");

    EXPECT_EQ(Files::readText("Images/egg.txt"), "egg");
    EXPECT_EQ(Files::readText(folder + "assets/Images/egg.txt"), "egg");
    EXPECT_TRUE(Files::exists("Images"));
    EXPECT_TRUE(Files::exists("Images/"));
    EXPECT_FALSE(Files::exists("Images/none.txt"));
    EXPECT_FALSE(Files::exists(""));
    EXPECT_EQ(Files::readText("Images/none.txt"), "");
    EXPECT_TRUE(Files::readBytes("Images").empty()) << "a folder has no content";

    Files::setAssetRoot(std::filesystem::relative(folder + "assets"));
    PropertyList::write("assets/list.plist", ValueMap{{"id", 1}});
    EXPECT_EQ(PropertyList::read("list.plist")["id"].asInt(), 1) << "also from a folder given as relative";

    EXPECT_TRUE(Files::remove("assets/Images/egg.txt"));
    EXPECT_FALSE(Files::remove("assets/Images/egg.txt"));
    EXPECT_TRUE(Files::removeFolder("assets"));
    EXPECT_FALSE(Files::exists(folder + "assets"));
}

TEST_F(FilesTest, FilesInAPreferredFolderReplaceTheOthers) {
    for (const char* place : {"assets/Images", "assets/thai/Images"}) ASSERT_TRUE(Files::createFolder(place));
    for (const char* file : {"assets/Images/go.txt", "assets/Images/egg.txt", "assets/thai/Images/go.txt"})
        ASSERT_TRUE(Files::write(file, file));
    Files::setAssetRoot(folder + "assets");

    Files::preferFolder("thai");
    EXPECT_EQ(Files::readText("Images/go.txt"), "assets/thai/Images/go.txt");
    EXPECT_EQ(Files::readText(folder + "assets/Images/go.txt"), "assets/thai/Images/go.txt");
    EXPECT_EQ(Files::readText("Images/egg.txt"), "assets/Images/egg.txt");
    Files::preferFolder("none");
    EXPECT_EQ(Files::readText("Images/go.txt"), "assets/Images/go.txt");
}

TEST_F(FilesTest, AFailedWriteLeavesTheOldFileAndNoOther) {
    const std::string large(100000, 'x');
    ASSERT_TRUE(Files::write("save", large));
    EXPECT_EQ(Files::readText(folder + "save"), large);
    EXPECT_FALSE(Files::write("no-folder/save", "new"));
    ASSERT_TRUE(Files::createFolder("taken"));
    EXPECT_FALSE(Files::write("taken", "a file cannot replace a folder"));
    EXPECT_EQ(fileCount(), 2u);
}

TEST_F(FilesTest, TwoThreadsWritingOneFileLeaveOneWholeContent) {
    const std::string contents[] = {std::string(200000, 'a'), std::string(300000, 'b')};
    std::thread other([&] {
        for (int i = 0; i < 20; ++i) Files::write("shared", contents[0]);
    });
    for (int i = 0; i < 20; ++i) Files::write("shared", contents[1]);
    other.join();
    const std::string read = Files::readText(folder + "shared");
    EXPECT_TRUE(read == contents[0] || read == contents[1]);
    EXPECT_EQ(fileCount(), 1u);
}

TEST_F(FilesTest, PropertyListsReadAllKinds) {
    const Value list = PropertyList::parse(R"(<?xml version="1.0" encoding="UTF-8"?>
        <!DOCTYPE plist PUBLIC "-//Apple//DTD PLIST 1.0//EN" "http://www.apple.com/DTDs/PropertyList-1.0.dtd">
        <plist version="1.0"><dict>
            <key>frames</key><dict><key>egg.png</key><dict><key>frame</key><string>{{2,4},{10,20}}</string></dict></dict>
            <!-- comment -->
            <key>price</key><integer>250</integer><key>rate</key><real>0.5</real>
            <key>open</key><true/><key>shut</key><false/><key>blank</key><string> </string>
            <key>names</key><array><string>A &amp; B</string><integer>7</integer></array>
            <key>without value</key>
        </dict></plist>)");
    EXPECT_EQ(list["frames"]["egg.png"]["frame"].asText(), "{{2,4},{10,20}}");
    EXPECT_EQ(list["price"], Value(250));
    EXPECT_EQ(list["price"].asText(), "250");
    EXPECT_EQ(list["rate"], Value(0.5));
    EXPECT_TRUE(list["open"].asBool());
    EXPECT_TRUE(list["shut"].isBool() && !list["shut"].asBool());
    EXPECT_EQ(list["blank"].asText(), " ");
    EXPECT_EQ(list["names"][0].asText(), "A & B");
    EXPECT_EQ(list["names"][1].asInt(), 7);
    EXPECT_TRUE(list["names"][2].isEmpty());
    EXPECT_TRUE(list["missing"]["deeper"].isEmpty());
    EXPECT_EQ(PropertyList::parse(PropertyList::textOf(list)), list) << "writing and reading changes nothing";
}

TEST_F(FilesTest, PropertyListsAreReadAgainWhenTheFileChanges) {
    const std::string path = folder + "online.plist";
    EXPECT_TRUE(PropertyList::read(path).isMap());
    ASSERT_TRUE(PropertyList::write(path, ValueMap{{"id", 1}}));
    EXPECT_EQ(PropertyList::read(path)["id"].asInt(), 1);
    ASSERT_TRUE(PropertyList::write(path, ValueMap{{"id", 2}}));
    EXPECT_EQ(PropertyList::read(path)["id"].asInt(), 2);
    ASSERT_TRUE(Files::write(path, "<plist><dict>"));
    EXPECT_TRUE(PropertyList::read(path).isMap());
    EXPECT_TRUE(PropertyList::read(path).asMap().empty());
}

TEST(Value, ConvertsBetweenKinds) {
    const struct {
        Value value;
        bool flag;
        int integer;
        double real;
        const char* text;
    } cases[] = {
        {true, true, 1, 1, "true"},
        {false, false, 0, 0, "false"},
        {7, true, 7, 7, "7"},
        {2.0, true, 2, 2, "2"},
        {-0.75, true, 0, -0.75, "-0.75"},
        {"12.5 m", true, 12, 12.5, "12.5 m"},
        {"true", true, 0, 0, "true"},
        {"0", false, 0, 0, "0"},
        {"", false, 0, 0, ""},
        {{}, false, 0, 0, ""},
        {1e300, true, INT32_MAX, 1e300, "1e+300"},
        {ValueMap(), false, 0, 0, ""},
    };
    for (const auto& [value, flag, integer, real, text] : cases) {
        EXPECT_EQ(value.asBool(), flag) << text;
        EXPECT_EQ(value.asInt(), integer) << text;
        EXPECT_EQ(value.asDouble(), real) << text;
        EXPECT_EQ(value.asText(), text);
    }
}
