// Whoever looks on hears of it what can't be read from the field itself: blows, words, drops. Places, health,
// rage, states and arrows are there to be read at each frame. It changes nothing: a fight that nobody sees is
// the same.
//     class BattleView : public BattleWatcher { void OnMove(const BattleUnit& who, ...) override; };
//     field.SetWatcher(&view);
#pragma once

#include <string_view>

#include "base/enum_names.h"
#include "engine/geometry.h"

namespace Vellmoor {

class ArticleInstanceSP;
class BattleUnit;
struct BattleSkillModel;

// How somebody is seen until he is seen otherwise.
NAMED_ENUM(BattleMove, Idle, Run, Attack, Hit, Repulsed, Dead, AttackIdle, HuanZhan, XuanYun);

class BattleWatcher {
  public:
    virtual ~BattleWatcher() = default;

    // The move fills these seconds of his own time; 0 where it lasts.
    virtual void OnMove(const BattleUnit& /*who*/, BattleMove /*move*/, float /*seconds*/) {}
    // "-30", or the name of a BattleResultStateKey.
    virtual void OnFeedback(const BattleUnit& /*who*/, std::string_view /*text*/, float /*scale*/) {}
    virtual void OnDead(const BattleUnit& /*who*/) {}
    virtual void OnDrop(ArticleInstanceSP& /*article*/, engine::Vector2 /*place*/) {}
    // Another hero leads one of the sides. Nobody when none of them lives.
    virtual void OnMainUnit(bool /*ours*/, const BattleUnit* /*who*/) {}
    // Of a technique: on somebody, or where nobody is named, at a place.
    virtual void OnEffect(std::string_view /*name*/, float /*seconds*/, const BattleUnit* /*who*/,
                          engine::Vector3 /*place*/) {}
    // Of his technique, over all the ground that it reaches from there.
    virtual void OnSkillEffect(const BattleUnit& /*who*/, std::string_view /*name*/, float /*seconds*/,
                               engine::Vector2 /*place*/) {}
    // Whoever it reaches feels it now.
    virtual void OnSkillRun(const BattleUnit& /*who*/, const BattleSkillModel& /*skill*/,
                            engine::Vector2 /*hitPos*/) {}
    // What lies on him has changed: he may look different.
    virtual void OnStates(const BattleUnit& /*who*/) {}
    // A move of a technique, a row of BattleClipTable.
    virtual void OnSkillAction(const BattleUnit& /*who*/, std::string_view /*clip*/, float /*seconds*/) {}
    // He uses it now, with the art that it belongs to; or it will come in a second.
    virtual void OnSkillName(const BattleUnit& /*who*/, std::string_view /*art*/,
                             std::string_view /*skill*/) {}
    virtual void OnSkillReady(const BattleUnit& /*who*/, std::string_view /*skill*/) {}
    virtual void OnShake(float /*seconds*/, int /*strength*/) {}
};

}  // namespace Vellmoor
