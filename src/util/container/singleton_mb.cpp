/*
 * Serves SingletonMB with texts made from the class name: the error for a second instance, and a
 * node name such as "(singleton) ScreenLabel".
 */
#include "util/container/singleton_mb.h"

#include "base/fields.h"
#include "base/format.h"

namespace Vellmoor {

void detail::RefuseSecondInstance(const char* singleton, const std::type_info& type) {
    throw Error(
        Format("程序编写错误，{0}<{1}>只可以通过.Instance来引用。", {singleton, PlainClassName(type)}));
}

std::string detail::SingletonNodeName(const std::type_info& type) {
    return "(singleton) " + PlainClassName(type);
}

}  // namespace Vellmoor
