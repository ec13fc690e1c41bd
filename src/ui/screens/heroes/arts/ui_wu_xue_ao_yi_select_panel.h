// Which of his secret techniques a hero takes into battle.
#pragma once

#include <string>
#include <vector>

#include "arts/tables/wu_xue_ao_yi_table.h"
#include "ui/framework/windows/answering_window.h"

namespace Vellmoor {

class UIAoYiItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIAoYiItem);
    using Callback = std::function<void(const std::string& key, bool isOn)>;

    void Bind(const WuXueAoYiTable& row, bool active, Callback callback);
    void SetInteraction(bool active) { toggle->SetInteractable(active); }
    bool IsOn() const { return toggle->IsOn(); }

  private:
    FIELD_AS("NamText", Handle<Label>, nameText);
    FIELD_AS("Toggle", Handle<Toggle>, toggle);
    FIELD_AS("Infos", Handle<Label>, infoText);
    FIELD_AS("GroupText", Handle<Label>, groupText);
};

class UIWuXueAoYiSelectPanel final : public AnsweringWindow {
  public:
    COMPONENT_FIELDS(UIWuXueAoYiSelectPanel);
    using Callback = std::function<void(const std::string& keys)>;  // joined by #

    void Bind(const std::vector<Row<WuXueAoYiTable>>& selectList, const std::vector<std::string>& activeList,
              Callback confirmCallback);

  private:
    void OnOpen() override;
    void OnClose() override;
    void SelectAoYi(const std::string& key, bool active);
    void ShowChoice();
    void ConfirmClcik();

    // A key that comes after others have gone takes the place of the one that went last.
    struct Places {
        void Add(const std::string& key);
        void Remove(const std::string& key);
        std::vector<std::string> Keys() const;  // in the order of their places

        std::vector<std::string> keys;  // an empty one is free
        std::vector<size_t> free;
    };

    FIELD(Handle<Button>, returnBtn);
    FIELD(Handle<Button>, confirmBtn);
    FIELD(Handle<Label>, titleText);
    FIELD(Handle<Node>, aoYiContent);
    FIELD(Handle<Node>, aoYiItem);

    Places useAoYiKeys_;
    Callback confirmCallback_;
};

}  // namespace Vellmoor
