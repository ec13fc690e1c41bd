/*
 * Binds two kinds of request, FindSensitiveText and PlayMusic, to the game's text check and its
 * audio manager. An empty optional says that the check found nothing; otherwise it holds the text
 * that the check wrote into fault.
 */
#include "round/boot/window_services.h"

#include "game/audio/audio_play_manager.h"
#include "game/texts/sensitive_text_tool.h"
#include "ui/framework/popups/ui_text_input_pop_up_win.h"
#include "ui/framework/utility/detail_view_requests.h"

namespace Vellmoor {

namespace {

std::optional<std::string> FindForbiddenWord(const FindSensitiveText& asked) {
    std::string fault;
    if (SensitiveTextTool::CheackHasSensitiveText(asked.text, asked.tipsFormat, fault)) return fault;
    return std::nullopt;
}

}  // namespace

void RegisterWindowServices() {
    AnswerTo<FindSensitiveText>(&FindForbiddenWord);
    AnswerTo<PlayMusic>(
        [](const PlayMusic& music) { AudioPlayManager::Instance().PlayBGM(music.name, true); });
}

}  // namespace Vellmoor
