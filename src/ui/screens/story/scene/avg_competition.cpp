/*
 * Leads from the contests a scene offers to the key of the story that follows. Open lists the
 * rounds, ChooseWho asks for a player where there are several, and Start either settles the
 * contest at once or asks for the window with the dice. Both ways end in the same handler, which
 * tells the experience gained and lets CompetitionOver answer the scene. The reply is kept in
 * reply_ from Open until then, and the contest system holds the current round between Start and
 * Reset.
 */
#include "ui/screens/story/scene/avg_competition.h"

#include <cmath>

#include "app/core/requests/request.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/utf8.h"
#include "log/game_debug.h"
#include "story/contests/contest_window.h"
#include "story/game_avg_system.h"
#include "story/tables/competition_table.h"

namespace Vellmoor {

namespace {

// Names of two groups in one pool, so that the players can be refilled while the projects stay.
constexpr char projects[] = "projects", players[] = "players";

ComCompetitionSystem& Contest() {
    return System<ComCompetitionSystem>();
}

// The key must belong to a known round; Open checks this before it asks.
bool IsAlone(const std::string& key) {
    return Contest().GetRound(key)->ComCompetitionDataList.size() == 1;
}

void TellWhatItTaught(const ComCompetitionData& player) {
    const auto& round = *Contest().CurrentRound();
    if (round.ResultDesc.empty()) return;  // he gave up
    // The level of the result is the index into the experience, and at() throws if it lies
    // outside.
    int exp = round.comExps.at(static_cast<size_t>(round.CompetitionResultLv));
    System<GameAVGSystem>().ShowEffect(Format("{0}{1}经验+{2}", {player.ownerName, player.attrName, exp}),
                                       true);
}

}  // namespace

void AVGProjectSelectItem::Bind(const std::string& text, const ComCompetitionRoundData& round,
                                std::function<void()> whenChosen) {
    // Stays 0 if nobody can enter.
    float best = 0;
    for (const auto& player : round.ComCompetitionDataList) best = std::max(best, player->winPro);
    infoText->SetText(text);
    chanceText->Tell(InPercent(best));
    WhileInUse(selectBtn->clicked, std::move(whenChosen));
}

void AVGCompetitionSelectItem::Bind(const std::string& text, std::function<void()> whenChosen,
                                    std::function<void()> whenLookedAt) {
    infoText->SetText(text);
    WhileInUse(selectBtn->clicked, std::move(whenChosen));
    WhileInUse(detailBtn->clicked, std::move(whenLookedAt));
}

void AVGCompetitionDetail::Bind(const ComCompetitionRoundData& round, const ComCompetitionData& player) {
    // Takes the part before the first #: "a#b" gives "a".
    auto attribute = Split(round.comTable->attribute, "#")[0];
    const auto& skills = round.comTable->skills;
    titleText->SetText(skills.empty() ? attribute : Format("{0} - {1}", {attribute, Split(skills, "#")[0]}));
    const auto& target = round.targetReslutData;
    leftNumberText->SetText(std::to_string(std::lround(player.attrSumNum)));
    leftNameText->SetText(player.ownerName);
    leftInfoText->SetText(player.attrDetailInfo);
    rightNumberText->SetText(std::to_string(std::lround(target.attrSumNum)));
    rightNameText->SetText(round.IsAgainstSomebody(player) ? target.ownerName : round.comTable->tag);
    rightInfoText->SetText(target.attrDetailInfo);
    probText->SetText(Format("{0}%", {InPercent(player.winPro)}));

    constexpr std::array sources = {"幸运", "魅力", "体质", "知识"};
    // The icons lie in one row, source after source. With 12 icons each source has 3, and the
    // second die of 体质 (i = 2, die = 1) is icon 7.
    size_t diceEach = diceIcons.size() / sources.size();
    for (size_t i = 0; i < sources.size(); ++i) {
        auto found = player.dicAttrLvDic.find(sources[i]);
        // A source the player lacks is shown with the default values.
        auto source = found == player.dicAttrLvDic.end() ? ComCompetitionData::Source() : found->second;
        dicLvAtrrText[i]->SetText(Format("{0} {1}", {sources[i], source.value}));
        for (size_t die = 0; die < diceEach; ++die) {
            auto& icon = *diceIcons[i * diceEach + die];
            bool isUsed = static_cast<int32_t>(die) < source.count;
            icon.GetNode().SetActive(isUsed);
            if (isUsed) icon.SetSprite("Assets/art/contest/die" + std::to_string(source.lv) + ".png");
        }
    }
    Show();
}

void AVGCompetition::OnCreate() {
    returnBtn->clicked.Add(this, &AVGCompetition::DisplyProjectView);
    closeDetailBtn->clicked.Add(this, [this] { detailInfoGo->Hide(); });
}

void AVGCompetition::Open(const OpenSceneCompetition& asked, const ReplyTo<OpenSceneCompetition>& reply) {
    // Kept before anything else, since a lone player's contest may be settled within this very
    // call and needs the reply.
    reply_ = reply;
    items_.ReturnAll(projects);
    bool isOnlyOne = asked.rounds.size() == 1 && Contest().GetRound(asked.rounds[0].key) != nullptr;
    if (isOnlyOne && IsAlone(asked.rounds[0].key))
        return ChooseWho(asked.rounds[0].key);  // nothing to choose
    bool canPlay = false;
    for (const auto& round : asked.rounds) {
        if (Contest().GetRound(round.key) == nullptr) continue;
        auto& item =
            dynamic_cast<AVGProjectSelectItem&>(items_.Add(projectTemplate, projectContent, projects));
        // The key is copied, as asked is just a reference and the click comes later.
        item.Bind(round.value, *Contest().GetRound(round.key), [this, key = round.key] { ChooseWho(key); });
        canPlay = true;
    }
    DisplyProjectView();
    Show();
    if (canPlay) return;
    GameDebug::LogError("没有可以进行的比拼，自动结束AVG");
    reply_.reset();
}

// Zero while hidden, otherwise the height of whichever of the two menus is showing.
float AVGCompetition::Height() const {
    if (!IsActive()) return 0;
    return Rect::Of(menuGo->IsActiveSelf() ? *menuGo : *projectMenuGo)->Height();
}

void AVGCompetition::DisplyProjectView() {
    projectMenuGo->SetActive(true);
    menuGo->SetActive(false);
    detailInfoGo->Hide();
}

// Only where there is a choice.
void AVGCompetition::ChooseWho(const std::string& key) {
    if (!IsAlone(key)) return DisplySelectView(key);
    Start(key, Contest().GetRound(key)->ComCompetitionDataList[0]);
}

void AVGCompetition::DisplySelectView(const std::string& key) {
    projectMenuGo->SetActive(false);
    menuGo->SetActive(true);
    items_.ReturnAll(players);
    // The handlers below keep this bare pointer, so the round has to stay in the contest system
    // while the list can be clicked; player and key are copied.
    const auto* round = Contest().GetRound(key);
    for (const auto& player : round->ComCompetitionDataList) {
        auto& item =
            dynamic_cast<AVGCompetitionSelectItem&>(items_.Add(playerTemplate, playerContent, players));
        item.Bind(
            player->toWinTitleName(), [=, this] { Start(key, player); },
            [=, this] { detailInfoGo->Bind(*round, *player); });
    }
    constexpr float highest = 620;
    // Measured after the items are in: 400 stays 400, while 900 is cut to 620 and the rest is
    // scrolled to.
    playerArea->GetRect().SetHeight(std::min(Rect::Of(*playerContent)->Height(), highest));
}

void AVGCompetition::Start(const std::string& key, const std::shared_ptr<ComCompetitionData>& player) {
    // Has to come first, because the settling and the handler below work on the current round.
    Contest().SelectCompetition(key);
    Hide();
    // Holds its own share of the player, who must outlast the dice window. It takes any arguments,
    // so it serves both as a plain call and as the answer to Ask.
    auto over = [this, player](auto...) {
        // Reads the current round, so it must run before CompetitionOver resets it.
        TellWhatItTaught(*player);
        CompetitionOver();
    };
    if (Contest().SettleWithoutDice(*player)) return over();
    Ask(this, PlayContest{player, System<GameAVGSystem>().Picture()}, over);
}

void AVGCompetition::CompetitionOver() {
    const auto* round = Contest().CurrentRound();
    // Fetched before Reset, after which the round may no longer be read. Without a round the
    // answer is an empty key.
    auto next = round == nullptr ? "" : round->NextStoryKey();
    Contest().Reset();
    // reply_ is emptied before sending, so a second call sends nothing, and a new Open caused by
    // the answer keeps its own reply.
    if (auto reply = std::exchange(reply_, {})) reply->Send(next);
}

}  // namespace Vellmoor
