// The island's buttons for boards with a free try. They count down to the next free try and show an animated
// exclamation mark while one is available. The callback is set by the caller.
#pragma once

#include <string>
#include <string_view>

#include "engine/scene/Sprite.h"
#include "engine/text/Label.h"
#include "engine/widget/ImageItem.h"
#include "game/EngineNames.h"

class BoardHudButton : public ImageItem {
public:
    bool init(std::string_view image);

    static std::string timeFormatter(int seconds);  // 07s, 02:05s, 01:02:05s

protected:
    virtual bool showsFreeTries() const { return true; }
    virtual int secondsLeft() const = 0;  // 0 while a free try is available

private:
    void updateTimer(float);

    WeakPtr<Sprite> timeBar, alertBadge;
    WeakPtr<Label> timeLabel;
};

class PGBoardGameHudButton : public BoardHudButton {
public:
    static PGBoardGameHudButton* create(std::string_view image) { return make<PGBoardGameHudButton>(image); }

private:
    bool showsFreeTries() const override;
    int secondsLeft() const override;
};

class JigsawGameHudButton : public BoardHudButton {
public:
    static JigsawGameHudButton* create(std::string_view image) { return make<JigsawGameHudButton>(image); }

private:
    bool showsFreeTries() const override;
    int secondsLeft() const override;
};

class LuckyGiftsGameHudButton : public BoardHudButton {
public:
    static LuckyGiftsGameHudButton* create(std::string_view image) {
        return make<LuckyGiftsGameHudButton>(image);
    }

private:
    int secondsLeft() const override;
};
