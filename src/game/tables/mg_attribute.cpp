/*
 * Cuts a line such as "Garrison:1,0" into the key Garrison and the arguments 1 and 0, which stay
 * text until a getter reads them as numbers. The getters check the index through GetParamString
 * and send every failure to RefuseArgument.
 */
#include "game/tables/mg_attribute.h"

#include "base/errors.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "log/game_debug.h"

namespace Vellmoor {

MGAttribute::MGAttribute(std::string_view line) {
    auto pieces = Split(line, ":");
    if (pieces.size() < 2) throw FormatError("\"" + std::string(line) + "\" has no colon after its key");
    key = pieces[0];
    argvs_ = Split(pieces[1], ",");
}

MGAttribute::MGAttribute(std::string_view key, std::string_view arguments)
    : key(key), argvs_(Split(arguments, ",")) {}

std::string MGAttribute::ArgvsString() const {
    return Join(argvs_, ",");
}

const std::string& MGAttribute::GetParamString(size_t index) const {
    // Must come before the subscript, which checks nothing itself.
    if (index >= argvs_.size()) RefuseArgument();
    return argvs_[index];
}

int32_t MGAttribute::GetParamInt(size_t index) const {
    auto number = ParseInt(GetParamString(index));
    if (!number) RefuseArgument();
    return *number;
}

double MGAttribute::GetParamDouble(size_t index) const {
    auto number = ParseReal(GetParamString(index));
    if (!number) RefuseArgument();
    return *number;
}

// Logs before it throws, so the arguments are on record even if a caller swallows the error.
void MGAttribute::RefuseArgument() const {
    auto text = "某个GameScript参数解释错误:" + ArgvsString();
    GameDebug::LogError(text);
    throw FormatError(text);
}

}  // namespace Vellmoor
