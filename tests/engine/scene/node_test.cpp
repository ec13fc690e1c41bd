/*
 * Checks the life of nodes and their components: which hooks run and when, what survives a change
 * of the tree in the middle of a hook, and how nodes are copied, found, placed and replaced by a
 * new scene. Most hook tests attach actors that write each hook into a shared diary, move the
 * clock by hand with Frame and compare what was written since the last Take. An actor can also be
 * given an action for a hook, which is how the tree is changed from within. Errors that hooks
 * throw are caught by the loop and read from the log.
 */
#include "engine/scene/node.h"

#include <gmock/gmock.h>

#include "engine/loop/clock.h"
#include "engine/play.h"
#include "engine/scene/scene.h"

namespace Vellmoor::engine {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;

using Diary = std::vector<std::string>;

// Writes each hook into the diary and then runs the action stored under that hook's name, if there
// is one. The name is too long to lie inside the string object, so reading it after the actor was
// freed touches freed memory, which a memory checker reports.
struct Actor : Component {
    explicit Actor(Diary& diary) : diary(diary) {}
    ~Actor() override { name = "freed"; }

    void Do(const std::string& hook) {
        diary.push_back(GetNode().Name() + " " + hook);
        if (doing.contains(hook)) doing[hook]();
        // Reads the name after an action that may have destroyed this very actor. The entry is
        // taken out again at once, so the diary shows hooks only.
        diary.push_back(name);  // whatever was done, its own memory is still there
        diary.pop_back();
    }

    void OnCreate() override { Do("create"); }
    void OnFirstFrame() override { Do("first"); }
    void OnEnable() override { Do("enable"); }
    void OnDisable() override { Do("disable"); }
    void OnDestroy() override { Do("destroy"); }
    void OnFixedStep() override { Do("fixed"); }
    void OnFrame() override { Do("frame"); }
    void OnLateFrame() override { Do("late"); }

    Diary& diary;
    std::string name = "alive, with a name that is kept apart from the object";
    std::map<std::string, std::function<void()>> doing;
};

class NodeTest : public Play {
  protected:
    // Under an active parent, or none, create and enable are written before this returns, so an
    // action for those two hooks would be set too late.
    Handle<Actor> AddActor(std::string_view name, Handle<Node> parent = {}) {
        return &Node::Create(name, parent)->Add<Actor>(diary);
    }
    // Empties the diary as well, so the next expectation sees only what came after it.
    Diary Take() { return std::exchange(diary, {}); }

    Diary diary;
};

TEST_F(NodeTest, HooksRunInOrderAndOnlyWhileActive) {
    auto stage = Node::Create("stage");
    stage->SetActive(false);
    auto li = AddActor("Li", stage);
    Frame();
    EXPECT_THAT(Take(), ElementsAre());

    stage->SetActive(true);
    EXPECT_THAT(Take(), ElementsAre("Li create", "Li enable"));
    Frame();
    EXPECT_THAT(Take(), ElementsAre("Li first", "Li fixed", "Li frame", "Li late"));
    // Too short for another fixed step, and the first hook runs only once, so just the two hooks
    // of every frame remain.
    Frame(0.001f);
    EXPECT_THAT(Take(), ElementsAre("Li frame", "Li late"));

    // Only the first of these three calls changes whether Li is active: the stage goes dark when
    // he is already disabled, and enabling him under a dark stage wakes nothing. Hence a single
    // disable, and none before the destroy below.
    li->SetEnabled(false);
    stage->SetActive(false);
    li->SetEnabled(true);
    Frame();
    EXPECT_THAT(Take(), ElementsAre("Li disable"));

    stage->Destroy();
    Frame();
    EXPECT_THAT(Take(), ElementsAre("Li destroy"));
}

TEST_F(NodeTest, AnErrorInAHookIsLoggedAndStopsNobody) {
    auto li = AddActor("Li"), wang = AddActor("Wang");
    li->doing["frame"] = [] { throw Error("lost the thread"); };
    // The error is thrown in this frame too, which is why it is logged twice in the end though the
    // diary is emptied in between.
    Frame();
    Take();
    Frame(0.001f);
    EXPECT_THAT(Take(), ElementsAre("Li frame", "Wang frame", "Li late", "Wang late"));
    EXPECT_THAT(errors, ElementsAre("lost the thread", "lost the thread"));
    EXPECT_THAT(LastLogLines(1).at(0).trace, HasSubstr("Actor.OnFrame of node Li"));
}

TEST_F(NodeTest, TheTreeMayChangeWhileItsHooksRun) {
    auto li = AddActor("Li"), wang = AddActor("Wang"), zhao = AddActor("Zhao");
    Frame();
    Take();
    // Wang is destroyed before his turn and gets no frame hook. Sun is created and enabled at
    // once, but joins too late for this round of frame hooks: his first and late hooks still run,
    // his first frame hook comes with the next frame.
    li->doing["frame"] = [&] {
        AddActor("Sun");
        wang->GetNode().Destroy();
        li->GetNode().Destroy();
        EXPECT_FALSE(li) << "its handle is empty at once";
        EXPECT_THROW(li->SetEnabled(true), EmptyReferenceError);
    };
    zhao->doing["frame"] = [&] {
        Actor& self = *zhao;
        self.GetNode().SetActive(false);
        self.GetNode().SetActive(true);
        self.GetNode().Remove(self);
    };
    Frame(0.001f);
    EXPECT_THAT(Take(), ElementsAre("Li frame", "Sun create", "Sun enable", "Wang disable", "Wang destroy",
                                    "Li disable", "Li destroy", "Zhao frame", "Zhao disable", "Zhao enable",
                                    "Zhao disable", "Zhao destroy", "Sun first", "Sun late"));
    Frame(0.001f);
    EXPECT_THAT(Take(), ElementsAre("Sun frame", "Sun late"));
    EXPECT_THAT(errors, ElementsAre());
}

TEST_F(NodeTest, PartsOfATreeReachEachOtherUntilAllOfThemHaveEnded) {
    auto li = AddActor("Li");
    auto wang = AddActor("Wang", &li->GetNode());
    bool reached = false;
    // Runs while the tree is ending: the child can still be read, but nothing new may be hung
    // under it.
    li->doing["destroy"] = [&] {
        reached = wang->name.starts_with("alive");
        EXPECT_THROW(Node::Create("late guest", &wang->GetNode()), Error);
    };
    // Asks again for the end of a parent that is already ending; this must not disturb it.
    wang->doing["destroy"] = [&] { li->GetNode().Destroy(); };
    Handle<Node> home = &li->GetNode();
    // The first frame brings the clock to 0.02, short of the delay, and the second to 0.04, past
    // it.
    home->Destroy(0.03f);
    Frame();
    EXPECT_TRUE(li);
    Frame();
    EXPECT_TRUE(reached);
    EXPECT_FALSE(li || wang);
    // A handle that was never filled means the root, but one whose node has gone throws.
    EXPECT_THROW(Node::Create("orphan", home), EmptyReferenceError) << "not at the root by mistake";
}

// OnCreate notes the text and the hook's name, so a copy shows whether its fields were filled
// before that hook ran.
struct Lamp : Component {
    FIELD(Text, text, "灯");
    FIELD(float, glow, 0.1f);
    FIELD(Color, color);
    FIELD(std::vector<Handle<Lamp>>, others);
    FIELD(Handle<Node>, hook);
    FIELD(Handle<Node>, sun);
    COMPONENT_FIELDS(Lamp);

    void OnCreate() override { seen = text + (hook ? hook->Name() : ""); }
    std::string seen;
};

// Declares no field list of its own, which makes copying it an error.
struct FadingLamp : Lamp {};

TEST_F(NodeTest, ACopyHasItsOwnPartsAndSharesTheRest) {
    auto sun = Node::Create("sun"), street = Node::Create("street"), house = Node::Create("house", street);
    auto hook = Node::Create("hook", house);
    auto& lamp = house->Add<Lamp>();
    auto& second = hook->Add<Lamp>();
    lamp.text = "红灯";
    lamp.color = {0.123456f, 0, 0, 1};
    // Both lamps lie within the house, so the copy must point to its own two. The sun stands
    // outside and stays shared.
    lamp.others = {&second, &lamp};
    lamp.hook = hook;
    lamp.sun = sun;
    hook->SetActive(false);
    house->SetLocalPosition({1, 2, 3});

    auto copy = house->Copy(street);
    auto copied = copy->Get<Lamp>();
    EXPECT_EQ(copy->Parent(), street);
    EXPECT_EQ(copy->LocalPosition(), Vector3(1, 2, 3));
    EXPECT_EQ(copied->color, lamp.color) << "exactly, not as its text form";
    EXPECT_EQ(copied->seen, "红灯hook") << "created with its fields filled";
    EXPECT_EQ(copied->sun, sun);
    EXPECT_EQ(copied->hook, copy->FindPath("hook"));
    EXPECT_NE(copied->hook, hook);
    EXPECT_FALSE(copied->hook->IsActive());
    ASSERT_EQ(copied->others.size(), 2u);
    EXPECT_EQ(copied->others[0], copied->hook->Get<Lamp>());
    EXPECT_EQ(copied->others[1], copied);

    hook->Add<FadingLamp>();
    // A copy without a parent would stand at the root, so an unchanged count shows that the failed
    // one left nothing behind.
    size_t nodes = RootNodes().size();
    EXPECT_THROW(house->Copy(), Error) << "half a lamp is none";
    EXPECT_EQ(RootNodes().size(), nodes);
}

TEST_F(NodeTest, IsFoundByPathAndName) {
    auto root = Node::Create("root");
    auto deep = Node::Create("eye", Node::Create("head", Node::Create("body", root)));
    auto second = Node::Create("head", Node::Create("body", root));
    auto direct = Node::Create("hand", root);
    Node::Create("hand", second);
    EXPECT_EQ(root->FindPath("body/head/eye"), deep);
    EXPECT_EQ(root->FindPath("body/eye"), nullptr);
    EXPECT_EQ(root->Find("eye"), deep);
    // Both bodies come before this hand among the children, so a search that went down branch by
    // branch would meet the deeper hand first.
    EXPECT_EQ(root->Find("hand"), direct) << "a direct child before deeper ones";

    direct->MoveToBack();
    EXPECT_EQ(direct->SiblingIndex(), 0u);
    direct->SetSiblingIndex(1);
    EXPECT_EQ(root->Children()[1].get(), direct.Get());
    direct->MoveToFront();
    EXPECT_EQ(root->Children().back().get(), direct.Get());
    EXPECT_THROW(root->SetParent(deep), Error);
}

void ExpectNear(Vector3 a, Vector3 b) {
    EXPECT_LT((a - b).Length(), 1e-4f) << a.ToText() << " is not " << b.ToText();
}

TEST_F(NodeTest, StandsWithinItsParent) {
    auto cart = Node::Create("cart"), box = Node::Create("box", cart);
    cart->SetLocalPosition({10, 0});
    cart->SetLocalRotation(Rotation::FromAngles({0, 0, 90}));
    cart->SetLocalScale({2, 2, 2});
    box->SetLocalPosition({1, 0});
    // Scale, then turn, then move: (1, 0) becomes (2, 0), then (0, 2), then (10, 2).
    ExpectNear(box->Position(), {10, 2});
    ExpectNear(box->ToLocal(box->ToWorld({3, 4, 5})), {3, 4, 5});

    box->SetParent({}, true);
    EXPECT_EQ(box->Parent(), nullptr);
    ExpectNear(box->LocalPosition(), {10, 2});
    ExpectNear(box->LocalScale(), {2, 2, 2});
    // Without the true, the local numbers stay and the place in the world changes.
    box->SetParent(cart);
    ExpectNear(box->LocalPosition(), {10, 2});

    box->SetPosition({0, 0, 0});
    box->LookAt({5, 0, 0});
    ExpectNear(box->Forward(), {1, 0, 0});
}

TEST_F(NodeTest, ASceneGivesWayToTheNextAtTheStartOfAFrame) {
    AddScene("Travel", [] { Node::Create("road"); });
    AddScene("Ruin", [] { throw Error("the bridge is out"); });
    auto old = Node::Create("courtyard"), bag = Node::Create("bag", old);
    bag->SurviveSceneChange();

    Completion loading = LoadScene("Travel");
    EXPECT_TRUE(old);
    EXPECT_FALSE(loading.IsDone());
    Frame();
    EXPECT_TRUE(loading.IsDone() && !loading.Error());
    EXPECT_FALSE(old);
    ASSERT_EQ(RootNodes().size(), 2u);
    // The bag was a child of the courtyard; it moves to the root and stands before what the new
    // scene creates.
    EXPECT_EQ(RootNodes()[0].get(), bag.Get());
    EXPECT_EQ(RootNodes()[1]->Name(), "road");

    Completion failing = LoadScene("Ruin");
    Frame();
    EXPECT_TRUE(failing.IsDone() && failing.Error());
    // An unknown name throws at once, while a scene that fails to build reports it through its
    // completion.
    EXPECT_THROW(LoadScene("Nowhere"), Error);
}

}  // namespace
}  // namespace Vellmoor::engine
