/*
 * Runs scenes, whose scripts are executed line by line in a routine, and the interaction menu from
 * which they may start. Starting a scene or an action stops the one before it and resets now_,
 * where the next key and the player's choice are kept. When the lines are done, WhatFollows gets
 * the next key and GoOnWith turns it into another scene, a return to the menu or the end. What
 * must outlast a single scene, such as effects, portraits and choices made, lies in visit_ until
 * OverAVG clears it.
 */
#include "story/game_avg_system.h"

#include "adventure/tables/story_event_construction.h"
#include "app/core/requests/request.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/utf8.h"
#include "game/game_over_mark.h"
#include "game/random_element_sets.h"
#include "game/tables/attribute_lines.h"
#include "game/tables/element_sets.h"
#include "log/game_debug.h"
#include "places/game_territory_system.h"
#include "role/creation/template_steps.h"
#include "role/members.h"
#include "role/memory/behavior_reports.h"
#include "role/memory/growth_report.h"
#include "role/records/role_sp.h"
#include "role/relations/occasion.h"
#include "role/xiake_system.h"
#include "script/game_script_system.h"
#include "script/script_names.h"
#include "sect/hallvar_system.h"
#include "sect/sect_messages.h"
#include "sect/spending_points.h"
#include "sect/warehouse/carried_articles.h"
#include "story/auto_save.h"
#include "story/scenes/interaction_menu.h"
#include "story/scenes/newly_open.h"
#include "story/scenes/portraits.h"
#include "story/scenes/remembered.h"
#include "story/scenes/scene_choice.h"
#include "story/scenes/scene_memory.h"
#include "story/scenes/scene_messages.h"
#include "story/scenes/scene_view.h"
#include "story/scenes/spoken.h"
#include "story/story_notes.h"
#include "story/story_requests.h"
#include "story/tables/li_hui_config_table.h"
#include "story/tables/role_talk_table.h"
#include "story/talks/talks.h"
#include "territory/records/territory_location_interaction_sp.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

namespace {

// These stand where the key of a scene could: the first two end the visit or go back to the menu,
// and the third is a prefix before a set to draw a scene from.
constexpr std::string_view over = "Over", returnMenu = "ReturnMenu", fromSet = "[集合]";

void CoverScreen() {
    ZRUIManager::Instance().OpenOcclusion(ZRUIOcclusionMode::Transparency, 0);
}
void UncoverScreen() {
    ZRUIManager::Instance().CloseOcclusion(0);
}

bool IsScene(const Row<StoryEventConstruction>& story) {
    return story && story->storyType == NameOf(StoryEventConstructionType::AVG);
}

int32_t LevelIn(const StoryEventConstruction& story) {
    return AttributeLines(story.attributes).Number("Level", 1);
}
std::string LevelModeIn(const StoryEventConstruction& story) {
    return AttributeLines(story.attributes).Argument("Level", 0, "+");
}

// A player who skips wants to miss what is said, not what can be done.
bool EndsSkipping(std::string_view line) {
    return line.starts_with("AVG") && !line.starts_with("AVGDialogue") && !line.starts_with("AVGDesc");
}

// The screen is free again whatever becomes of the scene meanwhile.
engine::Routine OpenPanel() {
    CoverScreen();
    co_await Ask(OpenScene());
    UncoverScreen();
    Ask(DisplayBackground{SceneBackground::BlackTranslucent});  // unless the scene wants another
}

// What a line has begun ends with its scene.
struct BegunByLine {
    engine::RoutineHandle work;
    ~BegunByLine() { work.Stop(); }
};

// What the sect lent him for the scene.
void TakeBackArticles(const Shared<RoleSP>& role) {
    if (role && System<XiaKeSystem>().HasXiaKeMember(role->Key)) CheackXiaKeGiveBackArticle(role);
}

// What has changed is counted up. Who will remember it is a sentence, and comes last.
std::string InOneLine(const std::vector<std::string>& effects) {
    std::vector<std::string> changes;
    std::string sentences;
    for (const auto& effect : effects) {
        // The full stop tells sentences from changes: 外功+1, 他会记住。 and 声望-2 become 外功+1，声望-2。他会记住。
        if (effect.ends_with("。"))
            sentences += effect;
        else
            changes.push_back(effect);
    }
    bool hasBoth = !changes.empty() && !sentences.empty();
    return Join(changes, "，") + (hasBoth ? "。" : "") + sentences;
}

}  // namespace

void GameAVGSystem::OnCreate() {
    Listen(this, &GameAVGSystem::ForceSaveMark);
}

void GameAVGSystem::OnInit() {
    Clear();
    avgStory_ = nullptr;
    visit_ = {};
    canSave_ = false;
}

void GameAVGSystem::Clear() {
    Stop();
    currentState_ = AVGSystemState::OFF;
}

void GameAVGSystem::ForceSaveMark(const LocationInteracionCountChange&) {
    // Outside a scene the change is ignored. Within one it is kept until OverAVGLast, which saves
    // once at the end.
    if (currentState_ != AVGSystemState::OFF) canSave_ = true;
}

// --- How a scene begins ---

bool GameAVGSystem::TakeScene(std::string_view key) {
    avgStory_ = StoryEventConstruction::GetStoryEvent(key);
    if (IsScene(avgStory_)) return true;
    GameDebug::LogError("不是一场戏：" + std::string(key));
    return false;
}

void GameAVGSystem::RunAVGStory(std::string_view key, const Shared<RoleSP>& role) {
    if (!TakeScene(key)) return;
    avgLv_ = LevelIn(*avgStory_);
    // With Level 2 and GetShengWangLv at 3 this gives 5, where RunNormalStory gives 4 for the mode
    // +. Here only = keeps the 2, while there anything but + does.
    if (LevelModeIn(*avgStory_) != "=") avgLv_ += System<HallvarSystem>().GetShengWangLv();
    Begin(role);
}

void GameAVGSystem::RunNormalStory(std::string_view key, const Shared<RoleSP>& role) {
    if (!TakeScene(key)) return;
    avgLv_ = LevelIn(*avgStory_);
    if (LevelModeIn(*avgStory_) == "+") avgLv_ += System<HallvarSystem>().GetShengWangLv() - 1;
    Begin(role);
}

void GameAVGSystem::RunAVGStory(std::string_view key, int32_t avgLv) {
    // No window is opened and nobody is added: this goes on in the scene or menu that is already
    // open.
    avgLv_ = avgLv;
    if (TakeScene(key)) Play(avgStory_);
}

void GameAVGSystem::Begin(const Shared<RoleSP>& role) {
    Tell(EnterAVG());
    if (currentState_ == AVGSystemState::OFF)
        Open(AVGSystemState::OnAVG);
    else if (!opening_.IsRunning())
        Ask(ClearSelectItems());  // nobody waits any more for an answer to what was asked before
    AddSelectWoker(role);
    Play(avgStory_);
}

void GameAVGSystem::RunInteractionMenuAVG(std::string_view roleKey, std::string_view title,
                                          std::string_view menuScripts, int level,
                                          std::string_view seenDoing) {
    // Filled in before Open and Greet: the greeting reads them, and ReturnMenu needs them each
    // time the menu comes back.
    visit_.menuScripts = menuScripts;
    visit_.interactionRoleKey = roleKey;
    visit_.interactionTitle = title;
    visit_.seenDoing = seenDoing;
    avgLv_ = level;
    Tell(EnterAVG());
    Open(AVGSystemState::OnAVGInteraction);
    Start(Greet());
}

void GameAVGSystem::Open(AVGSystemState state) {
    currentState_ = state;
    // The rest of visit_ must stay, as the menu has just been written into it.
    canSave_ = visit_.isSkipping = false;
    // It runs outside running_, so that Stop can't cut it short while the screen is covered.
    // Scenes and the greeting wait for this handle.
    opening_ = engine::StartRoutine(OpenPanel());
}

// --- The menu of somebody, or of a place ---

engine::Routine GameAVGSystem::Greet() {
    co_await opening_;
    const auto& roleKey = visit_.interactionRoleKey;
    if (!roleKey.empty()) AddInteractionRole(GetScriptTargetValueRole(roleKey, true));
    auto role = roleKey.empty() ? nullptr : GetInteractionNPC();
    // Without a role, or with one who is busy, there are no words, and the menu opens with
    // seenDoing instead.
    auto greeting = Spoken::Read(role && !IsBusyWithIt(role) ? NextGreeting(role) : "");
    ShowInteractionRole(greeting.face);
    // Nobody waits for the player to say the first word.
    OfferMenu(greeting.words.empty() ? visit_.seenDoing : greeting.words);
}

void GameAVGSystem::ShowInteractionRole(const std::string& face) {
    auto role = visit_.interactionRoleKey.empty() ? nullptr : GetInteractionNPC();
    if (!role) return;
    const auto& title = visit_.interactionTitle;
    Ask(DisplayRoleHead{role->LiHuiData.Get(), title.empty() ? role->Name() : title,
                        face.empty() ? FaceOf(role) : face});
}

void GameAVGSystem::OfferMenu(const std::string& firstWords) {
    // Taken out as they are shown, so that the next menu tells just what is new and OverAVG
    // doesn't repeat them.
    auto changes = InOneLine(std::exchange(visit_.effects, {}));
    auto menu = ReadInteractionMenu(visit_.menuScripts);
    MarkWhatIsNew(menu);
    Ask(OfferActions{menu, firstWords, changes});
}

void GameAVGSystem::ExecuteInteractionMenuAction(const std::string& action) {
    RememberAsTried(action);
    Ask(HideActions());
    Start(ExecuteAction(action));
}

// Where nothing comes of it, the menu does.
engine::Routine GameAVGSystem::ExecuteAction(std::string action) {
    // The action is held by value because this routine outlives the call that started it. If the
    // line fails, the visit goes on all the same and the menu comes back.
    co_await ExecuteLine(action);
    auto next = co_await WhatFollows();
    GoOnWith(next.empty() ? std::string(returnMenu) : next);
}

std::string GameAVGSystem::Picture() const {
    return avgStory_ ? avgStory_->picture : "";
}

std::string GameAVGSystem::Lines() const {
    return avgStory_ ? avgStory_->scripts : "";
}

void GameAVGSystem::ReturnMenu() {
    if (!IsOpen()) return;
    // A scene that was started without a menu has none to go back to and ends instead.
    if (visit_.menuScripts.empty()) {
        GameDebug::LogError("没有可以返回的菜单，自动结束AVG");
        return OverAVG();
    }
    Stop();
    avgStory_ = nullptr;
    Ask(HideForeground());
    ShowInteractionRole();
    OfferMenu();
    // With these empty, what happens next is remembered under its own title again.
    visit_.question = visit_.answer = "";
    CheackStoryNoteClose();
    GameDebug::Log("ReturnMenu");
}

// --- How it goes on ---

engine::RoutineHandle GameAVGSystem::Start(engine::Routine routine) {
    // One routine at a time leads the story. Stopping first also empties now_, so a key or choice
    // left by the last scene can't steer the new one.
    Stop();
    return engine::StartRoutine(*this, running_, std::move(routine));
}

void GameAVGSystem::Stop() {
    now_ = {};
    running_.StopAll();
}

void GameAVGSystem::Play(const Row<StoryEventConstruction>& story) {
    Tell(SceneBegins{story->key});
    scene_ = Start(ExecuteAVGStory(story));
}

engine::Routine GameAVGSystem::ExecuteAVGStory(Row<StoryEventConstruction> story) {
    // The first scene would otherwise speak into a window that isn't there yet. For later ones the
    // opening is already over.
    co_await opening_;
    co_await engine::EndOfFrame();
    auto lines = Split(story->scripts, "\n");
    for (size_t i = 0; i < lines.size(); ++i) {
        // Once the next scene is named, the lines that remain don't end the skipping, so it
        // carries on into that scene.
        if (now_.next.empty() && EndsSkipping(lines[i])) visit_.isSkipping = false;
        if (co_await ExecuteLine(lines[i])) continue;
        GameDebug::LogError("(1)AVG脚本集运行出错：第" + std::to_string(i) + "行脚本运行失败：" + lines[i]);
        co_return OverAVG();
    }
    auto next = co_await WhatFollows();
    if (next.empty()) GameDebug::LogError("这场戏没有下文，自动结束AVG：" + story->key);
    GoOnWith(next.empty() ? std::string(over) : next);
}

// A line that ends its scene, or begins another one, is the last of it: nothing after the wait is run.
engine::RoutineOf<bool> GameAVGSystem::ExecuteLine(std::string line) {
    auto& scripts = System<GameScriptSystem>();
    {
        // The occasion covers just the start of the line and is gone before the wait below, when
        // other code may run.
        Occasion occasion(ToldLater());
        if (!scripts.ExcuteGameScript(line)) co_return false;
        ShowEffect(WhoWillRemember(line), true);
    }
    // Fetched before the first wait, since another line may have run by the time it ends. If the
    // scene is stopped meanwhile, begun goes with the routine and stops the work.
    BegunByLine begun{scripts.CurrentExcuteResult()->work};
    while (begun.work.IsRunning()) co_await engine::Seconds(0.1f);
    co_return !begun.work.Error();
}

// What a line has named, or the player chooses. Empty where there is neither.
engine::RoutineOf<std::string> GameAVGSystem::WhatFollows() {
    // A choice need not lead anywhere: if it names no next scene, the loop waits for another one.
    // hasChoice stays set for that.
    while (now_.next.empty() && now_.hasChoice) {
        auto choice = co_await now_.chosen;
        co_await engine::StartRoutine(*this, running_, TakeChoice(choice));  // its error ends no scene
        // Until this renewal Choose ignores further clicks, so one choice is carried out at a
        // time.
        now_.chosen = {};  // he may have thought better of it
    }
    co_return std::exchange(now_.next, "");
}

void GameAVGSystem::Offer(AddSelectItem choice) {
    if (choice.once && visit_.chosenOnce.contains(choice.key)) choice.isEnabled = false;
    // A choice he can't pay for is still offered but doesn't count here. A scene with nothing but
    // such choices goes on instead of waiting for a click that can't come.
    if (choice.isEnabled && (choice.cost <= 0 || HasInteractionPoints(choice.cost))) now_.hasChoice = true;
    Ask(choice);
}

void GameAVGSystem::Choose(const AddSelectItem& choice) {
    if (!now_.chosen.IsDone()) now_.chosen.Finish(choice);
}

void GameAVGSystem::Skip() {
    visit_.isSkipping = true;
    Ask(ReadNoMore());
}

std::string GameAVGSystem::Title() const {
    return avgStory_ ? std::string(CutAt(avgStory_->bookName, '-').second) : "";
}

// The scene that follows may have the title of what came of it.
void GameAVGSystem::RememberAnswer(std::string_view answer) {
    visit_.question = Title();
    // Cuts off a remark in brackets: 答应他（声望+1） is kept as 答应他. The search starts at 1 so that an
    // answer that begins with a bracket isn't left empty.
    visit_.answer = answer.substr(0, answer.find("（", 1));
}

// By those who took part: what it was about, and what the player said to that.
std::string GameAVGSystem::ToldLater() const {
    // The question of the last answer goes before the present title: 借粮 and 答应他 become 借粮：答应他.
    auto title = visit_.question.empty() ? Title() : visit_.question;
    return title.empty() || visit_.answer.empty() ? title : title + "：" + visit_.answer;
}

void GameAVGSystem::GoOnWith(const std::string& next) {
    if (next == over) return OverAVG();
    if (next == returnMenu) return ReturnMenu();
    if (!next.starts_with(fromSet)) return NextAVG(next);
    auto scenes = ElementSets::GetElementSetsStrValue(next.substr(fromSet.size()));
    auto drawn = RandomElementSets::CreateRandomElementSetsForStr(scenes, "default").GetRandomElement();
    // Nothing drawn gives an empty key, with which NextAVG reports the error and ends the visit.
    NextAVG(drawn ? drawn->key : "");
}

void GameAVGSystem::NextAVG(const std::string& storyKey) {
    if (storyKey.empty()) {
        GameDebug::LogError("下一个AVG节点为空，自动结束AVG");
        return OverAVG();
    }
    avgStory_ = SceneOf(storyKey);
    if (!IsScene(avgStory_)) {
        GameDebug::LogError("下一个AVG节点不是一场戏，自动结束AVG：" + storyKey);
        return OverAVG();
    }
    Play(avgStory_);
}

Row<StoryEventConstruction> GameAVGSystem::SceneOf(std::string_view key) const {
    // Scenes made for this visit go before rows of the table with the same key.
    auto own = visit_.ownScenes.find(key);
    return own == visit_.ownScenes.end() ? StoryEventConstruction::GetStoryEvent(key) : own->second;
}

void GameAVGSystem::GoOnWithScenes(const std::vector<Row<StoryEventConstruction>>& scenes) {
    // There must be at least one scene, as the first is the next to play. The others wait in
    // visit_ until a key leads to them.
    for (const auto& scene : scenes) visit_.ownScenes[std::string(scene->key)] = scene;
    SetNextStoryKey(scenes.front()->key);
}

void GameAVGSystem::SetNextStoryKey(std::string_view key) {
    // The first key wins. WhatFollows empties it again when it is taken.
    if (!now_.next.empty()) return GameDebug::LogWarning("已经设置过下一个节点KEY");
    now_.next = key;
}

// --- What a scene does, and remembers until it is over ---

void GameAVGSystem::ExecuteAVGFeedback(bool disPly) {
    if (!avgStory_) return GameDebug::LogError("解析事件为空");
    if (avgStory_->feedbackScripts.empty())
        return GameDebug::LogWarning("解析事件反馈为空：" + avgStory_->key);
    GameDebug::Log("----------AVG事件反馈----------");
    auto& scripts = System<GameScriptSystem>();
    // Set up before the lines run, so that Remember can tell afterwards how the members have
    // grown.
    Growth growth(System<XiaKeSystem>().GetXiaKeMembers());
    for (const auto& line : Split(avgStory_->feedbackScripts, "\n")) {
        scripts.ExcuteGameScript(line);
        auto effect = scripts.CurrentExcuteResult()->GetEffectDesc();
        GameDebug::Log(effect);
        ShowEffect(effect, disPly);
    }
    for (const auto& seen : growth.Remember()) ShowEffect(seen, disPly);
    GameDebug::Log("------------------------------");
}

void GameAVGSystem::ShowEffect(const std::string& effect, bool isSeen) {
    if (effect.empty()) return;
    Tell(SceneFeedback{effect});
    // Listeners hear of each effect. The list for the menu and the last pop-up takes just those to
    // be seen.
    if (!isSeen) return;
    // What has become more or less is seen at a glance. What somebody will remember is neither.
    bool isChange = effect.find_first_of("+-") != effect.npos;
    visit_.effects.push_back(isChange ? XiaKeExtension::ColourEffects(effect) : effect);
}

void GameAVGSystem::AVGEveryInteractionMark(int32_t count) {
    auto interaction = System<GameTerritorySystem>().CurrentInteraction;
    if (interaction) interaction->CurrentTimeInteractionCount += count;
}

bool GameAVGSystem::GiveAway(const Shared<ArticleInstanceSP>& article) {
    if (std::ranges::count(visit_.givenAway, article) > 0) return false;
    visit_.givenAway.push_back(article);
    return true;
}

std::string GameAVGSystem::PortraitFor(std::string_view key) {
    // Kept for the visit, so the same key shows the same portrait each time even if it was drawn
    // at random.
    auto known = visit_.portraits.find(key);
    if (known != visit_.portraits.end()) return known->second;
    auto row = LiHuiConfigTable::GetTable(key);
    std::string portrait = "black";
    if (row && row->lihui.empty())
        portrait = DrawUnlikeOthers([&] { return GetRandomLihuiDataStr(*row); });
    else if (row)
        portrait = row->lihui;
    visit_.portraits.emplace(key, portrait);
    GameDebug::Log("添加AVG立绘记录(AddLiHuiRecord)：" + std::string(key));
    return portrait;
}

void GameAVGSystem::AddSelectOneRecord(std::string_view key) {
    if (visit_.chosenOnce.emplace(key).second)
        GameDebug::Log("添加AVG记录(AddSelectOneRecord)：" + std::string(key));
}

// --- How it ends ---

void GameAVGSystem::ForgetWhoTookPart() {
    // Articles go back while the workers can still be asked for; after the removals below nobody
    // would know who had them.
    TakeBackArticles(GetWorker());
    for (const auto& role : GetWorkers()) TakeBackArticles(role);
    RemoveInteractionRole();
    RemoveWorker();
    RemoveWorkers();
    RemoveSubmitArticle();
    RemoveAVGTriggerArticle();
}

void GameAVGSystem::OverAVG() {
    if (!IsOpen()) return;
    CoverScreen();
    Stop();
    avgStory_ = nullptr;
    ForgetWhoTookPart();
    // Has to come before visit_ is emptied, which holds the effects that no menu has shown.
    UIUtility::DisplyPopUpText(visit_.effects);
    visit_ = {};
    GameDebug::Log("清空AVG记录");
    currentState_ = AVGSystemState::OFF;
    Ask(CloseScene());
    aftermath_.Stop();
    // It belongs to ending_, not running_, so a Stop for a new scene leaves it alone.
    aftermath_ = engine::StartRoutine(*this, ending_, OverAVGLast());
}

// The line that ended the scene is done first: what the world makes of it is no part of that line.
engine::Routine GameAVGSystem::OverAVGLast() {
    co_await engine::NextFrame();
    RefreshAllNPCStateLine();
    Tell(ExitAVG());
    CheackStoryNoteClose();
    auto& land = System<GameTerritorySystem>();
    land.CurrentInteraction = nullptr;
    CheackWaitRemoveRole();
    if (IsAnswered<ActivateExploreTrees>()) Ask(ActivateExploreTrees());
    // Comes after the clean-up above, so that the save holds the world as the scene left it.
    if (canSave_ || land.CanSaveInteraciton) {
        AutoSave();
        canSave_ = false;
    }
    if (isGameOver()) Ask(EndLostGame());
    // Lifts the cover that OverAVG laid before it stopped the scene.
    UncoverScreen();
    GameDebug::Log("OverAVG");
}

}  // namespace Vellmoor
