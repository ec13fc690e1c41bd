/*
 * Searches a text for words from a list file, ignoring case as far as ToLower does. The list is
 * read when ForbiddenWords is constructed, and both the short Match and CheackHasSensitiveText
 * rest on the Match that also reports the word.
 */
#include "game/texts/sensitive_text_tool.h"

#include "base/format.h"
#include "base/process_wide.h"
#include "base/utf8.h"
#include "resource/paths/con_str.h"
#include "resource/resource_loader.h"

namespace Vellmoor {

namespace {

struct ForbiddenWords {
    struct Word {
        std::string written, lower;
    };

    ForbiddenWords() {
        auto file = ResourceLoader::LoadBinary(ConStr::Filtertext).value_or("");
        auto list = TrimUnicodeBOM(file);
        // The first line must begin with this mark; a file without it counts as no list.
        isThere = list.starts_with("filter1.0");
        if (!isThere) return;
        // Makes one kind of line end out of \r, \n and \r\n; the empty lines this leaves are
        // dropped below.
        auto lines = Split(Join(Split(list, "\r"), "\n"), "\n");
        for (size_t i = 1; i < lines.size(); ++i) {
            std::string word(Trim(lines[i]));
            // An empty word would be found in every text.
            if (!word.empty()) words.push_back({word, ToLower(word)});
        }
    }

    bool isThere;
    std::vector<Word> words;
};

}  // namespace

bool SensitiveTextTool::Match(std::string_view text) {
    std::string word;
    return Match(text, word);
}

bool SensitiveTextTool::Match(std::string_view text, std::string& word) {
    const auto& forbidden = ProcessWide<ForbiddenWords>();
    word = forbidden.isThere ? "" : text;
    if (!forbidden.isThere) return true;
    std::string lower = ToLower(text);
    auto isInText = [&lower](const auto& each) { return lower.find(each.lower) != std::string::npos; };
    auto found = std::ranges::find_if(forbidden.words, isInText);
    if (found == forbidden.words.end()) return false;
    word = found->written;
    return true;
}

bool SensitiveTextTool::CheackHasSensitiveText(std::string_view text, std::string_view tipsFormat,
                                               std::string& message) {
    std::string word;
    bool isRefused = Match(text, word);
    message = isRefused ? Format(tipsFormat, {word}) : "输入信息合法";
    return isRefused;
}

}  // namespace Vellmoor
