// The two pages of a battle: above, who leads both sides and how they are; below, what the thumb can do: up
// to three heroes, the rage that they share, and the techniques of the one who leads.
#pragma once

#include <map>

#include "avatar/head_avata.h"
#include "battle/field/battle_side.h"
#include "battle/skills/battle_skill_model.h"
#include "engine/widgets/pointer_listener.h"
#include "ui/framework/windows/window.h"
#include "ui/screens/battle/battle_unit_ui.h"

namespace Vellmoor {

class BattleField;
class BattleScene;

// A technique is the print of a seal: square for a blow, round for what lasts. One that cools down is inked
// again from below.
class UISkillBtn final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UISkillBtn);

    void Bind(BattleUnit& owner, BattleSkillModel& model);
    // `canChoose`: nothing else is under way.
    void RefreshState(BattleField& field, bool canChoose);
    void WhenChosen(std::function<void()> call) { WhileInUse(button->clicked, std::move(call)); }

  private:
    void ShowPrice(BattleField& field, bool isPaid);
    void DrawAttention();

    FIELD(Handle<Button>, button);
    FIELD(Handle<Image>, backgroundImage);
    FIELD(Handle<Image>, maskImage);   // what is inked of it
    FIELD(Handle<Image>, lingtImage);  // lifted, or on
    FIELD(Handle<Label>, labelText);
    FIELD(Handle<Label>, costText);
    FIELD(Handle<Label>, cdText);

    BattleUnit* owner_ = nullptr;
    BattleSkillModel* model_ = nullptr;
    bool couldUse_ = true;
};

// One cell of the rage.
class UISkillPower final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UISkillPower);
    void SetNormal(float fill);
    void SetLock();  // an aura has it

  private:
    FIELD(Handle<Image>, image);
};

class UIRoleSelectItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIRoleSelectItem);
    void Bind(BattleUnit& unit);
    void RefreshState(BattleField& field);
    void TellAtAGlance();  // whether he is in danger, or what he could do
    void WhenChosen(std::function<void()> call) { WhileInUse(selectBtn->clicked, std::move(call)); }

  private:
    FIELD(Handle<Button>, selectBtn);
    FIELD(Handle<HeadAvata>, head);
    FIELD(Handle<Node>, lightGo);
    FIELD(Handle<Label>, nameText);
    FIELD(Handle<Image>, hpFill);
    FIELD(Handle<Label>, glanceText);

    BattleUnit* unit_ = nullptr;
};

class BattleUI final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(BattleUI);

    void Bind(BattleScene& scene, const std::string& place);
    void AddUnit(const Handle<Node>& figure, BattleUnit& unit);
    BattleUnitUI& OverheadOf(const BattleUnit& unit) const { return *overheads_.at(&unit); }
    // What he does now, in large letters.
    void ShowSkillName(std::string_view art, std::string_view skill);

  protected:
    void OnClose() override;
    void OnFrame() override;

  private:
    // Who leads one side, above.
    struct Side {
        Handle<HeadAvata> head;
        Handle<Label> name, soldiers, state;
        Handle<Image> hp, nuqi;
        const BattleUnit* shown = nullptr;
    };

    void Aim(engine::PointerEvent& event, bool isFirst);
    void BindSkills(BattleUnit& leader);
    void RefreshSide(BattleSide side, Side& view);
    void RefreshNuQi();
    void RefreshAim();
    void TellWhatIsWorthKnowing();
    void RefreshAdvice();

    FIELD(Handle<HeadAvata>, headAvataLeft);
    FIELD(Handle<Label>, nameTextLeft);
    FIELD(Handle<Label>, soldierCountTextLeft);
    FIELD(Handle<Image>, hpFillLeft);
    FIELD(Handle<Image>, nqFillLeft);
    FIELD(Handle<Label>, stateText);
    FIELD(Handle<HeadAvata>, headAvataRight);
    FIELD(Handle<Label>, nameTextRight);
    FIELD(Handle<Label>, soldierCountTextRight);
    FIELD(Handle<Image>, hpFillRight);
    FIELD(Handle<Image>, nqFillRight);
    FIELD(Handle<Label>, enemyNUQIText);
    FIELD(Handle<Label>, placeText);

    FIELD(Handle<Node>, overheads);
    FIELD(Handle<BattleUnitUI>, overhead);  // the hidden original
    FIELD(Handle<FloatingWords>, words);
    FIELD(std::vector<Handle<Node>>, inFrontOfField);  // what else is read there
    FIELD(Handle<engine::PointerListener>, joyStick);  // over the field, while he aims

    FIELD(Handle<Node>, skillProgress);
    FIELD(Handle<Label>, skillProgressText);
    FIELD(Handle<Image>, skillProgressFill);
    FIELD(Handle<Label>, skillTimeText);
    FIELD(Handle<Node>, skillTextRect);
    FIELD(Handle<Label>, skillText_AoYi);
    FIELD(Handle<Label>, skillText_WuXue);

    FIELD(Handle<Node>, roles);
    FIELD(Handle<UIRoleSelectItem>, roleItem);
    FIELD(Handle<Label>, nuqiNumber);
    FIELD(Handle<Node>, powers);
    FIELD(Handle<UISkillPower>, power);
    FIELD(Handle<Node>, skills);
    FIELD(Handle<UISkillBtn>, skillBtn);
    FIELD(Handle<Label>, adviceText);

    Handle<BattleScene> scene_;
    Side left_, right_;
    const BattleUnit* leader_ = nullptr;  // whose techniques are shown
    float sinceTold_ = 0;
    std::map<const BattleUnit*, Handle<BattleUnitUI>> overheads_;
    engine::RoutineHandle banner_;
};

}  // namespace Vellmoor
