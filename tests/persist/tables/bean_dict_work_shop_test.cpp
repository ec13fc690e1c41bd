/*
 * Writes small sets of tables to a temporary file through BeanDictWorkShop and compares the bytes
 * or text with what is expected. Sorted output must not depend on the order in which rows were
 * added, while plain output keeps that order. The last test turns to BeanNodeMap, which ties short
 * names to row classes in both directions.
 */
#include "persist/tables/bean_dict_work_shop.h"

#include <gtest/gtest.h>

#include <filesystem>

#include "persist/tables/bean_node_map.h"
#include "persist/tables/sample_tables.h"
#include "util/common/string_ext_files.h"

namespace Vellmoor {
namespace {

class TableWriting : public testing::Test, protected TableFixture {
  protected:
    std::string Written(const std::function<void(const std::string& file)>& write) {
        // The process id keeps test programs that run side by side apart. Within one process the
        // path is always the same, so calls must not overlap.
        auto file = std::filesystem::temp_directory_path() / ("vellmoor-tables-" + std::to_string(getpid()));
        write(file);
        auto text = StringExt::ReadAllBytes(file);
        std::filesystem::remove(file);
        return text;
    }
};

TEST_F(TableWriting, GivesTheSameFileForTheSameRows) {
    auto there = Swords({Sword("a", "", -1), Sword("b", "青锋")});
    auto back = Swords({Sword("b", "青锋"), Sword("a", "", -1)});
    auto sorted = [&](const BeanDict& tables) {
        return Written([&](auto& file) { BeanDictWorkShop::Wrap(tables).SaveSortedBin(file); });
    };
    EXPECT_EQ(sorted(there), sorted(back));
    // The rows of there were added as a, b, which is already sorted, so plain saving gives the
    // same bytes. The rows of back were added as b, a and differ.
    EXPECT_EQ(sorted(there), Written([&](auto& file) { BeanDictWorkShop::Wrap(there).SaveBin(file); }));
    EXPECT_NE(sorted(back), Written([&](auto& file) { BeanDictWorkShop::Wrap(back).SaveBin(file); }));
}

TEST_F(TableWriting, ListsItsRows) {
    auto tables = Swords({Sword("b"), Sword("a", "青锋", 1)});
    tables.Add("BowTable", {});
    auto shop = BeanDictWorkShop::Wrap(tables);
    // Wrapping tables does not load them into ConfigTable, so reading a row is still an error.
    EXPECT_THROW(ConfigTable::Get<SwordTable>("a"), Error);
    EXPECT_EQ(Written([&](auto& file) { shop.SortSaveSummary(file); }),
              "BowTable : 0\nVellmoor.SwordTable : 2\n");
    EXPECT_EQ(Written([&](auto& file) { shop.SortSaveTXT(file, true); }),
              "Vellmoor.SwordTable\ta\r\n<SwordTable key=\"a\" name=\"青锋\" sharpness=\"1\"/>\r\n"
              "Vellmoor.SwordTable\tb\r\n<SwordTable key=\"b\" name=\"\" sharpness=\"0\"/>\r\n");
    // Without XML the row is written as hexadecimal bytes. Class, tab, key and line end take 23
    // characters and six bytes take 17, which makes 40.
    EXPECT_EQ(Written([&](auto& file) { shop.SortSaveTXT(file, false); }).substr(0, 40),
              "Vellmoor.SwordTable\ta\r\n12-0D-0A-01-61-12");

    std::string seen;
    shop.Visit([&](const BaseBean& row, float fraction, size_t index, size_t count) {
        // The index counts from 1, and the fraction is 1 at the last row: a gives "a1/2," and b
        // gives "b2/2.".
        seen += row.PK() + std::to_string(index) + "/" + std::to_string(count) + (fraction == 1 ? "." : ",");
    });
    EXPECT_EQ(seen, "a1/2,b2/2.");
    shop.Dispose();
    EXPECT_FALSE(ConfigTable::Has<SwordTable>("a"));
}

TEST_F(TableWriting, NamesEachClassOnce) {
    BeanNodeMap::ColdBind({{"swordTable", RowType::Of<SwordTable>()}});
    // Names are compared without regard to case and kept in lower case, as the next check shows.
    EXPECT_EQ(BeanNodeMap::Get("SWORDtable").name, "Vellmoor.SwordTable");
    EXPECT_EQ(BeanNodeMap::Get(typeid(SwordTable)), "swordtable");
    // This name is taken already; below, the name is free but the class has one. Either is
    // refused.
    EXPECT_THROW(BeanNodeMap::Bind("SwordTable", RowType::Of<BowTable>()), Error);
    EXPECT_THROW(BeanNodeMap::Bind("sword", RowType::Of<SwordTable>()), Error);
    EXPECT_THROW(BeanNodeMap::Get("bow"), IndexError);
    EXPECT_THROW(BeanNodeMap::Get(typeid(BowTable)), IndexError);
    // The names belong to the whole process, so they are taken back here.
    BeanNodeMap::Reset();
    EXPECT_FALSE(BeanNodeMap::Has("swordtable"));
}

}  // namespace
}  // namespace Vellmoor
