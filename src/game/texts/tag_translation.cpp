/*
 * Replaces tags in square brackets with words that suit a role, the player's sect, other factions
 * or a colour. TranslationDescMatchLabel runs the whole chain: faction numbers, then role tags
 * through TranslationRoleCallTag, then the talent points, then colours. The role tags depend on
 * whether the role is the head of the sect, who is mostly addressed as 你, and on gender through
 * the table of forms. The other public functions can also be called alone for their own kind of
 * tag.
 */
#include "game/texts/tag_translation.h"

#include "arts/tables/wu_xue_table.h"
#include "base/utf8.h"
#include "game/leader.h"
#include "game/records/game_runtime_data.h"
#include "role/records/role_sp.h"
#include "sect/records/faction_sp.h"

namespace Vellmoor::VellmoorGameUtility {

namespace {

bool IsHead(const RoleSP& role) {
    return role.HallvarPost == XiaKeHallvarPost::ZhangMen;
}
std::string NameOf(const RoleSP& role) {
    return role.SurName.Get() + role.SuffixName.Get();
}

struct ForManAndWoman {
    std::string_view tag, man, woman;
};
constexpr ForManAndWoman forms[] = {
    {"[forcehe]", "他", "她"},
    {"[daxia]", "大侠", "女侠"},
    {"[shixiong]", "师兄", "师姐"},
    {"[shidi]", "师弟", "师妹"},
    {"[xiaoge]", "小哥", "姑娘"},
    {"[dage]", "大哥", "姐姐"},
    {"[xiaozi]", "小子", "丫头"},
    {"[xiaojiahuo]", "小家伙", "女娃娃"},
    {"[dagege]", "大哥哥", "大姐姐"},
    {"[gongzi]", "公子", "小姐"},
    {"[xiaoxianggong]", "小相公", "小娘子"},
    {"[miechenga]", "小龟孙子", "臭小娘们"},
    {"[miechengb]", "臭小子", "野丫头"},
};

std::string FormFor(std::string_view tag, const RoleSP& role) {
    auto form = std::ranges::find(forms, tag, &ForManAndWoman::tag);
    // An unknown tag comes back unchanged, so it stays visible in the text.
    if (form == std::end(forms)) return std::string(tag);
    // Only the value 1 takes the man's form; any other value takes the woman's.
    return std::string(role.GenderValue == 1 ? form->man : form->woman);
}

std::string LearningWuXue(RoleSP& role) {
    std::string key = role.LearningWuXue();
    // A role that learns nothing has an empty key, which skips the table; that and a missing row
    // both end in the general word 武学.
    auto art = key.empty() ? Row<WuXueTable>() : WuXueTable::GetTable(key);
    return art ? std::string(art->showName) : "武学";
}

}  // namespace

std::string TranslationRoleCallTag(std::string_view tag, const Shared<RoleSP>& role) {
    if (!role) return "[未知代称]";
    bool isHead = IsHead(*role);
    if (tag == "[name]") return isHead ? "你" : NameOf(*role);
    if (tag == "[forceName]") return NameOf(*role);
    // The table has no entry for [he], so the form is looked up under [forcehe], which gives the
    // gendered word even for the head.
    if (tag == "[he]") return isHead ? "你" : FormFor("[forcehe]", *role);
    if (tag == "[them]") return isHead ? "你们" : "他们";
    if (tag == "[benmen]") return GameRuntimeData::Instance()->HallvarName();
    if (tag == "[send]") return isHead ? "亲自" : "派" + NameOf(*role);
    if (tag == "[zhiwei]") return isHead ? "掌门" : FormFor("[daxia]", *role);
    if (tag == "[xing]") return role->SurName.Get();
    if (tag == "[learningWuXue]") return LearningWuXue(*role);
    return FormFor(tag, *role);
}

std::string TranslationFactionAttri(std::string text) {
    constexpr std::string_view relation = "[factionRelation=", favour = "[factionRenQing=";
    // Spares the walk through all factions for a text with neither tag.
    if (text.find(relation) == text.npos && text.find(favour) == text.npos) return text;
    for (const auto& faction : GameRuntimeData::Instance()->FactionList) {
        // The closing bracket is part of what is searched, so a faction with the key "a" doesn't
        // match inside "[factionRelation=ab]".
        std::string key = faction->Key.Get() + "]";
        text = Replaced(text, std::string(relation) + key, std::to_string(faction->RelationNumber.Get()));
        text = Replaced(text, std::string(favour) + key, std::to_string(faction->RenQingNumber.Get()));
    }
    return text;
}

std::string TranslationColorText(std::string text) {
    constexpr std::pair<std::string_view, std::string_view> colors[] = {
        {"[ColorRed]", "#b10000"},   {"[ColorBlue]", "#0057b1"},   {"[ColorPurple]", "#9210dc"},
        {"[ColorGreen]", "#007d03"}, {"[ColorOrange]", "#b44800"}, {"[ColorGray]", "#828282"},
    };
    for (const auto& [tag, color] : colors) text = Replaced(text, tag, color);
    return text;
}

std::string TranslationDescMatchLabel(std::string text, Shared<RoleSP> role) {
    // Every tag begins with this bracket, so a text without one is already finished.
    if (text.find('[') == text.npos) return text;
    // Without a role, the text speaks of the leader.
    if (!role) role = Leader();
    text = TranslationFactionAttri(std::move(text));
    // A name that was put in may look like a later tag, so their order matters.
    for (auto tag : {"[name]",          "[forceName]",     "[he]",        "[them]",      "[benmen]",
                     "[send]",          "[zhiwei]",        "[daxia]",     "[xing]",      "[shixiong]",
                     "[shidi]",         "[learningWuXue]", "[xiaoge]",    "[dage]",      "[xiaozi]",
                     "[xiaojiahuo]",    "[dagege]",        "[miechenga]", "[miechengb]", "[gongzi]",
                     "[xiaoxianggong]", "[forcehe]"}) {
        // The word is worked out only for a tag that occurs, which spares lookups such as the art
        // being learned.
        if (text.find(tag) != text.npos) text = Replaced(text, tag, TranslationRoleCallTag(tag, role));
    }
    constexpr std::string_view talents = "[rencaipoint]";
    if (text.find(talents) != text.npos)
        text = Replaced(text, talents, std::to_string(GameRuntimeData::Instance()->HallvarRenCaiPoint()));
    // Puts in only the colour's value, such as #b10000 for [ColorRed]; any markup around it must
    // already be in the text.
    return TranslationColorText(std::move(text));
}

}  // namespace Vellmoor::VellmoorGameUtility
