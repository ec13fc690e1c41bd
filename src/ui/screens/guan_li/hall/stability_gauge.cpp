/*
 * Draws a value and its coming change as bars. SetWenDingDisply hides everything, picks the side
 * by the sign and turns a red value positive, change included, so that SetWenDingDisplyUI can
 * treat both sides alike.
 */
#include "ui/screens/guan_li/hall/stability_gauge.h"

#include <cmath>

namespace Vellmoor {

namespace {

void ShowBar(const engine::Handle<engine::Image>& bar, float stability) {
    bar->GetNode().SetActive(true);
    // A hundred fills the bar. The sign is dropped because a value that crosses 0 arrives
    // negative: -30 fills 0.3.
    bar->SetFill(std::abs(stability * 0.01f));
}

}  // namespace

void StabilityGauge::SetWenDingDisply(float current, float changeValue) {
    for (const auto* image : {&redWenDingIcon, &blueWenDingIcon, &redProgressN, &redProgressUp,
                              &redProgressDec, &blueProgressN, &blueProgressUp, &blueProgressDec})
        (*image)->GetNode().SetActive(false);
    bool isBlue = current >= 0;
    (isBlue ? blueWenDingIcon : redWenDingIcon)->GetNode().SetActive(true);
    if (isBlue)
        SetWenDingDisplyUI(current, changeValue, blueProgressN, blueProgressUp, blueProgressDec,
                           redProgressUp);
    else
        SetWenDingDisplyUI(-current, -changeValue, redProgressN, redProgressUp, redProgressDec,
                           blueProgressUp);
}

// The paler bars lie behind the current one.
void StabilityGauge::SetWenDingDisplyUI(float current, float change, Bar now, Bar up, Bar down, Bar otherUp) {
    float next = current + change;
    // From 60 with -20 the bar shows 40 before a paler 60. From 20 with -50 it crosses: a paler 20
    // here, 30 on the other side.
    bool doesCross = change < 0 && next < 0;
    if (!doesCross) ShowBar(now, change < 0 ? next : current);
    if (change > 0) ShowBar(up, next);
    if (change < 0) ShowBar(down, current);
    if (doesCross) ShowBar(otherUp, next);
}

}  // namespace Vellmoor
