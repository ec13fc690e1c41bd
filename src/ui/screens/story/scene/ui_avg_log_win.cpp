#include "ui/screens/story/scene/ui_avg_log_win.h"

#include "engine/loop/call_after.h"
#include "ui/framework/manager/zr_ui_manager.h"

namespace Vellmoor {

void UIAVGLogLine::Bind(const SpokenLine& line) {
    nameText->GetNode().SetActive(!line.name.empty());
    nameText->SetText(line.name);
    lineText->SetText(line.text);
}

bool UIAVGLogWin::IsOpen() {
    return ZRUIManager::Instance().GetUI<UIAVGLogWin>() != nullptr;
}

void UIAVGLogWin::OnOpen() {
    WhileInUse(closeBtn->clicked, [this] { Close(); });
}

void UIAVGLogWin::Bind(const std::vector<SpokenLine>& lines) {
    DestroyAllWidget<UIAVGLogLine>();
    for (const auto& line : lines) AddWidget<UIAVGLogLine>(logLine, lineContent).Bind(line);
    // The last line first. It has its place only once all are laid out.
    engine::CallAfter(engine::NextFrame(), this, [this] { logArea->SetScrolled({0, 1}); });
}

}  // namespace Vellmoor
