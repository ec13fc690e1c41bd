/*
 * Checks how effect scripts become lines of text for the player, using a few formats made up for
 * the purpose. The fixture adds these as rows, the tests pass in scripts that name them, and the
 * destructor clears the process-wide state so that rows do not pile up from test to test. Single
 * scripts, martial arts with their features, and the comparison of two articles all draw on the
 * same formats.
 */
#include "articles/effect_descriptions.h"

#include <gmock/gmock.h>

#include "arts/tables/wu_xue_feature_table.h"
#include "arts/tables/wu_xue_table.h"
#include "base/process_wide.h"
#include "game/added_rows.h"
#include "script/tables/game_script_format.h"

namespace Vellmoor {
namespace {

using namespace VellmoorGameUtility;
using testing::ElementsAre;

class Effects : public testing::Test {
  protected:
    Effects() {
        Tell("TRGT1Add", "{0}+{1}");
        Tell("TRGT1Decr", "{0}-{1}");
        Tell("TRGT1LikedAdd", "人人喜欢他+{0}", "人缘");
        Tell("TRGT2Skill", "会{0}");
        Tell("TRGT3Silent", "");
        Tell("CDTIsRich", "银两{0}{1}时，");
    }
    ~Effects() override { ClearProcessWide(); }

    // The places {0} and {1} are filled with the arguments behind the colon: TRGT1Add:外功,5 becomes
    // 外功+5.
    static void Tell(const char* command, const char* effect, const char* name = "") {
        auto format = MakeShared<GameScriptFormat>();
        format->commandKey = command;
        format->showName = name;
        format->effectText = effect;
        AddRow(format);
    }
};

TEST_F(Effects, AreToldWithTheirCondition) {
    // The text of the condition goes before that of the effect, in one line. Commands without a
    // format, such as Give, and those with an empty text give no line.
    EXPECT_THAT(DescribeGameScriptTrigger({"TRGT1Add:外功,5", "CDTIsRich:>=,5*TRGT1Decr:内功,2@[$Default]",
                                           "Give:酒", "TRGT3Silent:1", "TRGT9Unknown:1"}),
                ElementsAre("外功+5", "银两>=5时，内功-2"));
}

TEST_F(Effects, OfMartialArtsComeWithTheirFeatures) {
    auto sword = MakeShared<WuXueFeatureTable>();
    sword->key = "剑";
    sword->fixAttributes = "TRGT1Add:身手,1";
    sword->effectTrigger1 = "TRGT1Add:身手,10";
    sword->effectTrigger3 = "TRGT1Add:身手,30";
    AddRow(sword);
    WuXueTable art;
    art.effectTrigger = "TRGT1Add:外功,1\nTRGT2Skill:剑舞";
    art.mainFeature = "剑#3";
    art.additionFeature = "剑#11,刀#1";
    // After the art's own effects each feature adds its fixed attributes and one trigger: 剑#3 the
    // third, 剑#11 the first. 刀 has no row here and adds nothing.
    EXPECT_THAT(ExtractWuXueTriggerDesc(art),
                ElementsAre("外功+1", "会剑舞", "身手+1", "身手+30", "身手+1", "身手+10"));
    EXPECT_TRUE(ExtractWuXueTriggerDesc(WuXueTable()).empty());
}

TEST_F(Effects, OfTwoArticlesAreComparedOneByOne) {
    constexpr const char *better = "<color=#3F784AFF>", *worse = "<color=#AA716AFF>";
    auto in = [](const char* color, std::string text) { return color + std::move(text) + "</color>"; };
    auto lines = CompareTriggerDesc({"TRGT1Add:轻功,3", "TRGT1Add:外功,5", "TRGT1Decr:内功,2",
                                     "TRGT2Skill:剑舞", "TRGT1Decr:智慧,4", "TRGT2Skill:醉拳"},
                                    {"TRGT2Skill:剑舞", "TRGT1Decr:内功,0.5", "TRGT1Add:外功,8",
                                     "TRGT1Add:管理,1", "TRGT1Decr:身法,1", "TRGT2Skill:读书"});
    // What both have comes first, in the order of the first list, then what only the first has,
    // then what only the second has. A missing number counts as 0, so 智慧 goes from -4 to 0, which
    // is +4.
    EXPECT_THAT(lines, ElementsAre("外功+8" + in(better, "(+3)"), "内功-0.5" + in(worse, "(-1.5)"), "会剑舞",
                                   "轻功 0" + in(worse, "(-3)"), "智慧 0" + in(better, "(+4)"),
                                   "会醉拳" + in(worse, "(移除)"), "管理+1" + in(better, "(+1)"),
                                   "身法-1" + in(worse, "(-1)"), "会读书" + in(better, "(获得)")));
    // There is only one thing that these change.
    EXPECT_THAT(CompareTriggerDesc({"TRGT1LikedAdd:2"}, {"TRGT1LikedAdd:3"}),
                ElementsAre("人缘+3" + in(better, "(+1)")));
    EXPECT_THAT(CompareTriggerDesc({"TRGT1LikedAdd:2"}, {}), ElementsAre("人缘 0" + in(worse, "(-2)")));
}

}  // namespace
}  // namespace Vellmoor
