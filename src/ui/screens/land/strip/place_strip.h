// The land of one scene as a hand scroll: its groups lie side by side, and the one in which the player looks
// at a place is unrolled.
//     strip->looked.Add(this, &Bar::OnLook);
//     strip->ShowScene("HallvarScene", place);
#pragma once

#include "ui/framework/windows/widget_pools.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class TerritoryLocationGroupItem;
class TerritoryLocationGroupSP;
class TerritoryLocationItem;
class TerritoryLocationSP;

class PlaceStrip final : public engine::Component {
  public:
    COMPONENT_FIELDS(PlaceStrip);
    template <class T>
    using Handle = engine::Handle<T>;
    using Location = Shared<TerritoryLocationSP>;

    Signal<const Location&> looked;

    // Its widgets and pictures, which wait behind a loading cover for the player.
    void MakeAhead(const std::string& sceneKey);
    // Looks at that place while it can be seen, else at the first one. A scene without places leaves the
    // strip as it is, and nothing is looked at.
    void ShowScene(const std::string& sceneKey, Location place);
    // Places come and go; who looked at one that is gone looks at another.
    void RefreshShown();
    void RefreshCounts();
    void RefreshNews();  // some were seen
    void LookAt(const Location& place);
    const Location& LookedAt() const { return looked_; }
    // The nearest part of the land that is out of sight on either side. Its name is empty where all is seen.
    enum class Side : uint8_t { Left, Right };
    std::string NameBeyond(Side side) const;
    void GoBeyond(Side side);
    void Clear();

  private:
    using Item = Handle<TerritoryLocationItem>;
    using GroupItem = Handle<TerritoryLocationGroupItem>;

    void AddGroup(const Shared<TerritoryLocationGroupSP>& group);
    Item ShowItems();
    Item ItemOf(const Location& place) const;
    GroupItem GroupOf(const Item& item) const;
    void GoTo(const GroupItem& group);
    GroupItem Beyond(Side side) const;
    void OpenGroup(const GroupItem& group);
    void Turn(const Item& item);
    void BringIntoView(const Item& item);
    void ShowNoHalfSigns(const Item& place);
    void FoldAllBut(const Item& item);

    FIELD(Handle<engine::ScrollArea>, scroll);
    FIELD(Handle<engine::Node>, groupContent);
    FIELD(Handle<engine::Node>, groupPrefab);
    FIELD(Handle<engine::Node>, locationPrefab);
    FIELD(Handle<engine::Node>, placePrefab);

    WidgetPools widgets_;
    std::vector<GroupItem> groups_;
    std::vector<Item> items_;
    GroupItem open_;
    Location looked_;
};

}  // namespace Vellmoor
