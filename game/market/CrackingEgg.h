// An animation of a cracking egg, roughly in the colours of its element. Plays once and removes itself.
#pragma once

class OneTimeAnimation;

// Null when the figure is missing.
OneTimeAnimation* createCrackingEgg(int element);
