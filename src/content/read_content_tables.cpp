#include <pugixml.hpp>
#include <set>

#include "base/field_text.h"
#include "base/utf8.h"
#include "content/content_tables.h"
#include "content/nearest_name.h"
#include "engine/platform/files.h"
#include "persist/tables/bean_node_map.h"

namespace Vellmoor {

namespace {

// The texts in an element, without what only makes the file look tidy.
std::string TextIn(pugi::xml_node node) {
    std::string text;
    for (auto part : node) text += part.value();
    auto lines = Split(text, "\n");
    for (auto& line : lines) {
        line.erase(line.find_last_not_of(" \t\r") + 1);
        line.erase(0, line.find_first_not_of(" \t"));
    }
    auto first = std::find_if(lines.begin(), lines.end(), [](const auto& line) { return !line.empty(); });
    while (lines.end() != first && lines.back().empty()) lines.pop_back();
    return Join({first, lines.end()}, "\n");
}

bool HoldsText(pugi::xml_node node) {
    return node.first_child().type() != pugi::node_element;
}

// "tables/wuxue_table.xml", or one of the files in "tables/wuxue_table/".
std::string TableOf(const std::string& file) {
    auto start = file.find('/') + 1;
    return file.substr(start, file.find_first_of("./", start) - start);
}

class FileReader {
  public:
    FileReader(const std::string& folder, std::string file, ContentTables& content)
        : file_(std::move(file)),
          text_(engine::ReadFile(folder + "/" + file_).value_or("")),
          content_(content) {
        for (size_t i = 0; i < text_.size(); ++i) {
            if (text_[i] == '\n') lineEnds_.push_back(static_cast<ptrdiff_t>(i));
        }
    }

    void Read() {
        auto parsed = document_.load_buffer(text_.data(), text_.size());
        if (!parsed) return Refuse(parsed.offset, parsed.description());
        auto table = TableOf(file_);
        for (auto node : document_.document_element().children()) {
            if (node.type() != pugi::node_element) continue;
            if (node.name() != table) {
                Refuse(node.offset_debug(),
                       "<" + std::string(node.name()) + "> does not belong in this file");
            } else if (!BeanNodeMap::Has(table)) {
                return Refuse(node.offset_debug(), "there is no table " + table);
            } else {
                ReadRow(node, BeanNodeMap::Get(table));
            }
        }
    }

  private:
    size_t LineOf(ptrdiff_t offset) const {
        return std::lower_bound(lineEnds_.begin(), lineEnds_.end(), offset) - lineEnds_.begin() + 1;
    }

    void Refuse(ptrdiff_t offset, const std::string& why) {
        content_.faults.push_back(file_ + ":" + std::to_string(LineOf(offset)) + ": " + why);
    }

    void ReadRow(pugi::xml_node node, const RowType& type) {
        ContentRow row{file_, LineOf(node.offset_debug()), type, type.make()};
        ReadColumns(node, type.fields(), row.row.Get(), node.first_attribute().value());
        for (auto column : node.children()) {
            auto text = column.first_child().offset_debug();
            if (text < 0 || !HoldsText(column)) continue;
            auto begin = text_.find_first_not_of(" \t\r\n", static_cast<size_t>(text));
            row.columnLines[column.name()] = LineOf(static_cast<ptrdiff_t>(std::min(begin, text_.size())));
        }
        content_.rows.push_back(std::move(row));
    }

    void ReadColumns(pugi::xml_node node, const Fields& columns, void* record, const std::string& rowKey) {
        auto refuse = [&](std::string_view column, const std::string& why) {
            Refuse(node.offset_debug(), rowKey + ", " + std::string(column) + ": " + why);
        };
        std::set<std::string_view> given;
        auto readText = [&](std::string_view column, const std::string& text) {
            auto* field = columns.Find(column);
            if (field == nullptr)
                return refuse(column, "there is no such column" + WhatWasMeant(column, columns));
            if (!given.insert(column).second) return refuse(column, "is there twice");
            if (!ReadText(text, field->type, field->In(record)))
                refuse(column, '"' + text + "\" is no number");
        };
        for (auto attribute : node.attributes()) readText(attribute.name(), attribute.value());
        for (auto child : node.children()) {
            if (child.type() != pugi::node_element) continue;
            auto* field = columns.Find(child.name());
            if (field != nullptr && field->type.kind == FieldKind::List) {
                auto& item = field->type.list->item();
                ReadColumns(child, item.record->fields(), field->type.list->append(field->In(record)),
                            rowKey);
            } else if (!child.attributes().empty() || !HoldsText(child)) {
                refuse(child.name(), "holds more than text");
            } else {
                readText(child.name(), TextIn(child));
            }
        }
    }

    const std::string file_;
    const std::string text_;
    std::vector<ptrdiff_t> lineEnds_;
    pugi::xml_document document_;
    ContentTables& content_;
};

}  // namespace

std::string ContentRow::PlaceOf(const std::string& column, size_t lineInText) const {
    auto found = columnLines.find(column);
    auto there = found == columnLines.end() ? line : found->second + lineInText;
    return file + ":" + std::to_string(there) + ": " + row->PK();
}

ContentTables ReadContentTables(const std::string& folder) {
    ContentTables content;
    for (const auto& file : engine::ListFiles(folder + "/tables")) {
        FileReader(folder, "tables/" + file, content).Read();
    }
    return content;
}

BeanDict TablesOf(const ContentTables& content) {
    BeanDict tables;
    for (const auto& [node, type] : BeanNodeMap::Types()) {
        if (type.make != nullptr) tables.Add(type.name, {});
    }
    for (const auto& [file, line, type, row, columns] : content.rows) {
        auto& table = *tables.Find(type.name);
        if (table.Find(row->PK()) == nullptr) table.Add(row->PK(), row);
    }
    return tables;
}

}  // namespace Vellmoor
