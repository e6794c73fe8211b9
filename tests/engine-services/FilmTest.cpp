#include "engine/video/Film.h"

#include <gtest/gtest.h>

#include "engine/app/Stage.h"
#include "engine/files/Files.h"
#include "engine/scene/Scene.h"
#include "engine/video/VideoPlayer.h"
#include "tests/TemporaryFolder.h"

using namespace engine;

namespace {

constexpr const char* fourSeconds = ASSET_ROOT "Replace/Video/Ads/7661.mp4";

TEST(FilmTest, ShowsTheSamePictureAtTheSameMoment) {
    const auto film = Film::open(fourSeconds);
    ASSERT_TRUE(film);
    EXPECT_TRUE(film->advanceTo(1.01));
    const auto early = film->picture->pixels;
    EXPECT_FALSE(film->advanceTo(1.02));
    EXPECT_TRUE(film->advanceTo(3.99));
    EXPECT_TRUE(film->picture->pixels != early);
    EXPECT_TRUE(film->advanceTo(1.01));
    EXPECT_TRUE(film->picture->pixels == early);
}

TEST(FilmTest, EveryFileReportsItsEndOnce) {
    const TemporaryFolder folder;
    const std::string whole = Files::readText(fourSeconds), cut = folder.path + "/cut.mp4",
                      nonsense = folder.path + "/nonsense.mp4";
    Files::write(cut, whole.substr(0, whole.size() / 2));
    Files::write(nonsense, whole.substr(1000, 5000));
    const struct {
        std::string file;
        int lastFrame;
    } cases[] = {{fourSeconds, 40}, {cut, 40}, {nonsense, 1}, {folder.path + "/none.mp4", 1}};
    for (const auto& [file, lastFrame] : cases) {
        if (const auto film = Film::open(file)) {
            EXPECT_TRUE(film->advanceTo(film->seconds()));
        }
        Stage::runScene(Scene::create());
        VideoPlayer* player = Stage::runningScene()->add(VideoPlayer::create(file, {100, 100}), {});
        int frame = 0;
        std::vector<int> ends;
        player->setEventHandler([&](VideoPlayer::Event event) {
            if (event == VideoPlayer::Event::completed) ends.push_back(frame);
        });
        player->play();
        while (++frame < 50) Stage::frame(0.1f);
        Stage::reset();
        ASSERT_EQ(ends.size(), 1u) << file;
        EXPECT_NEAR(ends[0], lastFrame, 1) << file;
    }
}

}  // namespace
