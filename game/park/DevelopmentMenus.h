// Developers' menus on the HUD that open parts of the game directly. The script command "develop" shows them.
#pragma once

namespace DevelopmentMenus {

void loadCreateButton();      // places a habitat, a building or an egg without the market
void loadMainMenu();          // picture buttons for the large panels
void loadAutoRewardButton();  // the idle reward

}  // namespace DevelopmentMenus
