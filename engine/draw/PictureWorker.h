// The background thread for reading and writing pictures, and for other slow work. PreparedImage has its own
// threads.
#pragma once

#include "engine/core/Worker.h"

namespace engine {

Worker& pictureWorker();

}  // namespace engine
