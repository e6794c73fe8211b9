// Feeds damaged files to all readers of external files. Nothing may crash, hang or trigger the sanitizers;
// the results don't matter. A short run is part of the tests. For a long one, use a sanitizer build:
//
//     WYVERN_FUZZ_SECONDS=300 build/debug/test-fuzz
//
// A failing input is kept in the folder printed in the first line.
#include <gtest/gtest.h>
#include <minizip/zip.h>
#include <unistd.h>

#include <chrono>
#include <cstdlib>
#include <filesystem>
#include <random>
#include <sstream>

#include "engine/app/Stage.h"
#include "engine/core/Log.h"
#include "engine/core/Numbers.h"
#include "engine/files/Archive.h"
#include "engine/files/Files.h"
#include "engine/files/Image.h"
#include "engine/files/PropertyList.h"
#include "engine/physics/PhysicsBody.h"
#include "engine/physics/PhysicsWorld.h"
#include "engine/physics/ShapeFile.h"
#include "engine/scene/Scene.h"
#include "engine/skeleton/SkeletonFile.h"
#include "engine/skeleton/SkeletonPose.h"
#include "tests/fuzz/Reader.h"

using namespace engine;

namespace {

// --- a valid file of each type ---

std::string pictureSeed(int width, int height) {
    Image image(width, height);
    for (std::size_t i = 0; i < image.pixels.size(); ++i) image.pixels[i] = static_cast<std::uint8_t>(i * i);
    image.writePng("seed.png");
    return Files::readText(Files::writableFolder() + "seed.png");
}

std::string archiveOf(const std::vector<std::string>& names) {
    const std::string path = Files::pathToWrite("seed.zip");
    zipFile zip = zipOpen(path.c_str(), APPEND_STATUS_CREATE);
    for (const std::string& name : names) {
        zipOpenNewFileInZip(zip, name.c_str(), nullptr, nullptr, 0, nullptr, 0, "comment", Z_DEFLATED, 6);
        zipWriteInFileInZip(zip, "INSERT INTO a VALUES (1);\nINSERT INTO a VALUES (1);\n", 52);
        zipCloseFileInZip(zip);
    }
    zipClose(zip, "comment");
    return Files::readText(path);
}

std::string archiveSeed() {
    return archiveOf({"pack/", "pack/update.txt", "pack/deep/egg.png"});
}

std::uint32_t checkSum(std::string_view bytes) {
    std::uint32_t sum = ~0u;
    for (const char byte : bytes) {
        sum ^= static_cast<std::uint8_t>(byte);
        for (int bit = 0; bit < 8; ++bit) sum = sum >> 1 ^ (sum & 1 ? 0xedb88320u : 0);
    }
    return ~sum;
}

// Without correct checksums the reader would reject every damaged picture at its first chunk.
std::string withRightCheckSums(std::string png) {
    const auto numberAt = [&](std::size_t place) {
        std::uint32_t number = 0;
        for (int i = 0; i < 4; ++i) number = number << 8 | static_cast<std::uint8_t>(png[place + i]);
        return number;
    };
    for (std::size_t chunk = 8; chunk + 12 <= png.size();) {
        const std::size_t length = numberAt(chunk);
        if (length > png.size() - chunk - 12) break;
        const std::uint32_t sum = checkSum(std::string_view(png).substr(chunk + 4, length + 4));
        for (int i = 0; i < 4; ++i) png[chunk + 8 + length + i] = static_cast<char>(sum >> (24 - 8 * i));
        chunk += length + 12;
    }
    return png;
}

// The smallest JPEG that has all the usual tables: 8 x 8 pixels, grey.
std::string jpegSeed() {
    std::string bytes("\xff\xd8\xff\xdb\0\x43\0", 7);
    bytes.append(64, '\1');
    bytes.append("\xff\xc0\0\x0b\x08\0\x08\0\x08\1\1\x11\0", 13);
    bytes.append("\xff\xc4\0\x14\0\1", 6).append(15, '\0').append(1, '\0');
    bytes.append("\xff\xc4\0\x14\x10\1", 6).append(15, '\0').append(1, '\0');
    bytes.append("\xff\xda\0\x08\1\1\0\0\x3f\0\x3f\xff\xd9", 13);
    return bytes;
}

constexpr const char* listSeed =
    "<?xml version=\"1.0\"?><plist "
    "version=\"1.0\"><dict><key>frames</key><dict><key>a.png</key><dict><key>frame</key>"
    "<string>{{2,4},{10,20}}</string></dict></dict><key>n</key><integer>-5</integer><key>r</key><real>1e3</"
    "real>"
    "<key>l</key><array><true/><false/><string>&amp;&#65;<![CDATA[x]]></string></array></dict></plist>";

constexpr const char* atlasSeed = "page chest.png\nlid 0 0 40 20\nbox 0 20 40 30\n";
constexpr const char* skeletonSeed =
    "skeleton 1\n# comment\npart box at 0 40 turn 10 scale 1 1 alpha 1 picture box pivot 0.5 0 z 3 add\n"
    "part lid on box picture lid\nanimation 1 2.4\nlid turn ease 0:0 0.4:-60 2.4:0\nbox x 0:1 1:5\n"
    "lid tint 0:ff00ff 1:00ff00\nlid picture 0:lid 1:-\nanimation 2 1\nbox sx 0:1 1:0\nbox alpha 0:1 1:0\n";

// --- the readers, each used as the game uses it ---

void readImage(const std::string& bytes) {
    if (const auto image = Image::decode(reinterpret_cast<const std::uint8_t*>(bytes.data()), bytes.size())) {
        const HitMask mask(image->width, image->height, image->pixels);
        EXPECT_FALSE(mask.isSolid(image->width, image->height - 1));
    }
}

void readPng(const std::string& bytes) {
    readImage(bytes);
    readImage(withRightCheckSums(bytes));
}

void readPropertyList(const std::string& text) {
    const Value list = PropertyList::parse(text);
    splitNumbers(list["frames"]["a.png"]["frame"].asText(), "{,}");
    PropertyList::textOf(list);
}

constexpr const char* shapeSeed =
    "<plist><dict><key>bodies</key><dict><key>hoop</key><dict><key>density</key><real>0.1</real>"
    "<key>shapes</key><array><dict><key>polygon</key><string>{-5.5,-10},{20,-10},{20,30},{-5,31e0}</string></"
    "dict>"
    "<dict><key>circle</key><string>{3,4}</string><key>radius</key><real>12.5</real></dict>"
    "</array></dict></dict></dict></plist>";

// The result must also be acceptable to the physics solver.
void readShapes(const std::string& text) {
    ShapeFile file;
    file.add(PropertyList::parse(text));
    const BodyOutline* outline = file.find("hoop");
    if (!outline) return;
    Scene* scene = Scene::createWithPhysics();
    Stage::runScene(scene);
    for (float x : {0.f, 7.f})
        PhysicsBody::attach(*scene->add(Node::create(), {x, 0}), outline->shapes,
                            {.material = outline->material});
    scene->physicsWorld()->step(0.05f);
    Stage::reset();
}

void readArchive(const std::string& bytes) {
    const std::string path = Files::pathToWrite("damaged.zip");
    Files::write(path, bytes);
    unpackArchive(path, "unpacked");
    Files::removeFolder("unpacked");
}

// An archive contains each name twice, so mutated bytes never give a valid new name. Here the names are
// mutated first.
void readArchiveNames(const std::string& lines) {
    std::vector<std::string> names;
    std::istringstream stream(lines);
    for (std::string name; std::getline(stream, name);) names.push_back(name);
    Files::write("damaged.zip", archiveOf(names));
    const std::string inside = Files::pathToWrite("around/a/b/c/unpacked/");
    Files::createFolder(inside);
    unpackArchive(Files::pathToWrite("damaged.zip"), inside);
    for (const auto& entry : std::filesystem::recursive_directory_iterator(Files::pathToWrite("around")))
        EXPECT_TRUE(entry.is_directory() || entry.path().string().starts_with(inside)) << entry.path();
    Files::removeFolder("around");
}

void showAll(SkeletonFile read) {
    const auto file = std::make_shared<const SkeletonFile>(std::move(read));
    SkeletonPose pose(file);
    for (const SkeletonAnimation& animation : file->animations) {
        for (const float part : {0.f, 0.3f, 1.f}) pose.show(&animation, animation.seconds * part);
    }
    pose.bounds();
}

void readSkeleton(const std::string& text) {
    showAll(SkeletonFile::parse(text, atlasSeed));
}
void readAtlas(const std::string& text) {
    showAll(SkeletonFile::parse(skeletonSeed, text));
}

// --- damage ---

class Damage {
public:
    explicit Damage(unsigned seed) : random(seed) {}

    std::string of(std::string bytes) {
        for (int left = 1 + below(4); left > 0; --left) damage(bytes);
        return bytes;
    }

private:
    int below(std::size_t count) { return count ? static_cast<int>(random() % count) : 0; }

    void damage(std::string& bytes) {
        static const std::string extremes[] = {{"\0\0\0\0", 4},
                                               "\xff\xff\xff\xff",
                                               "\x7f\xff\xff\xff",
                                               "\xff\xff\xff\x7f",
                                               "-1",
                                               "99999999999999",
                                               "1e999",
                                               "nan",
                                               "\n",
                                               "<dict>",
                                               "../",
                                               " "};
        const std::size_t place = std::size_t(below(bytes.size() + 1));
        const std::size_t length = std::min(bytes.size() - place, std::size_t(1 + below(16)));
        switch (below(6)) {
            case 0:
                if (place < bytes.size()) bytes[place] = static_cast<char>(bytes[place] ^ (1 << below(8)));
                break;
            case 1:
                if (place < bytes.size()) bytes[place] = static_cast<char>(random());
                break;
            case 2:
                bytes.erase(place, length);
                break;
            case 3:
                bytes.insert(place, std::string(bytes, place, length));
                break;
            case 4:
                bytes.replace(place, length, extremes[below(std::size(extremes))]);
                break;
            default:
                if (below(10) == 0) bytes.resize(place);
        }
    }

    std::mt19937 random;
};

const Reader readers[] = {
    {"png", [] { return pictureSeed(7, 5); }, readPng},
    {"jpeg", jpegSeed, readImage},
    {"propertyList", [] { return std::string(listSeed); }, readPropertyList},
    {"shapeFile", [] { return std::string(shapeSeed); }, readShapes},
    {"archive", archiveSeed, readArchive},
    {"archiveNames", [] { return std::string("pack/../egg.png\n./..x/.../y\npack/deep/../../a..b"); },
     readArchiveNames},
    {"skeleton", [] { return std::string(skeletonSeed); }, readSkeleton},
    {"atlas", [] { return std::string(atlasSeed); }, readAtlas},
};

}  // namespace

TEST_P(ReaderMutation, SurvivesDamagedFiles) {
    const auto folder = std::filesystem::temp_directory_path() /
                        ("damaged-" + std::string(GetParam().name) + "-" + std::to_string(getpid()));
    std::filesystem::remove_all(folder);
    std::filesystem::create_directories(folder);
    std::cout << "damaged files stand in " << folder << std::endl;
    Files::setWritableFolder(folder.string());
    setLogOutput([](const std::string&) {});

    const char* wanted = std::getenv("WYVERN_FUZZ_SECONDS");
    const std::chrono::duration<double> time(wanted ? toDouble(wanted) : 0.5);
    const std::string seed = GetParam().seed();
    Damage damage(wanted ? std::random_device()() : 1);
    const auto start = std::chrono::steady_clock::now();
    int runs = 0;
    for (; std::chrono::steady_clock::now() - start < time && !HasFailure(); ++runs) {
        const std::string bytes = damage.of(seed);
        std::FILE* last = std::fopen((folder / "last").c_str(), "wb");  // remains in the folder after a crash
        std::fwrite(bytes.data(), 1, bytes.size(), last);
        std::fclose(last);
        GetParam().read(bytes);
    }
    std::cout << runs << " files" << std::endl;
    setLogOutput({});
    if (!HasFailure()) std::filesystem::remove_all(folder);
}

INSTANTIATE_TEST_SUITE_P(, ReaderMutation, testing::ValuesIn(readers),
                         [](const auto& reader) { return std::string(reader.param.name); });
