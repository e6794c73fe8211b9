#include "game/ui/EditNamePanel.h"

#include <algorithm>

#include "engine/files/Settings.h"
#include "engine/widget/TextField.h"
#include "game/app/Constants.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/SettingKeys.h"
#include "game/data/Trade.h"
#include "game/ui/AlertView.h"
#include "game/ui/Pulse.h"

namespace {

constexpr const char* defaultName = "Player1";
bool wasShown = false;              // in this run
constexpr size_t shortestName = 3;  // in bytes, so that one Chinese character is enough
constexpr int longestName = 20;     // in characters
constexpr int avatarCount = 12, avatarsInRow = 6;

constexpr PicturePlace portrait{{-180, 122}, 124};
constexpr TextPlace prompt{{65, 160}, 24, {320, 0}};
constexpr Vec2 namePlace{65, 108}, firstAvatar{-212.5f, 5}, markOffset{24, -24}, savePlace{0, -182};
constexpr float nameSize = 26, nameRoom = 270, avatarScale = 0.4f, avatarDistance = 85, markWidth = 40;
constexpr int markZ = 5;

std::string avatarFile(int id) {
    return imagesCardGameAvatarPath + "player-profile-" + std::to_string(id) + ".png";
}

Vec2 placeOfAvatar(int id) {
    const int column = (id - 1) % avatarsInRow, row = (id - 1) / avatarsInRow;
    return firstAvatar + Vec2{static_cast<float>(column), static_cast<float>(-row)} * avatarDistance;
}

}  // namespace

void EditNamePanel::loadPanel(std::function<void()> saved) {
    EditNamePanel* panel = create();
    if (!panel) return;
    panel->whenSaved = std::move(saved);
    PLOMFirebaseManager::sendAnalyticsEvent("gaeEditNamePanel");
    showOnHud(panel, PanelZ::profile);
}

std::string EditNamePanel::profileName() {
    const std::string stored = Settings::getText(profileNameKey);
    return stored.empty() ? defaultName : stored;
}

bool EditNamePanel::shouldAskForName() {
    return !wasShown && profileName() == defaultName;
}

bool EditNamePanel::init() {
    if (!initWindow(imagesStorePath + "bg-player-edit-name.png", "Edit Name & Avatar")) return false;
    wasShown = true;
    loadProfileNameInfo();
    loadAvatarSelectProfile();
    pulse(*canvas->button({.name = "save",
                           .picture = storeProductUpdatePath + "btn-update.png",
                           .title = "Save",
                           .titleSize = 36,
                           .at = savePlace},
                          [this] { editButtonCallBack(); }));
    return true;
}

void EditNamePanel::loadProfileNameInfo() {
    canvas->darkText("Please enter a name", prompt);
    ImageItem* plate = canvas->button(
        {.name = "name", .picture = imagesStorePath + "profileXpBarBack.png", .at = namePlace}, [this] {
            typedName = textField->text();
            textField->openKeyboard();
        });
    textField = plate->add(TextField::create(profileName(), fontsPath + getFontName(true), nameSize),
                           plate->middle(), 1);
    textField->setText(profileName());
    textField->setTextColor(white);
    textField->setTouchEnabled(false);  // taps are handled by the whole plate
    textField->setCallback([this](TextField* field, TextField::Event event) {
        if (event == TextField::Event::inserted || event == TextField::Event::deleted)
            typedName = field->text();
        fitName();
    });
    fitName();
}

void EditNamePanel::fitName() {
    textField->setScale(nameRoom / std::max(nameRoom, textField->size().width));
}

void EditNamePanel::loadAvatarSelectProfile() {
    if (const int stored = Settings::getInt(profileAvatarKey); stored >= 1 && stored <= avatarCount)
        avatarId = stored;
    else
        Settings::setInt(profileAvatarKey, avatarId);
    for (int id = 1; id <= avatarCount; ++id)
        canvas
            ->button(
                {.name = "avatar-" + std::to_string(id), .picture = avatarFile(id), .at = placeOfAvatar(id)},
                [this, id] { chooseAvatar(id); })
            ->setScale(avatarScale);
    avatarPicture = canvas->picture(avatarFile(avatarId), portrait);
    selectionMark = canvas->picture(imagesStorePath + "avarat-selected.png", {{}, markWidth});
    selectionMark->setZ(markZ);
    chooseAvatar(avatarId);
}

void EditNamePanel::chooseAvatar(int id) {
    avatarId = id;
    avatarPicture->setPicture(avatarFile(id));
    selectionMark->setPosition(placeOfAvatar(id) + markOffset);
}

void EditNamePanel::editButtonCallBack() {
    textField->closeKeyboard();
    const size_t length = typedName.size();
    if (length > 0 && length < shortestName)
        return void(showAlert("Sorry!!!", "Name Is Too Short", {{"OK"}}));
    const auto startsCharacter = [](char byte) { return (static_cast<unsigned char>(byte) & 0xc0) != 0x80; };
    if (std::ranges::count_if(typedName, startsCharacter) > longestName)
        return void(showAlert("Sorry!!!", "Name Is Too Long", {{"OK"}}));
    const bool isSaved = Trade::write([this] {
        if (!typedName.empty()) Settings::setText(profileNameKey, typedName);
        Settings::setInt(profileAvatarKey, avatarId);
    });
    if (!isSaved) return;
    if (whenSaved) whenSaved();
    close();
}
