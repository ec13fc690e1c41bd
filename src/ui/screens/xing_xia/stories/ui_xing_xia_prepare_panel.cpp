/*
 * Lists the first stories of PreparedStories::All(), at most five, each with its title, its
 * waiting time and a button that tells RunPrepareStory. Either message from outside builds the
 * list anew instead of changing single items.
 */
#include "ui/screens/xing_xia/stories/ui_xing_xia_prepare_panel.h"

#include "adventure/records/xx_story_event_sp.h"
#include "adventure/stories/prepared_stories.h"
#include "adventure/tables/story_event_construction.h"
#include "script/script_values.h"

namespace Vellmoor {

void UIXingXiaPrepareStoryItem::Bind(const XXStoryEventSP& story) {
    auto row = StoryEventConstruction::GetStoryEvent(story.Key.Get());
    // A story without a row in the table shows its key.
    titleText->SetText(row ? CutAt(row->bookName, '-').second : std::string_view(story.Key));
    numberText->SetText(std::to_string(story.WaiteTimes));
    // The key is copied into the handler, since the reference to the story may not last until the
    // click.
    WhileInUse(clickButton->clicked, [key = story.Key.Get()] { Tell(RunPrepareStory{key}); });
}

void UIXingXiaPreparePanel::OnOpen() {
    WhileInUse(&UIXingXiaPreparePanel::OnInit);
    WhileInUse(&UIXingXiaPreparePanel::OnRefresh);
    InitPrepareBoxItems();
}

// As many as there is room for.
void UIXingXiaPreparePanel::InitPrepareBoxItems() {
    constexpr size_t most = 5;
    DestroyAllWidget<UIXingXiaPrepareStoryItem>();
    const auto& waiting = PreparedStories::All();
    for (size_t i = 0; i < std::min(most, waiting.size()); ++i)
        AddWidget<UIXingXiaPrepareStoryItem>(prepareStoryItem, boxes).Bind(*waiting[i]);
}

}  // namespace Vellmoor
