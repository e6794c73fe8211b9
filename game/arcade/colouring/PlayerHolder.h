// The canvas of the colouring game: shows a ColouringSheet with its numbers, handles taps, saves each filled
// field and replays the saved ones. Its origin is the picture's centre.
//
// The sheet is loaded by the picture worker, which has no access to this node, so the canvas can be removed
// at any time.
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
    virtual void PlayerHolderDelegateCallBack() {}  // called when the player has filled the last field
};

class PlayerHolder : public Node {
public:
    // `onLoaded` is also called if the picture can't be read; the canvas then has no sheet.
    static PlayerHolder* create(int pictureId, std::function<void()> onLoaded);
    bool init(int id, std::function<void()> loaded);

    const ColouringSheet* sheet() const { return loadedSheet.get(); }  // null while loading
    const std::vector<ColorNum>& colorNums() const;
    bool hasReplayed() const { return isReplayed; }  // whether all saved fields are shown

    void markColor(Color3B color);
    void changeTexture();  // shows the changed pixels and the progress
    void colorFill(Pixel point, bool replaying);
    void showReadableLabels(float zoom);

    // Convert between points relative to the picture's centre (y upwards) and pixels relative to its top left
    // corner (y downwards).
    Vec2 toPicture(Vec2 own) const;
    Vec2 fromPicture(Vec2 point) const;

    bool isPaintable = false;  // whether taps and colour choices are accepted
    Delegate<PlayerHolderDelegate> delegate;
    WeakPtr<ColorPickerPanel> colorPicker;
    WeakPtr<SketchPanel> ownerPanel;

private:
    void loadPlayer();
    void uploadPicture(std::shared_ptr<ColouringSheet> result);
    void finishLoading(std::shared_ptr<ColouringSheet> result, Texture* picture);
    void constructLabels();
    void loadTexture();          // reads the saved fields and starts to replay them
    void sectionFilling(float);  // replays the next ones
    void reloadPalette();
    void tapAt(Vec2 world);
    void endTapWindow();

    int pictureId = 0;
    std::function<void()> onLoaded;
    std::shared_ptr<ColouringSheet> loadedSheet;
    WeakPtr<Sprite> pictureSprite;
    std::vector<Pixel> savedFills;
    std::size_t replayIndex = 0, replayBatch = 1;
    bool isReplayed = false;
    int tapCount = 0;
    Vec2 firstTapPoint, firstTapWorldPoint;
};
