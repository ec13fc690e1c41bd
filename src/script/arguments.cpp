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
ARGUMENT(bool, "0|1") {
    return text == "1";
}
ARGUMENT(std::string, "{word}") {
    return text;
}
ARGUMENT(Amount, "{int}(-{int})?") {
    return {GetScriptNumberVlueInt(text)};
}
ARGUMENT(RealAmount, "{real}(-{real})?") {
    return {GetScriptNumberVlueFloat(text)};
}
ARGUMENT(Comparison, "{comparison}") {
    return Comparison(text);
}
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

}  // namespace Vellmoor
