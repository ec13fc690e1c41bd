// In a scene one of some strangers may join the sect: either they stand there already, or the player first
// says how good they shall be, and pays for it.
#pragma once

#include "app/core/requests/reply.h"
#include "story/scenes/scene_view.h"
#include "ui/screens/story/scene/ui_avg_recruits.h"

namespace Vellmoor {

class UIAVGSimpleSelectRole final : public ReusedView {
  public:
    COMPONENT_FIELDS(UIAVGSimpleSelectRole);

    void Bind(const std::vector<Shared<RoleSP>>& roles, const ReplyTo<SimpleSelectRole>& reply);

  private:
    FIELD(Handle<UIAVGRecruits>, recruits);
};

// "高手#4#30": how it is called, the grade, and its price in talent points.
class UIAVGRecruitOption final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIAVGRecruitOption);

    void Bind(const std::string& text, bool isAffordable, std::function<void()> whenChosen);

  private:
    FIELD(Handle<Button>, clickBtn);
    FIELD(Handle<Label>, text);
};

class AVGCustomSelectXiaKe final : public ReusedView {
  public:
    COMPONENT_FIELDS(AVGCustomSelectXiaKe);

    void Bind(const CustomSelectXiaKe& asked, const ReplyTo<CustomSelectXiaKe>& reply);

  protected:
    void OnCreate() override;

  private:
    void OnSelectItem(int32_t grade, int32_t price);
    void GoOn(const std::string& key);

    FIELD(Handle<Label>, titleText);
    FIELD(Handle<Node>, menuGo);
    FIELD(Handle<Node>, optionContent);
    FIELD(Handle<Node>, optionTemplate);
    FIELD(Handle<Button>, giveUpBtn);
    FIELD(Handle<UIAVGRecruits>, recruits);

    WidgetPools options_;
    CustomSelectXiaKe asked_;
    std::optional<ReplyTo<CustomSelectXiaKe>> reply_;
};

}  // namespace Vellmoor
