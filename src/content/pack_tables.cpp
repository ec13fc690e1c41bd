#include "content/pack_tables.h"

#include <ostream>

#include "content/command_forms.h"
#include "content/command_guide.h"
#include "content/content_tables.h"
#include "engine/platform/files.h"
#include "env/kt_engine_env.h"
#include "game/tables/kt_config_table_init_helper.h"
#include "persist/tables/bean_dict_work_shop.h"
#include "persist/tables/bean_node_map.h"
#include "persist/tables/ct_proto_buf_tools.h"
#include "persist/tables/pack_key.h"
#include "resource/patches/binary_resource_loader.h"
#include "util/pack/kt_pack_tool_ex.h"
#include "util/pack/tdes.h"

namespace Vellmoor {

namespace {

ContentTables Read() {
    KTConfigTableInitHelper game;
    CTProtoBufTools::Reset(game.ProtoBufTypes());
    BeanNodeMap::ColdBind(game.XMLBeanMaps());
    auto content = ReadContentTables(engine::PackageFolder());
    ReadContentSettings(engine::PackageFolder(), content);
    return content;
}

}  // namespace

bool PackTables(std::ostream& output, const ScriptCommands& commands) {
    auto content = Read();
    if (commands.All().Count() > 0) AddFormsOfCommands(content, commands);
    CheckContentTables(content);
    for (const auto& fault : content.faults) output << fault << '\n';
    if (!content.faults.empty()) return false;
    if (!content.warnings.empty())
        output << "to mend: " << content.warnings.size() << "; vellmoor-pack --mend lists them\n";

    TDES::LocalInstance().Init(PackKey());
    std::string name = KTEngineEnv::CEValuesPath;
    BinaryResourceLoader::IsRawDataEx(name);
    auto file = KTEngineEnv::InStreamingAssetsFolder(name), plain = file + ".plain";
    BeanDictWorkShop::Wrap(TablesOf(content)).SaveBin(plain);
    KTPackToolEx::IonicZip_EasyDes(plain, file);
    engine::RemoveFile(plain);
    return true;
}

bool ListWhatToMend(std::ostream& output, const ScriptCommands& commands) {
    auto content = Read();
    if (commands.All().Count() > 0) AddFormsOfCommands(content, commands);
    CheckContentTables(content);
    for (const auto& fault : content.faults) output << fault << '\n';
    for (const auto& [fault, places] : content.warnings) {
        output << fault << '\n';
        for (const auto& place : places) output << "    " << place << '\n';
    }
    return content.faults.empty();
}

bool ListTables(std::ostream& output, std::ostream& faults) {
    auto content = Read();
    for (const auto& fault : content.faults) faults << fault << '\n';
    auto tables = TablesOf(content);
    for (const auto& [node, type] : KTConfigTableInitHelper().XMLBeanMaps()) {
        if (type.make == nullptr) continue;
        const auto& rows = *tables.Find(type.name);
        output << node << ' ' << rows.Count() << '\n';
        for (const auto& [key, row] : rows) output << "    " << key << '\n';
    }
    return content.faults.empty();
}

void ListCommands(std::ostream& output, const ScriptCommands& commands, std::string_view word) {
    ListCommands(output, Read(), commands, word);
}

}  // namespace Vellmoor
