// The canvas of the colouring game: shows a ColouringSheet with its numbers, takes the taps, saves each filled field and
// replays the saved ones. Its origin is the picture's middle.
//
// The sheet is read and scanned by the picture worker, which never sees this node; so the canvas may go at any time.
#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "engine/core/Delegate.h"
#include "engine/scene/Sprite.h"
#include "game/arcade/colouring/ColouringSheet.h"

class ColorPickerPanel;
class SketchPanel;

class PlayerHolderDelegate {
public:
    virtual ~PlayerHolderDelegate() = default;
    virtual void PlayerHolderDelegateCallBack() {}  // the player has filled the last field
};

class PlayerHolder : public Node {
public:
    // `onLoaded` also runs for a picture that can't be read; the canvas then stays without a sheet.
    static PlayerHolder* create(int pictureId, std::function<void()> onLoaded);
    bool init(int id, std::function<void()> loaded);

    const ColouringSheet* sheet() const { return scanned.get(); }  // null while it loads
    const std::vector<ColorNum>& colorNums() const;
    bool hasReplayed() const { return isReplayed; }

    void markColor(Color3B color);
    void changeTexture();
    void colorFill(Pixel point, bool replaying);
    void showReadableLabels(float zoom);

    // Between the canvas's own points and those of the picture, which count from its top left.
    Vec2 toPicture(Vec2 own) const;
    Vec2 fromPicture(Vec2 point) const;

    bool isPaintable = false;  // taps and choices of a colour count
    Delegate<PlayerHolderDelegate> delegate;
    WeakPtr<ColorPickerPanel> colorPicker;
    WeakPtr<SketchPanel> ownerPanel;

private:
    void loadPlayer();
    void uploadPicture(std::shared_ptr<ColouringSheet> result);
    void finishLoading(std::shared_ptr<ColouringSheet> result, Texture* picture);
    void constructLabels();
    void loadTexture();
    void sectionFilling(float);
    void reloadPalette();
    void tapAt(Vec2 world);
    void endTapWindow();

    int pictureId = 0;
    std::function<void()> onLoaded;
    std::shared_ptr<ColouringSheet> scanned;
    WeakPtr<Sprite> pictureSprite;
    std::vector<Pixel> savedFills;
    std::size_t replayIndex = 0, replayBatch = 1;
    bool isReplayed = false;
    int tapCount = 0;
    Vec2 firstTapPoint, firstTapWorldPoint;
};
