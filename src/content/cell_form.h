// How the text of a cell is put together, as columns say it in their declaration:
//     {RoleTrait}            a row of that table, a member of that enumeration, an {int}
//     {RoleTrait ~L1}        a row of that table with the text in its key like that: ~ stands for it
//     {RoleTrait}#{int}      all else stands as it is written
//     {int}(-{int})?         what the parentheses hold may be left out
//     {=teamCompose}         what a line of that column of the same row begins with
//     {?RoleTrait}           the same, but rows that it doesn't fit yet are only counted, as still to mend
//     Event|Role             one or the other
//     {RoleTrait}#{int}\n... one or more of them, parted by the sign before the dots
#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

namespace Vellmoor {

class CellForm {
  public:
    // Knows what the braces name.
    struct Judge {
        std::function<bool(const std::string& kind, std::string_view text)> accepts;
        // Why it didn't; nothing when there is no more to say of it.
        std::function<std::string(const std::string& kind, std::string_view text)> fault;
    };

    // A form that is not written as above raises a FormatError.
    explicit CellForm(std::string_view form);

    // What is wrong with a cell, one sentence each.
    std::vector<std::string> FaultsOf(std::string_view cell, const Judge& judge) const;
    // Whether each line of a cell stands for itself.
    bool IsOfLines() const { return choices_.size() == 1 && choices_[0].separator == '\n'; }
    // All that stands in braces.
    std::vector<std::string> Kinds() const;

  private:
    struct Part;
    struct Sequence {
        std::vector<Part> parts;
        char separator = '\0';  // of a list
    };
    struct Part {
        std::string literal;
        std::string kind;
        std::vector<Sequence> choices;
        bool optional = false;
    };
    class Reader;
    class Matcher;

    std::string form_;
    std::vector<Sequence> choices_;
};

}  // namespace Vellmoor
