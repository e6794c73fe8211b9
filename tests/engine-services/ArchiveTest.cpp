#include "engine/files/Archive.h"

#include <minizip/zip.h>

#include "tests/engine-services/WithTemporaryFolder.h"

using namespace engine;

class ArchiveTest : public WithTemporaryFolder {
protected:
    using Entries = std::vector<std::pair<std::string, std::string>>;

    std::string makeArchive(const Entries& entries) {
        const std::string path = folder + "pack.zip";
        zipFile zip = zipOpen(path.c_str(), APPEND_STATUS_CREATE);
        for (const auto& [name, content] : entries) {
            zipOpenNewFileInZip(zip, name.c_str(), nullptr, nullptr, 0, nullptr, 0, nullptr, Z_DEFLATED, 6);
            zipWriteInFileInZip(zip, content.data(), static_cast<unsigned>(content.size()));
            zipCloseFileInZip(zip);
        }
        zipClose(zip, nullptr);
        return path;
    }
};

TEST_F(ArchiveTest, ReadsEntryByEntry) {
    const std::string large(20000, 'x');
    ArchiveReader archive;
    EXPECT_FALSE(archive.open(folder + "none.zip"));
    ASSERT_TRUE(archive.open(makeArchive({{"a.txt", "first"}, {"folder/b.txt", large}})));
    EXPECT_EQ(archive.entryCount(), 2);
    ASSERT_TRUE(archive.goToNextEntry());
    ArchiveReader::Entry entry;
    ASSERT_TRUE(archive.readEntry(entry));
    EXPECT_EQ(entry.name, "folder/b.txt");
    EXPECT_EQ(entry.size, large.size());
    ASSERT_TRUE(archive.openEntry());
    std::string content, piece(8192, 0);
    while (const int count = archive.read(piece.data(), piece.size()))
        content.append(piece, 0, std::size_t(count));
    EXPECT_TRUE(archive.closeEntry());
    EXPECT_EQ(content, large);
    EXPECT_FALSE(archive.goToNextEntry());
}

TEST_F(ArchiveTest, UnpackingKeepsOtherFiles) {
    Files::createFolder("to/challenge-12");
    Files::write("to/challenge-12/kept.txt", "old");
    Files::write("to/challenge-12/update.txt", "old");
    ASSERT_TRUE(unpackArchive(makeArchive({{"challenge-12/", ""},
                                           {"challenge-12/update.txt", "new"},
                                           {"challenge-12/deep/er/egg.png", "egg"},
                                           {"__MACOSX/challenge-12/x", "x"}}),
                              "to"));
    EXPECT_EQ(Files::readText(folder + "to/challenge-12/update.txt"), "new");
    EXPECT_EQ(Files::readText(folder + "to/challenge-12/kept.txt"), "old");
    EXPECT_EQ(Files::readText(folder + "to/challenge-12/deep/er/egg.png"), "egg");
    EXPECT_EQ(std::distance(std::filesystem::directory_iterator(folder + "to"), {}), 1);
}

TEST_F(ArchiveTest, NothingLandsOutsideTheFolder) {
    Files::createFolder("to");
    ASSERT_TRUE(unpackArchive(makeArchive({{"../outside1", "x"},
                                           {"a/../../outside2", "x"},
                                           {"..\\outside3", "x"},
                                           {folder + "outside4", "x"},
                                           {"..inside", "good"}}),
                              "to"));
    EXPECT_EQ(Files::readText(folder + "to/..inside"), "good");
    EXPECT_EQ(fileCount(), 2u) << "the archive and the target";
}

TEST_F(ArchiveTest, ABrokenArchiveChangesNothing) {
    const std::string path = makeArchive({{"a.txt", "good"}, {"b.txt", std::string(5000, 'b') + "end"}});
    std::string bytes = Files::readText(path);
    const std::size_t secondContent = bytes.find("b.txt") + 5;
    bytes[secondContent + 3] ^= 0x55;
    ASSERT_TRUE(Files::write(path, bytes));
    Files::createFolder("to");
    EXPECT_FALSE(unpackArchive(path, "to"));
    EXPECT_TRUE(std::filesystem::is_empty(folder + "to"));
}

TEST_F(ArchiveTest, AnArchiveThatWouldFillTheDiskChangesNothing) {
    const std::string megabytes(33 << 20, 'x');
    const Entries small(1001, {"small", ""});
    for (const Entries& entries : {Entries{{"large", megabytes + megabytes}},
                                   Entries{{"first", megabytes}, {"second", megabytes}}, small}) {
        Files::createFolder("to");
        EXPECT_FALSE(unpackArchive(makeArchive(entries), "to")) << entries.front().first;
        EXPECT_TRUE(std::filesystem::is_empty(folder + "to"));
    }
}
