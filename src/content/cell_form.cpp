/*
 * Reads a form into a tree of sequences and parts and matches cells against it. Reader does the
 * parsing once, in the constructor; FaultsOf() runs a new Matcher for each item, which tries the
 * ways to cut the text and asks the Judge about the pieces that stand for braces. When no way
 * fits, the refusals that the Matcher kept become the message.
 */
#include "content/cell_form.h"

#include <algorithm>

#include "base/errors.h"
#include "base/utf8.h"

namespace Vellmoor {

// Descends by recursion: Choices() calls OneSequence(), which calls Choices() again for what
// stands in parentheses. rest_ is the part of the form not yet read.
class CellForm::Reader {
  public:
    explicit Reader(std::string_view form) : form_(form), rest_(form) {}

    std::vector<Sequence> Read() {
        auto choices = Choices();
        // Left over is a ")" that nothing opened, or something written behind the dots.
        if (!rest_.empty()) Refuse();
        return choices;
    }

  private:
    [[noreturn]] void Refuse() const { throw FormatError("no form of a cell: " + std::string(form_)); }

    bool Take(std::string_view sign) {
        if (!rest_.starts_with(sign)) return false;
        rest_.remove_prefix(sign.size());
        return true;
    }

    std::vector<Sequence> Choices() {
        std::vector<Sequence> choices;
        do choices.push_back(OneSequence());
        while (Take("|"));
        return choices;
    }

    Sequence OneSequence() {
        Sequence sequence;
        while (!rest_.empty() && rest_[0] != '|' && rest_[0] != ')') {
            if (Take("...")) {
                TakeSeparator(sequence);
                break;
            }
            if (Take("{")) {
                // Without a closing brace the whole rest is taken, and the missing "}" is refused
                // below.
                auto end = std::min(rest_.find('}'), rest_.size());
                sequence.parts.push_back({.kind = std::string(rest_.substr(0, end))});
                rest_.remove_prefix(end);
                if (!Take("}")) Refuse();
            } else if (Take("(")) {
                sequence.parts.push_back({.choices = Choices()});
                if (!Take(")")) Refuse();
                sequence.parts.back().optional = Take("?");
            } else {
                if (sequence.parts.empty() || sequence.parts.back().literal.empty())
                    sequence.parts.emplace_back();
                sequence.parts.back().literal += rest_[0];
                rest_.remove_prefix(1);
            }
        }
        return sequence;
    }

    // The sign before the dots has already been read into the last literal and is taken back from
    // there: of "{int}\n..." the literal "\n" becomes the separator, and the emptied part goes.
    void TakeSeparator(Sequence& sequence) {
        if (sequence.parts.empty() || sequence.parts.back().literal.empty()) Refuse();
        auto& literal = sequence.parts.back().literal;
        sequence.separator = literal.back();
        literal.pop_back();
        if (literal.empty()) sequence.parts.pop_back();
    }

    std::string_view form_, rest_;
};

// Compares one cell with the form, and remembers the piece that kept it from fitting: of several the one that
// comes last, since all before it fitted.
class CellForm::Matcher {
  public:
    explicit Matcher(const Judge& judge) : judge_(judge) {}

    bool Fits(const std::vector<Sequence>& choices, std::string_view text) {
        return std::any_of(choices.begin(), choices.end(),
                           [&](const Sequence& sequence) { return Fits(sequence, text); });
    }
    bool Fits(const Sequence& sequence, std::string_view text) {
        if (sequence.separator == '\0') return Fits(sequence.parts, text);
        // An empty text counts as one item, and so does what follows a last separator; both must
        // fit the parts.
        while (true) {
            auto end = text.find(sequence.separator);
            if (!Fits(sequence.parts, text.substr(0, end))) return false;
            if (end == std::string_view::npos) return true;
            text.remove_prefix(end + 1);
        }
    }
    bool Fits(std::span<const Part> parts, std::string_view text) {
        if (parts.empty()) return text.empty();
        const auto& part = parts[0];
        auto rest = parts.subspan(1);
        if (!part.literal.empty())
            return text.starts_with(part.literal) && Fits(rest, text.substr(part.literal.size()));
        if (part.optional && Fits(rest, text)) return true;
        // The last part has to take the whole remainder, so one end is tried; for the others the
        // piece grows from nothing.
        for (size_t end = rest.empty() ? text.size() : 0; end <= text.size(); ++end) {
            // The rest is tried first, so a piece is judged only where the rest fits: with
            // "{RoleTrait}#{int}" and "Brave#3" the judge is asked about "3" before it is asked
            // about "Brave".
            if (Fits(rest, text.substr(end)) && IsPart(part, text.substr(0, end))) return true;
        }
        return false;
    }

    // Empty when nothing in the text could be judged: it is put together in another way.
    std::string Fault() const {
        std::vector<std::string> faults;
        for (const auto& [kind, text] : refused_) {
            if (auto fault = judge_.fault(*kind, text); !fault.empty()) faults.push_back(fault);
        }
        return Join(faults, ", ");
    }

  private:
    bool IsPart(const Part& part, std::string_view text) {
        if (part.kind.empty()) return Fits(part.choices, text);
        if (judge_.accepts(part.kind, text)) return true;
        // The pieces are views into the same item, so a greater address means further along; a
        // refusal there replaces those before it.
        if (!refused_.empty() && text.data() > refused_[0].text.data()) refused_.clear();
        bool isFurthest = refused_.empty() || text.data() == refused_[0].text.data();
        // As much of it as would do is enough to name.
        if (isFurthest && std::ranges::find(refused_, part.kind, KindOf) == refused_.end())
            refused_.push_back({&part.kind, text});
        return false;
    }

    struct Refused {
        // Points into the form's own parts, which outlive the matcher.
        const std::string* kind;
        std::string_view text;
    };
    static const std::string& KindOf(const Refused& refused) { return *refused.kind; }

    const Judge& judge_;
    std::vector<Refused> refused_;
};

CellForm::CellForm(std::string_view form) : form_(form), choices_(Reader(form).Read()) {}

std::vector<std::string> CellForm::FaultsOf(std::string_view cell, const Judge& judge) const {
    // A single list is split here, so that each bad item gets a sentence of its own instead of one
    // for the whole cell.
    bool isList = choices_.size() == 1 && choices_[0].separator != '\0';
    auto items = isList ? Split(cell, {&choices_[0].separator, 1}) : std::vector{std::string(cell)};
    // The separator is one character, so the sign and its dots are four: "{int}\n..." is quoted as
    // "{int}".
    auto ofItem = form_.substr(0, isList ? form_.size() - std::string_view("\n...").size() : form_.size());
    std::vector<std::string> faults;
    for (const auto& item : items) {
        Matcher matcher(judge);
        if (isList ? matcher.Fits(choices_[0].parts, item) : matcher.Fits(choices_, item)) continue;
        auto fault = matcher.Fault();
        faults.push_back(!fault.empty() ? fault : '"' + item + "\" is not written as " + ofItem);
    }
    return faults;
}

std::vector<std::string> CellForm::Kinds() const {
    std::vector<std::string> kinds;
    // A kind written twice is given twice: "{int}(-{int})?" yields "int" and "int".
    for (auto open = form_.find('{'); open != std::string::npos; open = form_.find('{', open + 1))
        kinds.push_back(form_.substr(open + 1, form_.find('}', open) - open - 1));
    return kinds;
}

}  // namespace Vellmoor
