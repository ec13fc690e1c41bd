// Refuses texts that hold a forbidden word, before a player's name for a role or a sect is taken:
//     if (SensitiveTextTool::CheackHasSensitiveText(name, "名称中含有敏感词汇：{0}", message)) Ask(message);
// The words stand in content/BuildSource/filtertext.txt, one a line. Without that list every text is refused.
#pragma once

#include <string>
#include <string_view>

namespace Vellmoor {

class SensitiveTextTool {
  public:
    static bool Match(std::string_view text);
    // Also gives the first word of the list that is in the text; without a list, the whole text.
    static bool Match(std::string_view text, std::string& word);
    // The message is the format filled with the word, or that the text is fine.
    static bool CheackHasSensitiveText(std::string_view text, std::string_view tipsFormat,
                                       std::string& message);
};

}  // namespace Vellmoor
