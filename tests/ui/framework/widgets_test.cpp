/*
 * These tests check how a window lends out its widgets: a widget that is given back waits in its
 * group and is used again before a new one is made. Every test starts with an open Inn whose
 * guests are copies of one hidden pattern. Add takes a guest and binds it to a name and to the
 * shared bell. Counters in the guests and in the list's Ruler then show whether a guest was
 * created, woken or laid out more often than needed.
 */
#include "engine/widgets/rect.h"
#include "ui/framework/windows.h"

namespace Vellmoor {
namespace {

using engine::Handle;
using engine::Label;
using engine::Node;
using testing::ElementsAre;

struct Guest : ZRUIWidget {
    COMPONENT_FIELDS(Guest);
    FIELD(Handle<Label>, name);

    int created = 0, touched = 0;

    void Bind(std::string_view guest, Signal<>& rung) {
        name->SetText(guest);
        WhileInUse(rung, [this] { ++touched; });
    }
    void OnCreate() override { ++created; }
};

struct Inn : Diary {
    COMPONENT_FIELDS(Inn);
    FIELD(Handle<Node>, guests);
    FIELD(Handle<Node>, guest);

    // This reads the children of the list, not the window's own record, so it gives the order on
    // the screen. Guests that wait for their next use are inactive and are skipped.
    std::vector<std::string> Seen() const {
        std::vector<std::string> names;
        for (const auto& child : guests->Children()) {
            if (child->IsActiveSelf()) names.push_back(child->Get<Guest>()->name->GetText());
        }
        return names;
    }
};

// Notes how often the list is laid out.
struct Ruler : engine::Widget {
    COMPONENT_FIELDS(Ruler);
    int count = 0;
    // The comma counts the question first and then returns nullopt, so the Ruler asks for no
    // height of its own.
    std::optional<float> WantedHeight(float) override { return ++count, std::nullopt; }
};

class WidgetsTest : public Windows {
  protected:
    WidgetsTest() {
        // The layout below names Ruler in a has attribute, so it must be known before that layout
        // is built.
        engine::AddToLayouts<Ruler>();
        Register<Inn, Guest>(R"(
            <Inn at="fill">
                <Column name="guests" at="fill" has="Ruler"/>
                <Guest name="guest" active="false"><Label name="name"/></Guest>
            </Inn>)");
        Manager().OpenUI<Inn>();
    }
    static Inn& TheInn() { return *Manager().GetUI<Inn>(); }
    Guest& Add(std::string_view name, const std::string& group = "Guest") {
        Inn& inn = TheInn();
        auto& guest = inn.AddWidget<Guest>(inn.guest, inn.guests, group);
        guest.Bind(name, bell);
        return guest;
    }
    Signal<> bell;
};

TEST_F(WidgetsTest, LieInTheirOrderWhenTheyAreUsedAgain) {
    auto place = [](const Guest& guest) { return engine::Rect::Of(guest.GetNode()); };
    Add("李");
    Add("王");
    Pass(0.1f);
    TheInn().DestroyAllWidget<Guest>();
    Add("张");
    Guest& hidden = Add("赵");
    hidden.Hide();
    // There is no Pass before this line: the size must be right even for a hidden guest in the
    // frame in which it was added.
    EXPECT_GT(place(hidden)->Width(), 0);  // measured before anybody sees it
    hidden.Show();
    EXPECT_EQ(place(hidden)->Position(), engine::Vector2());
}

TEST_F(WidgetsTest, AreLaidOutTogetherWhenTheyAreUsedAgain) {
    for (int i = 0; i < 30; ++i) Add("李");
    Pass(0.1f);
    TheInn().DestroyAllWidget<Guest>();
    auto& ruler = *TheInn().guests->Get<Ruler>();
    // The first layout is left out of the count. Thirty guests used again must then cost between
    // one and four measurements, not one for each guest.
    ruler.count = 0;
    for (int i = 0; i < 30; ++i) Add("王");
    Pass(0.1f);
    EXPECT_GT(ruler.count, 0);
    EXPECT_LT(ruler.count, 5);
}

TEST_F(WidgetsTest, AreUsedAgainInTheOrderInWhichTheyCameBack) {
    Guest& first = Add("李");
    Guest& second = Add("王");
    Add("赵");
    TheInn().DestroyWidget(first);
    // Giving the same guest back twice must have no effect, or it could be lent to two users at
    // once.
    TheInn().DestroyWidget(first);  // is back already
    EXPECT_THAT(TheInn().Seen(), ElementsAre("王", "赵"));
    EXPECT_EQ(&Add("钱"), &first);
    EXPECT_THAT(TheInn().Seen(), ElementsAre("王", "赵", "钱"));

    TheInn().DestroyAllWidget<Guest>();
    EXPECT_TRUE(TheInn().GetWidgetList<Guest>().empty());
    // The guests went back in list order: 王, 赵, 钱. The first of them is the object called second,
    // so it is the first to be used again, without another OnCreate.
    EXPECT_EQ(&Add("孙"), &second);
    EXPECT_EQ(second.created, 1);
    EXPECT_EQ(TheInn().GetWidgetList<Guest>().size(), 1u);
}

TEST_F(WidgetsTest, HearNothingWhileTheyAreNotInService) {
    Guest& guest = Add("李");
    bell.Send();
    TheInn().DestroyWidget(guest);
    bell.Send();
    EXPECT_EQ(guest.touched, 1);
    Add("王");
    bell.Send();
    // Bind has connected this guest twice by now. The first connection ended when it was given
    // back, so this ring adds one and not two.
    EXPECT_EQ(guest.touched, 2);  // and each bell once
}

TEST_F(WidgetsTest, EachGroupHasItsOwn) {
    Guest& upstairs = Add("李", "upstairs");
    TheInn().DestroyAllWidget("upstairs");
    // A guest waiting in one group is not lent to another, even though both have the same class.
    EXPECT_NE(&Add("王"), &upstairs);
    EXPECT_EQ(&Add("赵", "upstairs"), &upstairs);
}

TEST_F(WidgetsTest, DeadOnesAreForgotten) {
    Guest& gone = Add("李");
    Add("王");
    TheInn().DestroyWidget(gone);
    // The guest dies while it waits for its next use, so the following Add has to pass over it and
    // make a new one.
    gone.GetNode().Destroy();
    Pass(0);
    EXPECT_EQ(Add("赵").created, 1);
    EXPECT_THAT(TheInn().Seen(), ElementsAre("王", "赵"));
}

TEST_F(WidgetsTest, AreReadyAlsoInAHiddenWindow) {
    Manager().HideUI(TheInn());
    EXPECT_EQ(Add("李").created, 1);
    Manager().ShowUI(TheInn());
    // OnCreate ran while the window was hidden and must not run again when it is shown.
    EXPECT_EQ(TheInn().GetWidgetList<Guest>()[0]->created, 1);
}

}  // namespace
}  // namespace Vellmoor
