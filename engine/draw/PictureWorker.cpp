#include "engine/draw/PictureWorker.h"

namespace engine {

Worker& pictureWorker() {
    static Worker worker;
    return worker;
}

}  // namespace engine
