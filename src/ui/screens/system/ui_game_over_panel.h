// The end of a sect's story. The player goes back to his last save, or counts what this run has earned for
// the next one and ends it for good.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UIGameOverPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIGameOverPanel);

  private:
    void OnOpen() override;
    void ShowEnd(const std::string& desc, const std::string& picture);

    void EnterLineage();
    void ShowRecord(int points);
    static void LineageDetail();
    void ReturnContinue() { OverGame(false); }
    engine::Routine EndForGood();
    void OverGame(bool isClearOver);

    FIELD(Handle<Node>, overCarRect);
    FIELD(Handle<Image>, overPic);
    FIELD(Handle<Label>, overDesc);
    FIELD(Handle<Button>, overReturnBtn);
    FIELD(Handle<Button>, enternLineageBtn);
    FIELD(Handle<Node>, lineageCarRect);
    FIELD(Handle<Label>, numberText);
    FIELD(std::vector<Handle<Label>>, infoItemTexts);  // the old record, and the new one
    FIELD(Handle<Button>, lineageDetailnBtn);
    FIELD(Handle<Button>, overGameBtn);
};

}  // namespace Vellmoor
