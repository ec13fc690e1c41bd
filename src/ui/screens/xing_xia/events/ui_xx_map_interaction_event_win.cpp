/*
 * Fills a window from an interaction and its table row, and answers the request with the people
 * who go. If the row asks for no workers, the button replies at once with an empty list; otherwise
 * a routine lets the player pick them first. Closing by the cancel button, or for want of a row,
 * goes through Close and hands no people to the reply.
 */
#include "ui/screens/xing_xia/events/ui_xx_map_interaction_event_win.h"

#include "adventure/map/map_interactions.h"
#include "adventure/tables/story_event_construction.h"
#include "base/format.h"
#include "resource/paths/con_str.h"
#include "role/condition/out_of_bed.h"
#include "role/pick_roles.h"
#include "role/records/role_sp.h"
#include "ui/framework/utility/ui_utility.h"
#include "world/in_season.h"

namespace Vellmoor {

namespace {

// That of its story; of whoever is under way, the road.
std::string PictureOf(const XXMapInteractionTable& row) {
    auto story = ConfigTable::Get<StoryEventConstruction>(StoryOf(row));
    // A row without a story, and a story without a picture, both end with an empty name here and
    // get the picture of the road.
    std::string picture = story ? story->picture : Text();
    return InSeason(ConStr::StoryCarPicturePath + (picture.empty() ? "官道" : picture) + ".png");
}

std::string TipsOf(const XXMapInteractionSP& interaction, const XXMapInteractionTable& row) {
    auto tips = Format("剩余时间：{0}", {interaction.RemainingTime});
    bool costs = row.Execution() > 0 && row.DispatchWorkersCount() > 0;
    return costs ? tips + Format("　消耗行动力：{0}", {row.Execution()}) : tips;
}

}  // namespace

void XXMapTeamItem::Bind(const Shared<RoleSP>& role) {
    head->Bind(role->LiHuiData.Get());
    nameText->SetText(role->Name());
    WhileInUse(frame->clicked, [role] { UIUtility::OpenLookRoleDetail(role); });
}

void UIXXMapInteractionEventWin::Bind(const ConfirmXXMapInteraction& asked, const Reply& reply) {
    const auto& interaction = *asked.interaction;
    auto row = TableOf(interaction);
    if (!row) return Close();
    titleText->SetText(row->title);
    descText->SetText(row->desc);
    picImage->SetSprite(PictureOf(*row));
    tipsText->SetText(TipsOf(interaction, *row));
    ShowStars(LevelOf(interaction));
    ShowPeople(interaction);

    int count = row->DispatchWorkersCount(), points = row->Execution();
    bool isSudden = TypeOf(interaction) == XXMapInteractionType::PassiveEvent;
    // If nobody has to be sent, there is no need to look for people with enough points.
    bool canGo = count < 1 || !WhoCanComeAlong(points).empty();
    tufaIcon->SetActive(isSudden);
    // A sudden event hides the way out, except when workers are needed and none can come: then
    // neither button would lead anywhere and the player would be stuck.
    CancelBtn->GetNode().SetActive(!isSudden || !canGo);
    DispatchText->SetText(count < 1 ? "直接执行" : "派人前往");
    WhileInUse(CancelBtn->clicked, [this] { Close(); });
    // The numbers and the reply are captured as copies, because the click comes long after Bind
    // has returned.
    WhileInUse(DispatchBtn->clicked, [=, this] {
        if (count < 1) return CloseWith(reply, {});
        engine::StartRoutine(*this, Dispatch(count, points, reply));
    });
}

// Half a star for each level.
void UIXXMapInteractionEventWin::ShowStars(int level) {
    for (int star = 0; star < static_cast<int>(levelStars.size()); ++star) {
        const auto& image = levelStars[static_cast<size_t>(star)];
        // Level 3 shows two stars: the first in starOn, since 1 < 3, the second in starOff, since
        // 3 < 3 fails. The third stays hidden, as 4 is not below 3. Level 0 shows none.
        image->GetNode().SetActive(star * 2 < level);
        image->SetColor(star * 2 + 1 < level ? starOn : starOff);
    }
}

void UIXXMapInteractionEventWin::ShowPeople(const XXMapInteractionSP& interaction) {
    constexpr size_t most = 5;
    // The window may be bound again, so the people of the last time go first.
    DestroyAllWidget<XXMapTeamItem>();
    auto team = InteractionTeam(interaction);
    if (team.size() > most) team.resize(most);
    for (const auto& role : team) AddWidget<XXMapTeamItem>(teamItem, teamInfoGo).Bind(role);
    teamInfoGo->SetActive(!team.empty());
}

// The reply is taken by value: the routine sleeps while the player picks, and a reference might
// not outlive that.
engine::Routine UIXXMapInteractionEventWin::Dispatch(int count, int points, Reply reply) {
    auto roles = co_await Ask(PickRoles{.selectRoles = WhoCanComeAlong(points),
                                        .maxSelectCount = count,
                                        .infoType = PickRolesInfo::Interaction,
                                        .isSortable = true});
    // Without a choice the window stays open, and the player can press again or cancel.
    if (roles) CloseWith(reply, *roles);
}

}  // namespace Vellmoor
