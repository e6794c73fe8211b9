// Flashes, explosions and sounds shared by several minigames. Effects remove themselves.
#pragma once

#include "engine/scene/Node.h"
#include "game/EngineNames.h"

class FighterAnimation;

// A pillar of light that hides an evolving dragon; replace the dragon's figure after `evolveSeconds`.
constexpr float evolveSeconds = 0.3f;
void addEvolveFlash(Node& parent, Vec2 foot, float scale, int z = 100);
Node* addEffect(Node& parent, FighterAnimation* figure, Vec2 place, int z);
void addStarBurst(Node& parent, Vec2 place);  // above everything else; for prizes
void playHitSound();

// Figures for addEffect: the cloud in which a beaten dragon disappears, and an attack.
FighterAnimation* createPuff();
FighterAnimation* createPowerFigure(int id);
