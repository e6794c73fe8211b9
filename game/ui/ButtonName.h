// Scripts find a button by a name that is the same in every language. Until its panel gives it a better one, it is
// called after its picture: "Replace/Button/btn-spin.png" gives "btn-spin".
#pragma once

#include <string_view>

inline std::string_view nameAfterPicture(std::string_view picture) {
    picture.remove_prefix(picture.rfind('/') + 1);
    return picture.substr(0, picture.rfind('.'));
}
