#include "game/data/DBProductJoint.h"

#include <algorithm>
#include <cstdint>
#include <map>

#include "engine/core/Numbers.h"
#include "game/app/Texts.h"

namespace {

// The cache is limited, because opponents can be any dragon and a rig takes about 100 kB.
constexpr std::size_t maxIdleRigs = 32;

struct Rig {
    DBProductJoint row;
    std::shared_ptr<const ProductJoint> parts;
    std::shared_ptr<const ProductAnimation> animation;
    std::uint64_t lastUse = 0;

    bool isIdle() const { return animation.use_count() <= 1; }  // true when no figure uses it
};
using Rigs = std::map<std::pair<int, std::string>, Rig>;

// Reads the values of a part or frame. Missing values at the end keep their defaults.
class Values {
public:
    explicit Values(std::string_view text) : list(componentsSeparatedByWord(text, " ")) {}
    void read(int& value) {
        if (hasNext()) value = engine::toInt(list[next]);
        ++next;
    }
    void read(float& value) {
        if (hasNext()) value = engine::toFloat(list[next]);
        ++next;
    }

private:
    bool hasNext() const { return next < list.size() && !list[next].empty(); }
    std::vector<std::string> list;
    std::size_t next = 0;
};

template <class... Members>
void readValues(std::string_view text, Members&... members) {
    Values values(text);
    (values.read(members), ...);
}

std::shared_ptr<const ProductJoint> partsOf(const DBProductJoint& row) {
    auto result = std::make_shared<ProductJoint>();
    for (const std::string& text : componentsSeparatedByWord(row.parts, " part ")) {
        if (text.empty()) continue;
        ProductJointPart& part = result->parts.emplace_back();
        readValues(text, part.parent, part.anchorX, part.anchorY, part.x, part.y, part.order);
    }
    return result;
}

int numberAt(const std::vector<std::string>& list, std::size_t index) {
    return index < list.size() ? engine::toInt(list[index]) : 0;
}

std::shared_ptr<const ProductAnimation> animationOf(const DBProductJoint& row) {
    auto animation = std::make_shared<ProductAnimation>();
    const auto lastFrames = componentsSeparatedByWord(row.frames, ",");
    const auto distances = componentsSeparatedByWord(row.distance, ",");
    for (const std::string& sequenceText : componentsSeparatedByWord(row.animations, " seq ")) {
        const std::size_t index = animation->sequences.size();
        ProductSequence& sequence = animation->sequences.emplace_back();
        sequence.lastFrame = numberAt(lastFrames, index);
        sequence.distance = numberAt(distances, index);
        for (const std::string& trackText : componentsSeparatedByWord(sequenceText, " part ")) {
            auto& track = sequence.tracks.emplace_back();
            for (const std::string& text : componentsSeparatedByWord(trackText, " # ")) {
                ProductAnimationFrame& frame = track.emplace_back();
                readValues(text, frame.time, frame.x, frame.y, frame.scaleX, frame.scaleY, frame.rotation,
                           frame.opacity, frame.turn);
            }
        }
    }
    return animation;
}

void dropOldestIdle(Rigs& rigs) {
    std::vector<Rigs::iterator> idle;
    for (auto rig = rigs.begin(); rig != rigs.end(); ++rig)
        if (rig->second.isIdle()) idle.push_back(rig);
    std::ranges::sort(idle, std::greater(), [](Rigs::iterator rig) { return rig->second.lastUse; });
    for (std::size_t i = maxIdleRigs; i < idle.size(); ++i) rigs.erase(idle[i]);
}

// Engine thread only. A missing rig is searched for again at the next call.
Rig& rigOf(int productId, const std::string& age) {
    static Rigs rigs;
    static std::uint64_t uses = 0;
    static int timesOpened = 0;
    if (timesOpened != Databases::saveTemplate.timesOpened()) rigs.clear();
    timesOpened = Databases::saveTemplate.timesOpened();
    Rig& rig = rigs[{productId, age}];
    rig.lastUse = ++uses;
    if (rig.row.productid == 0) {
        dropOldestIdle(rigs);
        Statement statement(Databases::saveTemplate,
                            "SELECT * FROM product_joint WHERE productid=? AND age=?");
        if (statement.bind(productId).bind(age).next()) rig.row.getDataFromStatement(statement);
    }
    return rig;
}

int percent(const std::string& text) {
    const int number = engine::toInt(text);
    return number > 0 ? number : 100;
}

}  // namespace

int DBProductJoint::scaleInFights() const {
    return percent(scale);
}
int DBProductJoint::drawnSize() const {
    return percent(c1);
}

const DBProductJoint& DBProductJoint::create(int productId, const std::string& age) {
    return rigOf(productId, age).row;
}

std::shared_ptr<const ProductJoint> DBProductJoint::readJointData(int productId, const std::string& age) {
    Rig& rig = rigOf(productId, age);
    if (!rig.parts && rig.row.productid) rig.parts = partsOf(rig.row);
    return rig.parts;
}

std::shared_ptr<const ProductAnimation> DBProductJoint::readAnimData(int productId, const std::string& age) {
    Rig& rig = rigOf(productId, age);
    if (!rig.animation && rig.row.productid) {
        rig.animation = animationOf(rig.row);
        std::string().swap(rig.row.animations);  // frees up to 100 kB of text that isn't needed any more
    }
    return rig.animation;
}
