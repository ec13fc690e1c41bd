/*
 * Makes JSON text easier for people to read. Quoted texts are first replaced by their content, in
 * several passes if escapes remain, and a result that is long enough is then spread over indented
 * lines. The layout works on text that has already lost its quotes, so it goes by single
 * characters and not by a parsed tree.
 */
#include "util/json/mini_json_g.h"

#include "base/utf8.h"
#include "util/common/exe_timer.h"

namespace Vellmoor {

namespace {

constexpr size_t longestLine = 150;
constexpr std::string_view rule = "------------------------------------------------------\n";

// Replaces the quoted texts once. One that isn't closed ends the walk.
std::string Unquote(std::string_view json) {
    std::string plain;
    while (!json.empty()) {
        auto quote = std::min(json.find('"'), json.size());
        plain += json.substr(0, quote);
        json.remove_prefix(quote);
        if (json.empty()) break;
        try {
            size_t end = 0;
            // Reads just the one text that starts at this quote; end then tells how much of the
            // input it took. {"a":"b"} becomes {a:b}.
            plain += ReadJson(json, MiniJSONG::Rules(), &end).AsText();
            json.remove_prefix(end);
        } catch (const JsonStructureError&) {
            break;
        }
    }
    return plain;
}

// A placeholder such as {0}, which a text may hold, stays within its line.
bool BeginsWithPlaceholder(std::string_view text) {
    return text.size() > 2 && text[1] >= '0' && text[1] <= '9' && text[2] == '}';
}

// Gives each table a line of its own, two steps further in than the one around it.
void AppendIndented(std::string& lines, std::string_view line) {
    // The line must not be empty. The top table stays on the first line: {a:1,b:{c:2},d:3} breaks
    // before {c:2} with two tabs and again after its comma with one, since indent goes from 1 to 3
    // and back.
    int indent = line[0] == '{' ? 1 : 0;
    bool isAfterTable = false;
    bool isLineFresh = false;
    auto breakLine = [&lines](int tabs) {
        // Braces inside unquoted texts are counted too, so the depth can fall below zero, which as
        // a size would be enormous.
        lines.append("\n").append(static_cast<size_t>(std::max(tabs, 0)), '\t');
    };

    lines += line[0];
    for (size_t at = 1; at < line.size(); ++at) {
        char character = line[at];
        if (character == '{' && !BeginsWithPlaceholder(line.substr(at))) {
            // After a table's comma the line already has indent tabs; one more brings this table
            // as deep as its neighbour before it.
            if (isLineFresh)
                lines += '\t';
            else
                breakLine(indent + 1);
            lines += "{\t";
            indent += 2;
            isLineFresh = false;
        } else if (character == '{') {
            lines += line.substr(at, 3);
            // The loop's own step passes the third character. The placeholder's closing brace is
            // thus never taken for the end of a table.
            at += 2;
            isLineFresh = false;
        } else if (character == '}') {
            lines += character;
            indent -= 2;
            isAfterTable = true;
        } else if (character == ',' && isAfterTable) {
            lines += character;
            breakLine(indent);
            if (line.substr(at + 1).starts_with(' ')) ++at;
            isLineFresh = true;
            isAfterTable = false;
        } else {
            lines += character;
            // A closing bracket keeps the mark, so that the comma in }], still breaks the line.
            if (character != ']') isLineFresh = isAfterTable = false;
        }
    }
}

}  // namespace

std::optional<JsonList> MiniJSONGExtensions::arrayListFromJsonG(std::string_view json) {
    auto timer = ExeTimerSum::Create(ArrayListFromJsonExeTimer);
    return MiniJSONG::arrayListFromJson(json);
}

std::string MiniJSONGExtensions::DecodeFromNiniJsonOutPutOneLine(std::string_view json) {
    std::string before(json);
    while (true) {
        auto after = Unquote(before);
        // Another pass is made while a backslash with u remains. The comparison ends the loop when
        // such an escape stands outside quotes, where no pass would change it.
        if (after == before || after.find("\\u") == std::string::npos) return after;
        before = std::move(after);
    }
}

std::string MiniJSONGExtensions::DecodeFromMiniJsonOutput(std::string_view json, bool includeOrg) {
    auto line = DecodeFromNiniJsonOutPutOneLine(json);
    // Line breaks that came out of the texts would upset the layout; from here on, only
    // AppendIndented makes new ones.
    std::replace(line.begin(), line.end(), '\n', ' ');
    // A short line is returned alone, even with includeOrg.
    if (CharacterCount(line) < longestLine) return line;

    std::string lines;
    if (includeOrg) lines.append(json).append("\n").append(rule);
    AppendIndented(lines, line);
    return lines;
}

}  // namespace Vellmoor
