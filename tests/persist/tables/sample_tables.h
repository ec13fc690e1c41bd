// Two small tables, and what a test needs to load them.
#pragma once

#include "base/process_wide.h"
#include "persist/tables/config_table.h"
#include "persist/tables/config_table_basic.h"
#include "persist/tables/ct_proto_buf_tools.h"
#include "util/pack/kt_pack_tool.h"
#include "util/pack/tdes.h"

namespace Vellmoor {

// Provides two row classes, helpers that build and pack tables, and a fixture that loads them into
// a cleared process. Sword makes rows, Swords puts them in a table, and Load serialises and packs
// that before the store reads it back. A row named 断剑 can be built and written like the others,
// and fails only when it is bound.
class SwordTable : public KeyedPojo {
  public:
    FIELD(Text, name);
    FIELD(int32_t, sharpness);

    void InitBind() override {
        if (name == "断剑") throw Error("broken");
    }
};

class BowTable : public KeyedPojo {
  public:
    // Stored under this name alone, while SwordTable is stored with its namespace.
    static constexpr const char* storedName = "BowTable";
};

inline Shared<BaseBean> Sword(const std::string& key, const std::string& name = "", int32_t sharpness = 0) {
    auto sword = MakeShared<SwordTable>();
    sword->key = key;
    sword->name = name;
    sword->sharpness = sharpness;
    return sword;
}

inline BeanDict Swords(const std::vector<Shared<BaseBean>>& swords) {
    BeanDict tables;
    auto& table = tables.Add("Vellmoor.SwordTable", {});
    for (const auto& sword : swords) table.Add(sword->PK(), sword);
    return tables;
}

inline std::string Packed(std::string_view content) {
    // Zipped first and encrypted after, since encrypted bytes hardly shrink. The key must have
    // been set before.
    return KTPackTool::EasyDes(KTPackTool::IonicZip(content));
}

// A new store for each test, with the tables and the key of the packs set.
struct TableFixture {
    TableFixture() {
        // Comes first, so that the key and the row types set below are not cleared again.
        ClearProcessWide();
        TDES::LocalInstance().Init("wuxia-key");
        CTProtoBufTools::Reset({RowType::Of<BowTable>(), RowType::Of<SwordTable>()});
    }
    ~TableFixture() { ClearProcessWide(); }

    LoadStatus Load(const BeanDict& tables) { return LoadFile(Packed(CTProtoBufTools::Serialize(tables))); }
    LoadStatus LoadFile(std::optional<std::string> file) {
        // The function holds its own copy of the file, because it stays in the store after this
        // call returns.
        ConfigTable::Instance().DoLoadData = [file] { return file; };
        // Loads even if the store is inited, so one test can load twice; InitSync would keep the
        // first tables.
        return ConfigTable::Instance().ForceReSync();
    }
};

}  // namespace Vellmoor
