#include "util/pack/direct_proto_buf_tools.h"

#include <protozero/pbf_reader.hpp>
#include <protozero/pbf_writer.hpp>

#include "base/errors.h"

namespace Vellmoor {

namespace {

using protozero::pbf_reader;
using protozero::pbf_wire_type;
using protozero::pbf_writer;

constexpr int deepestRecord = 64;

template <class T>
const T& As(const void* place) {
    return *static_cast<const T*>(place);
}

[[noreturn]] void Refuse(const FieldType& type) {
    throw Error("a field of type " + PlainClassName(type.type) + " has no place in a message");
}

void WriteField(pbf_writer& message, protozero::pbf_tag_type number, const FieldType& type,
                const void* place);

// A missing text in a list is written as an empty one, so that the others keep their places.
void WriteItem(pbf_writer& message, protozero::pbf_tag_type number, const FieldType& type,
               const void* place) {
    if (type.kind == FieldKind::Text) return message.add_string(number, As<Text>(place));
    WriteField(message, number, type, place);
}

void WriteField(pbf_writer& message, protozero::pbf_tag_type number, const FieldType& type,
                const void* place) {
    switch (type.kind) {
        case FieldKind::Bool:
            return message.add_bool(number, As<bool>(place));
        case FieldKind::Int32:
        case FieldKind::Enum:
            return message.add_int32(number, As<int32_t>(place));
        case FieldKind::Int64:
            return message.add_int64(number, As<int64_t>(place));
        case FieldKind::Float:
            return message.add_float(number, As<float>(place));
        case FieldKind::Double:
            return message.add_double(number, As<double>(place));
        case FieldKind::Text:
            if (!As<Text>(place).IsMissing()) message.add_string(number, As<Text>(place));
            return;
        case FieldKind::List:
            for (size_t i = 0; i < type.list->count(place); ++i) {
                WriteItem(message, number, type.list->item(), type.list->at(const_cast<void*>(place), i));
            }
            return;
        case FieldKind::Record:
            if (const void* record = type.record->find(const_cast<void*>(place))) {
                message.add_message(number, DirectProtoBufTools::Serialize(type.record->fields(), record));
            }
            return;
        case FieldKind::Word:
        case FieldKind::Link:
            Refuse(type);
    }
}

void ReadRecord(pbf_reader message, const Fields& fields, void* record, int depth);

pbf_wire_type WireTypeOf(FieldKind kind) {
    switch (kind) {
        case FieldKind::Float:
            return pbf_wire_type::fixed32;
        case FieldKind::Double:
            return pbf_wire_type::fixed64;
        case FieldKind::Text:
        case FieldKind::Record:
            return pbf_wire_type::length_delimited;
        default:
            return pbf_wire_type::varint;
    }
}

void ReadField(pbf_reader& message, const FieldType& type, void* place, int depth) {
    if (type.kind == FieldKind::List)
        return ReadField(message, type.list->item(), type.list->append(place), depth);
    if (!message.has_wire_type(WireTypeOf(type.kind)))
        throw FormatError("a member of another type than expected");
    switch (type.kind) {
        case FieldKind::Bool:
            *static_cast<bool*>(place) = message.get_uint64() != 0;
            return;
        case FieldKind::Int32:
        case FieldKind::Enum:
            *static_cast<int32_t*>(place) = message.get_int32();
            return;
        case FieldKind::Int64:
            *static_cast<int64_t*>(place) = message.get_int64();
            return;
        case FieldKind::Float:
            *static_cast<float*>(place) = message.get_float();
            return;
        case FieldKind::Double:
            *static_cast<double*>(place) = message.get_double();
            return;
        case FieldKind::Text:
            *static_cast<Text*>(place) = message.get_string();
            return;
        case FieldKind::Record:
            return ReadRecord(message.get_message(), type.record->fields(), type.record->make(place),
                              depth + 1);
        default:
            Refuse(type);
    }
}

void ReadRecord(pbf_reader message, const Fields& fields, void* record, int depth) {
    if (depth > deepestRecord) throw FormatError("records inside of records without end");
    while (message.next()) {
        if (message.tag() > fields.Count()) {
            message.skip();
            continue;
        }
        const Field& field = fields.begin()[message.tag() - 1];
        ReadField(message, field.type, field.In(record), depth);
    }
}

}  // namespace

std::string DirectProtoBufTools::Serialize(const Fields& fields, const void* record) {
    std::string bytes;
    pbf_writer message(bytes);
    protozero::pbf_tag_type number = 0;
    for (const Field& field : fields) WriteField(message, ++number, field.type, field.In(record));
    return bytes;
}

void DirectProtoBufTools::Deserialize(std::string_view bytes, const Fields& fields, void* record) {
    try {
        ReadRecord(pbf_reader(bytes.data(), bytes.size()), fields, record, 1);
    } catch (const protozero::exception& error) {
        throw FormatError(error.what());
    }
}

}  // namespace Vellmoor
