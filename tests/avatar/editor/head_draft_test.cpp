/*
 * Works on a head draft without any panel: it loads a preset, chooses parts by hand, by steps or
 * by chance, and reads the result from Compose. MenuOf shows what the same draft would offer. Much
 * hangs on the hair, which decides the beards and the back hair that may go with it, so most tests
 * set the hair first. Random choices are repeated to catch rare results.
 */
#include "avatar/editor/head_draft.h"

#include <gmock/gmock.h>

#include "avatar/editor/head_menu.h"
#include "engine/on_screen.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

class HeadDraftTest : public engine::OnScreen {
  protected:
    // Starts from the first preset of a template; tests then change what matters to them.
    HeadDraft Preset(std::string_view name) {
        HeadDraft draft;
        draft.Load(
            HeadAvataData::ParseFromStr(HeadAvataTemplates::Instance().GetTemplate(name)->preset.front()));
        return draft;
    }
};

TEST_F(HeadDraftTest, YouthsChooseFromTheHairOfMenAndWomen) {
    const auto& all = HeadAvataTemplates::Instance();
    auto draft = Preset("E");
    auto menu = MenuOf(draft, HeadPart::hair);
    auto men = static_cast<size_t>(all.GetTemplate("C")->CountOf(HeadPart::hair));
    EXPECT_EQ(menu.size(), men + static_cast<size_t>(all.GetTemplate("D")->CountOf(HeadPart::hair)));
    // The hair of C comes first, so the entry at index men is the first of D. Hair can't be
    // hidden, which is why the variants start at 1.
    EXPECT_EQ(menu[men], (HeadMenuEntry{"D", 1}));
    draft.Choose(HeadPart::hair, "D", 1);
    // The hair keeps the letter D of its source, while the part after it still belongs to E.
    EXPECT_THAT(draft.Compose().ToStr(), HasSubstr("#D*1,E*"));
    EXPECT_EQ(MenuOf(draft, HeadPart::beard).front(), (HeadMenuEntry{"E", 0})) << "no beard";
}

// White hair, a bald head or a beard are for those who choose them.
TEST_F(HeadDraftTest, ChanceMakesSomebodyYoung) {
    constexpr int firstWhiteHair = 13, bald = 9;
    auto draft = Preset("E");
    // The hair is set from each source in turn, so that the rules are tried with chance starting
    // from either.
    for (const char* source : {"C", "D"}) {
        draft.Choose(HeadPart::hair, source, 1);
        for (int i = 0; i < 200; ++i) {
            draft.ChooseAll();
            EXPECT_LT(draft.VariantOf(HeadPart::hair), firstWhiteHair) << source;
            EXPECT_NE(draft.VariantOf(HeadPart::hair), bald) << source;
            EXPECT_EQ(draft.VariantOf(HeadPart::beard), 0) << source;
            EXPECT_NE(draft.VariantOf(HeadPart::body), 0) << "in the clothes of men too, whatever the hair";
        }
    }
}

TEST_F(HeadDraftTest, StepsFromTheLastVariantBackToTheFirst) {
    auto draft = Preset("D");
    auto last = draft.Template().CountOf(HeadPart::nose);
    draft.Choose(HeadPart::nose, "D", last - 1);
    // From the last variant but one the steps give the last, then 1 and not 0: a nose can't be
    // left out.
    for (int expected : {last, 1, 2}) {
        draft.ChooseNext(HeadPart::nose);
        EXPECT_EQ(draft.VariantOf(HeadPart::nose), expected);
    }
    draft = Preset("C");
    draft.Choose(HeadPart::hair, "C", 1);
    draft.Choose(HeadPart::beard, "C", 5);
    // With hair 1 the steps go from 5 to 0, then 1, then 5 again; the variants between don't go
    // with this hair and are skipped.
    for (int expected : {0, 1, 5}) {
        draft.ChooseNext(HeadPart::beard);
        EXPECT_EQ(draft.VariantOf(HeadPart::beard), expected) << "no beard, and those that go with the hair";
    }
}

TEST_F(HeadDraftTest, AnyHeadHasNoOrnamentsAndNoOtherBackHair) {
    auto draft = Preset("C");
    draft.Choose(HeadPart::hair, "C", 1);
    draft.Choose(HeadPart::fitem, "C", 1);
    draft.ChooseBackHair(1);
    // Moved away from the middle to show that ChooseAll puts the sliders back too.
    draft.SetSlider(3, 0.9f);
    draft.ChooseAll();
    auto head = draft.Compose();
    // The two ornaments come last and get "0" in place of a template letter.
    EXPECT_THAT(head.partValuesT, ElementsAre("C", "C", "C", "C", "C", "C", "C", "C", "0", "0"));
    EXPECT_THAT(head.ToStr(),
                HasSubstr("C#0.50,0.50,0.50,0.50,0.50,0.50,0.50,0.50,0.50,0.50,0.50,0.50,0.00,0.00#"));
    EXPECT_THAT(head.partValues2, IsEmpty());
}

TEST_F(HeadDraftTest, BackHairGoesWithItsHairstyle) {
    auto draft = Preset("C");
    draft.Choose(HeadPart::hair, "C", 1);
    // The choice of 2 below needs at least two to choose from.
    ASSERT_GT(draft.BackHairCount(), 1);
    draft.ChooseBackHair(2);
    const auto& support = draft.Template().BackHairOf(1)->support;
    // ChooseBackHair counts from 1, with 0 for the hair's own, so choice 2 is support[1].
    EXPECT_THAT(draft.Compose().partValues2, ElementsAre(std::to_string(support[1])));
    // This hair has no other back hair, so the earlier choice must not reach the composed head.
    draft.Choose(HeadPart::hair, "C", 9);
    EXPECT_EQ(draft.BackHairCount(), 0);
    EXPECT_THAT(draft.Compose().partValues2, IsEmpty());
}

}  // namespace
}  // namespace Vellmoor
