// Menus on the HUD that lead straight into parts of the game. No player sees them; a script shows them with "develop".
#pragma once

namespace DevelopmentMenus {

void loadCreateButton();      // begins a habitat, a building or an egg without the market
void loadMainMenu();          // picture buttons for the large panels
void loadAutoRewardButton();  // the idle reward

}  // namespace DevelopmentMenus
