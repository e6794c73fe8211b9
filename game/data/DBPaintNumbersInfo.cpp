#include "game/data/DBPaintNumbersInfo.h"

const DBPaintNumbersInfo* DBPaintNumbersInfo::getPaintNumbersInfoById(int pictureId) {
    for (const DBPaintNumbersInfo& picture : all())
        if (picture.paintnumbers_id == pictureId) return &picture;
    return nullptr;
}
