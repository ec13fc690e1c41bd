// What somebody says, and the face that he makes: "〔笑〕是您啊。" Without one he shows how he feels.
#pragma once

#include <string>

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

struct Spoken {
    std::string face;  // a row of face_table
    std::string words;

    static Spoken Read(std::string_view text);
};

// Nothing is said, or nothing that would move him more.
std::string FaceOf(const Shared<RoleSP>& role);

}  // namespace Vellmoor
