// docs/windows.md is what the author of a new window starts from: its example must run.
#include "ui/framework/utility/ui_utility.h"
#include "ui/framework/windows.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {
namespace {

// A row can serve several guests in turn, so all that depends on the guest is set in Bind.
class GuestRow final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(GuestRow);

    void Bind(const std::string& guest) {
        nameText->SetText(guest);
        // The name is captured by value, since the click comes long after the reference has ended.
        // WhileInUse ties the connection to this use of the row.
        WhileInUse(greetBtn->clicked, [guest] { UIUtility::DisplyPopUpText("久仰，" + guest); });
    }

  private:
    FIELD(Handle<Label>, nameText);
    FIELD(Handle<Button>, greetBtn);
};

class UIInnWin final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIInnWin);

    void Bind(const std::vector<std::string>& guests) {
        // Without this a second Bind would add its guests to the earlier ones instead of replacing
        // them.
        DestroyAllWidget<GuestRow>();  // they wait for the next guests
        for (const auto& guest : guests) AddWidget<GuestRow>(row, guestContent).Bind(guest);
    }

  private:
    void OnOpen() override { WhileInUse(closeBtn->clicked, [this] { Close(); }); }

    FIELD(Handle<Node>, guestContent);
    FIELD(Handle<Node>, row);
    FIELD(Handle<Button>, closeBtn);
};

class WindowManualTest : public Windows {};

TEST_F(WindowManualTest, ItsExampleRuns) {
    std::string manual = engine::ReadFile("docs/windows.md").value();
    // The example runs from its opening tag to the fence that ends the code block. If the tag is
    // missing, start is npos and substr throws, so the test fails.
    auto start = manual.find("<UIInnWin"), end = manual.find("```", start);
    Register<UIInnWin, GuestRow>(manual.substr(start, end - start));

    auto& inn = Manager().OpenUI<UIInnWin>();
    inn.Bind({"李慕白", "俞秀莲"});
    // The second, shorter list must leave one row in use, and that row's button must greet the new
    // guest.
    inn.Bind({"玉娇龙"});
    ASSERT_EQ(inn.GetWidgetList<GuestRow>().size(), 1u);
    player.Click(*inn.GetWidgetList<GuestRow>()[0]->GetNode().Find("greetBtn")->Get<engine::Button>());
    Pass(0);
    EXPECT_EQ(TextOn(*Manager().uiLayerManager->ShownWindows().back(), "singlePopUpContent"), "久仰，玉娇龙");
    ClickOn(inn, "closeBtn");
    EXPECT_FALSE(Manager().GetUI<UIInnWin>());
}

}  // namespace
}  // namespace Vellmoor
