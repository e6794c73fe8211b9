// The background thread that reads and writes pictures.
#pragma once

#include "engine/core/Worker.h"

namespace engine {

Worker& pictureWorker();

}  // namespace engine
