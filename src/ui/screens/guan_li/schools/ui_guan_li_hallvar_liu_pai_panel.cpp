/*
 * Shows the sect's schools as tabs and edits the one on show. Refresh builds the tabs and turns on
 * the first; a tab that goes on calls SwitchLiuPaiDetail, which puts its school into
 * liupaiTemplate_ and draws name, attributes, traits, arts and figure. The edits write straight
 * into that shared template and then redraw what they touch. The pickers for arts and looks answer
 * later through callbacks, so these check the template again.
 */
#include "ui/screens/guan_li/schools/ui_guan_li_hallvar_liu_pai_panel.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "arts/martial_arts.h"
#include "arts/records/wu_xue_sp.h"
#include "base/format.h"
#include "battle/weapon_types.h"
#include "game/texts/sensitive_text_tool.h"
#include "game/texts/tag_translation.h"
#include "resource/paths/picture_paths.h"
#include "role/records/role_sp.h"
#include "role/tables/role_trait.h"
#include "role/traits/traits.h"
#include "role/xiake_system.h"
#include "sect/hallvar_system.h"
#include "sect/learning/schools.h"
#include "sect/learning/training_boxes.h"
#include "sect/records/hallvar_liu_pai_template_sp.h"
#include "sect/records/hallvar_wu_xue_sp.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/screens/cards/fighter_lines.h"
#include "ui/screens/guan_li/schools/ui_hallvar_liu_pai_image_select_panel.h"
#include "ui/screens/heroes/arts/ui_wu_xue_detail_selecti_pop_up_win.h"
#include "ui/screens/heroes/soldiers/ui_look_soldier_detail_panel.h"

namespace Vellmoor {

namespace {

// The order is shared by types, words and wuxueBoxs: index 1 is the inner art in all three. Change
// them together.
constexpr std::array types{WuXueType::WaiGong, WuXueType::NeiGong, WuXueType::QingGong};
constexpr std::array words{"外功", "内功", "轻功"};

// The text that a school keeps for an art of that type.
template <class School>
auto& ArtOf(School& school, WuXueType type) {
    // Returns a reference, so the caller can assign through it. Any type other than WaiGong and
    // NeiGong ends at QingGongKey, so WuXueType::None must be kept out before writing.
    return type == WuXueType::WaiGong   ? school.WaiGongKey
           : type == WuXueType::NeiGong ? school.NeiGongKey
                                        : school.QingGongKey;
}

// The one that the school has, and all that beginners can learn.
std::vector<Shared<WuXueSP>> ArtsToChoose(WuXueType type, const Text& current) {
    std::vector<Shared<WuXueSP>> arts;
    for (const auto& known : System<HallvarSystem>().GetAllHallvarWuXue()) {
        auto art = InstanceOf(*known);
        auto row = art ? WuXueTable::GetTable(art->Key) : Row<WuXueTable>();
        // An art without an instance or a table row is left out, because its type and level can't
        // be read.
        if (!row) continue;
        // The current art is taken whatever its level and put in front. If the school has an art
        // of level 3, that one leads the list, while other arts of level 2 or more are missing
        // from it.
        if (!current.empty() && known->WuXueKey == current)
            arts.insert(arts.begin(), art);
        else if (TypeOf(*row) == type && LevelOf(*row) <= 1)
            arts.push_back(art);
    }
    return arts;
}

}  // namespace

// --- A tab ---

void UILiuPaiSelectToggle::Bind(const HallvarLiuPaiTemplateSP& school, std::function<void()> chosen) {
    index_ = school.LiuPaiIndex;
    // Switched off before anything listens, so this reset can't call chosen. TurnOn is then a real
    // change from off to on.
    toggle->SetOn(false);
    RefreshShow(school);
    WhileInUse(toggle->changed, [call = std::move(chosen)](bool isOn) {
        // The tab that goes off reports a change as well; without this test it would load its own
        // school again.
        if (isOn) call();
    });
}

void UILiuPaiSelectToggle::RefreshShow(const HallvarLiuPaiTemplateSP& school) {
    for (const auto& label : nameTexts) label->SetText(school.Name.Get());
    auto icon = GetWuXueWeaponIcon(school.WaiGongKey.Get());
    // A school without a weapon icon hides the image, so a reused tab doesn't show the icon of
    // another school.
    WeaponIcon->GetNode().SetActive(!icon.empty());
    if (!icon.empty()) WeaponIcon->SetSprite(icon);
}

// --- The window ---

void UIGuanLiHallvarLiuPaiPanel::OnOpen() {
    WhileInUse(closeBtn->clicked, [this] { Close(); });
    WhileInUse(changeImageBtn->clicked, &UIGuanLiHallvarLiuPaiPanel::ChangeImage);
    // The handler gets its own copy of the name, which stays as typed even when OnInputName puts
    // the old text back into the field.
    WhileInUse(inputName->ended, [this](const std::string& name) { OnInputName(std::string(name)); });
    for (size_t i = 0; i < types.size(); ++i)
        WhileInUse(wuxueBoxs.at(i)->pressed->clicked, [this, i] { ChangeWuXue(types[i]); });
    Refresh();
}

void UIGuanLiHallvarLiuPaiPanel::OnClose() {
    liupaiTemplate_ = nullptr;
}

// Begins with the first school that there is.
void UIGuanLiHallvarLiuPaiPanel::Refresh(const Values& /*args*/) {
    // Refresh also runs after a renaming, so the old tabs have to go before new ones are added.
    DestroyAllWidget<UILiuPaiSelectToggle>();
    CheackAndGenHallvarLiuPai();
    constexpr int halls = 4;
    // Schools are numbered from 1 to 4, not from 0. A number without a template gets no tab, so
    // the position of a tab need not match its school's index.
    for (int index = 1; index <= halls; ++index) {
        auto school = GetHallvarLiuPaiTemplate(index);
        if (!school) continue;
        AddWidget<UILiuPaiSelectToggle>(liupaiSelectTogglePrefab, liupaiSelectToggleRect)
            .Bind(*school, [this, index] { SwitchLiuPaiDetail(index); });
    }
    auto tabs = GetWidgetList<UILiuPaiSelectToggle>();
    // Turning the tab on is what fills the rest of the window, through the callback given to Bind.
    // Without any tab nothing is loaded.
    if (!tabs.empty()) tabs.front()->TurnOn();
}

void UIGuanLiHallvarLiuPaiPanel::SwitchLiuPaiDetail(int index) {
    // Expects the index of an existing school, as the tabs give it; the result is used without a
    // check.
    liupaiTemplate_ = GetHallvarLiuPaiTemplate(index);
    inputName->SetText(liupaiTemplate_->Name.Get());
    // The attributes and traits on show are read from a disciple made from the template for this
    // purpose, not from the template itself.
    auto disciple = System<XiaKeSystem>().CreateRoleInstanceFromSoldierTemplate(nullptr, *liupaiTemplate_, 1);
    auto lines = FighterLines(*disciple);
    // The window needs at least as many labels as there are lines, since at() throws beyond the
    // end. Surplus labels keep their text.
    for (size_t i = 0; i < lines.size(); ++i) attributesText.at(i)->SetText(lines[i]);
    DestroyAllWidget<UITraitItem>();
    for (const auto& trait : XiaKeExtension::GetRoleTraits(*disciple, RoleTraitPermission::Public)) {
        if (auto row = XiaKeExtension::TraitData(*trait))
            AddWidget<UITraitItem>(talentPrefab, talentRect)
                .Bind(row->name, VellmoorGameUtility::TranslationDescMatchLabel(row->desc, disciple));
    }
    ShowArts();
    ShowModel();
}

void UIGuanLiHallvarLiuPaiPanel::ShowArts() {
    using namespace VellmoorPathSetting;
    for (size_t i = 0; i < types.size(); ++i) {
        const auto& key = ArtOf(*liupaiTemplate_, types[i]).Get();
        // An empty key means that no art is set, so the table isn't asked. An empty key and an
        // unknown one both end in Clear, which for box 1 gets the word 内功.
        auto row = key.empty() ? Row<WuXueTable>() : WuXueTable::GetTable(key);
        if (row)
            wuxueBoxs.at(i)->Fill({.frame = Format(WuXueFrameFileFormat, {LevelOf(*row)}),
                                   .icon = Format(WuXueIconFilePath, {row->pic}),
                                   .name = row->showName,
                                   .desc = row->desc});
        else
            wuxueBoxs.at(i)->Clear(words[i]);
    }
}

void UIGuanLiHallvarLiuPaiPanel::ShowModel() {
    // The weapon follows from the outer art alone; the other two arts don't affect the figure.
    battleModelImage->SetupSprite(liupaiTemplate_->BattleModel.Get(),
                                  BattleTools::WeaponOfArt(liupaiTemplate_->WaiGongKey.Get()));
    battleModelImage->SetupAnimation();
    battleModelImage->ChangeAnimationType(AnimationTypeTwoD::Idle, DirTwoD::Right);
    battleModelImage->PlyAnimation();
}

// --- What the player changes ---

void UIGuanLiHallvarLiuPaiPanel::OnInputName(const std::string& name) {
    // An unchanged name stops here, so leaving the field untouched doesn't rebuild the tabs.
    if (!liupaiTemplate_ || liupaiTemplate_->Name == name) return;
    std::string message;
    if (SensitiveTextTool::CheackHasSensitiveText(name, "角色名称中含有敏感词汇：{0}", message)) {
        // The field goes back to the stored name before the message opens; the template hasn't
        // been touched yet.
        inputName->SetText(liupaiTemplate_->Name.Get());
        return UIUtility::OpenSystemPopUpPanel2SingleSelect(message, "重新输入");
    }
    liupaiTemplate_->Name = name;
    Refresh();
}

void UIGuanLiHallvarLiuPaiPanel::ChangeWuXue(WuXueType type) {
    if (!liupaiTemplate_) return;
    auto arts = ArtsToChoose(type, ArtOf(*liupaiTemplate_, type).Get());
    if (arts.empty()) return UIUtility::OpenSystemPopUpPanelTips("没有当前操作,可以选择的武学");
    ZRUIManager::Instance().OpenUI<UIWuXueDetailSelectiPopUpWin>().Bind(
        arts, [this](const auto& art) { ConfirmChangeWuXueState(art); });
}

// The figure takes up its new weapon at the next visit.
void UIGuanLiHallvarLiuPaiPanel::ConfirmChangeWuXueState(const Shared<WuXueSP>& wuxue) {
    // None has no place of its own and would overwrite the movement art in ArtOf.
    if (!liupaiTemplate_ || !wuxue || TypeOf(*wuxue) == WuXueType::None) return;
    // The type of the chosen art decides which key is replaced, not the box that was pressed.
    ArtOf(*liupaiTemplate_, TypeOf(*wuxue)) = wuxue->Key.Get();
    ShowArts();
    for (const auto& tab : GetWidgetList<UILiuPaiSelectToggle>()) {
        // The name and weapon icon of a tab depend on its own school, so the other tabs can stay
        // as they are.
        if (tab->Index() == liupaiTemplate_->LiuPaiIndex) tab->RefreshShow(*liupaiTemplate_);
    }
}

void UIGuanLiHallvarLiuPaiPanel::ChangeImage() {
    if (!liupaiTemplate_) return;
    ZRUIManager::Instance().OpenUI<UIHallvarLiuPaiImageSelectPanel>().Bind(
        BattleTools::WeaponOfArt(liupaiTemplate_->WaiGongKey.Get()), [this](const std::string& model) {
            // The answer comes after ChangeImage has returned, and by then OnClose may have
            // cleared the template. An empty model leaves the old look.
            if (model.empty() || !liupaiTemplate_) return;
            liupaiTemplate_->BattleModel = model;
            ShowModel();
        });
}

}  // namespace Vellmoor
