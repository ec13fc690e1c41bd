/*
 * Loads a few rows and reads them back through ConfigTable by key, by class, as a whole and at
 * random. Reading is forbidden while a RunTimeFrozenChecker freeze is held, and the error has to
 * say which call was made. Rows are shared, so a reader may keep one beyond the next loading.
 */
#include "persist/tables/config_table.h"

#include <gmock/gmock.h>

#include "persist/tables/run_time_frozen_checker.h"
#include "persist/tables/sample_tables.h"

namespace Vellmoor {
namespace {

class Tables : public testing::Test, protected TableFixture {};

TEST_F(Tables, GiveRowsByKey) {
    ASSERT_EQ(Load(Swords({Sword("7", "青锋", 3), Sword("b"), Sword("a")})), LoadStatus::OK);
    EXPECT_EQ(ConfigTable::Get<SwordTable>("7")->name, "青锋");
    // A number is looked up by its decimal text, so 7 finds the row "7".
    EXPECT_EQ(ConfigTable::Get<SwordTable>(7)->sharpness, 3);
    EXPECT_TRUE(ConfigTable::Has<SwordTable>("a"));
    EXPECT_FALSE(ConfigTable::Has<SwordTable>("c"));
    EXPECT_FALSE(ConfigTable::Has<SwordTable>(""));
    EXPECT_FALSE(ConfigTable::Has<BowTable>("a"));  // a table without rows
    // Get itself does not throw for a missing key; it gives an empty reference, and using that
    // throws.
    EXPECT_THROW((void)ConfigTable::Get<SwordTable>("c")->name, EmptyReferenceError);

    std::string keys;
    for (const auto& sword : ConfigTable::GetAll<SwordTable>()) keys += sword->key;
    EXPECT_EQ(keys, "7ba");  // in the order of the file
    EXPECT_TRUE(ConfigTable::GetAll<BowTable>().empty());
}

TEST_F(Tables, GiveNoRowOfAnotherClass) {
    auto tables = Swords({Sword("a")});
    // Add returns the table that was added, so the sword lands in the table of bows. Asked for by
    // name it is found, but the typed Get checks the class and gives nothing.
    tables.Add("BowTable", {}).Add("a", Sword("a"));
    ASSERT_EQ(Load(tables), LoadStatus::OK);
    EXPECT_TRUE(ConfigTable::Get("a", "BowTable"));
    EXPECT_FALSE(ConfigTable::Get<BowTable>("a"));
}

TEST_F(Tables, DrawAnyRow) {
    ASSERT_EQ(Load(Swords({Sword("a"), Sword("b")})), LoadStatus::OK);
    std::set<std::string> drawn;
    // With two equally likely rows, a hundred draws miss one of them with a chance of 2 in 2^100.
    for (int i = 0; i < 100; ++i) drawn.insert(ConfigTable::GetRandom<SwordTable>()->key);
    EXPECT_EQ(drawn.size(), 2);
    // There is no empty answer for a draw, so a table without rows throws.
    EXPECT_THROW(ConfigTable::GetRandom<BowTable>(), IndexError);
}

TEST_F(Tables, CannotBeReadWhileFrozen) {
    ASSERT_EQ(Load(Swords({Sword("a")})), LoadStatus::OK);
    {
        auto outer = RunTimeFrozenChecker::TempFrozen("外");
        // Freezes nest: ending the inner one leaves the outer in force, and the reads below still
        // fail.
        RunTimeFrozenChecker::TempFrozen("内").Dispose();
        try {
            ConfigTable::Get<SwordTable>("a");
            FAIL();
        } catch (const Error& error) {
            EXPECT_THAT(
                error.what(),
                testing::StartsWith("程序编写错误：运行时数据被临时冻结 Get(Vellmoor.SwordTable, a)。 @"));
        }
        EXPECT_THROW(ConfigTable::GetAll<SwordTable>(), Error);
        EXPECT_THROW(ConfigTable::GetRandom<SwordTable>(), Error);
    }
    // The outer freeze ended with its block, so reading works again.
    EXPECT_TRUE(ConfigTable::Has<SwordTable>("a"));
    // There is no freeze left to end. The attempt throws and must not upset the count, so Frozen
    // stays false.
    EXPECT_THROW(RunTimeFrozenChecker::WarmOne(), Error);
    EXPECT_FALSE(RunTimeFrozenChecker::Frozen());
}

TEST_F(Tables, TellWhatWasAskedOfThemWhileFrozen) {
    auto freeze = RunTimeFrozenChecker::TempFrozen("打包");
    // Gives the message without the place of the call, or an empty text if check did not throw,
    // which then matches none of the expected ones.
    auto told = [](auto check) -> std::string {
        try {
            check();
        } catch (const Error& error) {
            return std::string(error.what()).substr(0, std::string_view(error.what()).find(" @"));
        }
        return "";
    };
    using Checker = RunTimeFrozenChecker;
    const std::string begin = "程序编写错误：运行时数据被临时冻结 ";
    EXPECT_EQ(told([] { Checker::CheckIfFrozen("All"); }), begin + "All()。");
    // BowTable has a storedName, so it appears here without a namespace, unlike SwordTable in the
    // test above.
    EXPECT_EQ(told([] { Checker::CheckIfFrozen<BowTable>("All"); }), begin + "All<BowTable> 函数。");
    EXPECT_EQ(told([] { Checker::CheckIfFrozen<BowTable>("Get", 7); }), begin + "Get<BowTable<(7)。");
    EXPECT_EQ(told([] { Checker::CheckIfFrozen<BowTable>("Get", "a"); }), begin + "Get<BowTable>(a) 。");
}

TEST_F(Tables, LeaveRowsToThoseWhoHoldThemWhenLoadedAgain) {
    ASSERT_EQ(Load(Swords({Sword("a", "旧")})), LoadStatus::OK);
    // This shared reference keeps the old row alive when the second loading replaces the tables.
    auto old = ConfigTable::Get<SwordTable>("a");
    ASSERT_EQ(Load(Swords({Sword("a", "新")})), LoadStatus::OK);
    EXPECT_EQ(old->name, "旧");
    EXPECT_EQ(ConfigTable::Get<SwordTable>("a")->name, "新");
}

TEST_F(Tables, ReadSingleRowsFromXml) {
    EXPECT_EQ(BaseBean::Create<SwordTable>(R"(<SwordTable key="a" sharpness="4"/>)")->sharpness, 4);
    // 断剑 is the name that SwordTable::InitBind refuses.
    EXPECT_THROW(BaseBean::Create<SwordTable>(R"(<SwordTable name="断剑"/>)"), Error);
}

}  // namespace
}  // namespace Vellmoor
