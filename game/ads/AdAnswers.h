// Connects the reports of the advertising networks with the managers that handle them.
#pragma once

// Call it once, at the launch. All reports arrive on the engine thread, which also creates the managers.
void listenToAdNetworks();
