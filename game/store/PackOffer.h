// Opens the pack and chest offer, from any part of the game. Whoever does says who he is, for the reports.
#pragma once

#include <string>

enum class PackSection { packsOrChests = 0, packs = 1, resources = 3 };

void openPackOffer(const std::string& source, PackSection section = PackSection::packsOrChests);
// For a player who is short of something: the section of resources, unless the server asks for the whole.
void openResourceOffer(const std::string& source);
