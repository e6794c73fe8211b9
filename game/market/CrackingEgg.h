// An egg that cracks, in about the colours of its element. It plays once and is gone.
#pragma once

class OneTimeAnimation;

// Null when the figure is missing.
OneTimeAnimation* createCrackingEgg(int element);
