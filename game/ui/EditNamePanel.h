// Panel 22: the player enters a name and chooses one of twelve avatars. Changes are stored only by "Save".
#pragma once

#include <functional>
#include <string>

#include "game/ui/PopUpWindow.h"

namespace engine {
class TextField;
}

class EditNamePanel : public PopUpWindow {
public:
    static EditNamePanel* create() { return make<EditNamePanel>(); }
    // `saved` is called after "Save"; panels should wrap it in whileAlive.
    static void loadPanel(std::function<void()> saved);
    bool init() override;

    static std::string profileName();  // "Player1" until the player has chosen a name
    // Whether to open the panel automatically: for players without a chosen name, once per run.
    static bool shouldAskForName();

private:
    void loadProfileNameInfo();
    void loadAvatarSelectProfile();
    void chooseAvatar(int id);
    void fitName();
    void editButtonCallBack();

    std::function<void()> whenSaved;
    std::string typedName;  // empty until the player taps the name
    int avatarId = 1;
    WeakPtr<TextField> textField;
    WeakPtr<Sprite> avatarPicture, selectionMark;
};
