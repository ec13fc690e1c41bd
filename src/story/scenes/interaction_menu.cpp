#include "story/scenes/interaction_menu.h"

#include "base/utf8.h"
#include "game/texts/tag_translation.h"
#include "script/conditions.h"

namespace Vellmoor {

std::vector<OfferActions::Item> ReadInteractionMenu(std::string_view menuScripts) {
    using VellmoorGameUtility::TranslationColorText;
    std::vector<OfferActions::Item> items;
    for (const auto& line : Split(menuScripts, "\n")) {
        auto fields = Split(line, "#");
        bool isPlain = fields[0] == "[MenuItem]" && fields.size() >= 3;
        bool hasCondition = fields[0] == "[ConditionMenuItem]" && fields.size() >= 4;
        if (isPlain || (hasCondition && JudgeConditionList(CreateConditionList(fields[3], '&')))) {
            items.push_back({TranslationColorText(fields[1]), fields[2]});
        } else if (hasCondition && fields.size() == 5) {
            items.push_back({TranslationColorText(fields[4]), fields[4], false});  // why it can't be done
        }
    }
    return items;
}

}  // namespace Vellmoor
