/*
 * Holds a finger down on a listener and counts what it hears: presses repeat with the passing time
 * until the release, which gives a single click.
 */
#include "attic/widgets/base_event_trigger_listener.h"

#include "engine/on_screen.h"
#include "engine/widgets/rect.h"

namespace Vellmoor {
namespace {

using engine::Node;
using ListenerTest = engine::OnScreen;

TEST_F(ListenerTest, AListenerHearsAsLongAsItIsHeldDown) {
    Show(R"(<Node width="300" height="300"/>)");
    auto& listener = BaseEventTriggerListener::Get(*root);
    // Asking twice must give the same listener, or callbacks set on one would be lost on the
    // other.
    EXPECT_EQ(&listener, &BaseEventTriggerListener::Get(*root));
    int presses = 0, clicks = 0;
    listener.onPress = [&](Node&) { ++presses; };
    listener.onClick = [&](Node&) { ++clicks; };
    auto finger = listener.GetRect().ToScreen({});
    player.Press(finger);
    Pass(0.1f);
    EXPECT_GT(presses, 1);
    player.Release(finger);
    // The count at the release is the mark: time that passes afterwards must add nothing.
    int pressed = presses;
    Pass(0.1f);
    EXPECT_EQ(presses, pressed);
    EXPECT_EQ(clicks, 1);
}

}  // namespace
}  // namespace Vellmoor
