// One line of a table with six columns. Each shows a text, a picture to press, or a text to press:
//     row.DisplyColor(i);
//     row.BindLabel(0, member->Name());
//     row.BindLabelBtn(2, "12两", [this](int index) { ChangeWage(index); });
#pragma once

#include <vector>

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class RegulatorCell final : public ReusedView {
  public:
    COMPONENT_FIELDS(RegulatorCell);
    using Callback = std::function<void(int rowIndex)>;

    void DisplyLabel(const std::string& txt);
    // Without a callback it stands there pale.
    void DisplyIconBtn(const std::string& icon, int rowIndex, const Callback& callback);
    void DisplyLabelBtn(const std::string& txt, int rowIndex, const Callback& callback);

  private:
    void ShowOnly(const engine::Component& face);
    void Offer(Button& button, int rowIndex, const Callback& callback);

    FIELD(Handle<Label>, text);
    FIELD(Handle<Button>, IconBtn);
    FIELD(Handle<Image>, icon);
    FIELD(Handle<Button>, LabelBtn);
    FIELD(Handle<Label>, Title);
};

class UIGuanLiRegulatorRowInfoItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIGuanLiRegulatorRowInfoItem);
    using Callback = RegulatorCell::Callback;

    // First of all: the cells take their row from it.
    void DisplyColor(int row);
    void BindLabel(size_t colIndex, const std::string& txt) { colPos.at(colIndex)->DisplyLabel(txt); }
    void BindIconBtn(size_t colIndex, const std::string& icon, const Callback& callback) {
        colPos.at(colIndex)->DisplyIconBtn(icon, rowIndex_, callback);
    }
    void BindLabelBtn(size_t colIndex, const std::string& txt, const Callback& callback) {
        colPos.at(colIndex)->DisplyLabelBtn(txt, rowIndex_, callback);
    }

  private:
    void OnSpawn() override;
    void OnDespawn() override;

    FIELD(Handle<Node>, blackImg);
    FIELD(Handle<Node>, whitImg);
    FIELD(std::vector<Handle<RegulatorCell>>, colPos);

    int rowIndex_ = 0;
};

}  // namespace Vellmoor
