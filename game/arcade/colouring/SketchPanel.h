// The screen for colouring a picture: the canvas in a view that can be scrolled and zoomed, the palette, the
// progress, hints and a reset button. When it closes it saves the picture's thumbnail and opens the list
// again.
#pragma once

#include <functional>

#include "engine/scene/ProgressBar.h"
#include "engine/widget/ScrollView.h"
#include "game/arcade/colouring/PlayerHolder.h"
#include "game/ui/StorePanel.h"

class SketchPanel : public StorePanel, public ScrollViewDelegate, public PlayerHolderDelegate {
public:
    static constexpr int hudZ = 13;

    static SketchPanel* create(int pictureId) { return make<SketchPanel>(pictureId); }
    bool init(int id);

    static int getSketchHintAmount();  // shared by all pictures
    static void setSketchHintAmount(int hints);
    // The "Color Again" button; `place` is relative to the panel's top right.
    static void addResetButton(Node& panel, Vec2 place, std::function<void()> pressed);

    const PlayerHolder* canvas() const { return playerHolder.get(); }
    void showProgress(int percentage);
    // Doubles the zoom around a point of the picture, which stays under the finger.
    void instantZoomSchedule(Vec2 world, Vec2 picturePoint);

    void crossCallBack(MenuItem*) override;
    void scrollViewDidScroll(ScrollView*) override;
    void PlayerHolderDelegateCallBack() override;

private:
    void loadProgressBar();
    void loadBackdrop();
    void loadUserElements();
    void addMasks();
    void stopLoading();
    void loadHintBtn();
    void loadRewardBtn();

    void btnResetCallBack();
    void btnHintCallBack();
    void btnRewardCallBack();
    void offerHintVideo();
    void changeHints(int by);
    void hint(const ColorNum& color);

    void showPoint(Vec2 picturePoint, Vec2 inView, float zoom);  // scrolls it to `inView`
    void startMove(float stepSeconds, std::function<bool()> step);
    Size viewSize() const;
    float pictureSide() const;

    void saveImage();
    void returnToList();

    int pictureId = 0;
    bool closing = false;
    WeakPtr<PlayerHolder> playerHolder;
    WeakPtr<ColorPickerPanel> palette;
    WeakPtr<ScrollView> scrollView;
    WeakPtr<Node> loadingLayer;
    WeakPtr<ProgressBar> progressTimer;
    WeakPtr<Label> hintCountLabel;
};
