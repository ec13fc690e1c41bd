/*
 * Shows a hero's techniques as toggles, holds the choice to a limit and hands the chosen keys back
 * as one string joined by #. Bind fills useAoYiKeys_ from the active keys and then adds an item
 * for each row. A toggle leads to SelectAoYi, which changes the places, and ShowChoice then
 * redraws the count and settles which toggles may still be touched. The order of the keys is part
 * of the answer, so a place that falls free stays open for the next key.
 */
#include "ui/screens/heroes/arts/ui_wu_xue_ao_yi_select_panel.h"

#include <algorithm>

#include "base/format.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "game/texts/display_texts.h"
#include "log/game_debug.h"
#include "role/wuxue/secret_techniques.h"

namespace Vellmoor {

namespace {

constexpr size_t most = XiaKeExtension::mostAoYiInUse;

// Rows say 内功 or NeiGong.
std::string KindOf(const WuXueAoYiTable& row) {
    // Only these two Chinese spellings pass as they are; whatever else the row says goes through
    // WuXueTypeToChinese.
    const std::string& type = row.wuxueType;
    return type == "内功" || type == "轻功" ? type : VellmoorGameUtility::WuXueTypeToChinese(type);
}

std::string RangeOf(const WuXueAoYiTable& row) {
    // A range is written shape:size, so "Rect:3" reads 宽度3矩形. A shape not named below gives an
    // empty text, which InfoOf takes to mean that there is no range to tell.
    auto parts = Split(row.useRange, ":");
    if (parts[0] == "Self") return "作用范围：自身";
    std::string size = parts.size() > 1 ? parts[1] : "";
    if (parts[0] == "SelfRadius") return "作用范围：自身半径" + size;
    if (parts[0] == "Sector") return Format("作用范围：{0}度扇形", {size});
    if (parts[0] == "Circle") return Format("作用范围：半径{0}圆形", {size});
    if (parts[0] == "Rect") return Format("作用范围：宽度{0}矩形", {size});
    return "";
}

std::string InfoOf(const WuXueAoYiTable& row) {
    // A halo is worded as holding down the upper limit and slowing growth by ten percent a point:
    // a cost of 3 reads -30%, and a cost that doesn't parse reads -0%.
    bool isHalo = row.skillType == "Halo";
    std::string info = isHalo ? Format("奥义类型：{0}\n占用气势上限：{1}\n气势增长：-{2}%\n冷却时间：{3}",
                                       {KindOf(row), std::string(row.cost),
                                        ParseInt(row.cost).value_or(0) * 10, std::string(row.cd)})
                              : Format("奥义类型：{0}\n消耗气势：{1}\n冷却时间：{2}",
                                       {KindOf(row), std::string(row.cost), std::string(row.cd)});
    info += "\n施展范围：" + (row.useRadius.empty() ? "自身" : std::string(row.useRadius));
    std::string range = RangeOf(row);
    // A halo without a usable range of its own is told as a circle, with triggerDurationOrRange as
    // the radius.
    if (range.empty() && isHalo)
        range = Format("作用范围：半径{0}圆形", {std::string(row.triggerDurationOrRange)});
    if (!range.empty()) info += "\n" + range;
    return info + Format("\n奥义效果：{0}", {std::string(row.desc)});
}

}  // namespace

void UIAoYiItem::Bind(const WuXueAoYiTable& row, bool active, Callback callback) {
    nameText->SetText(row.name);
    // Set before the handler below is attached, so the opening state isn't reported as a choice.
    // The panel has already counted it.
    toggle->SetOn(active);
    infoText->SetText(InfoOf(row));
    groupText->SetText(Join(Split(row.featureGroup, "#"), "+"));
    WhileInUse(toggle->changed, [key = std::string(row.key), callback](bool isOn) { callback(key, isOn); });
}

// --- The order of what is chosen ---

void UIWuXueAoYiSelectPanel::Places::Add(const std::string& key) {
    // The place freed last is filled first. With A, B, C, taking out A and then C leaves places 0
    // and 2 free; D then goes to 2 and the keys read B, D, until E fills 0 and they read E, B, D.
    if (free.empty()) return keys.push_back(key);
    keys[free.back()] = key;
    free.pop_back();
}

void UIWuXueAoYiSelectPanel::Places::Remove(const std::string& key) {
    auto found = std::ranges::find(keys, key);
    if (found == keys.end()) return;
    // Emptied and not erased: erasing would shift the later keys and make the indexes in free
    // point at the wrong places.
    found->clear();
    free.push_back(static_cast<size_t>(found - keys.begin()));
}

std::vector<std::string> UIWuXueAoYiSelectPanel::Places::Keys() const {
    std::vector<std::string> taken;
    std::ranges::copy_if(keys, std::back_inserter(taken), [](const auto& key) { return !key.empty(); });
    return taken;
}

// --- The window ---

void UIWuXueAoYiSelectPanel::OnOpen() {
    WhileInUse(returnBtn->clicked, [this] { Close(); });
    WhileInUse(confirmBtn->clicked, &UIWuXueAoYiSelectPanel::ConfirmClcik);
}

void UIWuXueAoYiSelectPanel::OnClose() {
    DestroyAllWidget<UIAoYiItem>();
    useAoYiKeys_ = {};
    confirmCallback_ = nullptr;
}

void UIWuXueAoYiSelectPanel::Bind(const std::vector<Row<WuXueAoYiTable>>& selectList,
                                  const std::vector<std::string>& activeList, Callback confirmCallback) {
    BeginBinding();
    // Clears what an earlier Bind left. It must come before the callback is stored, because
    // OnClose drops that too.
    OnClose();
    confirmCallback_ = std::move(confirmCallback);
    for (const auto& key : activeList) {
        if (std::ranges::find(useAoYiKeys_.keys, key) != useAoYiKeys_.keys.end())
            GameDebug::LogError("激活的奥义里有重复KEY：" + key);
        else
            useAoYiKeys_.Add(key);
    }
    for (const auto& row : selectList) {
        bool isUsed = std::ranges::find(useAoYiKeys_.keys, std::string(row->key)) != useAoYiKeys_.keys.end();
        AddWidget<UIAoYiItem>(aoYiItem, aoYiContent)
            .Bind(*row, isUsed, [this](const std::string& key, bool isOn) { SelectAoYi(key, isOn); });
    }
    ShowChoice();
}

void UIWuXueAoYiSelectPanel::SelectAoYi(const std::string& key, bool active) {
    active ? useAoYiKeys_.Add(key) : useAoYiKeys_.Remove(key);
    ShowChoice();
}

void UIWuXueAoYiSelectPanel::ShowChoice() {
    size_t count = useAoYiKeys_.Keys().size();
    titleText->SetText(Format("已选择奥义：{0}/{1}", {count, most}));
    // Once the limit is reached, only toggles that are on can be touched, and turning one off
    // unlocks the rest. SelectAoYi relies on this and tests no limit itself.
    for (const auto& item : GetWidgetList<UIAoYiItem>()) item->SetInteraction(count < most || item->IsOn());
}

void UIWuXueAoYiSelectPanel::ConfirmClcik() {
    // Callback and keys are taken out of the window first, since OnClose empties both. The
    // exchange also means that a second press finds no callback to call.
    AnswerAndClose([call = std::exchange(confirmCallback_, nullptr), keys = useAoYiKeys_.Keys()] {
        if (call) call(Join(keys, "#"));
    });
}

}  // namespace Vellmoor
