/*
 * Checks which texts the word list refuses, by putting a list of its own into the packed game and
 * comparing the answer together with the message filled from it.
 */
#include "game/texts/sensitive_text_tool.h"

#include "resource/packed_game.h"
#include "resource/paths/con_str.h"

namespace Vellmoor {
namespace {

class SensitiveTexts : public PackedGame {
  protected:
    // "false: " or "true: " and the message.
    static std::string Check(std::string_view text) {
        std::string message;
        bool isRefused = SensitiveTextTool::CheackHasSensitiveText(text, "含有{0}", message);
        return (isRefused ? "true: " : "false: ") + message;
    }
};

TEST_F(SensitiveTexts, AreFoundWhateverTheirCase) {
    // The list mixes both kinds of line ends, an empty line and blanks around Bad; its first line
    // is a header, so "words" isn't forbidden.
    Add("filtertext", {{ConStr::Filtertext,
                        "\xEF\xBB\xBF"
                        "filter1.0 words\r\nabc\r\n\r\n  Bad \n官方\n"}});
    EXPECT_EQ(Check("xxBADyy"), "true: 含有Bad");
    EXPECT_EQ(Check("官方bad"), "true: 含有Bad");  // the first of the list, not of the text
    EXPECT_EQ(Check("ab"), "false: 输入信息合法");
    EXPECT_FALSE(SensitiveTextTool::Match("words"));
}

TEST_F(SensitiveTexts, AreAllTextsWithoutAList) {
    Add("filtertext", {{ConStr::Filtertext, "filter0.9\nabc"}});
    // abc isn't in hello: under this first line the list doesn't count, and the message names the
    // whole text.
    EXPECT_EQ(Check("hello"), "true: 含有hello");
}

}  // namespace
}  // namespace Vellmoor
