// What the parameters of a command may be: how each is read from the text of a line, and how that text looks
// to whoever checks content (see content/cell_form.h).
#pragma once

#include <optional>

#include "persist/tables/config_table.h"
#include "script/comparison.h"
#include "script/script_names.h"
#include "script/script_values.h"

namespace Vellmoor {

// An amount: a number, or any from a range that is written as "3-8".
struct Amount {
    int32_t number;
    operator int32_t() const { return number; }
};
struct RealAmount {
    float number;
    operator float() const { return number; }
};

// The key of a row of that table.
template <class Row>
struct KeyOf : std::string {};

// Somebody by his own key, or by that of a memory. Perhaps there is nobody.
struct Somebody {
    std::string key;
    Shared<RoleSP> role;
    explicit operator bool() const { return role != nullptr; }
};

// The same for an article. The key of a row makes a new one.
struct Something {
    std::string key;
    Shared<ArticleInstanceSP> article;
    explicit operator bool() const { return article != nullptr; }
};

// A whole line of script, and conditions of which all rows must hold: "CDTRandom:0.5&CDTHasGameFlag:K".
struct ScriptText : std::string {};
struct ConditionText : std::string {};

// The key of a memory, which the command itself sets or drops.
struct MemoryKey : std::string {};

template <class T>
struct ArgumentType;

template <class T>
struct PlainArgument {
    static std::string Form();
    static T Read(const std::string& text);
};
#define PLAIN_ARGUMENT(Type) \
    template <>              \
    struct ArgumentType<Type> : PlainArgument<Type> {}
PLAIN_ARGUMENT(int32_t);
PLAIN_ARGUMENT(float);
PLAIN_ARGUMENT(double);
PLAIN_ARGUMENT(bool);  // true when it is "1"
PLAIN_ARGUMENT(std::string);
PLAIN_ARGUMENT(Amount);
PLAIN_ARGUMENT(RealAmount);
PLAIN_ARGUMENT(Comparison);
PLAIN_ARGUMENT(Somebody);
PLAIN_ARGUMENT(Something);
PLAIN_ARGUMENT(MemoryKey);
PLAIN_ARGUMENT(ScriptText);
PLAIN_ARGUMENT(ConditionText);
#undef PLAIN_ARGUMENT

template <NamedEnum E>
struct ArgumentType<E> {
    static std::string Form() { return "{" + NamesOf(E{}).Enumeration() + "}"; }
    static E Read(const std::string& text) { return ReadMember<E>(text); }
};

template <class Row>
struct ArgumentType<KeyOf<Row>> {
    static std::string Form() { return "{" + TypeNameOf<Row>() + "}"; }
    static KeyOf<Row> Read(const std::string& text) { return {text}; }
};

}  // namespace Vellmoor
