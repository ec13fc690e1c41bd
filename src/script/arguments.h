// What the parameters of a command may be: how each is read from the text of a line, and how that text looks
// to whoever checks content (see content/cell_form.h).
#pragma once

#include <optional>

#include "base/sign.h"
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

// A text that is written in a certain way: Written<"ShengWangLv|{int}">.
template <size_t length>
struct WrittenForm {
    char text[length];
    constexpr WrittenForm(const char (&form)[length]) { std::copy_n(form, length, text); }
};
template <WrittenForm form>
struct Written : std::string {};

// The key of a row of that table.
template <class Row>
struct RowKey : std::string {};

// The key of a set of such rows.
template <class Row>
struct SetOf : std::string {};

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

// The warehouse, or whoever carries something.
struct Place {
    bool isWareHouse;
    Somebody owner;
};

// Part of a whole, which may be written in percent: "0.5" or "50%".
struct Share {
    float number;
    operator float() const { return number; }
};

// A part of a date, or "now" for that of today.
struct DatePart {
    std::optional<int32_t> number;
    int32_t Or(int32_t today) const { return number.value_or(today); }
};

// One axis of the map: "x" or "y".
struct Axis {
    bool isX;
};

// Names of their own kind, which are plain texts to the game.
struct AttributeName : std::string {};      // of a role, such as 智慧 or 心情
struct BaseAttributeName : std::string {};  // one of the five
struct RelationKind : std::string {};       // such as 朋友
struct SkillKey : std::string {};           // without its level, such as 炼丹
struct RoleKey : std::string {};            // of a role that need not be there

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
PLAIN_ARGUMENT(Sign);
PLAIN_ARGUMENT(Place);
PLAIN_ARGUMENT(Share);
PLAIN_ARGUMENT(DatePart);
PLAIN_ARGUMENT(Axis);
PLAIN_ARGUMENT(AttributeName);
PLAIN_ARGUMENT(BaseAttributeName);
PLAIN_ARGUMENT(RelationKind);
PLAIN_ARGUMENT(SkillKey);
PLAIN_ARGUMENT(RoleKey);
#undef PLAIN_ARGUMENT

template <NamedEnum E>
struct ArgumentType<E> {
    static std::string Form() {
        std::string form;
        for (const auto& member : NamesOf(E{}).Members()) form += (form.empty() ? "" : "|") + member.name;
        return form;
    }
    static E Read(const std::string& text) { return ReadMember<E>(text); }
};

template <WrittenForm form>
struct ArgumentType<Written<form>> {
    static std::string Form() { return form.text; }
    static Written<form> Read(const std::string& text) { return {text}; }
};

template <class Row>
struct ArgumentType<RowKey<Row>> {
    static std::string Form() { return "{" + PlainClassName(typeid(Row)) + "}"; }
    static RowKey<Row> Read(const std::string& text) { return {text}; }
};

template <class Row>
struct ArgumentType<SetOf<Row>> {
    static std::string Form() { return "{ElementSets of " + PlainClassName(typeid(Row)) + "}"; }
    static SetOf<Row> Read(const std::string& text) { return {text}; }
};

}  // namespace Vellmoor
