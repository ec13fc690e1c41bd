#include <pugixml.hpp>

#include "adventure/tables/xx_map_config.h"
#include "content/bundles/path_keys.h"
#include "content/content_tables.h"
#include "content/nearest_name.h"
#include "engine/platform/files.h"
#include "game/config/behavior_simulator_config.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/game_setting.h"
#include "game/config/game_string_key_config.h"
#include "game/config/vellmoor_game_config.h"
#include "util/common/xml_record.h"

namespace Vellmoor {

namespace {

struct SettingsClass {
    const Fields& fields;
    std::shared_ptr<void> (*make)();
};
using SettingsClasses = std::map<std::string, SettingsClass, std::less<>>;

template <class... Each>
SettingsClasses Named() {
    SettingsClasses classes;
    auto make = []<class One>(One*) -> std::shared_ptr<void> (*)() {
        return [] { return std::shared_ptr<void>(std::make_shared<One>()); };
    };
    (classes.emplace(FieldsOf<Each>().Owner(),
                     SettingsClass{FieldsOf<Each>(), make(static_cast<Each*>(nullptr))}),
     ...);
    return classes;
}

// By the element in which they stand.
const SettingsClasses& AllSettings() {
    static const auto classes = Named<BehaviorSimulatorConfig, GameScreenPlayConfig, GameSetting,
                                      GameStringKeyConfig, VellmoorGameConfig, VellmoorGameConfigSetting>();
    return classes;
}

class SettingsReader {
  public:
    SettingsReader(const std::string& folder, std::string file, ContentTables& content)
        : file_(std::move(file)),
          text_(engine::ReadFile(folder + "/" + file_).value_or("")),
          content_(content) {}

    void Read() {
        pugi::xml_document document;
        document.load_buffer(text_.data(), text_.size());
        auto root = document.document_element();
        auto known = AllSettings().find(std::string_view(root.name()));
        if (known == AllSettings().end()) return;
        const auto& [fields, make] = known->second;
        CheckNames(root, fields);
        auto record = make();
        try {
            ReadXml(text_, fields, record.get());
            content_.settings.push_back({file_, fields, record});
        } catch (const FormatError& error) {
            content_.faults.push_back(file_ + ": " + error.what());
        }
    }

  private:
    // The game leaves out what it doesn't know, so a slip of the pen would go unnoticed.
    void CheckNames(pugi::xml_node node, const Fields& fields) {
        for (auto attribute : node.attributes()) Find(attribute.name(), node, fields);
        for (auto child : node.children()) {
            const auto* field =
                child.type() == pugi::node_element ? Find(child.name(), node, fields) : nullptr;
            if (field == nullptr || field->type.kind != FieldKind::List) continue;
            const auto& item = field->type.list->item();
            if (item.kind == FieldKind::Record) CheckNames(child, item.record->fields());
        }
    }

    const Field* Find(std::string_view name, pugi::xml_node node, const Fields& fields) {
        const auto* field = fields.Find(name);
        if (field != nullptr) return field;
        auto line = std::count(text_.begin(), text_.begin() + node.offset_debug(), '\n') + 1;
        content_.faults.push_back(file_ + ":" + std::to_string(line) + ": " + fields.Owner() + " has no " +
                                  std::string(name) + WhatWasMeant(name, fields));
        return nullptr;
    }

    const std::string file_;
    const std::string text_;
    ContentTables& content_;
};

void ReadMap(const std::string& folder, const std::string& file, ContentTables& content) {
    try {
        content.maps.emplace_back(file,
                                  ReadXml<XXMapConfig>(engine::ReadFile(folder + "/" + file).value_or("")));
    } catch (const FormatError& error) {
        content.faults.push_back(file + ": " + error.what());
    }
}

}  // namespace

void ReadContentSettings(const std::string& folder, ContentTables& content) {
    for (const auto& file : engine::ListFiles(folder)) {
        if (file.starts_with("tables/")) continue;
        content.files.insert(PathKeyOf(file));
        if (file.starts_with("BuildSource/ScriptObject/XXMap/"))
            ReadMap(folder, file, content);
        else if (file.ends_with(".xml"))
            SettingsReader(folder, file, content).Read();
    }
}

}  // namespace Vellmoor
