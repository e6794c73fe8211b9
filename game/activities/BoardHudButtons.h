// The buttons of the island that lead to a board with a free try. They count down to it on a small bar, and an
// exclamation mark swings while it can be taken. Whoever places one gives it its callback.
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
    virtual bool showsTime() const { return true; }
    virtual int secondsLeft() const = 0;  // 0: something can be taken

private:
    void updateTimer(float);

    WeakPtr<Sprite> timeBar, alertBadge;
    WeakPtr<Label> timeLabel;
};

class PGBoardGameHudButton : public BoardHudButton {
public:
    static PGBoardGameHudButton* create(std::string_view image) { return make<PGBoardGameHudButton>(image); }

private:
    bool showsTime() const override;
    int secondsLeft() const override;
};

class JigsawGameHudButton : public BoardHudButton {
public:
    static JigsawGameHudButton* create(std::string_view image) { return make<JigsawGameHudButton>(image); }

private:
    bool showsTime() const override;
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
