#include "round/boot/window_services.h"

#include "base/not_built.h"
#include "game/audio/audio_play_manager.h"
#include "game/records/runtime_data.h"
#include "game/texts/sensitive_text_tool.h"
#include "ui/framework/popups/ui_text_input_pop_up_win.h"
#include "ui/framework/utility/detail_view_windows.h"
#include "util/container/container.h"

namespace Vellmoor {

namespace {

class ForbiddenWords final : public ISensitiveText {
  public:
    bool CheackHasSensitiveText(const std::string& txt, const std::string& tipsFormat,
                                std::string& msg) const override {
        return SensitiveTextTool::CheackHasSensitiveText(txt, tipsFormat, msg);
    }
};

class GameStage final : public IDetailViewStage {
  public:
    void ShowStoryCars(bool isShown) override {
        if (RuntimeData::Instance()->LastRunGameState() != GameStatus::XingXia) return;
        NotBuilt(isShown ? "CarManager.Show" : "CarManager.Hide");
    }
    void PlayBGM(const std::string& name) override { AudioPlayManager::Instance().PlayBGM(name, true); }
};

}  // namespace

void RegisterWindowServices() {
    Container::Register<ISensitiveText>([] { return MakeShared<ForbiddenWords>(); });
    Container::Register<IDetailViewStage>([] { return MakeShared<GameStage>(); });
}

}  // namespace Vellmoor
