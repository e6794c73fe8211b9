// Opens the pack and chest offer from any part of the game. `source` identifies the caller in reports.
#pragma once

#include <string>

enum class PackSection { packsOrChests = 0, packs = 1, resources = 3 };

void openPackOffer(const std::string& source, PackSection section = PackSection::packsOrChests);
// For players who lack a resource. A remote value decides between a mixed list and random packs or chests.
void openResourceOffer(const std::string& source);
