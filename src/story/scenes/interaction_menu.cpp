/*
 * Turns a menu script into items, where the tag and the number of fields decide whether a line
 * becomes an enabled item, a disabled one or none.
 */
#include "story/scenes/interaction_menu.h"

#include "base/format.h"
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
            // Only a fifth field keeps an unmet line visible: 问起旧事 becomes 问起旧事（他笑了笑，继续扫地）,
            // disabled. With four fields it is left out.
            auto whyNot = Format("{0}（{1}）", {fields[1], fields[4]});
            items.push_back({TranslationColorText(whyNot), fields[2], false});
        }
    }
    return items;
}

}  // namespace Vellmoor
