// What the views under 门规 share: a table of rows, and a way back to whoever opened them. One that opens
// another steps aside, and is there again once that closes.
#pragma once

#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/windows/shared_widgets.h"
#include "ui/framework/windows/window.h"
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

    void ClearRows() { DestroyAllWidget<Row>(); }
    Row& AddRow(size_t index) {
        auto& row = AddWidget<Row>(OriginalOf<Row>("GuanLi"), rowItemContent);
        row.DisplyColor(static_cast<int>(index));
        return row;
    }

    FIELD(Handle<Node>, rowItemContent);
};

}  // namespace Vellmoor
