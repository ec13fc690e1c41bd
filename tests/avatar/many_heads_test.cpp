// A hundred heroes must look like a hundred people, and a window must be able to show them all.
#include <gmock/gmock.h>

#include "avatar/editor/head_draft.h"
#include "avatar/head_avata.h"
#include "base/random.h"
#include "engine/layout/component_names.h"
#include "engine/on_screen.h"

namespace Vellmoor {
namespace {

// The seed is 7 unless VELLMOOR_SEED gives another, so a run can be repeated with the same faces,
// or tried with different ones.
class ManyHeads : public engine::OnScreen {
  protected:
    ManyHeads() {
        engine::AddToLayouts<HeadAvata>();
        SharedRandom().Seed(std::getenv("VELLMOOR_SEED") ? std::atoi(std::getenv("VELLMOOR_SEED")) : 7);
    }

    // The name must be that of a known template, since the result of GetTemplate is used
    // unchecked.
    std::string AnyHead(const std::string& name) {
        HeadDraft draft;
        const auto& presets = HeadAvataTemplates::Instance().GetTemplate(name)->preset;
        draft.Load(HeadAvataData::ParseFromStr(SharedRandom().Element(presets)));
        draft.ChooseAll();
        return draft.Compose().ToStr();
    }
};

TEST_F(ManyHeads, SixtyOfThemInOneWindow) {
    std::string layout =
        R"(<Grid at="fill" has="Image" sprite="$theme#paper" columns="6" cell="176 186" padding="12 30">)";
    for (int i = 0; i < 60; ++i)
        layout += "<HeadAvata name=\"head" + std::to_string(i) + "\" width=\"172\" height=\"172\"/>";
    Show(layout + "</Grid>");
    std::set<std::string> faces;
    for (int i = 0; i < 60; ++i) {
        // Every fifth head is an E; the others are C at even and D at odd places. That makes 12 of
        // E and 24 each of C and D.
        auto text = AnyHead(i % 5 == 4 ? "E" : i % 2 == 0 ? "C" : "D");
        faces.insert(text);
        The<HeadAvata>("head" + std::to_string(i)).Bind(text);
    }
    // Lets the heads be drawn, so that errors from drawing are counted too. The set keeps equal
    // texts once, so 60 entries mean that no two are alike.
    Pass(0.1f);
    EXPECT_EQ(faces.size(), 60u);
    EXPECT_THAT(errors, testing::IsEmpty());
}

}  // namespace
}  // namespace Vellmoor
