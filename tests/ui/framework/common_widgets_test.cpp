/*
 * Checks the widgets that many windows share: article slots, tags, connecting lines, toggles that
 * colour their word, and the colours of aptitudes. The slots, tags and lines live in a small
 * window that the fixture registers and opens before each test, with icons supplied under the
 * paths the game uses. A slot is first added, then bound in one of its modes, and only then
 * clicked or read, because it stays hidden until it is bound. Slots that are destroyed are handed
 * out again, so a test must not count on a new object.
 */
#include "base/utf8.h"
#include "ui/framework/widgets/color_define.h"
#include "ui/framework/widgets/text_items.h"
#include "ui/framework/widgets/ui_article_item.h"
#include "ui/framework/widgets/ui_connecting_line.h"
#include "ui/framework/windows.h"

namespace Vellmoor {
namespace {

using engine::Color;
using engine::Handle;
using engine::Node;
using engine::Vector2;
using testing::ElementsAre;
using Type = AricleItemInteractionType;

// Keeps its own look, so a slot can hold the article after the test's table row or temporary is
// gone.
struct Article : IShownArticle {
    explicit Article(ArticleLook look) : look(std::move(look)) {}
    ArticleLook Look() const override { return look; }
    ArticleLook look;
};

Shared<IShownArticle> Make(ArticleLook look) {
    return MakeShared<Article>(std::move(look));
}

// The fields carry the names of nodes in the layout below. A name changed in one place has to be
// changed in the other.
struct Store : ZRUIBase {
    COMPONENT_FIELDS(Store);
    FIELD(Handle<Node>, articles);
    FIELD(Handle<Node>, tags);
    FIELD(Handle<UIConnectingLine>, line);
};

class CommonWidgetsTest : public Windows {
  protected:
    CommonWidgetsTest() {
        // The pictures are read from the drawings in the package but offered under the .png paths.
        for (std::string icon : {"sword", "wine", "jade", "scroll"}) {
            files["Assets/BuildSource/GameUI/articleIcons/" + icon + ".png"] =
                *engine::ReadFile(engine::PackageFolder() + "/art/icons/" + icon + ".svg");
        }
        // The layout must be registered before the window is opened. The grid has a ToggleGroup
        // for the slots' toggles.
        Register<Store>(R"(
            <Store at="fill">
                <Page title="库房" gap="40">
                    <Grid name="articles" has="ToggleGroup" columns="4" cell="220 280" gap="10 20"/>
                    <Row name="tags" gap="16" gather="Start"/>
                    <Node height="300"><ConnectingLine name="line"/></Node>
                </Page>
            </Store>)");
        Manager().OpenUI<Store>();
    }
    static Store& TheStore() { return *Manager().GetUI<Store>(); }

    UIArticleItem& AddArticle() {
        auto original = engine::LayoutTemplate("Assets/BuildSource/Prefabs/UI/Common/UIArticleItem.prefab");
        return TheStore().AddWidget<UIArticleItem>(original, TheStore().articles);
    }
    template <class T>
    T& AddTag(const std::string& key) {
        return TheStore().AddWidget<T>(engine::LayoutTemplate(key), TheStore().tags);
    }
    // Of a slot's own parts, those of these names that can be seen.
    static std::string Seen(const UIArticleItem& item, std::initializer_list<const char*> parts) {
        // Each name is followed by a space, so one visible part gives "lockIcon " and none gives
        // an empty text. The order is that of the list passed in.
        std::string seen;
        for (const char* part : parts) {
            if (item.GetNode().Find(part)->IsActive()) seen += std::string(part) + " ";
        }
        return seen;
    }
    static std::string Buttons(const UIArticleItem& item) {
        return Seen(item, {"equipBtn", "useBtn", "giveBackBtn", "carryBtn"});
    }
};

TEST_F(CommonWidgetsTest, ASlotShowsWhatItHolds) {
    // Each row has a look, the name and the number expected. Six characters still fit, while seven
    // are cut to five and three dots. A material shows its count only above one, X12 but nothing
    // for 1. A consumable shows its uses as 2/5, but nothing if it has just one.
    const std::tuple<ArticleLook, const char*, const char*> cases[] = {
        {{.Name = "青锋剑", .Icon = "sword", .Level = 3}, "青锋剑", ""},
        {{.Name = "玄铁重剑残片", .Icon = "sword"}, "玄铁重剑残片", ""},
        {{.Name = "九转还魂续命丹", .Icon = "jade", .Level = 5, .IsTreasure = true}, "九转还魂续...", ""},
        {{.Name = "铁矿", .Icon = "jade", .IsMaterial = true, .ArticleCount = 12}, "铁矿", "X12"},
        {{.Name = "铁矿", .Icon = "jade", .IsMaterial = true, .ArticleCount = 1}, "铁矿", ""},
        {{.Name = "竹叶青",
          .Icon = "wine",
          .Level = 2,
          .IsConsumable = true,
          .CurrentUseCount = 2,
          .MaxUseCount = 5},
         "竹叶青",
         "2/5"},
        {{.Name = "竹叶青", .Icon = "wine", .IsConsumable = true, .CurrentUseCount = 1, .MaxUseCount = 1},
         "竹叶青",
         ""},
        {{.Name = "旧信", .Icon = "scroll", .Level = 4, .IsPrivate = true}, "旧信", ""},
    };
    for (const auto& [look, name, count] : cases) {
        auto& item = AddArticle();
        item.SelectBind(Make(look));
        EXPECT_EQ(item.lableText->GetText(), name);
        EXPECT_EQ(item.numberText->GetText(), count);
        EXPECT_EQ(Seen(item, {"lockIcon"}), look.IsPrivate ? "lockIcon " : "");
    }
    // The third slot, the treasure with the shortened name, so that the page also has a selected
    // one.
    TheStore().GetWidgetList<UIArticleItem>()[2]->toggle->SetOn(true);
    AddTag<UIArticleFeatureTag>("Assets/BuildSource/Prefabs/UI/Common/UIArticleFeatureTag.prefab")
        .SetTxt("珍宝");
    AddTag<UIArticleFeatureTag>("Assets/BuildSource/Prefabs/UI/Common/UIArticleFeatureTag.prefab")
        .SetTxt("削铁如泥");
    AddTag<UIEffectInfoItem>("Assets/BuildSource/Prefabs/UI/Common/UIEffectInfoItem.prefab")
        .SetTxt("武力 +12");
    // A zigzag with points at x = -400, -180, 40 and 260, in turn at -80 and 80.
    for (int i = 0; i < 4; ++i) TheStore().line->SetPoints(i, {-400.f + 220 * i, i % 2 == 0 ? -80.f : 80.f});
    TheStore().line->BuildLine();
    // Errors are looked at only after a pass with slots, tags and line all on the page.
    Pass(0);
    EXPECT_TRUE(errors.empty());
}

TEST_F(CommonWidgetsTest, ASelectedSlotOffersWhatItsModeAllows) {
    // The mode decides before the article does: None offers no button even for something that can
    // be equipped. In Normal mode the article's own flags choose between equipping, using and
    // nothing.
    const std::tuple<Type, bool, bool, const char*> cases[] = {
        {Type::Normal, true, false, "equipBtn "}, {Type::Normal, false, true, "useBtn "},
        {Type::Normal, false, false, ""},         {Type::GiveBack, true, false, "giveBackBtn "},
        {Type::Carry, true, false, "carryBtn "},  {Type::None, true, false, ""},
    };
    for (const auto& [type, canBeEquipped, canBeUsed, buttons] : cases) {
        int looked = 0, pressed = 0;
        auto& item = AddArticle();
        item.NormalBind(
            Make({.Name = "剑", .Icon = "sword", .CanBeEquipped = canBeEquipped, .CanBeUsed = canBeUsed}),
            type);
        // Both callbacks refer to counters of this round, so the slots are destroyed at its end,
        // before the counters go.
        item.OnSelectLookCallback = [&](UIArticleItem&) { ++looked; };
        item.OnInteractionCallback = [&](UIArticleItem&) { ++pressed; };
        player.Click(*item.toggle);
        EXPECT_EQ(Buttons(item), buttons);
        // The expected text doubles as the node's name once its trailing space is trimmed. An
        // empty text means there is nothing to press.
        if (*buttons != 0) player.Click(*item.GetNode().Find(Trim(buttons))->Get<engine::Button>());
        EXPECT_EQ(pressed, *buttons == 0 ? 0 : 1);
        item.toggle->SetOn(false);
        EXPECT_EQ(Buttons(item), "");
        // Selecting counts as a look, but neither pressing the button nor deselecting adds
        // another.
        EXPECT_EQ(looked, 1);
        TheStore().DestroyAllWidget<UIArticleItem>();
    }
}

TEST_F(CommonWidgetsTest, ASlotForTradeShowsItsPriceAndIsMarked) {
    std::vector<std::string> events;
    auto& item = AddArticle();
    // The features contain 珍宝 while IsTreasure is left at its default, and still the slot gets the
    // background for treasures.
    item.TransactionBind(Make({.Name = "玉佩", .Icon = "jade", .Features = "家传#珍宝古玩"}), 1200);
    // The format is set after binding and must still reach the label, where {0} becomes 1200.
    item.SetTransactionPriceFormat("{0}两");
    item.OnSelectingOnCallback = [&](UIArticleItem&) { events.push_back("on"); };
    item.OnSelectingOffCallback = [&](UIArticleItem&) { events.push_back("off"); };
    EXPECT_EQ(Seen(item, {"transactionNormalBg", "transactionTreasureBg"}), "transactionTreasureBg ");
    EXPECT_EQ(item.GetNode().Find("transactionNumberText")->Get<engine::Label>()->GetText(), "1200两");
    player.Click(*item.selectToggle);
    player.Click(*item.selectToggle);
    EXPECT_THAT(events, ElementsAre("on", "off"));
}

TEST_F(CommonWidgetsTest, AReadOnlySlotAnswersToItsIconAlone) {
    int pressed = 0;
    auto& item = AddArticle();
    item.OnlyReadBind(Make({.Name = "剑", .Icon = "sword"}));
    item.OnInteractionCallback = [&](UIArticleItem&) { ++pressed; };
    // In this mode the click goes straight to the interaction callback, and the toggle doesn't
    // stay on.
    player.Click(*item.toggle);
    EXPECT_EQ(pressed, 1);
    EXPECT_FALSE(item.toggle->IsOn());

    // The reference may still be used after this, since the slot is kept for the next AddArticle.
    // It has to let go of its article, though, or the next user would find the old one.
    TheStore().DestroyWidget(item);
    EXPECT_FALSE(item.Article());
    EXPECT_EQ(&AddArticle(), &item);
    EXPECT_FALSE(item.GetNode().IsActive());  // until it is bound
}

TEST_F(CommonWidgetsTest, ALineUsesItsPiecesAgain) {
    auto& line = *TheStore().line;
    auto shown = [&] {
        return std::count_if(line.Lines().begin(), line.Lines().end(),
                             [](const auto& piece) { return piece->GetNode().IsActive(); });
    };
    // An index beyond the end appends, so the three calls with 10 give three points. One point
    // alone makes no piece, three make two.
    line.SetPoints(10, {0, 0});
    line.BuildLine();
    EXPECT_EQ(shown(), 0);
    line.SetPoints(10, {0, 10});
    line.SetPoints(10, {30, 50});
    line.BuildLine();
    EXPECT_EQ(shown(), 2);
    Handle<engine::Image> piece = line.Lines()[0]->GetNode().GetBelow<engine::Image>();
    // From (0, 0) to (0, 10) the piece is 10 long and 5 thick, turned by 90 degrees.
    EXPECT_EQ(piece->GetRect().Size(), (Vector2{10, 5}));
    EXPECT_NEAR(piece->GetNode().LocalRotation().Angles().z, 90, 0.01);

    // This index exists, so the second point is moved and none is added. The first piece now runs
    // from (0, 0) to (40, 0), and the handle taken earlier sees the new length of 40.
    line.SetPoints(1, {40, 0});
    line.RefreshLine();
    EXPECT_EQ(piece->GetRect().Size(), (Vector2{40, 5}));
    line.BuildLine();
    // Building again takes the two pieces there are instead of adding more.
    EXPECT_EQ(line.Lines().size(), 2u);
}

TEST_F(CommonWidgetsTest, AToggleColoursItsWord) {
    // The dot names the node itself as the toggle, while the word is found by its name among the
    // children.
    Show(R"(<Node has="Toggle ToggleColorChange" toggle="." lable="word" width="200" height="80"
                  lableNormalColor="#112233" lableSelectingColor="#AABBCC"><Label name="word" text="外功"/></Node>)");
    auto& word = The<engine::Label>("word");
    EXPECT_EQ(word.GetColor().ToText(), "#112233");
    root->Get<engine::Toggle>()->SetOn(true);
    EXPECT_EQ(word.GetColor().ToText(), "#AABBCC");
}

TEST_F(CommonWidgetsTest, EachAptitudeHasItsColour) {
    EXPECT_EQ(ColorDefine::Instance().AptitudeLevesColor.size(), 6u);
    EXPECT_EQ(ColorDefine::Instance().AptitudeLevesColor.back().ToText(), "#B03021");
}

}  // namespace
}  // namespace Vellmoor
