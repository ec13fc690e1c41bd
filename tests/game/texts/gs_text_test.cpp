/*
 * Checks how GSText finds a text by its key in the config tables and fills its numbered places,
 * with an empty string as the answer wherever a key or an argument is missing.
 */
#include "game/texts/gs_text.h"

#include <gtest/gtest.h>

#include "base/process_wide.h"
#include "game/tables/game_key_value_config_table.h"
#include "game/texts/gs_text_key.h"
#include "persist/tables/bean_dict.h"
#include "persist/tables/config_table_basic.h"

namespace Vellmoor {
namespace {

TEST(GameTexts, AreFilledAndNeverFail) {
    auto row = MakeShared<GameKeyValueConfigTable>();
    row->key = "问候";
    row->value = "{0}见过{1}";
    auto& rows = ConfigTable::Instance().Values().Add("Vellmoor.GameKeyValueConfigTable", {});
    rows.Add("问候", row);

    EXPECT_EQ(GSText::GetText("问候", {"晚辈", "掌门"}), "晚辈见过掌门");
    // {1} has no argument here, so the whole text is given up instead of being half filled.
    EXPECT_EQ(GSText::GetText("问候", {"晚辈"}), "");
    EXPECT_EQ(GSText::GetText("问候"), "{0}见过{1}");
    EXPECT_EQ(GSText::GetText("告别", {"晚辈"}), "");
    EXPECT_EQ(GSText::GetText(GSTextKey::SaleGoods, {30}), "出售物品获得30银两");

    auto own = MakeShared<GameKeyValueConfigTable>();
    own->value = "卖得{0}两";
    // A row takes the place of the text that this key had without one.
    rows.Add(GSTextKey::SaleGoods, own);
    EXPECT_EQ(GSText::GetText(GSTextKey::SaleGoods, {30}), "卖得30两");
    ClearProcessWide();
}

}  // namespace
}  // namespace Vellmoor
