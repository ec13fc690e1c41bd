// What can be put on a hero, out of the warehouse and his own bag, and what would change for him.
#pragma once

#include <vector>

#include "articles/tables/article_table.h"
#include "base/enum_names.h"
#include "base/shared.h"
#include "ui/framework/windows/answering_window.h"
#include "ui/screens/cards/looked_at.h"

namespace Vellmoor {

// In the order of the toggles.
NAMED_ENUM(EquipmentChooseType, WareHouseAndOnRoleBody, WareHouse, OnRoleBody);

// Bound to one hero and one type of article at a time. The list, the details and the answer all
// follow from these two and the chosen filter.
class UISelectEquipmentToRolePopUpWin final : public AnsweringWindow {
  public:
    COMPONENT_FIELDS(UISelectEquipmentToRolePopUpWin);
    using Article = Shared<ArticleInstanceSP>;

    // The callback is passed on when an article is used; closing without confirming drops it.
    void OnSelectBindTargetRole(const Shared<RoleSP>& role, ArticleType articleType,
                                std::function<void()> comfirmCallback);

  private:
    void OnOpen() override;
    void OnClose() override;
    // Needs targetRole_ unless the mode is WareHouse.
    std::vector<Article> GetDisplyList(EquipmentChooseType mode) const;
    void RefreshArticleList(EquipmentChooseType mode);
    // Null clears the details and locks the confirm button.
    void OnSelectLookArticle(const Article& article);
    void OnComfirmClick();

    FIELD(Handle<Button>, comfirmBtn);
    FIELD(Handle<Button>, returnBtn);
    FIELD(Handle<Node>, filtrateGo);
    // The position in this list is the value of EquipmentChooseType.
    FIELD(std::vector<Handle<Toggle>>, filtrateToggles);
    FIELD(Handle<ScrollArea>, articleList);
    FIELD(Handle<Node>, articleContent);
    FIELD(Handle<Node>, nothingAtHome);
    FIELD(Handle<Node>, nothingOnHim);
    FIELD(Handle<ToggleGroup>, articleToggleGroup);
    FIELD(Handle<LookedAt>, lookedAt);

    Shared<RoleSP> targetRole_;
    // OnClose leaves it as it is; it has a meaning only while targetRole_ is set.
    ArticleType articleType_{};
    // Null while nothing is selected.
    Article currentArticle_;
    std::function<void()> comfirmCallback_;
};

}  // namespace Vellmoor
