// docs/layouts.md is what newcomers start from: its example must run, and no attribute may be missing.
#include <gmock/gmock.h>

#include "engine/layout/component_names.h"
#include "engine/on_screen.h"
#include "engine/widgets/button.h"
#include "engine/widgets/label.h"

namespace Vellmoor::engine {
namespace {

// The class that the example in the manual is written for. Its control fields must have the names
// that the example uses, or loading fails.
class Inn : public Component {
  public:
    COMPONENT_FIELDS(Inn);

    void AddRoom(std::string_view title, std::string_view price) {
        auto row = room->Copy(room->Parent());  // `room` is the hidden original of every row
        row->Find("title")->Get<Label>()->SetText(title);
        row->Find("price")->Get<Label>()->SetText(price);
        // The copy is as hidden as its original, so it has to be shown, which happens when both
        // texts are in place.
        row->SetActive(true);
    }

  protected:
    // The controls have been found by the time this is called, so the handles can be used here.
    void OnCreate() override {
        stay->clicked.Add(this, &Inn::OnStay);
        leave->clicked.Add(this, &Inn::OnLeave);
    }

  private:
    void OnStay() { greeting->SetText("楼上请！"); }
    void OnLeave() { GetNode().Destroy(); }

    FIELD(Handle<Label>, greeting);  // found by its name in the file
    FIELD(Handle<Node>, room);
    FIELD(Handle<Button>, stay);
    FIELD(Handle<Button>, leave);
};

class ManualTest : public OnScreen {
  protected:
    std::string manual = ReadFile("docs/layouts.md").value();
};

TEST_F(ManualTest, ItsExampleRuns) {
    AddToLayouts<Inn>();
    // Takes the text from the tag up to the end of the code block. The tag must therefore stand in
    // the manual exactly like this, without attributes.
    auto start = manual.find("<Inn>"), end = manual.find("```", start);
    Show(manual.substr(start, end - start));
    The<Inn>("Inn").AddRoom("天字一号房", "五两");
    The<Inn>("Inn").AddRoom("柴房", "三文");
    player.Click(The<Button>("stay"));
    EXPECT_EQ(The<Label>("greeting").GetText(), "楼上请！");
    player.Click(The<Button>("leave"));
    EXPECT_FALSE(root);
}

TEST_F(ManualTest, ItNamesEveryAttribute) {
    for (const auto& [name, make] : Classes<Component>().All()) {
        for (const Field& field : make()->GetFields()) {
            // Only the opening backtick is part of the search, so the manual may go on after the
            // name, for instance with a value.
            EXPECT_THAT(manual, testing::HasSubstr("`" + field.key)) << name;
        }
    }
}

}  // namespace
}  // namespace Vellmoor::engine
