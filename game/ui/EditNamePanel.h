// Panel 22: the player types his name and picks one of twelve avatars. Nothing is stored before "Save".
#pragma once

#include <string>

#include "engine/core/Delegate.h"
#include "game/ui/PopUpWindow.h"

namespace engine {
class TextField;
}

class EditNamePanelDelegate {
public:
    virtual ~EditNamePanelDelegate() = default;
    virtual void EditNamePanelDelegateCallBack() {}  // name and avatar are saved
};

class EditNamePanel : public PopUpWindow {
public:
    static EditNamePanel* create() { return make<EditNamePanel>(); }
    static void loadPanel(Delegate<EditNamePanelDelegate> opener);
    bool init() override;

    static std::string profileName();  // "Player1" until he has chosen one

private:
    void loadProfileNameInfo();
    void loadAvatarSelectProfile();
    void chooseAvatar(int id);
    void fitName();
    void editButtonCallBack();

    Delegate<EditNamePanelDelegate> delegate;
    std::string typedName;  // empty while the field is untouched
    int avatarId = 1;
    WeakPtr<TextField> textField;
    WeakPtr<Sprite> avatarPicture, selectionMark;
};
