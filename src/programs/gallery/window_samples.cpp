/*
 * Ties the buttons of one window to the shared pop-ups and panels and fills those with sample
 * content. OnOpen binds every handler through WhileInUse. What the player picks or types comes
 * back through callbacks that run after the opening method has returned, and ends as the text of
 * the answer label. Load is a routine handed to Start, because it has to wait for an animation.
 */
#include "programs/gallery/window_samples.h"

#include "engine/screen/screen.h"
#include "engine/widgets/canvas.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/popups/ui_game_state_loading_panel.h"
#include "ui/framework/popups/ui_text_input_pop_up_win.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

void WindowSamples::OnOpen() {
    WhileInUse(tips->clicked, &WindowSamples::ShowTips);
    WhileInUse(news->clicked, &WindowSamples::ShowNews);
    WhileInUse(name->clicked, &WindowSamples::AskForName);
    WhileInUse(load->clicked, [this] { Start(Load()); });
    WhileInUse(wait->clicked, [] {
        auto& manager = ZRUIManager::Instance();
        manager.OpenOcclusion(ZRUIOcclusionMode::Waiting, 0.2f, [&manager] { manager.CloseOcclusion(2); });
    });
    WhileInUse(plan->clicked, [] { UIUtility::OpenStrategyTree(""); });
    WhileInUse(build->clicked, [] { UIUtility::OpenDoMainBuildDetail("HallvarScene"); });
    // The index gives the place: 0 is (0, 0), 1 is (1, 0), 2 is (0, 1) and 3 is (1, 1), so the
    // order of the buttons in the list matters.
    for (size_t i = 0; i < corner.size(); ++i) {
        WhileInUse(corner[i]->clicked,
                   [this, i] { FloatTip(static_cast<float>(i % 2), static_cast<float>(i / 2)); });
    }
    WhileInUse(closeBtn->clicked, [this] {
        UIUtility::HideFlotageTipsWin();
        Close();
    });
}

void WindowSamples::ShowTips() {
    // The callback keeps only a view of the text, so pass literals, which outlive this call.
    auto answered = [this](std::string_view text) { return [this, text] { answer->SetText(text); }; };
    UIUtility::OpenSystemPopUpPanel2TwoSelect(
        "此去黑风寨，山高路远，恐有埋伏。\n当真要独自前往？", "前往", "再议",
        [answered] { UIUtility::OpenSystemPopUpPanelTips("夜色中，你翻身上马。", answered("已经启程")); },
        answered("留在庄中"));
}

void WindowSamples::ShowNews() {
    UIUtility::DisplyPopUpText(
        "获得 青锋剑\n声望 +15\n门派稳定 +2\n银两 -300\n李慕白 修为精进\n王小石 伤势痊愈");
    UIUtility::DisplyPopUpText({"粮草 +120", "铁矿 +40", "山门 修葺完毕", "新弟子 三人入门"});
}

void WindowSamples::FloatTip(float x, float y) {
    const auto& view = engine::ScreenFit::Now().view;
    UIUtility::DisplyFlotageTipsWin("铁布衫", "少林外家硬功。运劲之时刀枪难入，然罩门一破，全功尽废。",
                                    {view.x + x * (view.width - 1), view.y + y * (view.height - 1)});
}

void WindowSamples::AskForName() {
    ZRUIManager::Instance().OpenUI<UITextInputPopUpWin>().Bind(
        "请输入捏脸预设名称", "青衫客", [this](const std::string& text) { answer->SetText(text); }, {});
}

engine::Routine WindowSamples::Load() {
    auto& manager = ZRUIManager::Instance();
    auto& loading = manager.OpenUI<UIGameStateLoadingPanel>();
    loading.RefreshLoadingProgress(1, "正在打听江湖传闻...");
    co_await engine::Until([&loading] { return loading.AnimationFinish(); });
    // The condition above refers to this panel, so it is closed only once the wait is over.
    manager.CloseUI(&loading);
}

}  // namespace Vellmoor
