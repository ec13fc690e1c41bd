// One fighter as he is seen: his figure, the mark under his feet that tells whose he is, and what he does
// just now. What he does is decided elsewhere, and takes as long as is said there.
#pragma once

#include "avatar/person.h"
#include "battle/field/battle_watcher.h"

namespace Vellmoor {

class BattleEffectMgr;
class BattleUnit;

class BattleUnitView final : public engine::Component {
  public:
    static BattleUnitView& Show(const engine::Handle<engine::Node>& scene, const BattleUnit& unit);

    void ShowMove(BattleMove move, float seconds);
    void ShowSkillAction(std::string_view clip, float seconds);
    void ShowDead();
    void ShowHurt(bool byTechnique);
    void ShowDodge();
    void ShowStates(BattleEffectMgr& effects);
    // Where a technique would hit him.
    void SetChosen(bool chosen);

    // He is seen so far to the right of where he stands.
    float Aside() const { return aside_; }
    void SetAside(float units) { aside_ = units; }

    const BattleUnit& Unit() const { return *unit_; }
    Person& Body() const { return *person_; }

  protected:
    void OnFrame() override;

  private:
    void LeaveAfterImage(engine::Vector3 aside = {});

    const BattleUnit* unit_ = nullptr;
    engine::Handle<Person> person_;
    std::map<std::string, engine::Handle<engine::Node>> states_;  // what is seen of them
    engine::Handle<engine::Node> ground_;                         // what lies there: his shadow, and the mark
    float sinceAfterImage_ = 0, aside_ = 0;
    bool isChosen_ = false;
};

}  // namespace Vellmoor
