/*
 * Gathers descriptions one by one and renders the outcome as one coloured text for the log.
 */
#include "script/game_script_excute_result.h"

namespace Vellmoor {

namespace {

const char* ColorOf(ExcuteResult result) {
    switch (result) {
        case ExcuteResult::Skip:
            return "yellow";
        case ExcuteResult::Failure:
            return "red";
        // Waite is green like Success, as the line hasn't failed.
        default:
            return "green";
    }
}

}  // namespace

void GameScriptExcuteResult::AddDesc(std::string_view text) {
    // The break goes between entries only: "a" and then "b" give "#a", a new line and "#b".
    if (!resultDesc_.empty()) resultDesc_ += '\n';
    resultDesc_.append("#").append(text);
}

std::string GameScriptExcuteResult::ToDesc() const {
    auto text = "【" + (line_ ? line_->GameScriptToString() : text_) + "】运行" + NameOf(excuteResult);
    if (!resultDesc_.empty()) text += "\n" + resultDesc_;
    return std::string("<color=") + ColorOf(excuteResult) + ">" + text + "</color>";
}

}  // namespace Vellmoor
