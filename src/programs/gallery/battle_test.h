// A battle without a game around it: who stands there says the layout, and the player leads ours. He sees
// each look and each technique, and how long a frame takes.
#pragma once

#include "battle/skills/battle_skill_model.h"
#include "ui/framework/windows/window.h"
#include "ui/screens/battle/battle_scene.h"

namespace Vellmoor {

// One who fights, or several alike.
class BattleTestItem final : public engine::Component {
  public:
    COMPONENT_FIELDS(BattleTestItem);

    FIELD(bool, enable, true);
    FIELD(bool, isMainRole);
    FIELD(Text, xml);  // of whose role template: his face, his weapon and his name
    FIELD(int32_t, teamId, 101);
    FIELD(int32_t, count, 1);
    FIELD(int32_t, wuli, 10);
    FIELD(std::vector<Text>, skills);
};

class BattleTest final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(BattleTest);

  protected:
    void OnOpen() override;
    void OnClose() override;

  private:
    std::shared_ptr<BattleField> MakeField() const;

    FIELD(Text, ground);
    FIELD(std::vector<Handle<BattleTestItem>>, item);
    FIELD(Handle<Button>, closeBtn);

    Handle<BattleScene> scene_;
};

}  // namespace Vellmoor
