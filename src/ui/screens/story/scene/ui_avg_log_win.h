// What has been said in the scene so far.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

struct SpokenLine {
    std::string name, text;  // without a name it was told
};

class UIAVGLogLine final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIAVGLogLine);

    void Bind(const SpokenLine& line);

  private:
    FIELD(Handle<Label>, nameText);
    FIELD(Handle<Label>, lineText);
};

class UIAVGLogWin final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIAVGLogWin);

    static bool IsOpen();
    void Bind(const std::vector<SpokenLine>& lines);

  private:
    void OnOpen() override;

    FIELD(Handle<ScrollArea>, logArea);
    FIELD(Handle<Node>, lineContent);
    FIELD(Handle<Node>, logLine);
    FIELD(Handle<Button>, closeBtn);
};

}  // namespace Vellmoor
