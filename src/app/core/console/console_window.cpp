/*
 * Shows the log by pulling: in each frame the window asks for the lines after seen_ and makes a
 * row of each by copying the hidden original. Clearing and collapsing both drop the rows, and
 * differ only in where reading goes on afterwards.
 */
#include "app/core/console/console_window.h"

#include "app/core/console/game_console.h"
#include "engine/widgets/pointer_listener.h"
#include "engine/widgets/rect.h"

namespace Vellmoor {

using namespace engine;

namespace {

constexpr size_t mostLines = 1000;

std::string TextOf(const LogLine& line) {
    return line.level == LogLevel::Exception ? line.message + " || " + line.trace : line.message;
}

}  // namespace

void ConsoleWindow::OnCreate() {
    auto& handle = PointerListener::On(title->GetNode());
    handle.dragBegun.Add(this, &ConsoleWindow::OnDrag);
    handle.dragged.Add(this, &ConsoleWindow::OnDrag);
    clear->clicked.Add(this, &ConsoleWindow::OnClear);
    collapse->changed.Add(this, &ConsoleWindow::OnCollapse);
}

void ConsoleWindow::OnFrame() {
    auto console = GameConsole::Instance();
    system->SetText(console->FpsMsg() + "\n" + console->MemoryMsg());
    for (const auto& fresh : LogLinesSince(seen_)) Show(fresh);
    if (scrollToBottom->IsOn()) list->ScrollToEnd();
}

void ConsoleWindow::Show(const LogLine& fresh) {
    // Compares with the line before and stores the new one in the same step, also while collapse
    // is off. Only neighbours count as repeats: A, A, B, A leaves A, B, A.
    bool repeats = fresh.message == std::exchange(lastMessage_, fresh.message);
    if (repeats && collapse->IsOn()) return;

    const auto& original = line->GetNode();
    auto& row = *original.Copy(original.Parent())->Get<Label>();
    row.SetText(TextOf(fresh));
    if (fresh.level == LogLevel::Warning) row.SetColor(warningColor);
    if (fresh.level >= LogLevel::Error) row.SetColor(errorColor);
    row.GetNode().SetActive(true);

    const auto& rows = original.Parent()->Children();
    // The hidden original is rows[0], so the oldest line is rows[1]. The limit leaves room for the
    // original: the 1001st line makes 1002 children, and one goes.
    if (rows.size() > mostLines + 1) rows[1]->Destroy();
}

void ConsoleWindow::OnDrag(PointerEvent& event) {
    auto& rect = *Rect::Of(GetNode());
    // Both ends of the move are converted and then subtracted, so a fixed offset in FromScreen
    // cancels out.
    rect.SetPosition(rect.Position() + rect.FromScreen(event.place) -
                     rect.FromScreen(event.place - event.move));
}

void ConsoleWindow::OnClear() {
    RemoveRows();
    clearedAt_ = seen_;
}

// The same lines again, by the other rule.
void ConsoleWindow::OnCollapse(bool /*collapse*/) {
    RemoveRows();
    // Going back only to the last clearing lets the next frame refill the window without bringing
    // cleared lines back.
    seen_ = clearedAt_;
}

void ConsoleWindow::RemoveRows() {
    const auto& rows = line->GetNode().Parent()->Children();
    while (rows.size() > 1) rows.back()->Destroy();
    // Otherwise the first line read again could pass for a repeat of the last one shown and be
    // left out.
    lastMessage_.clear();
}

}  // namespace Vellmoor
