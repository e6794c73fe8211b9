#include <gtest/gtest.h>

#include "engine/skeleton/SkeletonFile.h"
#include "engine/skeleton/SkeletonPose.h"

using namespace engine;

namespace {

constexpr const char* atlas = "page chest.png\nlid 0 0 40 20\nbox 0 20 40 30\n";

const SkeletonSlot& slotOf(const SkeletonPose& pose, std::string_view part) {
    for (const SkeletonSlot& slot : pose.slots()) {
        if (pose.skeleton().parts[slot.part].name == part) return slot;
    }
    throw std::runtime_error("no such part");
}

SkeletonPose poseOf(const std::string& skeleton) {
    auto file = std::make_shared<SkeletonFile>(SkeletonFile::parse("skeleton 1\n" + skeleton, atlas));
    EXPECT_EQ(file->error, "");
    return SkeletonPose(file);
}

void expectPoint(Vec2 point, float x, float y) {
    EXPECT_NEAR(point.x, x, 1e-3);
    EXPECT_NEAR(point.y, y, 1e-3);
}

}  // namespace

TEST(Skeleton, PlacesPartsOnTheirParents) {
    const SkeletonPose pose = poseOf(R"(
        # a box turned by a quarter, clockwise: its own "up" points to the right
        part box at 100 0 turn 90 scale 2 2 alpha 0.5 picture box pivot 0 0
        part lid on box at 0 30 alpha 0.5 picture lid pivot 0.5 0 z -1 add
    )");
    expectPoint(slotOf(pose, "box").matrix.apply(Vec2{0, 0}), 100, 0);
    expectPoint(slotOf(pose, "box").matrix.apply(Vec2{0, 30}), 160, 0);
    const SkeletonSlot& lid = slotOf(pose, "lid");
    expectPoint(lid.matrix.apply(Vec2{20, 0}), 160, 0);     // the pivot of the lid
    expectPoint(lid.matrix.apply(Vec2{40, 20}), 200, -40);  // the upper right corner of the lid
    EXPECT_FLOAT_EQ(lid.alpha, 0.25f);
    EXPECT_TRUE(lid.additive);
    EXPECT_EQ(pose.slots()[0].part, 1) << "the lower z lies behind";
    const Rect bounds = pose.bounds();
    expectPoint(bounds.origin(), 100, -80);
    expectPoint({bounds.right(), bounds.top()}, 200, 40);
}

TEST(Skeleton, MovesBetweenKeys) {
    SkeletonPose pose = poseOf(R"(
        part lid at 10 0 turn 5 scale 2 1 alpha 0.5 picture lid pivot 0 0
        animation open 2
        lid x 0:0 1:10 1:100 2:200
        lid y ease 0:0 2:100
        lid sx 0:1 2:3
        lid alpha 0.5:1 1.5:0
        lid tint 0:ff0000 2:0000ff
        lid picture 0:lid 1:box 2:-
        animation shut 1
        lid turn 0:-5
    )");
    const SkeletonAnimation* open = pose.skeleton().animation("open");
    ASSERT_TRUE(open);
    EXPECT_EQ(open->seconds, 2);
    EXPECT_EQ(pose.skeleton().animation("none"), nullptr);
    const struct {
        float time, x, y, alpha;
        int region;
        Color3B color;
    } cases[] = {
        {-1, 10, 0, 0.5f, 0, {255, 0, 0}},     {0.5, 15, 14.6447f, 0.5f, 0, {191, 0, 64}},
        {1, 110, 50, 0.25f, 1, {128, 0, 128}}, {1.5, 160, 85.3553f, 0, 1, {64, 0, 191}},
        {99, 210, 100, 0, -1, {0, 0, 255}},
    };
    for (const auto& expected : cases) {
        SCOPED_TRACE(expected.time);
        pose.show(open, expected.time);
        const SkeletonSlot& lid = slotOf(pose, "lid");
        expectPoint(lid.matrix.apply(Vec2{0, 0}), expected.x, expected.y);
        EXPECT_NEAR(lid.alpha, expected.alpha, 1e-4);
        EXPECT_EQ(lid.region, expected.region);
        EXPECT_EQ(lid.color, expected.color);
    }
    pose.show(pose.skeleton().animation("shut"), 0.5);
    expectPoint(slotOf(pose, "lid").matrix.apply(Vec2{10, 0}), 30, 0);
    pose.show(nullptr, 0);
    EXPECT_NE(slotOf(pose, "lid").matrix.b, 0) << "back in the rest pose";
}

TEST(Skeleton, ReportsTheLineOfAFault) {
    const struct {
        const char* skeleton;
        const char* error;
    } cases[] = {
        {"", "missing"},
        {"{\"bones\":[]}", "line 1: no skeleton"},
        {"skeleton 2", "line 1"},
        {"skeleton 1\n\npart a on b", "line 3: no earlier part \"b\""},
        {"skeleton 1\npart a\npart a", "line 3: a second part \"a\""},
        {"skeleton 1\npart a at 1", "line 2: y is missing"},
        {"skeleton 1\npart a at 1 nan", "line 2: not a number: \"nan\""},
        {"skeleton 1\npart a picture hat", "line 2: the atlas has no region \"hat\""},
        {"skeleton 1\npart a colour red", "line 2: unknown property \"colour\""},
        {"skeleton 1\npart a\na x 0:1", "line 3: a movement before"},
        {"skeleton 1\npart a\nanimation 1 0", "line 3: an animation without length"},
        {"skeleton 1\npart a\nanimation 1 1 loop", "line 3: not understood: \"loop\""},
        {"skeleton 1\npart a\nanimation 1 1\na x 1:0 0.5:1", "line 4: earlier than"},
        {"skeleton 1\npart a\nanimation 1 1\na tint 0:fff", "line 4: no colour"},
        {"skeleton 1\npart a\nanimation 1 1\na x ease", "line 4: a movement without values"},
        {"skeleton 1\npart a\nanimation 1 1\na spin 0:1", "line 4: unknown channel \"spin\""},
    };
    for (const auto& [text, error] : cases) {
        const SkeletonFile file = SkeletonFile::parse(text, atlas);
        EXPECT_NE(file.error.find(error), std::string::npos) << file.error << " for " << text;
        EXPECT_TRUE(file.parts.empty() && file.animations.empty()) << "half a figure would only confuse";
    }
    EXPECT_NE(SkeletonFile::parse("skeleton 1", "page a.png\nlid 0 0 40").error.find("atlas line 2: height"),
              std::string::npos);
    EXPECT_NE(SkeletonFile::parse("skeleton 1", "").error, "");
}

TEST(Skeleton, AMissingFileIsAnEmptyFigure) {
    const auto file = SkeletonFile::read("/no/such/figure.skel");
    EXPECT_NE(file->error.find("/no/such/figure.skel"), std::string::npos);
    SkeletonPose pose(file);
    pose.show(nullptr, 1);
    EXPECT_TRUE(pose.slots().empty());
    EXPECT_EQ(pose.bounds(), Rect{});
}
