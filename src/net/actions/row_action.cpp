#include "net/actions/row_action.h"

#include "net/wire/net_reader.h"
#include "net/wire/net_writer.h"

namespace Vellmoor {

namespace {

Value ReadValue(NetReader& reader, ActionField::Type type) {
    switch (type) {
        case ActionField::Int:
            return reader.getInt();
        case ActionField::DateTime:
            return reader.getDateTime();
        case ActionField::Text:
            return reader.readString();
    }
    return {};
}

}  // namespace

void RowAction::SendParameter(NetWriter& writer, const ActionParam& param) {
    for (const auto& field : row_.parameters) {
        if (field.type == ActionField::Int) {
            writer.writeInt32(field.name, param.Get<int32_t>(field.name));
        } else {
            writer.writeString(field.name, param.Get<Text>(field.name));
        }
    }
}

ActionResult RowAction::DecodePackage(NetReader& reader) {
    ActionResult result;
    for (const auto& field : row_.reply) result.Set(field.name, ReadValue(reader, field.type));
    return result;
}

}  // namespace Vellmoor
