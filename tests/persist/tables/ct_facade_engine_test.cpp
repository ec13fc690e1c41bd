/*
 * Binds a game's helper to the tables and checks that every source it offers reaches the store.
 * SwordWorkshop offers four: a stream, a packed file for a tag, and a design mode with and without
 * a tag. Each gives one sword with a key of its own, so the key found afterwards tells which
 * source was used. ColdBind has to come before the store is loaded, and the log has to be set
 * before ColdBind.
 */
#include "persist/tables/ct_facade_engine.h"

#include <gtest/gtest.h>

#include <sstream>

#include "persist/tables/bean_node_map.h"
#include "persist/tables/sample_tables.h"
#include "util/container/kt_utils.h"

namespace Vellmoor {
namespace {

// A game whose tables are still being written.
struct SwordWorkshop : DefaultInitHelper {
    std::vector<RowType> ProtoBufTypes() const override {
        return {RowType::Of<BowTable>(), RowType::Of<SwordTable>()};
    }
    // This is the short name under which BeanNodeMap finds the class after binding.
    std::vector<TypeNode> XMLBeanMaps() const override { return {{"sword", RowType::Of<SwordTable>()}}; }
    std::function<std::unique_ptr<std::istream>()> LoadConfigTableDataAsStream() const override {
        return [] {
            return std::make_unique<std::istringstream>(CTProtoBufTools::Serialize(Swords({Sword("a")})));
        };
    }
    std::function<std::optional<std::string>(const std::string&)> LoadConfigTableDataV2() const override {
        return
            [](const std::string& tag) { return Packed(CTProtoBufTools::Serialize(Swords({Sword(tag)}))); };
    }
    std::function<void(BeanDict&)> ResourceManagerLoadDesignModeDelegate() const override {
        return [](BeanDict& tables) { tables = Swords({Sword("draft")}); };
    }
    std::function<void(const std::string&, BeanDict&)> ResourceManagerLoadDesignModeDelegateV2()
        const override {
        return [](const std::string& tag, BeanDict& tables) { tables = Swords({Sword("draft of " + tag)}); };
    }
};

class BoundTables : public testing::Test, protected TableFixture {};

TEST_F(BoundTables, AreFilledInEveryWayThatTheGameOffers) {
    // Binding is refused until SetLogImpls has been called; an empty set is enough.
    EXPECT_THROW(CTFacadeEngine::ColdBind(std::make_shared<SwordWorkshop>()), Error);
    KTUtils::SetLogImpls({});
    CTFacadeEngine::ColdBind(std::make_shared<SwordWorkshop>());
    EXPECT_EQ(BeanNodeMap::Get("sword").name, "Vellmoor.SwordTable");
    auto& store = ConfigTable::Instance();
    // Without V2Mode the store takes the stream, the only source that gives a row "a".
    EXPECT_EQ(store.InitSync(), LoadStatus::OK);
    EXPECT_TRUE(ConfigTable::Has<SwordTable>("a"));
    // Design mode works on a store that is loaded already and puts its own tables in.
    store.LoadDesignMode();
    EXPECT_TRUE(ConfigTable::Has<SwordTable>("draft"));

    // Must be set before loading: it makes the store ask the source that takes a tag.
    store.V2Mode = true;
    EXPECT_EQ(store.ForceReSync("north"), LoadStatus::OK);
    EXPECT_TRUE(ConfigTable::Has<SwordTable>("north"));
    store.LoadDesignModeV2("south");
    EXPECT_TRUE(ConfigTable::Has<SwordTable>("draft of south"));
    // Bound names are shared by the whole process, so the next test must not find them.
    BeanNodeMap::Reset();
}

}  // namespace
}  // namespace Vellmoor
