#include "engine/skeleton/SkeletonFile.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <functional>
#include <numeric>
#include <stdexcept>
#include <utility>

#include "engine/core/Log.h"
#include "engine/files/FileCache.h"
#include "engine/files/Files.h"

namespace engine {
namespace {

// A syntax error. Never thrown out of this file.
struct Fault : std::runtime_error {
    using std::runtime_error::runtime_error;
};

[[noreturn]] void fail(std::string_view what, std::string_view word = {}) {
    throw Fault(word.empty() ? std::string(what)
                             : formatText("{} \"{}\"", {std::string(what), std::string(word)}));
}

// Splits a line into words.
class Words {
public:
    explicit Words(std::string_view line) : rest(line) { skipBlanks(); }

    bool atEnd() const { return rest.empty(); }

    std::string_view next(std::string_view what) {
        if (atEnd()) fail(formatText("{} is missing", {std::string(what)}));
        const std::string_view word = rest.substr(0, std::min(rest.find_first_of(blanks), rest.size()));
        rest.remove_prefix(word.size());
        skipBlanks();
        return word;
    }

    float number(std::string_view what) { return numberIn(next(what)); }

    static float numberIn(std::string_view word) {
        float number = 0;
        const auto [end, error] = std::from_chars(word.data(), word.data() + word.size(), number);
        if (error != std::errc() || end != word.data() + word.size() || !std::isfinite(number)) {
            fail("not a number:", word);
        }
        return number;
    }

private:
    static constexpr std::string_view blanks = " \t\r";
    void skipBlanks() { rest.remove_prefix(std::min(rest.find_first_not_of(blanks), rest.size())); }
    std::string_view rest;
};

// Passes each line to `read`, except empty ones and comments. Returns the first error with its line number,
// or an empty text.
std::string readLines(std::string_view text, const std::function<void(Words&)>& read) {
    for (int number = 1; !text.empty(); ++number) {
        const std::size_t end = std::min(text.find('\n'), text.size());
        Words words(text.substr(0, end));
        text.remove_prefix(std::min(end + 1, text.size()));
        if (words.atEnd() || Words(words).next("").starts_with('#')) continue;
        try {
            read(words);
            if (!words.atEnd()) fail("not understood:", words.next(""));
        } catch (const Fault& fault) {
            return formatText("line {}: {}", {std::to_string(number), fault.what()});
        }
    }
    return {};
}

template <class Named>
int indexOf(const std::vector<Named>& list, std::string_view name) {
    const auto found =
        std::find_if(list.begin(), list.end(), [&](const Named& entry) { return entry.name == name; });
    return found == list.end() ? -1 : static_cast<int>(found - list.begin());
}

template <class Named>
int indexOrFail(const std::vector<Named>& list, std::string_view name, std::string_view what) {
    const int index = indexOf(list, name);
    if (index < 0) fail(what, name);
    return index;
}

class SkeletonReader {
public:
    explicit SkeletonReader(SkeletonFile& target) : file(target) {}

    void readAtlasLine(Words& words) {
        const std::string_view name = words.next("region");
        if (file.page.empty()) {
            if (name != "page") fail("an atlas begins with its page, not with", name);
            file.page = words.next("picture of the page");
            return;
        }
        if (indexOf(file.regions, name) >= 0) fail("a second region", name);
        SkeletonRegion region{std::string(name), {}};
        region.rect.x = words.number("x");
        region.rect.y = words.number("y");
        region.rect.width = words.number("width");
        region.rect.height = words.number("height");
        if (region.rect.x < 0 || region.rect.y < 0 || region.rect.width <= 0 || region.rect.height <= 0) {
            fail("impossible rectangle of region", name);
        }
        file.regions.push_back(std::move(region));
    }

    void readSkeletonLine(Words& words) {
        const std::string_view first = words.next("");
        if (!hasHeader) {
            if (first != "skeleton" || words.number("version") != 1) fail("no skeleton of version 1");
            hasHeader = true;
        } else if (first == "part") {
            readPart(words);
        } else if (first == "animation") {
            readAnimation(words);
        } else {
            readTrack(indexOrFail(file.parts, first, "unknown part"), words);
        }
    }

    bool hasHeader = false;

private:
    void readPart(Words& words) {
        SkeletonPart part;
        part.name = words.next("name");
        if (indexOf(file.parts, part.name) >= 0) fail("a second part", part.name);
        while (!words.atEnd()) {
            const std::string_view property = words.next("");
            if (property == "on") {
                part.parent = indexOrFail(file.parts, words.next("parent"), "no earlier part");
            } else if (property == "at") {
                part.x = words.number("x");
                part.y = words.number("y");
            } else if (property == "turn") {
                part.turn = words.number("angle");
            } else if (property == "scale") {
                part.scaleX = words.number("x scale");
                part.scaleY = words.number("y scale");
            } else if (property == "alpha") {
                part.alpha = words.number("alpha");
            } else if (property == "picture") {
                part.region = regionOrNone(words.next("region"));
            } else if (property == "pivot") {
                part.pivotX = words.number("x");
                part.pivotY = words.number("y");
            } else if (property == "z") {
                part.z = static_cast<int>(std::clamp(words.number("z"), -1e6f, 1e6f));
            } else if (property == "add") {
                part.additive = true;
            } else {
                fail("unknown property", property);
            }
        }
        file.parts.push_back(std::move(part));
    }

    void readAnimation(Words& words) {
        SkeletonAnimation animation;
        animation.name = words.next("name");
        animation.seconds = words.number("length in seconds");
        if (indexOf(file.animations, animation.name) >= 0) fail("a second animation", animation.name);
        if (animation.seconds <= 0) fail("an animation without length");
        file.animations.push_back(std::move(animation));
    }

    void readTrack(int part, Words& words) {
        if (file.animations.empty()) fail("a movement before the first animation");
        SkeletonTrack track;
        track.part = part;
        track.channel = channelOf(words.next("channel"));
        while (!words.atEnd()) {
            const std::string_view word = words.next("");
            if (word == "ease" && track.keys.empty()) {
                track.ease = true;
            } else {
                readKey(word, track);
            }
        }
        if (track.keys.empty()) fail("a movement without values");
        auto& tracks = file.animations.back().tracks;
        for (const SkeletonTrack& other : tracks) {
            if (other.part == part && other.channel == track.channel)
                fail("a second movement of the same kind");
        }
        tracks.push_back(std::move(track));
    }

    void readKey(std::string_view word, SkeletonTrack& track) {
        const std::size_t colon = word.find(':');
        if (colon == std::string_view::npos) fail("no TIME:VALUE:", word);
        const std::string_view value = word.substr(colon + 1);
        SkeletonKey key;
        key.time = Words::numberIn(word.substr(0, colon));
        if (!track.keys.empty() && key.time < track.keys.back().time)
            fail("earlier than the value before it:", word);
        if (track.channel == SkeletonChannel::tint) {
            key.tintOrRegion = colorIn(value);
        } else if (track.channel == SkeletonChannel::picture) {
            key.tintOrRegion = static_cast<std::uint32_t>(regionOrNone(value) + 1);
        } else {
            key.value = Words::numberIn(value);
        }
        track.keys.push_back(key);
    }

    int regionOrNone(std::string_view name) const {
        return name == "-" ? -1 : indexOrFail(file.regions, name, "the atlas has no region");
    }

    static std::uint32_t colorIn(std::string_view text) {
        std::uint32_t color = 0;
        const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), color, 16);
        if (text.size() != 6 || error != std::errc() || end != text.data() + 6)
            fail("no colour RRGGBB:", text);
        return color;
    }

    static SkeletonChannel channelOf(std::string_view name) {
        static constexpr std::pair<std::string_view, SkeletonChannel> channels[] = {
            {"x", SkeletonChannel::x},       {"y", SkeletonChannel::y},
            {"turn", SkeletonChannel::turn}, {"sx", SkeletonChannel::scaleX},
            {"sy", SkeletonChannel::scaleY}, {"alpha", SkeletonChannel::alpha},
            {"tint", SkeletonChannel::tint}, {"picture", SkeletonChannel::picture},
        };
        for (const auto& [known, channel] : channels) {
            if (known == name) return channel;
        }
        fail("unknown channel", name);
    }

    SkeletonFile& file;
};

SkeletonFile faulty(std::string error) {
    SkeletonFile file;
    file.error = std::move(error);
    return file;
}

std::shared_ptr<const SkeletonFile> readFiles(const std::string& path) {
    const std::size_t folderEnd = path.rfind('/') + 1;
    const std::size_t dot = path.rfind('.');
    const std::string stem = path.substr(0, dot == std::string::npos || dot < folderEnd ? path.size() : dot);
    SkeletonFile file = SkeletonFile::parse(Files::readText(path), Files::readText(stem + ".atlas"));
    if (!file.error.empty()) {
        file.error = path + ": " + file.error;
        logMissing("figure", file.error);
    } else {
        file.page.insert(0, path.substr(0, folderEnd));
    }
    return std::make_shared<const SkeletonFile>(std::move(file));
}

}  // namespace

std::shared_ptr<const SkeletonFile> SkeletonFile::read(std::string_view path) {
    static FileCache<SkeletonFile> cache;
    return cache.get(Files::pathToRead(path), readFiles);
}

SkeletonFile SkeletonFile::parse(std::string_view skeleton, std::string_view atlas) {
    SkeletonFile file;
    SkeletonReader reader(file);
    std::string error = readLines(atlas, [&](Words& words) { reader.readAtlasLine(words); });
    if (!error.empty()) return faulty("atlas " + error);
    if (file.page.empty()) return faulty("the atlas is missing or empty");
    error = readLines(skeleton, [&](Words& words) { reader.readSkeletonLine(words); });
    if (!error.empty()) return faulty(std::move(error));
    if (!reader.hasHeader) return faulty("the skeleton is missing or empty");

    file.drawOrder.resize(file.parts.size());
    std::iota(file.drawOrder.begin(), file.drawOrder.end(), 0);
    std::stable_sort(file.drawOrder.begin(), file.drawOrder.end(),
                     [&](int a, int b) { return file.parts[a].z < file.parts[b].z; });
    return file;
}

const SkeletonAnimation* SkeletonFile::animation(std::string_view name) const {
    const int index = indexOf(animations, name);
    return index < 0 ? nullptr : &animations[index];
}

}  // namespace engine
