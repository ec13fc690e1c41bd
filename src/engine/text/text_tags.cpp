/*
 * Separates a text into its plain characters and the spans that its tags cover. ReadTags() has
 * FindTags() collect the tags, FindPartners() join starts with ends, and then copies the text
 * without the joined ones. A Tag holds positions in the source and a Span those in the plain text,
 * so spans can be filled only during the copying.
 */
#include "engine/text/text_tags.h"

#include "base/numbers.h"

namespace Vellmoor::engine {

namespace {

// The same value as std::string_view::npos, so results of find() can be compared with it.
constexpr size_t none = static_cast<size_t>(-1);

struct Tag {
    size_t from, to;  // bytes of the text, with the angle brackets
    std::string_view name;
    TaggedText::Span look{};
    bool isEnd = false;
    size_t partner = none;
};

std::optional<Color> ReadColor(std::string_view text) {
    static const std::map<std::string_view, Color> names{
        {"red", {0.76f, 0.15f, 0.14f}}, {"green", {0.25f, 0.47f, 0.29f}},
        {"blue", {0.16f, 0.35f, 0.6f}}, {"yellow", {0.85f, 0.6f, 0.1f}},
        {"orange", {0.87f, 0.42f, 0}},  {"white", {1, 1, 1}},
        {"black", {0, 0, 0}},           {"grey", {0.5f, 0.5f, 0.5f}}};
    if (auto found = names.find(text); found != names.end()) return found->second;
    Color color;
    return Color::Read(text, color) ? std::optional(color) : std::nullopt;
}

// False for what only looks like a tag.
bool Understand(std::string_view inside, Tag& tag) {
    tag.isEnd = inside.starts_with('/');
    if (tag.isEnd) inside.remove_prefix(1);
    auto equals = inside.find('=');
    tag.name = inside.substr(0, equals);
    if (tag.isEnd) return equals == none && (tag.name == "color" || tag.name == "size" || tag.name == "b");

    auto value = equals == none ? std::string_view() : inside.substr(equals + 1);
    // At least two characters are required, or a lone quotation mark would count as both the
    // opening and the closing one.
    bool isQuoted =
        value.size() >= 2 && value.front() == value.back() && (value[0] == '"' || value[0] == '\'');
    if (isQuoted) value = value.substr(1, value.size() - 2);

    // Sets the look and answers in one step: "<b>" is a tag, "<b=1>" stays text.
    if (tag.name == "b") return tag.look.bold = equals == none;
    if (tag.name == "color") return (tag.look.color = ReadColor(value)).has_value();
    if (tag.name != "size") return false;
    constexpr double largest =
        1000;  // a letter that fills the screen; typefaces know none that are much larger
    auto size = ParseReal(value);
    if (!size || *size <= 0) return false;
    tag.look.size = static_cast<float>(std::min(*size, largest));
    return true;
}

std::vector<Tag> FindTags(std::string_view text) {
    std::vector<Tag> tags;
    // The search goes on right behind the last '<', not behind the '>', so in "1 < 2 <b>x</b>" the
    // first '<' doesn't swallow the tag after it.
    for (size_t from = text.find('<'); from != none; from = text.find('<', from + 1)) {
        auto to = text.find('>', from);
        if (to == none) break;
        Tag tag{from, to + 1};
        if (Understand(text.substr(from + 1, to - from - 1), tag)) tags.push_back(tag);
    }
    return tags;
}

void FindPartners(std::vector<Tag>& tags) {
    std::vector<size_t> open;
    for (size_t i = 0; i < tags.size(); ++i) {
        if (!tags[i].isEnd) {
            open.push_back(i);
            continue;
        }
        auto start =
            std::find_if(open.rbegin(), open.rend(), [&](size_t o) { return tags[o].name == tags[i].name; });
        if (start == open.rend()) continue;
        tags[i].partner = *start;
        tags[*start].partner = i;
        // Tags opened after the matched one are dropped with it and find no partner any more. In
        // "<b><size=48>x</b></size>" the bold tags are joined, and both size tags stay visible.
        open.erase(std::prev(start.base()), open.end());
    }
}

}  // namespace

TaggedText ReadTags(std::string_view text) {
    TaggedText result;
    auto tags = FindTags(text);
    FindPartners(tags);

    size_t done = 0;
    std::vector<size_t> spanOf(tags.size());
    for (size_t i = 0; i < tags.size(); ++i) {
        const auto& tag = tags[i];
        // `done` isn't moved here, so a tag without a partner is copied along with the text around
        // it.
        if (tag.partner == none) continue;
        result.plain += text.substr(done, tag.from - done);
        done = tag.to;
        if (tag.isEnd) {
            result.spans[spanOf[tag.partner]].to = result.plain.size();
        } else {
            // The span is entered at its start tag, which puts outer spans before inner ones; its
            // end follows at the partner. "一<size=40>二</size>" gives "一二" with a span from byte 3
            // to 6.
            spanOf[i] = result.spans.size();
            result.spans.push_back(tag.look);
            result.spans.back().from = result.plain.size();
        }
    }
    result.plain += text.substr(done);
    return result;
}

}  // namespace Vellmoor::engine
