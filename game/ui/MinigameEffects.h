// Flashes, blasts and sounds that several games share. Each added effect removes itself.
#pragma once

#include "engine/scene/Node.h"
#include "game/EngineNames.h"

class FighterAnimation;

// The pillar of light in which a dragon grows; its new body comes after `evolveSeconds`, when the light hides it.
constexpr float evolveSeconds = 0.3f;
void addEvolveFlash(Node& parent, Vec2 foot, float scale, int z = 100);
Node* addEffect(Node& parent, FighterAnimation* figure, Vec2 place, int z);
void addStarBurst(Node& parent, Vec2 place);  // above all else; for a prize
void playHitSound();

// For addEffect: the cloud in which a beaten dragon goes, and the figure of an attack.
FighterAnimation* createPuff();
FighterAnimation* createPowerFigure(int id);
