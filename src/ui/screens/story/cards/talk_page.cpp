/*
 * Fills the prepared rows of a talk in order, one for each line spoken, and hides the rows left
 * over. Each row switches on the half of its speaker's side and breaks the text by itself.
 */
#include "ui/screens/story/cards/talk_page.h"

#include "base/utf8.h"

namespace Vellmoor {

std::string BreakSpokenLine(std::string_view text) {
    constexpr size_t most = 20;
    std::vector<std::string> lines;
    for (const auto& part : Split(text, "|")) {
        size_t count = CharacterCount(part);
        // 45 characters give lines of 20, 20 and 5. The test for 0 keeps an empty part as an empty
        // line.
        for (size_t at = 0; at == 0 || at < count; at += most) lines.emplace_back(Characters(part, at, most));
    }
    return text.empty() ? "..." : Join(lines, "\n");
}

void DialogueCarItem::Init(const XingXiaSystem::DialogueLine& line) {
    // Anything other than "left" stands on the right.
    bool isLeft = line.side == "left";
    leftGo->SetActive(isLeft);
    rightGo->SetActive(!isLeft);
    (isLeft ? leftHead : rightHead)->Bind(line.portrait);
    nameTxt->SetText(line.speaker);
    nameTxt->SetAlign(isLeft ? engine::TextAlign::Left : engine::TextAlign::Right);
    descTxt->SetText(BreakSpokenLine(line.text));
}

void TalkPage::Bind(const Shared<StoryCar>& car) {
    for (size_t i = 0; i < lines.size(); ++i) {
        bool isSaid = i < car->dialogue.size();
        lines[i]->GetNode().SetActive(isSaid);
        if (isSaid) lines[i]->Init(car->dialogue[i]);
    }
}

}  // namespace Vellmoor
