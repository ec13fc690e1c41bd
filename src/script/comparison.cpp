/*
 * Splits a comparison sign into three independent flags, so that ">=" sets both greater and equal
 * and either one can satisfy the test.
 */
#include "script/comparison.h"

#include "script/game_script.h"

namespace Vellmoor {

Comparison::Comparison(std::string_view sign)
    : less_(sign.starts_with('<')), equal_(sign.ends_with('=')), greater_(sign.starts_with('>')) {
    bool isKnown = sign == ">" || sign == "<" || sign == "=" || sign == ">=" || sign == "<=";
    if (!isKnown) RaiseScriptError("比较符号错误：" + std::string(sign));
}

}  // namespace Vellmoor
