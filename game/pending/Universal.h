// What the ball jump game keeps, not built yet.
#pragma once

#include <string>

class Universal {
public:
    struct Ball {
        std::string pngName;  // the path of its picture
    };
    static constexpr int RIGPRODUCTID = 7809;
    static bool isRigProductExist() { return true; }
    static const Ball* getCurrentBall() { return nullptr; }
};
