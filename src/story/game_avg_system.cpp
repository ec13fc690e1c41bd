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
#include "role/members.h"
#include "role/memory/behavior_reports.h"
#include "role/records/role_sp.h"
#include "role/relations/occasion.h"
#include "role/xiake_system.h"
#include "script/game_script_system.h"
#include "script/script_names.h"
#include "sect/hallvar_system.h"
#include "sect/sect_messages.h"
#include "sect/warehouse/carried_articles.h"
#include "story/auto_save.h"
#include "story/scenes/interaction_menu.h"
#include "story/scenes/newly_open.h"
#include "story/scenes/portraits.h"
#include "story/scenes/remembered.h"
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

// What the sect lent him for the scene.
void TakeBackArticles(const Shared<RoleSP>& role) {
    if (role && System<XiaKeSystem>().HasXiaKeMember(role->Key)) CheackXiaKeGiveBackArticle(role);
}

// What has changed is counted up. Who will remember it is a sentence, and comes last.
std::string InOneLine(const std::vector<std::string>& effects) {
    std::vector<std::string> changes;
    std::string sentences;
    for (const auto& effect : effects) {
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
    StopPlaying();
    currentState_ = AVGSystemState::OFF;
    avgStory_ = nullptr;
    nextStoryKey_ = menuScripts_ = answer_ = interactionRoleKey_ = interactionTitle_ = "";
    executeNext_ = clickInteractive_ = skipDialogue_ = canSave_ = false;
    liHuiRecords_.clear();
    selectOneRecords_.clear();
    ownScenes_.clear();
    effects_.clear();
}

void GameAVGSystem::Clear() {
    StopPlaying();
    currentState_ = AVGSystemState::OFF;
}

void GameAVGSystem::ForceSaveMark(const LocationInteracionCountChange&) {
    if (currentState_ != AVGSystemState::OFF) canSave_ = true;
}

// --- How a scene begins ---

bool GameAVGSystem::TakeScene(std::string_view key) {
    avgStory_ = StoryEventConstruction::GetStoryEvent(key);
    if (IsScene(avgStory_)) return true;
    GameDebug::LogError("不是一场戏：" + std::string(key));
    // Chosen from a menu, which is hidden by now.
    if (currentState_ == AVGSystemState::OnAVGInteraction && !isPlaying_) ReturnMenu();
    return false;
}

void GameAVGSystem::RunAVGStory(std::string_view key, const Shared<RoleSP>& role) {
    if (!TakeScene(key)) return;
    avgLv_ = LevelIn(*avgStory_);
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
    avgLv_ = avgLv;
    if (TakeScene(key)) Play(avgStory_);
}

void GameAVGSystem::Begin(const Shared<RoleSP>& role) {
    Tell(EnterAVG());
    bool isFirst = currentState_ == AVGSystemState::OFF;
    if (isFirst) {
        currentState_ = AVGSystemState::OnAVG;
        OpenPanel([this] {
            Ask(DisplayBackground{SceneBackground::BlackTranslucent});  // unless the scene wants another
            Play(avgStory_);
        });
    }
    AddSelectWoker(role);
    if (isFirst || isOpening_) return;
    Ask(ClearSelectItems());  // nobody waits any more for an answer to what was asked before
    Play(avgStory_);
}

void GameAVGSystem::RunInteractionMenuAVG(std::string_view roleKey, std::string_view title,
                                          std::string_view menuScripts, int level) {
    menuScripts_ = menuScripts;
    interactionRoleKey_ = roleKey;
    interactionTitle_ = title;
    avgLv_ = level;
    Tell(EnterAVG());
    currentState_ = AVGSystemState::OnAVGInteraction;
    OpenPanel([this] {
        Ask(DisplayBackground{SceneBackground::BlackTranslucent});
        if (!interactionRoleKey_.empty())
            AddInteractionRole(GetScriptTargetValueRole(interactionRoleKey_, true));
        auto role = interactionRoleKey_.empty() ? nullptr : GetInteractionNPC();
        auto greeting = Spoken::Read(role ? NextGreeting(role) : "");
        ShowInteractionRole(greeting.face);
        OfferMenu(greeting.words);  // nobody waits for the player to say the first word
    });
}

void GameAVGSystem::OpenPanel(std::function<void()> whenOpen) {
    StopPlaying();
    canSave_ = skipDialogue_ = false;
    isOpening_ = true;
    CoverScreen();
    Ask(this, OpenScene(), [this, run = run_, whenOpen = std::move(whenOpen)](auto) {
        UncoverScreen();
        if (run != run_) return;  // it is over already
        isOpening_ = false;
        whenOpen();
    });
}

// --- The menu of somebody, or of a place ---

void GameAVGSystem::ShowInteractionRole(const std::string& face) {
    auto role = interactionRoleKey_.empty() ? nullptr : GetInteractionNPC();
    if (!role) return;
    Ask(DisplayRoleHead{role->LiHuiData.Get(), interactionTitle_.empty() ? role->Name() : interactionTitle_,
                        face.empty() ? FaceOf(role) : face});
}

void GameAVGSystem::OfferMenu(const std::string& firstWords) {
    auto changes = InOneLine(std::exchange(effects_, {}));
    auto menu = ReadInteractionMenu(menuScripts_);
    MarkWhatIsNew(menu);
    Ask(OfferActions{menu, firstWords, changes});
}

void GameAVGSystem::ExecuteInteractionMenuAction(const std::string& action) {
    RememberAsTried(action);
    Ask(HideActions());
    bool isDone = System<GameScriptSystem>().ExcuteGameScript(action);
    if (!isDone && currentState_ == AVGSystemState::OnAVGInteraction && !isPlaying_) ReturnMenu();
}

std::string GameAVGSystem::Picture() const {
    return avgStory_ ? avgStory_->picture : "";
}

void GameAVGSystem::ReturnMenu() {
    if (currentState_ == AVGSystemState::OFF) return;  // a window has outlived the scene that opened it
    if (menuScripts_.empty()) {
        GameDebug::LogError("没有可以返回的菜单，自动结束AVG");
        return OverAVG();
    }
    StopPlaying();
    Ask(HideForeground());
    ShowInteractionRole();
    OfferMenu();
    nextStoryKey_ = answer_ = "";
    CheackStoryNoteClose();
    GameDebug::Log("ReturnMenu");
}

// --- How it goes on ---

void GameAVGSystem::Play(const Row<StoryEventConstruction>& story) {
    StopPlaying();
    Tell(SceneBegins{story->key});
    isPlaying_ = true;
    engine::StartRoutine(*this, playing_, ExecuteAVGStory(story, run_));
}

void GameAVGSystem::StopPlaying() {
    ++run_;
    isPlaying_ = isOpening_ = false;
    playing_.StopAll();
}

engine::Routine GameAVGSystem::ExecuteAVGStory(Row<StoryEventConstruction> story, int run) {
    co_await engine::EndOfFrame();
    executeNext_ = true;
    SetClickInteractive(false);
    auto lines = Split(story->scripts, "\n");
    for (size_t i = 0; i < lines.size(); ++i) {
        if (EndsSkipping(lines[i])) skipDialogue_ = false;
        auto result = ExecuteLine(lines[i], i);
        if (run != run_) co_return;  // the line has ended its scene, or begun another one
        if (result == ExcuteResult::Failure) co_return OverAVG();
        if (result != ExcuteResult::Waite) continue;
        executeNext_ = false;
        while (!executeNext_) co_await engine::Seconds(0.1f);
        SetClickInteractive(false);
    }
    while (nextStoryKey_.empty()) co_await engine::Seconds(0.2f);
    GoOnWith(std::exchange(nextStoryKey_, ""));
}

ExcuteResult GameAVGSystem::ExecuteLine(const std::string& line, size_t index) {
    auto& scripts = System<GameScriptSystem>();
    int run = run_;
    Occasion occasion(ToldLater());
    bool isDone = scripts.ExcuteGameScript(line);
    auto result = isDone ? scripts.CurrentExcuteResult()->excuteResult : ExcuteResult::Failure;
    if (result == ExcuteResult::Failure && run == run_) {
        GameDebug::LogError("(1)AVG脚本集运行出错：第" + std::to_string(index) + "行脚本运行失败：" + line);
    }
    if (isDone) ShowEffect(WhoWillRemember(line), true);
    return result;
}

// By those who took part: what it was about, and what the player said to that.
std::string GameAVGSystem::ToldLater() const {
    auto title = avgStory_ ? std::string(CutAt(avgStory_->bookName, '-').second) : "";
    return title.empty() || answer_.empty() ? title : title + "：" + answer_;
}

void GameAVGSystem::GoOnWith(const std::string& next) {
    if (next == over) return OverAVG();
    if (next == returnMenu) return ReturnMenu();
    if (!next.starts_with(fromSet)) return NextAVG(next);
    auto scenes = ElementSets::GetElementSetsStrValue(next.substr(fromSet.size()));
    auto drawn = RandomElementSets::CreateRandomElementSetsForStr(scenes, "default").GetRandomElement();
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
    auto own = ownScenes_.find(key);
    return own == ownScenes_.end() ? StoryEventConstruction::GetStoryEvent(key) : own->second;
}

void GameAVGSystem::GoOnWithScenes(const std::vector<Row<StoryEventConstruction>>& scenes) {
    for (const auto& scene : scenes) ownScenes_[std::string(scene->key)] = scene;
    SetNextStoryKey(scenes.front()->key);
}

void GameAVGSystem::SetNextStoryKey(std::string_view key) {
    if (!nextStoryKey_.empty()) return GameDebug::LogWarning("已经设置过下一个节点KEY");
    nextStoryKey_ = key;
}

void GameAVGSystem::SetExecuteNext() {
    executeNext_ = true;
    System<GameScriptSystem>().SetExecuteNextGameScript(true);
}

void GameAVGSystem::SetClickInteractive(bool waits) {
    clickInteractive_ = waits;
    Ask(LetPlayerClick{waits});
}

void GameAVGSystem::NextClick() {
    if (skipDialogue_ || !clickInteractive_) return;
    SetClickInteractive(false);
    SetExecuteNext();
    GameDebug::Log("点击交互！");
}

void GameAVGSystem::Skip() {
    skipDialogue_ = true;
    SetClickInteractive(false);
    SetExecuteNext();
}

// --- What a scene does, and remembers until it is over ---

void GameAVGSystem::ExecuteAVGFeedback(bool disPly) {
    if (!avgStory_) return GameDebug::LogError("解析事件为空");
    if (avgStory_->feedbackScripts.empty())
        return GameDebug::LogWarning("解析事件反馈为空：" + avgStory_->key);
    GameDebug::Log("----------AVG事件反馈----------");
    auto& scripts = System<GameScriptSystem>();
    for (const auto& line : Split(avgStory_->feedbackScripts, "\n")) {
        scripts.ExcuteGameScript(line);
        auto effect = scripts.CurrentExcuteResult()->GetEffectDesc();
        GameDebug::Log(effect);
        ShowEffect(effect, disPly);
    }
    GameDebug::Log("------------------------------");
}

void GameAVGSystem::ShowEffect(const std::string& effect, bool isSeen) {
    if (effect.empty()) return;
    Tell(SceneFeedback{effect});
    if (!isSeen) return;
    // What has become more or less is seen at a glance. What somebody will remember is neither.
    bool isChange = effect.find_first_of("+-") != effect.npos;
    effects_.push_back(isChange ? XiaKeExtension::ColourEffects(effect) : effect);
}

void GameAVGSystem::AVGEveryInteractionMark(int32_t count) {
    auto interaction = System<GameTerritorySystem>().CurrentInteraction;
    if (interaction) interaction->CurrentTimeInteractionCount += count;
}

std::string GameAVGSystem::PortraitFor(std::string_view key) {
    auto known = liHuiRecords_.find(key);
    if (known != liHuiRecords_.end()) return known->second;
    auto row = LiHuiConfigTable::GetTable(key);
    std::string portrait = "black";
    if (row) portrait = row->lihui.empty() ? GetRandomLihuiDataStr(*row) : std::string(row->lihui);
    liHuiRecords_.emplace(key, portrait);
    GameDebug::Log("添加AVG立绘记录(AddLiHuiRecord)：" + std::string(key));
    return portrait;
}

void GameAVGSystem::AddSelectOneRecord(std::string_view key) {
    if (selectOneRecords_.emplace(key).second)
        GameDebug::Log("添加AVG记录(AddSelectOneRecord)：" + std::string(key));
}

// --- How it ends ---

void GameAVGSystem::ForgetWhoTookPart() {
    TakeBackArticles(GetWorker());
    for (const auto& role : GetWorkers()) TakeBackArticles(role);
    RemoveInteractionRole();
    RemoveWorker();
    RemoveWorkers();
    RemoveSubmitArticle();
    RemoveAVGTriggerArticle();
}

void GameAVGSystem::OverAVG() {
    if (currentState_ == AVGSystemState::OFF && !isPlaying_) return;
    CoverScreen();
    StopPlaying();
    avgStory_ = nullptr;
    nextStoryKey_ = menuScripts_ = answer_ = "";
    ForgetWhoTookPart();
    liHuiRecords_.clear();
    selectOneRecords_.clear();
    ownScenes_.clear();
    UIUtility::DisplyPopUpText(std::exchange(effects_, {}));
    GameDebug::Log("清空AVG记录");
    currentState_ = AVGSystemState::OFF;
    Ask(CloseScene());
    ending_.StopAll();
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
    if (canSave_ || land.CanSaveInteraciton) {
        AutoSave();
        canSave_ = false;
    }
    if (isGameOver()) Ask(EndLostGame());
    UncoverScreen();
    GameDebug::Log("OverAVG");
}

}  // namespace Vellmoor
