// A few lines of news on a sheet, such as what was found.
#pragma once

#include <algorithm>

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class ReportItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(ReportItem);

    FIELD(Handle<Label>, text);
};

class UIReporListPopUpWinA final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIReporListPopUpWinA);

    void Bind(const std::vector<std::string>& lines, std::function<void()> closed = {}) {
        DestroyAllWidget<ReportItem>();
        for (const auto& line : lines) AddWidget<ReportItem>(reportPrefab, reportContent).text->SetText(line);
        FitTheLines();
        closeCallback_ = std::move(closed);
    }

  private:
    // All can be read at a glance, as long as the screen is high enough.
    void FitTheLines() {
        constexpr float lowest = 240, highest = 1100;
        reportArea->GetRect().SetHeight(
            std::clamp(engine::Rect::Of(*reportContent)->Height(), lowest, highest));
    }
    void OnOpen() override { WhileInUse(closeBtn->clicked, &UIReporListPopUpWinA::CloseClick); }
    void OnClose() override { closeCallback_ = nullptr; }
    // What is called may fill this window anew, which then stays open.
    void CloseClick() {
        auto closed = std::exchange(closeCallback_, nullptr);
        Close();
        if (closed) closed();
    }

    FIELD(Handle<ScrollArea>, reportArea);
    FIELD(Handle<Node>, reportContent);
    FIELD(Handle<Node>, reportPrefab);
    FIELD(Handle<Button>, closeBtn);

    std::function<void()> closeCallback_;
};

}  // namespace Vellmoor
