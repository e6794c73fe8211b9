#include "game/ui/PanelTexts.h"

#include <algorithm>

#include "engine/app/Application.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/ui/ButtonName.h"
#include "game/ui/ReadingDirection.h"

namespace {

constexpr float lineSpacing = 1.15f, tallLineSpacing = 1.45f;

// Whether the language's script has marks above and below the letters.
bool hasTallLetters() {
    const std::string_view language = Application::languageCode();
    return language == "th" || language == "hi" || language == "ar";
}

}  // namespace

bool PanelTexts::isLatinFont() {
    constexpr std::string_view languages[] = {"en", "id", "in", "pt", "es", "de", "fr", "tr"};
    return std::ranges::find(languages, std::string_view(Application::languageCode())) != std::end(languages);
}

std::string PanelTexts::getFontName(bool bold) {
    // Languages without a dictionary show English.
    if (isLatinFont() || !LocalizationManager::sharedManager()->isTranslated())
        return bold ? "Baloo2 Bold.ttf" : "Baloo2.ttf";
    return bold ? "Georgia Bold.ttf" : "Georgia.ttf";
}

std::string PanelTexts::fightFont() {
    return fontsPath + (isLatinFont() ? "PoetsenOne-Regular.ttf" : getFontName(true));
}

Label* PanelTexts::createLabel(std::string_view text, float size) {
    return createLabel(text, size, true);
}

Label* PanelTexts::createLabel(std::string_view text, float size, bool bold) {
    return createLabel(text, fontsPath + getFontName(bold), size);
}

Label* PanelTexts::createLabel(std::string_view text, std::string_view fontFile, float size) {
    std::string words = localized(text);
    // The value is to the right of its caption, so in right-to-left languages the colon would be misplaced.
    if (ReadingDirection::isRightToLeft() && words.ends_with(':')) words.pop_back();
    Label* label = Label::create(words, fontFile, size, {}, HAlign::center, VAlign::center);
    label->setLineSpacing(hasTallLetters() ? tallLineSpacing : lineSpacing);
    return label;
}

void PanelTexts::setLabelFontSize(Label* label, float size) {
    if (isLatinFont()) label->setFont(fontsPath + getFontName(true));
    label->setFontSize(size);
}

void PanelTexts::addLabelShadow(Label* label) {
    label->setShadow(black, {0.5f, -1}, 1);
}

void PanelTexts::addLabelOutline(Label* label, Color4B outline) {
    const float size = label->fontSize();
    label->setOutline(outline, 0.09f * size);
    label->setShadow(outline, {0, -0.07f * size});
}

ImageItem* PanelTexts::createButton(std::string_view picture) {
    return createButton(picture, picture);
}

ImageItem* PanelTexts::createButton(std::string_view normal, std::string_view pressed) {
    ImageItem* button = ImageItem::create(normal, pressed, nullptr);
    button->setName(nameAfterPicture(normal));
    return button;
}
