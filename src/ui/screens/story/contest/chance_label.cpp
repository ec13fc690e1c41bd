/*
 * Shows a chance in per cent and colours it: 70 is likely, 45 open, 44 daring.
 */
#include "ui/screens/story/contest/chance_label.h"

#include "story/contests/dice.h"

namespace Vellmoor {

void ChanceLabel::Tell(int32_t percent) {
    Show();
    words->SetText("成功率" + TellPercent(percent));
    words->SetColor(percent >= 70 ? likely : percent >= 45 ? open : daring);
}

}  // namespace Vellmoor
