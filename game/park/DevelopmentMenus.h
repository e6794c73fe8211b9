// Developers' menus on the HUD that open parts of the game directly. The script command "develop" shows them.
#pragma once

namespace DevelopmentMenus {

void loadCreateButton();      // buttons that place habitats, buildings or eggs, and one for the challenge
void loadMainMenu();          // picture buttons for the large panels
void loadAutoRewardButton();  // a picture button for the idle reward

}  // namespace DevelopmentMenus
