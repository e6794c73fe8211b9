#include "engine/skeleton/Skeleton.h"

#include <fstream>

#include "tests/TemporaryFolder.h"
#include "tests/engine-widgets/TouchFixture.h"

using namespace engine;

namespace {

class SkeletonTest : public TouchFixture {
protected:
    void SetUp() override {
        const std::string stem = folder.path + "figure";
        std::ofstream(stem + ".skel") << "skeleton 1\n"
                                         "part box at 10 0 picture box pivot 0 0\n"
                                         "animation once 1\nbox x 0:0 1:100\n"
                                         "animation round 0.5\nbox x 0:0 0.5:100\n";
        std::ofstream(stem + ".atlas") << "page figure.png\nbox 0 0 20 30\n";
        figure = Skeleton::create(stem + ".skel");
        figure->setFinishedCallback([this](Skeleton*) { ++finished; });
        scene().addChild(figure);
    }
    const TemporaryFolder folder;
    Skeleton* figure = nullptr;
    int finished = 0;
};

TEST_F(SkeletonTest, PlaysOnceAndStaysInTheLastPose) {
    ASSERT_FALSE(figure->isEmpty());
    EXPECT_TRUE(figure->hasAnimation("once"));
    EXPECT_EQ(figure->bounds(), (Rect{10, 0, 20, 30}));
    figure->play("once", false);
    pass(0.5f);
    EXPECT_NEAR(figure->bounds().x, 60, 3);
    EXPECT_EQ(finished, 0);
    pass(1);
    EXPECT_EQ(figure->bounds().x, 110);
    EXPECT_EQ(finished, 1);

    figure->setSpeed(2);
    figure->play("once", false);
    EXPECT_EQ(figure->bounds().x, 10);
    pass(0.25f);
    figure->stop();
    const float stopped = figure->bounds().x;
    pass(1);
    EXPECT_EQ(figure->bounds().x, stopped);
    EXPECT_EQ(finished, 1);
}

TEST_F(SkeletonTest, LoopsRunOnWithoutReport) {
    figure->play("round", true);
    pass(0.75f);
    EXPECT_NEAR(figure->bounds().x, 60, 5);
    pass(3);
    EXPECT_EQ(finished, 0);
}

TEST_F(SkeletonTest, AMissingAnimationStillEnds) {
    figure->play("no such animation", false);
    EXPECT_EQ(finished, 0) << "never inside play";
    pass(1);
    EXPECT_EQ(finished, 1);
}

}  // namespace
