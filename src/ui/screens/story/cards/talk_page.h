// People who talk, each with his face and on his side.
#pragma once

#include "avatar/head_avata.h"
#include "ui/screens/story/cards/car_page.h"

namespace Vellmoor {

class DialogueCarItem final : public ReusedView {
  public:
    COMPONENT_FIELDS(DialogueCarItem);

    void Init(const XingXiaSystem::DialogueLine& line);

  private:
    FIELD(Handle<Node>, leftGo);
    FIELD(Handle<HeadAvata>, leftHead);
    FIELD(Handle<Node>, rightGo);
    FIELD(Handle<HeadAvata>, rightHead);
    FIELD(Handle<Label>, nameTxt);
    FIELD(Handle<Label>, descTxt);
};

class TalkPage final : public CarPage {
  public:
    COMPONENT_FIELDS(TalkPage);

    void Bind(const Shared<StoryCar>& car) override;

  private:
    FIELD(std::vector<Handle<DialogueCarItem>>, lines);
};

// Each "|" begins another line, and so does every twentieth character.
std::string BreakSpokenLine(std::string_view text);

}  // namespace Vellmoor
