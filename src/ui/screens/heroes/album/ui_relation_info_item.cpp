/*
 * Fills a row that tells how two heroes stand to each other, and the window with the reasons
 * behind it. BindTable finds the other hero, reads the liking in both directions and leaves out
 * what the leader himself feels. ShowTags then lights the bonds recorded in the owner's table. A
 * click runs LookDetail, which composes one text for each direction and hands both to
 * UIRelationFormDetailWin, where an empty text hides its label.
 */
#include "ui/screens/heroes/album/ui_relation_info_item.h"

#include <algorithm>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "game/leader.h"
#include "role/records/role_relation_table_sp.h"
#include "role/records/role_sp.h"
#include "role/relations/changes_of_heart.h"
#include "role/relations/relation_texts.h"
#include "role/relations/relations.h"
#include "role/tables/relation_desc_table.h"
#include "role/tables/role_structure_table.h"
#include "role/xiake_system.h"
#include "ui/framework/manager/zr_ui_manager.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

Shared<RoleSP> FindRole(const std::string& key) {
    auto& roles = System<XiaKeSystem>();
    auto role = roles.GetGlobalXiaKeForKey(key);
    // A role who is not in the world but has a row in the structure table is created on the spot.
    // Without such a row the result is null, and BindTable hides the whole item.
    bool canBeMade = !role && RoleStructureTable::GetTable(key);  // else he has left for good
    return canBeMade ? roles.CreateRoleInstanceFromXml(key) : role;
}

std::string DescOf(const RoleRelationTableSP& table, int32_t number) {
    // -1 marks a relation without a description table; a missing row is treated the same way.
    if (table.RelationDescTableID == -1) return "";
    auto row = RelationDescTable::GetTable(std::to_string(table.RelationDescTableID.Get()));
    return row ? std::string(row->GetDescRange(number)) : "";
}

std::string InItsColour(int32_t liking) {
    return liking < 0 ? Format("<color=#B03021>{0}</color>", {liking}) : std::to_string(liking);
}

// What the leader feels, the player knows best.
bool IsTold(const RoleSP& role) {
    // Compared by address, so it has to be the leader's own instance and not a copy.
    return Leader().Get() != &role;
}

// The story first; how it adds up stands small below it.
std::string Reasons(RoleSP& role, RoleSP& other) {
    if (!IsTold(role)) return "";
    auto story = TellWhatLiesBetween(role, other);
    if (story.empty()) return "";
    return Format("{0}\n<size=24><color=#7A6A55>{1}</color></size>",
                  {story, GetRelationNumberDetailWithSb(role, other.Key.Get())});
}

}  // namespace

void UIRelationInfoItem::BindTable(const Shared<RoleSP>& owner, const RoleRelationTableSP& table) {
    std::string key = table.TargerRoleKey.Get();
    auto target = FindRole(key);
    GetNode().SetActive(static_cast<bool>(target));
    if (!target) return;

    nameText->SetText(target->Name());
    headAvata->Bind(target->LiHuiData.Get());
    auto back = GetRelationTable(*target, owner->Key.Get());
    int32_t own = GetRelationNumberWithSb(*owner, key);
    // Somebody who keeps no table about the owner counts as indifferent, with 0.
    int32_t theirs = back ? GetRelationNumberWithSb(*target, owner->Key.Get()) : 0;
    bool onlyTheirs = !IsTold(*owner), onlyOwn = !IsTold(*target);
    // The other's feeling comes first: with own 12 and theirs -5 the text is "-5(12)", the -5 in
    // red. On the leader's page it is just "-5".
    auto form = onlyTheirs ? "{1}" : onlyOwn ? "{0}" : "{1}({0})";
    numberText->SetText(Format(form, {InItsColour(own), InItsColour(theirs)}));
    whoseText->SetText(onlyTheirs ? target->Name() : onlyOwn ? owner->Name() : "对方(自己)");
    // The one number that the description and the acquaintance tags go by. On the leader's page it
    // is the other's liking, read with the other's table if there is one.
    int32_t felt = onlyTheirs ? theirs : own;
    descText->SetText(DescOf(onlyTheirs && back ? *back : table, felt));
    auto story = TellLatestBetween(*owner, *target);
    storyText->SetText(story);
    storyText->GetNode().SetActive(!story.empty());
    ShowTags(table, felt);
    // Both roles are captured as shared pointers, so they stay alive for as long as the button can
    // be clicked.
    WhileInUse(detailBtn->clicked, [this, owner, target] { LookDetail(*owner, target); });
}

void UIRelationInfoItem::ShowTags(const RoleRelationTableSP& table, int32_t liking) {
    auto show = [](const std::vector<Handle<Node>>& tags, auto value) {
        // Tag i stands for the value i + 1: 2 lights tags[1], while 0 or a value past the end
        // lights none.
        for (size_t i = 0; i < tags.size(); ++i) tags[i]->SetActive(i + 1 == static_cast<size_t>(value));
    };
    auto blood = table.ParentChildRelationShipsType.Get();
    show(parentTags, blood);
    // Kinship goes before love, so a tag from just one of the two groups can be lit.
    show(loverTags, blood == ParentChildRelationShips::None ? table.LoveRelationShipsType.Get()
                                                            : LoveRelationShips::None);
    auto friendship = table.FriendRelationShipsType.Get();
    friendTag->SetActive(friendship == FriendRelationShips::Friend);
    enemyTag->SetActive(friendship == FriendRelationShips::Enemy);
    show(acquaintanceTags, friendship == FriendRelationShips::Met ? RelationDescTable::BandOf(liking) : 0);
    rivalTag->SetActive(table.IsRivalInlove);
}

void UIRelationInfoItem::LookDetail(RoleSP& owner, const Shared<RoleSP>& target) {
    // Asked anew at the click, because FindRole may have created the target just for the row. If
    // the world doesn't know him, his side stays empty.
    bool isThere = static_cast<bool>(System<XiaKeSystem>().GetGlobalXiaKeForKey(target->Key.Get()));
    ZRUIManager::Instance().OpenUI<UIRelationFormDetailWin>().Bind(isThere ? Reasons(*target, owner) : "",
                                                                   Reasons(owner, *target));
}

void UIRelationFormDetailWin::OnOpen() {
    WhileInUse(closeBtn->clicked, [this] { Close(); });
}

void UIRelationFormDetailWin::Bind(const std::string& text1, const std::string& text2) {
    for (const auto& [label, text] : {std::pair(descText1, text1), {descText2, text2}}) {
        label->SetText(text);
        label->GetNode().SetActive(!text.empty());
    }
    constexpr float highest = 1180;  // who has been through much together fills more than a page
    // Measured after both labels are filled and hidden or shown, since they decide the height.
    // Content of 700 gives 700; content of 1500 is held at 1180.
    reasonsArea->GetRect().SetHeight(std::min(engine::Rect::Of(*reasonsContent)->Height(), highest));
}

}  // namespace Vellmoor
