// Scripts find buttons by a name that doesn't depend on the language. By default it comes from the picture:
// "Replace/Button/btn-spin.png" gives "btn-spin".
#pragma once

#include <string_view>

inline std::string_view nameAfterPicture(std::string_view picture) {
    picture.remove_prefix(picture.rfind('/') + 1);
    return picture.substr(0, picture.rfind('.'));
}
