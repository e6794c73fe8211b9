// Lets screens and map objects use Node, Sprite and Label without a prefix.
#pragma once

namespace engine {}
using namespace engine;  // NOLINT(google-global-names-in-headers)
