// Creates labels and plain buttons with the game's fonts. Languages with other scripts get a suitable font.
#pragma once

#include <string>
#include <string_view>

#include "engine/text/Label.h"
#include "engine/widget/ImageItem.h"
#include "game/EngineNames.h"

inline constexpr Color4B parchmentInk{122, 68, 32};

struct PanelTexts {
    static bool isLatinFont();  // whether the device's language uses the Latin script
    static std::string getFontName(bool bold);
    static std::string fightFont();  // path of the heaviest font, for texts in battles

    // Creates a translated label, centred horizontally and vertically at its position. Bold by default.
    static Label* createLabel(std::string_view text, float size);
    static Label* createLabel(std::string_view text, float size, bool bold);
    static Label* createLabel(std::string_view text, std::string_view fontFile, float size);
    static void setLabelFontSize(Label* label, float size);  // also makes labels in Latin script bold
    static void addLabelShadow(Label* label);
    // Outlines the letters with a dark colour that suits the plate behind them.
    static void addLabelOutline(Label* label, Color4B outline = {61, 28, 34});

    // Creates a button without a callback; set the callback afterwards.
    static ImageItem* createButton(std::string_view picture);
    static ImageItem* createButton(std::string_view normal, std::string_view pressed);
};
