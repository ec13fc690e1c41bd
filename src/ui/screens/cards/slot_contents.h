// Articles and martial arts as they lie in a slot: their picture, and the frame that tells how rare they are.
#pragma once

#include "base/shared.h"
#include "ui/screens/cards/slot_box.h"

namespace Vellmoor {

class ArticleInstanceSP;
class WuXueTable;

SlotBox::Content ContentOf(const Shared<ArticleInstanceSP>& article);
SlotBox::Content ContentOf(const WuXueTable& art);

}  // namespace Vellmoor
