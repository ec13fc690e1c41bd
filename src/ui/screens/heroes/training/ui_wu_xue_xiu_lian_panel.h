// Where the sect's arts are practised: up to four boxes of each type, each with one art and three heroes.
#pragma once

#include <string>
#include <vector>

#include "arts/tables/wu_xue_table.h"
#include "avatar/head_avata.h"
#include "base/shared.h"
#include "ui/framework/windows/window.h"
#include "ui/screens/cards/suggestion.h"
#include "ui/screens/cards/ui_wu_xue_frame_item.h"

namespace Vellmoor {

class HallvarWuXueSP;
class RoleSP;
class UIWuXueXiuLianBox;
class WuXueSP;

// One hero who practises, or a free place.
class UIWuXueXiuLianRoleBox final : public ReusedView {
  public:
    COMPONENT_FIELDS(UIWuXueXiuLianRoleBox);
    using ReusedView::Refresh;

    // The place belongs to that art; without one its buttons do nothing.
    void Init(UIWuXueXiuLianBox& box, const std::string& wuxueKey);
    void Refresh(const Shared<RoleSP>& role);

  private:
    void SelectRoleClick();
    void CancelRoleClick();

    FIELD(Handle<Button>, addBtn);
    FIELD(Handle<Button>, cancelBtn);
    FIELD(Handle<Node>, roleGo);
    FIELD(Handle<HeadAvata>, headAvata);
    FIELD(Handle<Slider>, expFill);
    FIELD(Handle<Label>, nameText);
    FIELD(Handle<Label>, expText);
    FIELD(Handle<Label>, infoText);

    Handle<UIWuXueXiuLianBox> xiulianBox_;
    std::string wuxueKey_;
    Shared<RoleSP> role_;
};

class UIWuXueXiuLianBox final : public ReusedView {
  public:
    COMPONENT_FIELDS(UIWuXueXiuLianBox);
    using ReusedView::Refresh;

    void Init(int index, WuXueType type);  // 1 to 4; each type has boxes of its own
    void Refresh();

    Signal<> changed;  // and others with it: who was free for them, or practised there

  private:
    void Suggest();
    void OnSelectWuXue();
    void ConfirmSelectWuXue(const Shared<WuXueSP>& art);
    std::string CurrentKey() const;

    FIELD(Handle<Suggestion>, suggestion);
    FIELD(Handle<UIWuXueFrameItem>, wuxueItem);
    FIELD(Handle<Button>, selectBtn);
    FIELD(Handle<Label>, artNameText);
    FIELD(Handle<Label>, conditionText);
    FIELD(std::vector<Handle<UIWuXueXiuLianRoleBox>>, roleBoxs);

    int index_ = 0;
    WuXueType wuxueType_{};
};

class UIWuXueXiuLianPanel final : public ReusedView {
  public:
    COMPONENT_FIELDS(UIWuXueXiuLianPanel);
    using ReusedView::Refresh;

    void Open();
    void Refresh();  // the outer arts first

  private:
    void RefreshBoxes();

    FIELD_AS("typeToggles", std::vector<Handle<Toggle>>, toggles);  // outer, inner and movement arts
    FIELD(std::vector<Handle<UIWuXueXiuLianBox>>, xiulianBoxs);
    FIELD(Handle<Node>, noBoxText);
};

}  // namespace Vellmoor
