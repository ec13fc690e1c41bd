// Which stories follow a node of a story group, and when.
#pragma once

namespace Vellmoor {

class StoryGroupNode;

void SelectStoryNodeHappenStory(const StoryGroupNode& node);

}  // namespace Vellmoor
