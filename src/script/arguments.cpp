/*
 * Gives each plain parameter type its two halves: Form, the pattern shown to whoever checks
 * content, and Read, which turns the text of a line into a value. The macro writes Form whole and
 * ends with the head of Read, so the braces after each ARGUMENT are the body of Read.
 */
#include "script/arguments.h"

#include "role/records/role_sp.h"

namespace Vellmoor {

#define ARGUMENT(Type, form)                  \
    template <>                               \
    std::string PlainArgument<Type>::Form() { \
        return form;                          \
    }                                         \
    template <>                               \
    Type PlainArgument<Type>::Read(const std::string& text)

ARGUMENT(int32_t, "{int}") {
    return ReadInt(text);
}
ARGUMENT(float, "{real}") {
    return static_cast<float>(ReadReal(text));
}
ARGUMENT(double, "{real}") {
    return ReadReal(text);
}
// Whatever is not exactly "1" is false, "true" included.
ARGUMENT(bool, "0|1") {
    return text == "1";
}
ARGUMENT(std::string, "{word}") {
    return text;
}
ARGUMENT(Amount, "{number}") {
    return {GetScriptNumberVlueInt(text)};
}
ARGUMENT(RealAmount, "{realNumber}") {
    return {GetScriptNumberVlueFloat(text)};
}
ARGUMENT(Comparison, "{comparison}") {
    return Comparison(text);
}
// The text is kept beside the role, so that the key is still known when nobody is found.
ARGUMENT(Somebody, "{role}") {
    return {text, FindRole(text)};
}
ARGUMENT(Something, "{article}") {
    return {text, FindArticle(text)};
}
ARGUMENT(MemoryKey, "{memory}") {
    return {text};
}
ARGUMENT(ScriptText, "{script}") {
    return {text};
}
ARGUMENT(ConditionText, "{condition}&...") {
    return {text};
}

ARGUMENT(Sign, "{change}") {
    if (auto sign = ReadSign(text)) return *sign;
    // Has to leave by an exception, as no value is returned after it.
    RaiseScriptError("运算符号错误：" + text);
}
ARGUMENT(Place, "WareHouse|{role}") {
    // For the warehouse no role is looked up, and the owner stays empty.
    return {text == "WareHouse", text == "WareHouse" ? Somebody{} : PlainArgument<Somebody>::Read(text)};
}
ARGUMENT(Share, "{real}(%)?") {
    auto [number, percent] = CutAt(text, '%');
    // "50%" is cut to "50", which is shorter than the text, and gives 0.5; "0.5" stays whole and
    // is taken as it is.
    bool isPercent = number.size() < text.size();
    return {static_cast<float>(ReadReal(number) * (isPercent ? 0.01 : 1))};
}
ARGUMENT(DatePart, "{int}|now") {
    return {text == "now" ? std::nullopt : std::optional(ReadInt(text))};
}
ARGUMENT(Axis, "x|X|y|Y") {
    return {text == "x" || text == "X"};
}
ARGUMENT(AttributeName, "{attribute}") {
    return {text};
}
ARGUMENT(BaseAttributeName, "{baseAttribute}") {
    return {text};
}
ARGUMENT(RelationKind, "{relation}") {
    return {text};
}
ARGUMENT(SkillKey, "{RoleTrait ~L1}") {
    return {text};
}
ARGUMENT(RoleKey, "{role}") {
    return {text};
}

}  // namespace Vellmoor
