/*
 * Connects the gallery's buttons to the sample windows that they open, and fills a list with a
 * thousand rows copied from one model in the layout.
 */
#include "programs/gallery/gallery.h"

#include "base/format.h"
#include "programs/gallery/battle_test.h"
#include "programs/gallery/hillside.h"
#include "programs/gallery/turning_road.h"
#include "programs/gallery/ui_map_editor.h"
#include "programs/gallery/window_samples.h"
#include "ui/framework/manager/zr_ui_manager.h"

namespace Vellmoor {

using namespace engine;

void Gallery::OnCreate() {
    count->clicked.Add(this, &Gallery::OnCount);
    windows->clicked.Add(this, [] { ZRUIManager::Instance().OpenUI<WindowSamples>(); });
    hillside->clicked.Add(this, [] { ZRUIManager::Instance().OpenUI<Hillside>(); });
    battle->clicked.Add(this, [] { ZRUIManager::Instance().OpenUI<BattleTest>(); });
    landMap->clicked.Add(this, [] { ZRUIManager::Instance().OpenUI<UIMapEditor>(); });
    turningRoad->clicked.Add(this, [] { ZRUIManager::Instance().OpenUI<TurningRoad>(); });
    for (int number = 1; number <= 1000; ++number) {
        // The copies go under the model's own parent, so they stand in the same list.
        auto sword = row->Copy(row->Parent());
        sword->Find("text")->Get<Label>()->SetText(Format("第{0}柄剑", {number}));
    }
    // The model has no number of its own, so it is hidden once the copies are made.
    row->SetActive(false);
}

void Gallery::OnCount() {
    // Counted up before it is shown: the first click says 1.
    count->GetNode().GetBelow<Label>()->SetText(Format("出招 {0}", {++counted_}));
}

}  // namespace Vellmoor
