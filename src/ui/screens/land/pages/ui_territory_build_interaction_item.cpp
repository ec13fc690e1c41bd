/*
 * Draws one entry in the list of what can be done at a place, either from an interaction record
 * or, through BindCollect, for collecting, which has no record. Bind sets the title, picture, tag
 * and cost once; ShowTurn can then be called again and again to lock the entry or renew its
 * description. Both write to the same description label, so the later call wins.
 */
#include "base/format.h"
#include "base/numbers.h"
#include "role/records/role_sp.h"
#include "script/script_names.h"
#include "story/story_notes.h"
#include "territory/economy/location_services.h"
#include "territory/happenings/interaction_execution.h"
#include "territory/happenings/seen_doing.h"
#include "territory/records/territory_location_interaction_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/territory_location_interaction_table.h"
#include "ui/screens/land/action_pictures.h"
#include "ui/screens/land/pages/ui_territory_build_interaction_panel.h"

namespace Vellmoor {

void UITerritoryBuildInteractionItem::Bind(const Shared<TerritoryLocationInteractionSP>& interaction,
                                           std::function<void()> chosen) {
    WhileInUse(clickBtn->clicked, std::move(chosen));
    interaction_ = interaction;
    auto row = interaction->Table();

    // Stays null for rows of another type and where the lookup finds nobody. The entry then falls
    // back on the row's own text, title and picture.
    Shared<RoleSP> role;
    if (row->TableType() == InteractionTableType::Role)
        role = GetScriptTargetValueRole(interaction->InteractionRoleKey.Get(), false, nullptr);
    descText->SetText(role ? SeenDoing(role->Key) : DescNow(*row));
    titleText->SetText(role && row->title.empty() ? role->Name() : std::string(row->title));
    headAvata->GetNode().SetActive(role != nullptr);
    if (role) headAvata->Bind(role->LiHuiData.Get());
    // A head and a picture are never shown together: a person's head wins even if the row names a
    // picture.
    picImage->GetNode().SetActive(!role && !row->pic.empty());
    if (!row->pic.empty()) picImage->SetSprite(PictureOfAction(row->pic));

    // The last tag is kept for the journal: with five tags that is index 4. Other entries use the
    // number in typeIcon or, where it can't be read as one, the table type.
    int journal = static_cast<int>(typeTag.size()) - 1;
    ShowTag(IsInJournal(row->key) ? journal
                                  : ParseInt(row->typeIcon).value_or(static_cast<int>(row->TableType())));
    ShowSpend(row->SpendInAll());
    workerIcon->SetActive(row->NeedWorkerNumber() == 1);
    workersIcon->SetActive(row->NeedWorkerNumber() > 1);
}

void UITerritoryBuildInteractionItem::ShowTurn() {
    // Collecting has no record, so it is never done here: it stays clickable and keeps the text
    // from BindCollect.
    bool isDone = interaction_ && HasHadItsTurn(*interaction_);
    clickBtn->SetInteractable(!isDone);
    if (isDone) return Describe(CanDoInteraction(*interaction_).Why());
    // Only events are described anew. A person's entry keeps what Bind wrote, which DescNow would
    // replace with the row's text.
    bool isEvent = interaction_ && interaction_->InteractionRoleKey.Get().empty();
    if (isEvent) Describe(DescNow(*interaction_->Table()));
}

void UITerritoryBuildInteractionItem::BindCollect(TerritoryLocationSP& location,
                                                  std::function<void()> chosen) {
    WhileInUse(clickBtn->clicked, std::move(chosen));
    auto names = NamesOfCollectResources(location);
    titleText->SetText(names.empty() ? "采集（眼下没有可采的）"
                                     : Format(IsInTown(location) ? "帮工【{0}】" : "采集【{0}】", {names}));
    descText->SetText(location.Desc() +
                      (location.CurrentXunCollectCount() > 0 ? "\n这一旬来过了，再来只有上回的一半。" : ""));
    headAvata->GetNode().SetActive(false);
    picImage->GetNode().SetActive(true);
    picImage->SetSprite(PictureOfAction("Interaction-caiji"));
    // No index equals -1, so this turns every tag off.
    ShowTag(-1);
    ShowSpend(1);
    workerIcon->SetActive(false);
    workersIcon->SetActive(false);
}

void UITerritoryBuildInteractionItem::ShowTag(int index) {
    // Too high an index shows the last tag: with four tags, 9 becomes 3. A negative one passes
    // through and shows none.
    int shown = std::min(index, static_cast<int>(typeTag.size()) - 1);
    for (int i = 0; i < static_cast<int>(typeTag.size()); ++i) typeTag[i]->SetActive(i == shown);
}

void UITerritoryBuildInteractionItem::ShowSpend(int points) {
    // Two points light the marks 0 and 1. More points than marks light them all and go no further.
    for (int i = 0; i < static_cast<int>(spendMark.size()); ++i) spendMark[i]->SetActive(i < points);
}

}  // namespace Vellmoor
