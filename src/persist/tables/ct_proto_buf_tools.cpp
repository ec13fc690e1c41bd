/*
 * Turns tables into nested messages and back. From the outside in there is an entry for each table
 * with its name and row entries, an entry for each row with its key and row message, and in that
 * message one field whose number is the row's class and whose content is the columns.
 * DirectProtoBufTools handles the columns, this code the levels above. Reset has to run first,
 * with the classes in the same order for writer and reader, because the numbers come from the
 * schema it builds.
 */
#include "persist/tables/ct_proto_buf_tools.h"

#include <protozero/pbf_reader.hpp>
#include <protozero/pbf_writer.hpp>

#include "base/process_wide.h"
#include "util/pack/direct_proto_buf_tools.h"

namespace Vellmoor {

namespace {

using protozero::pbf_reader;
using protozero::pbf_writer;

// A map is a list of entries, each with its key and its value: so it is with the tables, and with each
// table's rows.
constexpr protozero::pbf_tag_type mapEntry = 1, entryKey = 1, entryValue = 2;

// The classes of rows by their numbers, from 1 on.
struct Schema {
    // The class with number n stands at index n - 1: the first one has number 1 and is types[0].
    std::vector<RowType> types;
    std::unordered_map<std::type_index, uint32_t> numbers;
};

Schema& CurrentSchema() {
    return ProcessWide<Schema>();
}

uint32_t NumberOf(const BaseBean& row) {
    const auto& numbers = CurrentSchema().numbers;
    // Goes by the actual class of the row, so a class derived from a listed one needs its own
    // place in the list.
    auto found = numbers.find(typeid(row));
    if (found == numbers.end()) throw Error(FullClassName(typeid(row)) + " is no class of rows");
    return found->second;
}

// Above the columns there are only texts and messages; a file of another version may have numbers there.
protozero::data_view Content(pbf_reader& message) {
    if (!message.has_wire_type(protozero::pbf_wire_type::length_delimited))
        throw FormatError("a member of another type than expected");
    return message.get_view();
}

Shared<BaseBean> ReadRow(pbf_reader message) {
    const auto& types = CurrentSchema().types;
    // Keeps the index below within the list: with 12 classes, number 12 reads types[11] and number
    // 13 is refused. An empty message has no class and is refused too.
    if (!message.next() || message.tag() > types.size()) throw FormatError("a row of an unknown class");
    const auto& type = types[message.tag() - 1];
    auto row = type.make();
    auto columns = Content(message);
    DirectProtoBufTools::Deserialize({columns.data(), columns.size()}, type.fields(), row.Get());
    return row;
}

void ReadEntry(pbf_reader message, BeanTable& table) {
    std::string rowKey;
    Shared<BaseBean> row;
    // Key and row may come in either order, so the row is added only after the whole entry is
    // read. A repeated field replaces the one before, and unknown fields are skipped.
    while (message.next()) {
        switch (message.tag()) {
            case entryKey:
                rowKey = std::string(Content(message));
                break;
            case entryValue:
                row = ReadRow(pbf_reader(Content(message)));
                break;
            default:
                message.skip();
        }
    }
    if (!row) throw FormatError("no row for the key " + rowKey);
    table.Add(std::move(rowKey), std::move(row));
}

void ReadTable(pbf_reader message, BeanDict& tables) {
    std::string typeName;
    BeanTable table;
    while (message.next()) {
        switch (message.tag()) {
            case entryKey:
                typeName = std::string(Content(message));
                break;
            case entryValue:
                // This field repeats, once for each row, since Serialize writes the rows straight
                // into the table's entry.
                ReadEntry(pbf_reader(Content(message)), table);
                break;
            default:
                message.skip();
        }
    }
    // A table without rows is added as well, so its name is still known.
    tables.Add(std::move(typeName), std::move(table));
}

// Whatever goes wrong inside, the caller learns what to do about it.
template <class Read>
auto ReadOrAdvise(const char* advice, Read&& read) {
    try {
        return read();
    } catch (const std::exception& error) {
        // The text joins the advice and the cause, and the original exception stays nested inside
        // for whoever unwraps it.
        std::throw_with_nested(FormatError(std::string(advice) + " " + error.what()));
    }
}

}  // namespace

void CTProtoBufTools::Reset(const std::vector<RowType>& types) {
    Schema schema;
    for (const auto& type : types) {
        // Such a record takes no number: for a row class, a record and another row class, the
        // second row class gets number 2.
        if (type.make == nullptr) continue;  // stands only inside of rows
        schema.types.push_back(type);
        schema.numbers[type.type] = static_cast<uint32_t>(schema.types.size());
    }
    // The schema is built aside and swapped in whole, so an exception while building leaves the
    // former one in use.
    CurrentSchema() = std::move(schema);
}

std::string CTProtoBufTools::Serialize(const BeanDict& tables) {
    std::string message;
    pbf_writer whole(message);
    for (const auto& [typeName, table] : tables) {
        pbf_writer entry(whole, mapEntry);
        entry.add_string(entryKey, typeName);
        for (const auto& [rowKey, row] : table) {
            // A nested writer fills in its length when it is destroyed, so rowEntry must end
            // before entry is written to again. The loop bodies see to that.
            pbf_writer rowEntry(entry, entryValue);
            rowEntry.add_string(entryKey, rowKey);
            rowEntry.add_message(entryValue, Serialize(*row));
        }
    }
    return message;
}

std::string CTProtoBufTools::Serialize(const BaseBean& row) {
    std::string message;
    pbf_writer(message).add_message(NumberOf(row),
                                    DirectProtoBufTools::Serialize(TypeOf(row).fields(), &row));
    return message;
}

const RowType& CTProtoBufTools::TypeOf(const BaseBean& row) {
    // NumberOf throws for an unlisted class, so the index is valid here. The reference holds until
    // the next Reset.
    return CurrentSchema().types[NumberOf(row) - 1];
}

std::optional<BeanDict> CTProtoBufTools::DeserializeBeanDict(std::string_view message) {
    if (message.empty()) return std::nullopt;
    return ReadOrAdvise("反序列化配置表异常。请运行[Tools♥/Gendata(重载XLS)]后再启动程序。", [&] {
        // Starts with an empty set, so a message without table entries gives no tables, which
        // differs from the nothing returned for an empty message.
        std::optional<BeanDict> tables(std::in_place);
        for (pbf_reader whole(message.data(), message.size()); whole.next();) {
            if (whole.tag() == mapEntry)
                ReadTable(pbf_reader(Content(whole)), *tables);
            else
                whole.skip();
        }
        return tables;
    });
}

BeanTable CTProtoBufTools::DeserializeBeans(std::string_view message) {
    return ReadOrAdvise("反序列化BaseBean异常。请运行[Tools♥/Gendata(重载XLS)]后再启动程序。", [&] {
        BeanTable table;
        for (pbf_reader whole(message.data(), message.size()); whole.next();) {
            // Rows stand under field 1 here, but under field 2 inside a table's entry, so the
            // content of such an entry can't be passed in. An empty message gives an empty table.
            if (whole.tag() == mapEntry)
                ReadEntry(pbf_reader(Content(whole)), table);
            else
                whole.skip();
        }
        return table;
    });
}

}  // namespace Vellmoor
