// What is seen and heard in a scene, and how it goes on.
#include "adventure/tables/story_event_construction.h"
#include "app/core/requests/request.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "app/loading/game_loading_state.h"
#include "base/random.h"
#include "base/utf8.h"
#include "game/leader.h"
#include "game/texts/tag_translation.h"
#include "role/condition/out_of_bed.h"
#include "role/records/role_sp.h"
#include "role/relations/relations.h"
#include "role/xiake_system.h"
#include "script/commands/all_commands.h"
#include "script/commands/fights_of_scenes.h"
#include "script/commands/scene_arguments.h"
#include "script/commands/scene_of_line.h"
#include "story/scenes/scene_memory.h"
#include "story/scenes/scene_view.h"
#include "story/tables/li_hui_config_table.h"
#include "story/tables/role_talk_table.h"
#include "story/talks/talk_scenes.h"
#include "story/talks/talks.h"

namespace Vellmoor {

namespace {

using VellmoorGameUtility::TranslationDescMatchLabel;

using engine::Routine;

Routine LetSpeak(DisplayRoleHead speaker, std::string words, std::optional<float> seconds) {
    Scene();
    Ask(HideRoleHead());
    Ask(speaker);
    Ask(HideDesc());
    co_await Ask(DisplayDialogue{words, seconds});
}

// Whom the labels in the text are about; perhaps nobody.
using About = Written<"({role})?">;

Routine LetRoleSpeak(Somebody speaker, std::string name, About about, Spoken said,
                     std::optional<float> seconds) {
    if (!speaker) FailLine("角色为空：" + speaker.key);
    const auto& role = *speaker.role;
    auto face = said.face.empty() ? FaceOf(speaker.role) : said.face;
    return LetSpeak({role.LiHuiData.Get(), name == "[name]" ? role.Name() : name, face},
                    TranslationDescMatchLabel(AsInHisHills(said.words, role), FindRole(about)), seconds);
}

Routine LetPortraitSpeak(RowKey<LiHuiConfigTable> portrait, std::string name, Spoken said,
                         std::optional<float> seconds) {
    return LetSpeak({Scene().PortraitFor(portrait), name, said.face}, TranslationDescMatchLabel(said.words),
                    seconds);
}

Routine TellText(std::string picture, std::string text, std::optional<float> seconds) {
    Scene();
    Ask(HideDialogue());
    Ask(HideRoleHead());
    if (!picture.empty()) LetFightersComeForward();
    co_await Ask(DisplayDesc{TranslationDescMatchLabel(text, GetWorker()), picture, seconds});
}

// What comes next on that topic. Where all of it was heard, the next line of the scene says enough.
Routine TellOfDuel(PictureName picture, std::string topic) {
    constexpr int halfAYear = 180;
    if (!HasSomethingNewToSay(Leader(), topic, halfAYear)) co_return;
    if (auto talk = NextTalk(Leader(), topic)) co_await TellText(picture, talk->row->says, {});
}

// What somebody does is told while he is seen. Without his name: it isn't he who speaks.
Routine TellOf(Somebody somebody, std::string text) {
    if (!somebody) FailLine("角色为空：" + somebody.key);
    Scene();
    Ask(HideDialogue());
    Ask(DisplayRoleHead{somebody.role->LiHuiData.Get(), "", FaceOf(somebody.role)});
    co_await Ask(DisplayDesc{TranslationDescMatchLabel(text, GetWorker())});
}

// Whom the player meets says something; then comes that scene. Where there is nobody the leader's day is
// told. Of several topics, 酒&茶&不说话, he takes the first to which he has something to say that the player
// hasn't heard within a year, from whomever; the last one is how he is silent.
void LetTalk(SceneKey ending, std::optional<std::string> topic) {
    auto role = GetInteractionNPC();
    if (!role) role = Leader();
    auto talk = role ? NextTalk(role, TopicWithNews(role, topic.value_or(""))) : std::nullopt;
    if (!talk) return Scene().SetNextStoryKey(ending);
    if (talk->other) AddSelectWoker(talk->other);
    Scene().GoOnWithScenes(ScenesOf(*talk, ending));
}

// They take part from now on, in place of all others. Who has just talked lets others talk, and whoever is
// ill comes only where there is nobody else.
void InviteMembers(int32_t count) {
    auto members = System<XiaKeSystem>().GetXiaKeMembers();
    std::erase_if(members, [](const auto& member) {
        return member->RoleCtrlValue.Get() == RoleControlType::UserRole || member == GetInteractionNPC() ||
               member == GetWorker();
    });
    SharedRandom().Shuffle(members);
    std::ranges::partition(members, IsOutOfBed);
    members.resize(std::min(members.size(), static_cast<size_t>(std::max(0, count))));
    AddSelectWokers(members);
}

// Whom the player has taken along. He speaks for himself.
std::vector<Shared<RoleSP>> Companions() {
    auto roles = WhoTakesPart();
    std::erase_if(roles,
                  [](const auto& role) { return role->RoleCtrlValue.Get() == RoleControlType::UserRole; });
    return roles;
}

// The two of them who get on worst: they have the most to say.
std::optional<std::pair<Shared<RoleSP>, Shared<RoleSP>>> TwoOfThem() {
    auto roles = Companions();
    std::optional<std::pair<Shared<RoleSP>, Shared<RoleSP>>> two;
    auto liking = [](const auto& pair) {
        return XiaKeExtension::GetRelationNumberWithSb(*pair.first, pair.second->Key);
    };
    for (const auto& role : roles) {
        for (const auto& other : roles) {
            std::pair pair(role, other);
            if (role != other && (!two || liking(pair) < liking(*two))) two = pair;
        }
    }
    return two;
}

// Who is alone with the leader talks with him, if there is a topic for that.
void LetThemTalk(SceneKey ending, std::string topic, std::optional<std::string> silence,
                 std::optional<std::string> withLeader) {
    auto companions = Companions();
    auto orSilence = silence ? "&" + *silence : "";
    if (auto two = TwoOfThem()) {
        AddInteractionRole(two->first);
        AddSelectWoker(two->second);
        return LetTalk(ending, topic + orSilence);
    }
    if (companions.empty() || !withLeader) return Scene().SetNextStoryKey(ending);
    AddInteractionRole(companions[0]);
    RemoveWorker();
    AddSelectWokers({companions[0], Leader()});
    LetTalk(ending, *withLeader + orSilence);
}

// One of those who are there speaks up, and never the same one twice in a row. What was heard within half a
// year isn't told again: then the scene goes on. [name] is another one of them.
void LetOneSpeak(SceneKey ending, std::string topics) {
    constexpr int halfAYear = 180;
    auto companions = Companions();
    SharedRandom().Shuffle(companions);
    auto speaksNow = [&](const Shared<RoleSP>& role) {
        return role != GetInteractionNPC() &&
               HasSomethingNewToSay(role, TopicWithNews(role, topics, halfAYear), halfAYear);
    };
    auto speaker = std::ranges::find_if(companions, speaksNow);
    if (speaker == companions.end()) return Scene().SetNextStoryKey(ending);
    std::iter_swap(speaker, companions.begin());
    AddInteractionRole(companions[0]);
    companions.size() > 1 ? AddSelectWoker(companions[1]) : RemoveWorker();
    LetTalk(ending, TopicWithNews(companions[0], topics, halfAYear));
}

void EndScene(SceneEnd end) {
    if (end == SceneEnd::Over) Scene().OverAVG();
    if (end == SceneEnd::ReturnMenu) Scene().ReturnMenu();
}

void LeaveScene(LeaveFor target) {
    GameLoadingState::LoadGameStatus(
        target == LeaveFor::EnterXingXia ? GameStatus::XingXia : GameStatus::GuanLi, true);
}

}  // namespace

std::vector<Command> SceneCommands() {
    return {
        Command("RunAVGStory",
                [](RowKey<StoryEventConstruction> scene, std::optional<Somebody> role) {
                    System<GameAVGSystem>().RunAVGStory(scene, role ? role->role : nullptr);
                }),
        Command("RunNormalAVG",
                [](RowKey<StoryEventConstruction> scene, std::optional<Somebody> role) {
                    System<GameAVGSystem>().RunNormalStory(scene, role ? role->role : nullptr);
                }),
        Command("LeaveTerritoryScene", LeaveScene),
        Command("AVGEnd", EndScene),
        Command(
            "AVGContinue",
            [](SceneKey scene) { Scene().SetNextStoryKey(TranslationDescMatchLabel(scene, GetWorker())); }),
        Command("AVGTalk", LetTalk),
        Command("AVGInviteMembers", InviteMembers),
        Command("AVGTalkTogether", LetThemTalk),
        Command("AVGTalkInClass", LetOneSpeak),
        Command("AVGEveryInteractionMark", [](int32_t count) { Scene().AVGEveryInteractionMark(count); }),
        Command("AVGRunFeedback",
                [](std::optional<bool> shown) { Scene().ExecuteAVGFeedback(shown.value_or(true)); }),
        Command("AVGBackground", [](BackgroundName background) { Ask(DisplayBackground{background.type}); }),
        Command("AVGDisplayRole",
                [](Somebody somebody) {
                    if (!somebody) FailLine("角色为空：" + somebody.key);
                    Ask(DisplayRoleHead{somebody.role->LiHuiData.Get(), somebody.role->Name(),
                                        FaceOf(somebody.role)});
                }),
        Command("AVGHideRole", [] { Ask(HideRoleHead()); }),
        Command("AVGCloseDialogue",
                [] {
                    Ask(HideRoleHead());
                    Ask(HideDialogue{.fades = true});
                }),
        Command("AVGCloseDesc", [] { Ask(HideDesc{.fades = true}); }),
        Command("AVGDialogue",
                [](Somebody speaker, std::string name, About about, Spoken said, float seconds) {
                    return LetRoleSpeak(speaker, name, about, said, seconds);
                }),
        Command("AVGDialogueClick", [](Somebody speaker, std::string name, About about,
                                       Spoken said) { return LetRoleSpeak(speaker, name, about, said, {}); }),
        Command("AVGDialogueLiHui",
                [](RowKey<LiHuiConfigTable> portrait, std::string name, Spoken said, float seconds) {
                    return LetPortraitSpeak(portrait, name, said, seconds);
                }),
        Command("AVGDialogueLiHuiClick",
                [](RowKey<LiHuiConfigTable> portrait, std::string name, Spoken said) {
                    return LetPortraitSpeak(portrait, name, said, {});
                }),
        // Content has a third argument that means nothing.
        Command("AVGDesc", [](PictureName picture, float seconds, std::string,
                              std::string text) { return TellText(picture, text, seconds); }),
        Command(
            "AVGDescClick", [](std::string text) { return TellText("", text, {}); },
            [](PictureName picture, std::string text) { return TellText(picture, text, {}); }),
        Command("AVGDescRoleClick", TellOf),
        Command("AVGTellOfDuel", TellOfDuel),
    };
}

}  // namespace Vellmoor
