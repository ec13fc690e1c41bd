#include "ui/framework/popups/ui_flotage_tips_win.h"

#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

using engine::Area;
using engine::Vector2;

// It stays for the whole run, but those who show it may be gone before they hide it.
void UIFlotageTipsWin::OnOpen() {
    HideFlotage();
    WhileInUse(ZRUIManager::Instance().allClosed, &UIFlotageTipsWin::HideFlotage);
}

void UIFlotageTipsWin::DisplyFlotage(std::string_view title, std::string_view desc, Vector2 position) {
    titleText->SetText(title);
    descText->SetText(desc);
    descText->GetNode().SetActive(!desc.empty());
    winRect->GetNode().SetActive(true);
    winRect->SetPosition(ComputeWinPosition(position));
}

void UIFlotageTipsWin::HideFlotage() {
    winRect->GetNode().SetActive(false);
}

Vector2 UIFlotageTipsWin::ComputeWinPosition(Vector2 position) const {
    constexpr float heightOffset = 50, edge = 20;
    Area screen = GetNode().Get<Rect>()->Local();
    float lowest = screen.y + edge, highest = screen.Top() - edge - winRect->Height();
    float height = UIUtility::ScreenPointToLocalPointInRectangle(position).y + heightOffset;
    return {0, std::min(std::max(height, lowest), highest)};  // a tall one shows its beginning
}

}  // namespace Vellmoor
