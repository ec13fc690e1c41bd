/*
 * Turns records into XML and back by walking their field tables, with pugixml as the document in
 * between. WriteXml and ReadXml handle the document and its root, while Writer and Reader descend
 * through fields, nested records and lists, calling themselves for each level. Both sides take
 * element names from RootName and ItemName and must agree on the shape of lists, so a change to
 * one needs the same change in the other.
 */
#include "util/common/xml_record.h"

#include <pugixml.hpp>

#include "base/errors.h"
#include "base/field_text.h"
#include "base/utf8.h"

namespace Vellmoor {

namespace {

// The record's own root name wins, and an empty one falls back to the name of the owning class.
// The pointer belongs to the field table, so it must not outlive that.
const char* RootName(const Fields& fields) {
    const char* own = fields.GetXmlForm().root;
    return *own != '\0' ? own : fields.Owner().c_str();
}

// How an item is called in the element of its list.
std::string ItemName(const FieldType& type) {
    switch (type.kind) {
        case FieldKind::Bool:
            return "boolean";
        case FieldKind::Int32:
            return "int";
        case FieldKind::Int64:
            return "long";
        case FieldKind::Float:
            return "float";
        case FieldKind::Double:
            return "double";
        case FieldKind::Text:
            return "string";
        case FieldKind::Record:
            return type.record->fields().Owner();
        default:
            return PlainClassName(type.type);
    }
}

// Appends to the node it is given, in the order of the field table. Lists are sorted out first,
// because they choose their shape themselves. Among the rest, only values that can be written as
// text become attributes, so a nested record is an element in either form.
class Writer {
  public:
    void Record(const Fields& fields, void* record, pugi::xml_node node) {
        for (const auto& field : fields) {
            void* place = field.In(record);
            if (field.type.kind == FieldKind::List)
                List(field, place, node, fields.GetXmlForm().attributes);
            else if (HasText(field.type) && fields.GetXmlForm().attributes)
                Attribute(field, place, node);
            else
                Element(field.type, place, node, field.key);
        }
    }

  private:
    static bool IsMissing(const FieldType& type, const void* place) {
        // The kind is tested first, since the cast holds only for a Text.
        return type.kind == FieldKind::Text && static_cast<const Text*>(place)->IsMissing();
    }

    void Attribute(const Field& field, void* place, pugi::xml_node node) {
        if (IsMissing(field.type, place)) return;
        node.append_attribute(field.key.c_str()) = TextOf(field.type, place).c_str();
    }

    void Element(const FieldType& type, void* place, pugi::xml_node parent, const std::string& name) {
        if (type.kind == FieldKind::Record) {
            void* record = type.record->find(place);
            // A record that is not there leaves no element behind.
            if (record != nullptr) Record(type.record->fields(), record, parent.append_child(name.c_str()));
        } else if (!IsMissing(type, place)) {
            parent.append_child(name.c_str()).text() = TextOf(type, place).c_str();
        }
    }

    // A list takes one of three shapes. In a record with attributes, simple values share one
    // attribute, as in "1 2 3", and other items are elements named after the field, directly in
    // the node. In a record without them, the items stand in an element of the field's name.
    void List(const Field& field, void* list, pugi::xml_node node, bool ownerHasAttributes) {
        const auto& item = field.type.list->item();
        size_t count = field.type.list->count(list);
        if (ownerHasAttributes && HasText(item)) {
            std::vector<std::string> texts;
            for (size_t i = 0; i < count; ++i) texts.push_back(TextOf(item, field.type.list->at(list, i)));
            // The blank is the separator, so a text item that contains one is read back as several
            // items. An empty list gets no attribute.
            if (count > 0) node.append_attribute(field.key.c_str()) = Join(texts, " ").c_str();
            return;
        }
        // Without attributes the enclosing element is written even for an empty list, which lets
        // the reader tell an empty list from one left out.
        auto parent = ownerHasAttributes ? node : node.append_child(field.key.c_str());
        auto name = ownerHasAttributes ? field.key : ItemName(item);
        for (size_t i = 0; i < count; ++i) {
            void* place = field.type.list->at(list, i);
            if (IsMissing(item, place))
                parent.append_child(name.c_str());  // the others keep their places
            else
                Element(item, place, parent, name);
        }
    }
};

// Looks up each field in the document rather than the other way round, so elements that match no
// field are ignored and their order does not matter.
class Reader {
  public:
    void Record(const Fields& fields, void* record, pugi::xml_node node) {
        // Bounds the recursion, so that a deeply nested document ends in an error and not in a
        // stack overflow. The count is not taken back when an error is thrown, which is fine as
        // each ReadXml starts with a new Reader.
        if (++depth_ > 512) throw FormatError("nested too deeply");
        for (const auto& field : fields) {
            void* place = field.In(record);
            if (field.type.kind == FieldKind::List) {
                List(field, place, node, fields.GetXmlForm().attributes);
            } else if (auto attribute = node.attribute(field.key.c_str())) {
                // The form of the record is not asked here: a simple field may come as an
                // attribute or as a child, and the attribute wins if both are there.
                Word(attribute.value(), field.type, place, field.key);
            } else if (auto child = node.child(field.key.c_str())) {
                Element(child, field.type, place);
            }
        }
        --depth_;
    }

  private:
    static void Word(std::string_view text, const FieldType& type, void* place, const std::string& name) {
        if (!ReadText(text, type, place)) throw FormatError(name + " cannot be \"" + std::string(text) + '"');
    }

    // Joins the node's own pieces of text, since comments, CDATA or child elements can split it.
    // Text inside child elements is not included.
    static std::string TextIn(pugi::xml_node node) {
        std::string text;
        for (auto part : node) {
            if (part.type() == pugi::node_pcdata || part.type() == pugi::node_cdata) text += part.value();
        }
        return text;
    }

    void Element(pugi::xml_node node, const FieldType& type, void* place) {
        if (type.kind == FieldKind::Record)
            Record(type.record->fields(), type.record->make(place), node);
        else
            Word(TextIn(node), type, place, node.name());
    }

    void List(const Field& field, void* list, pugi::xml_node node, bool ownerHasAttributes) {
        const auto& access = *field.type.list;
        if (auto attribute = node.attribute(field.key.c_str())) {
            access.clear(list);
            for (const auto& word : Split(attribute.value(), " ")) {
                // Split leaves empty pieces where blanks follow each other; they are no items.
                if (!word.empty()) Word(word, access.item(), access.append(list), field.key);
            }
            return;
        }
        auto first = node.child(field.key.c_str());
        if (!first) return;
        // Cleared only now that the list is known to be in the document, so a list left out keeps
        // its defaults and one that is present replaces them instead of adding to them.
        access.clear(list);
        // With attributes, the first match only proves that there are items, which are its
        // siblings in the same node. Otherwise it is the enclosing element, and a second one of
        // that name is not read.
        auto parent = ownerHasAttributes ? node : first;
        auto name = ownerHasAttributes ? field.key : ItemName(access.item());
        for (auto item : parent.children(name.c_str())) Element(item, access.item(), access.append(list));
    }

    int depth_ = 0;
};

struct StringWriter : pugi::xml_writer {
    // pugixml may hand over the output in several portions, so each is appended.
    void write(const void* data, size_t size) override { text.append(static_cast<const char*>(data), size); }
    std::string text;
};

}  // namespace

std::string WriteXml(const Fields& fields, const void* record, XmlLayout layout) {
    pugi::xml_document document;
    if (layout == XmlLayout::File) {
        // The declaration has to be added before the root, as it must stand first in the document.
        auto declaration = document.append_child(pugi::node_declaration);
        declaration.append_attribute("version") = "1.0";
        declaration.append_attribute("encoding") = "utf-8";
    }
    // The field table has one way to a place, for reading and writing; nothing is changed here.
    Writer().Record(fields, const_cast<void*>(record), document.append_child(RootName(fields)));
    StringWriter writer;
    // pugixml adds a declaration by itself where the document has none, so the compact form has to
    // switch that off.
    auto flags =
        layout == XmlLayout::File ? pugi::format_indent : pugi::format_raw | pugi::format_no_declaration;
    document.save(writer, "  ", flags, pugi::encoding_utf8);
    // A member is not moved implicitly on return, so the move is spelled out to save a copy.
    return std::move(writer.text);
}

void ReadXml(std::string_view xml, const Fields& fields, void* record) {
    pugi::xml_document document;
    // The extra flag keeps a text that consists only of blanks if it is the sole content of its
    // element. Blanks used for indentation between elements are still dropped.
    auto parsed =
        document.load_buffer(xml.data(), xml.size(), pugi::parse_default | pugi::parse_ws_pcdata_single);
    if (!parsed)
        throw FormatError(std::string(parsed.description()) + " at byte " + std::to_string(parsed.offset));
    auto root = document.document_element();
    // Compared before the Reader starts, so a document of another kind leaves the record
    // untouched.
    if (std::string_view(root.name()) != RootName(fields)) {
        throw FormatError("wanted <" + std::string(RootName(fields)) + ">, got <" + root.name() + ">");
    }
    Reader().Record(fields, record, root);
}

}  // namespace Vellmoor
