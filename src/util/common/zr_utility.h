// The names under which the game's rules and screens roll, round and format. The work is done in the headers
// below.
#pragma once

#include "base/fields.h"
#include "util/common/calendar_texts.h"
#include "util/common/draws.h"
#include "util/common/plane.h"
#include "util/common/text_tools.h"

namespace Vellmoor::ZRUtility {

namespace ZRMath {
using namespace Draws;
using Plane::Angle;
using TextTools::FloatKeepOnePointFloat;
}  // namespace ZRMath

namespace Text {
using namespace CalendarTexts;
using namespace TextTools;

// The name by which a class is registered and created: "Vellmoor.GameMainState".
template <class Class>
std::string GetTypeNameNSA() {
    return FullClassName(typeid(Class));
}
// One of several objects of a class: "Vellmoor.Guard.north". Without a name it is the class itself.
template <class Class>
std::string GetFullName(std::string_view name) {
    auto fullName = FullClassName(typeid(Class));
    return name.empty() ? fullName : fullName.append(1, '.').append(name);
}
}  // namespace Text

}  // namespace Vellmoor::ZRUtility
