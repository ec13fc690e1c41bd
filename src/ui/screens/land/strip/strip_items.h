// What the strip of places consists of: groups that unroll, and in each of them its places.
#pragma once

#include "engine/loop/tween.h"
#include "ui/framework/windows/window.h"
#include "ui/screens/land/strip/place_in_picture.h"

namespace Vellmoor {

class TerritoryLocationGroupSP;
class TerritoryLocationSP;

// One place: its small house with the name above. The one that is looked at unfolds and shows who is there.
class TerritoryLocationItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(TerritoryLocationItem);

    static constexpr engine::Vector2 selectOnSize{240, 240}, selectOffSize{80, 240};

    // Its picture is copied from the original when it unfolds for the first time.
    void Bind(const Shared<TerritoryLocationSP>& location, const Handle<Node>& placeOriginal,
              std::function<void()> chosen);
    void RefreshInfo();
    void RefreshNews();  // the rest of it is as before
    // With what moves along with it, at every step.
    void OnSelectOnImage(const std::function<void()>& onStep);
    void OnSelectOffImage(bool isSet);

    const Shared<TerritoryLocationSP>& Location() const { return location_; }
    int EventNumber() const { return eventNumber_; }
    int RoleNumber() const { return roleNumber_; }
    bool HasNews() const { return newMark->IsActiveSelf(); }

    FIELD(Handle<Toggle>, selectToggle);

  private:
    void OnDespawn() override;
    void ShowPictures();
    void ShowPlace();
    void Unfold(bool isOn, bool isSet, const std::function<void()>& onStep);

    FIELD(Handle<Rect>, objRect);
    FIELD(Handle<Image>, icon);
    FIELD(Handle<Label>, nameLable);
    FIELD(Handle<Label>, terrainText);
    FIELD(Handle<Image>, eventIcon);
    FIELD(Handle<Label>, eventNumberText);
    FIELD(Handle<Node>, newMark);  // until the player has looked
    FIELD(Handle<Image>, roleIcon);
    FIELD(Handle<Label>, roleNumberText);
    FIELD(Handle<Rect>, imageCarRect);

    Handle<Node> placeOriginal_;
    Handle<PlaceInPicture> place_;
    Shared<TerritoryLocationSP> location_;
    int eventNumber_ = 0, roleNumber_ = 0;
    bool isOn_ = false;
    engine::Tween folding_;
};

class TerritoryLocationGroupItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(TerritoryLocationGroupItem);

    static constexpr float rolledUpWidth = 146;

    void Bind(const Shared<TerritoryLocationGroupSP>& group, std::function<void()> chosen);
    void Add(TerritoryLocationItem& item) { items_.push_back(&item); }
    const std::vector<Handle<TerritoryLocationItem>>& Items() const { return items_; }
    const Handle<Node>& Content() const { return locationContent; }
    const Rect& Head() const { return *Rect::Of(clickBtn->GetNode()); }  // what is seen of it rolled up
    const std::string& Name() const { return nameText->GetText(); }
    // Seen while one of its places is, as they stand, with what can be done and who can be met there.
    void RefreshGroup();
    void Open();
    void WhileUnrolling(const std::function<void()>& call) {
        if (rolling_.IsRunning()) rolling_.OnStep(call);
    }
    void Close(bool isSet);

  private:
    void OnSpawn() override;
    void OnDespawn() override { items_.clear(); }
    void Unroll(float part);

    FIELD(Handle<Button>, clickBtn);
    FIELD(Handle<Rect>, rect);
    FIELD(Handle<Image>, picImage);
    FIELD(Handle<Label>, nameText);
    FIELD(Handle<Label>, numberText1);
    FIELD(Handle<Label>, numberText2);
    FIELD(Handle<Node>, newsHere);
    FIELD(Handle<Node>, locationContent);

    Shared<TerritoryLocationGroupSP> group_;
    std::vector<Handle<TerritoryLocationItem>> items_;
    bool isOpen_ = false;
    engine::Tween rolling_;
};

}  // namespace Vellmoor
