// What the views under 门规 share: a table of rows, and a way back to whoever opened them. One that opens
// another steps aside, and is there again once that closes.
#pragma once

#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/windows/shared_widgets.h"
#include "ui/framework/windows/window.h"
#include "ui/screens/cards/long_list.h"
#include "ui/screens/guan_li/regulator/ui_guan_li_regulator_row_info_item.h"

namespace Vellmoor {

class RoleSP;

class RegulatorView : public ZRUIBase {
  public:
    std::function<void()> closeCallback;

  protected:
    void OnOpen() override { WhileInUse(closeBtn->clicked, &RegulatorView::OnCloseClick); }
    void OnClose() override { closeCallback = nullptr; }
    void OnShow() override { Refresh({}); }

    void OnCloseClick() {
        if (auto call = std::exchange(closeCallback, nullptr)) call();
        Close();
    }
    template <std::derived_from<RegulatorView> View>
    View& StepAsideFor() {
        auto& view = ZRUIManager::Instance().OpenUI<View>();
        view.closeCallback = [self = Handle<RegulatorView>(this)] {
            if (self) ZRUIManager::Instance().ShowUI(*self);
        };
        ZRUIManager::Instance().HideUI(*this);
        return view;
    }

    FIELD(Handle<Button>, closeBtn);
};

class RegulatorTable : public RegulatorView {
  protected:
    using Row = UIGuanLiRegulatorRowInfoItem;

    void OnClose() override {
        filling_.Stop();
        RegulatorView::OnClose();
    }

    // Those that are seen first come at once, like all that wait since the last time: whoever has scrolled
    // down stays there.
    void ShowRows(size_t count, const std::function<void(Row& row, size_t index)>& bind) {
        filling_.Stop();
        DestroyAllWidget<Row>();
        filling_ = engine::StartRoutine(*this, FillLongList(count, rowsMade_, 2, [=, this](size_t index) {
            auto& row = AddWidget<Row>(OriginalOf<Row>("GuanLi"), rowItemContent);
            row.DisplyColor(static_cast<int>(index));
            bind(row, index);
            rowsMade_ = std::max(rowsMade_, index + 1);
        }));
    }

    FIELD(Handle<Node>, rowItemContent);

  private:
    engine::RoutineHandle filling_;
    size_t rowsMade_ = 12;
};

}  // namespace Vellmoor
