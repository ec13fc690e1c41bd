/*
 * Draws places and groups of places as widgets that change between a narrow and a wide state. Bind
 * gives a widget its record, the refresh methods turn that record into pictures and numbers, and a
 * group adds up what its places have counted before, so places have to be refreshed ahead of their
 * group. Both kinds move alike: a flag holds the state aimed at, the running tween is killed
 * before another begins, and a widget that is not active jumps straight to the end.
 */
#include "ui/screens/land/strip/strip_items.h"

#include "game/texts/display_texts.h"
#include "territory/happenings/interaction_execution.h"
#include "territory/happenings/unseen_events.h"
#include "territory/records/territory_location_interaction_sp.h"
#include "territory/records/territory_location_scene_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/territory_location_interaction_table.h"

namespace Vellmoor {

namespace {

constexpr float foldSeconds = 0.5f, rollSeconds = 0.4f;

void ShowCount(const engine::Handle<engine::Image>& icon, const engine::Handle<engine::Label>& text,
               int count) {
    // A count of nothing stays readable as a faded 0: 3 is drawn with alpha 1, 0 with alpha 0.4.
    float alpha = count > 0 ? 1 : 0.4f;
    icon->SetColor(icon->GetColor().WithAlpha(alpha));
    text->SetColor(text->GetColor().WithAlpha(alpha));
    text->SetText(std::to_string(count));
}

}  // namespace

// --- A place ---

void TerritoryLocationItem::OnDespawn() {
    location_ = nullptr;
    selectToggle->SetOn(false);
    OnSelectOffImage(true);
}

void TerritoryLocationItem::Bind(const Shared<TerritoryLocationSP>& location,
                                 const Handle<Node>& placeOriginal, std::function<void()> chosen) {
    placeOriginal_ = placeOriginal;
    WhileInUse(selectToggle->changed, [chosen = std::move(chosen)](bool isOn) {
        if (isOn) chosen();
    });
    location_ = location;
    // OnSelectOffImage does nothing for a place that counts as folded, so the flag is raised first
    // to force the folded size. RefreshInfo comes last: it needs location_, and it hides the icon
    // again where there is no small picture, which Unfold does not ask about.
    isOn_ = true;
    OnSelectOffImage(true);
    RefreshInfo();
}

// What stands there may have changed.
void TerritoryLocationItem::ShowPictures() {
    auto small = SmallPictureOf(*location_);
    // The icon stands for the folded place only. Unfolded, the larger picture is filled again
    // instead.
    icon->GetNode().SetActive(!small.empty() && !isOn_);
    if (!small.empty()) icon->SetSprite(small);
    if (isOn_) ShowPlace();
}

void TerritoryLocationItem::ShowPlace() {
    // Copied once and then kept; later calls only fill the same copy from the current location_.
    if (!place_) {
        auto copy = placeOriginal_->Copy(&imageCarRect->GetNode());
        copy->SetActive(true);
        place_ = copy->Get<PlaceInPicture>();
    }
    place_->ShowPlace(*location_);
}

void TerritoryLocationItem::RefreshInfo() {
    if (!location_) return;
    ShowPictures();
    nameLable->SetText(location_->ShowName());
    terrainText->SetText(VellmoorGameUtility::TerritoryTerrainTypeToChinese(location_->TerrainType));
    eventNumber_ = roleNumber_ = 0;
    for (const auto& interaction : location_->InteractionTables) {
        auto row = interaction->Table();
        if (!row || !IsInteractionShown(*interaction)) continue;
        bool isEvent = row->TableType() == InteractionTableType::Event;
        // An event counts until it has had its turn, a role as long as it is shown. Two events,
        // one of them done, and one role give 1 and 1.
        if (isEvent && !HasHadItsTurn(*interaction)) ++eventNumber_;
        if (row->TableType() == InteractionTableType::Role) ++roleNumber_;
    }
    ShowCount(eventIcon, eventNumberText, eventNumber_);
    ShowCount(roleIcon, roleNumberText, roleNumber_);
    RefreshNews();
}

void TerritoryLocationItem::RefreshNews() {
    // Unlike RefreshInfo this does not check location_, so it may be called only between Bind and
    // OnDespawn.
    newMark->SetActive(HasUnseenEvent(*location_));
}

void TerritoryLocationItem::OnSelectOnImage(const std::function<void()>& onStep) {
    if (isOn_) return;
    ShowPlace();
    Unfold(true, !GetNode().IsActive(), onStep);
}

void TerritoryLocationItem::OnSelectOffImage(bool isSet) {
    if (isOn_) Unfold(false, isSet || !GetNode().IsActive(), {});
}

// Runs part from 0 to 1 over size and picture together. Unfolding ends at width 240 with the
// picture at scale 1, folding at width 80 with scale 0. With isSet it goes to the end at once,
// makes no tween and never calls onStep.
void TerritoryLocationItem::Unfold(bool isOn, bool isSet, const std::function<void()>& onStep) {
    folding_.Kill();
    isOn_ = isOn;
    icon->GetNode().SetActive(!isOn);
    auto to = isOn ? selectOnSize : selectOffSize;
    auto from = isSet ? to : objRect->Size();  // asking for it lays everything out
    // Copies from, to and isOn, because the tween goes on calling this after Unfold has returned.
    auto show = [=, this](float part) {
        objRect->SetSize(engine::Between(from, to, part));
        imageCarRect->GetNode().SetLocalScale({isOn ? part : 1 - part, 1, 1});
    };
    if (isSet) return show(1);
    folding_ = engine::Tween(*this, foldSeconds, show);
    if (onStep) folding_.OnStep(onStep);
}

// --- A group of them ---

void TerritoryLocationGroupItem::OnSpawn() {
    // A roll left over from earlier use would go on changing the width, so it ends before the
    // state is reset.
    rolling_.Kill();
    isOpen_ = false;
    Unroll(0);
}

void TerritoryLocationGroupItem::Bind(const Shared<TerritoryLocationGroupSP>& group,
                                      std::function<void()> chosen) {
    WhileInUse(clickBtn->clicked, std::move(chosen));
    group_ = group;
    nameText->SetText(group->Name());
    // Places are added after Bind; those added before it are dropped here.
    items_.clear();
}

void TerritoryLocationGroupItem::RefreshGroup() {
    if (auto picture = PictureOfGroup(*group_); !picture.empty()) picImage->SetSprite(picture);
    int events = 0, roles = 0;
    bool isAnyShown = false, hasNews = false;
    for (const auto& item : items_) {
        // A place that is switched off adds nothing. With none left, the group hides itself as
        // well.
        if (!item->GetNode().IsActiveSelf()) continue;
        isAnyShown = true;
        hasNews = hasNews || item->HasNews();
        events += item->EventNumber();
        roles += item->RoleNumber();
    }
    numberText1->SetText(std::to_string(events));
    numberText2->SetText(std::to_string(roles));
    newsHere->SetActive(hasNews);
    GetNode().SetActive(isAnyShown);
}

// The places themselves may unfold meanwhile, so that their width is taken anew at each step.
void TerritoryLocationGroupItem::Unroll(float part) {
    locationContent->SetActive(part > 0);
    locationContent->SetLocalScale({part, 1, 1});
    if (part >= 1) return rect->FitToContent();
    // Measured only while the content is active. With a content width of 400, part 0.5 gives 146 +
    // 200 = 346, and part 0 gives the bare 146.
    float width = part > 0 ? Rect::Of(*locationContent)->Width() : 0;
    rect->SetWidth(rolledUpWidth + width * part);
}

void TerritoryLocationGroupItem::Open() {
    if (isOpen_) return;
    isOpen_ = true;
    rolling_.Kill();
    // Out of sight there is nothing to animate, so the group takes its full width at once.
    if (!GetNode().IsActive()) return Unroll(1);
    rolling_ = engine::Tween(*this, rollSeconds, [this](float part) { Unroll(part); });
}

void TerritoryLocationGroupItem::Close(bool isSet) {
    // Places fold at once, not by tween, so the content already has its folded width when the roll
    // measures it. This happens even if the group was closed before.
    for (const auto& item : items_) {
        item->selectToggle->SetOn(false);
        item->OnSelectOffImage(true);
    }
    bool wasOpen = std::exchange(isOpen_, false);
    rolling_.Kill();
    if (isSet || !wasOpen || !GetNode().IsActive()) return Unroll(0);
    rolling_ = engine::Tween(*this, rollSeconds, [this](float part) { Unroll(1 - part); });
}

}  // namespace Vellmoor
