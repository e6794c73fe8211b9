// Labels and plain buttons in the game's own fonts. Languages outside the Latin script get a font with their letters.
#pragma once

#include <string>
#include <string_view>

#include "engine/text/Label.h"
#include "engine/widget/ImageItem.h"
#include "game/EngineNames.h"

inline constexpr Color4B parchmentInk{122, 68, 32};

struct PanelTexts {
    static bool isLatinFont();  // whether the device's language is written in it
    static std::string getFontName(bool bold);
    static std::string fightFont();  // the file of the heaviest letters, for words on a battlefield

    // In the player's language, centred both ways, without a box. Bold unless said otherwise.
    static Label* createLabel(std::string_view text, float size);
    static Label* createLabel(std::string_view text, float size, bool bold);
    static Label* createLabel(std::string_view text, std::string_view fontFile, float size);
    static void setLabelFontSize(Label* label, float size);  // turns a regular label bold
    static void addLabelShadow(Label* label);
    // The letters stand out from a plate by its own dark colour.
    static void addLabelOutline(Label* label, Color4B line = {61, 28, 34});

    // Without a callback; the caller sets it.
    static ImageItem* createButton(std::string_view picture);
    static ImageItem* createButton(std::string_view normal, std::string_view pressed);
};
