// An egg that cracks once, roughly in the colours of its element, and removes itself.
#pragma once

class OneTimeAnimation;

// Null when the figure is missing.
OneTimeAnimation* createCrackingEgg(int element);
