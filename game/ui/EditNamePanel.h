// Panel 22: the player types his name and picks one of twelve avatars. Nothing is stored before "Save".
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
    // `saved` is called when the player has confirmed them; a panel wraps it in whileAlive.
    static void loadPanel(std::function<void()> saved);
    bool init() override;

    static std::string profileName();  // "Player1" until he has chosen one
    // Whether to open it unasked: for a player without a name of his own, who has not seen it in this run.
    static bool shouldAskForName();

private:
    void loadProfileNameInfo();
    void loadAvatarSelectProfile();
    void chooseAvatar(int id);
    void fitName();
    void editButtonCallBack();

    std::function<void()> whenSaved;
    std::string typedName;  // empty while the field is untouched
    int avatarId = 1;
    WeakPtr<TextField> textField;
    WeakPtr<Sprite> avatarPicture, selectionMark;
};
