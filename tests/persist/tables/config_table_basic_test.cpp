/*
 * Follows the loading of the tables through its stages: reading the file, unpacking, deserialising
 * and binding the rows. Whichever stage fails, the store must end as inited with a status that
 * names the stage, since others wait for that end. The tests start loading at once, on another
 * thread, as a routine and from a stream, and also let a host fill the tables itself. TableFixture
 * provides a new store for each of them.
 */
#include "persist/tables/config_table_basic.h"

#include <gmock/gmock.h>

#include <sstream>
#include <thread>

#include "engine/loop/application.h"
#include "persist/tables/sample_tables.h"
#include "util/json/logged_lines.h"

namespace Vellmoor {
namespace {

class TableLoading : public testing::Test, protected TableFixture {
  protected:
    // Base classes are built before members, so the fixture has already cleared the process and
    // this refers to the new store.
    ConfigTableBasic& store_ = ConfigTable::Instance();
};

TEST_F(TableLoading, EndsWithAStatusWhateverTheFileHolds) {
    auto content = CTProtoBufTools::Serialize(Swords({Sword("a"), Sword("b")}));
    auto whole = Packed(content);
    struct Case {
        const char* what;
        // Without a value there is no file at all, which differs from a file with nothing in it.
        std::optional<std::string> file;
        LoadStatus status;
    };
    // The cases go one stage further at a time. Half a pack can't be unpacked, while half the
    // content in a whole pack gets through unpacking and fails after it. The row named 断剑 is read
    // well and throws in InitBind.
    for (const auto& [what, file, status] : std::vector<Case>{
             {"no file", std::nullopt, LoadStatus::NULL_DATA},
             {"no pack", content, LoadStatus::UNPACK_ERROR},
             {"half a pack", whole.substr(0, whole.size() / 2), LoadStatus::UNPACK_ERROR},
             {"half the content", Packed(content.substr(0, content.size() / 2)),
              LoadStatus::DESERILATION_ERROR},
             {"no content", Packed(""), LoadStatus::DESERILATION_ERROR},
             {"a row that fails", Packed(CTProtoBufTools::Serialize(Swords({Sword("a", "断剑")}))),
              LoadStatus::INITBIND_ERROR},
             {"all well", whole, LoadStatus::OK},
         }) {
        SCOPED_TRACE(what);
        LoggedLines log;
        EXPECT_EQ(LoadFile(file), status);
        // Inited means that loading has ended, not that it went well; only the status tells that.
        EXPECT_TRUE(store_.IsInited());
        EXPECT_FALSE(log.Take().empty());
    }
}

TEST_F(TableLoading, EndsWhenTheFileCannotBeRead) {
    store_.DoLoadData = []() -> std::optional<std::string> { throw Error("the disk is gone"); };
    LoggedLines log;
    store_.StartInitAsync();
    // There is no waiting before this check: when the reading throws, the store has ended by the
    // time StartInitAsync returns.
    EXPECT_TRUE(store_.IsInited());
    // An exception gives the same status as a missing file, and its message is found only in the
    // log.
    EXPECT_EQ(store_.Status(), LoadStatus::NULL_DATA);
    EXPECT_THAT(log.Take(), testing::Contains(testing::HasSubstr("the disk is gone")));
}

TEST_F(TableLoading, HappensOnce) {
    ASSERT_EQ(Load(Swords({Sword("a")})), LoadStatus::OK);
    LoggedLines log;
    // A second start loads nothing: it logs a message and gives the status of the first.
    EXPECT_EQ(store_.InitSync(), LoadStatus::OK);
    store_.StartInitAsync();
    EXPECT_THAT(log.Take(), testing::Each(testing::HasSubstr("ResourceManager已经初始化完成，不能重入。")));
    EXPECT_EQ(store_.VerboseInfo(), "总共[1] 个类，[1]个Pojo。");
}

TEST_F(TableLoading, GoesOnBesideTheMainThread) {
    std::vector<Shared<BaseBean>> swords;
    for (int i = 0; i < 2000; ++i) swords.push_back(Sword(std::to_string(i), "青锋", i));
    // The file is packed before loading starts, so the other thread only has to unpack and read
    // it.
    store_.DoLoadData = [file = Packed(CTProtoBufTools::Serialize(Swords(swords)))] { return file; };
    store_.StartInitAsync();
    while (!store_.IsInited()) {  // whoever looks meanwhile finds nothing or an error, never half a table
        try {
            // Before the end, Get may give an empty reference or throw, and the loop accepts both.
            // A row that is found must be complete.
            if (auto sword = ConfigTable::Get<SwordTable>(1999)) EXPECT_EQ(sword->sharpness, 1999);
        } catch (const Error&) {
        }
    }
    EXPECT_EQ(store_.Status(), LoadStatus::OK);
    EXPECT_EQ(ConfigTable::GetAll<SwordTable>().size(), 2000);
}

TEST_F(TableLoading, CanBeWaitedFor) {
    engine::Loop loop(std::make_unique<engine::Application>());
    // Waiting before anything was started is an error of the routine, and its callback must not
    // run.
    EXPECT_TRUE(engine::StartRoutine(store_.WaitForAsyncInit([](LoadStatus) { FAIL(); })).Error());

    auto file = Packed(CTProtoBufTools::Serialize(Swords({Sword("a")})));
    store_.DoLoadData = [file] { return file.substr(0, file.size() / 2); };
    store_.StartInitAsync();
    std::optional<LoadStatus> result;
    // The callback writes to result, which therefore has to live until the routine is done. The
    // frames run below move the routine on.
    engine::StartRoutine(store_.WaitForAsyncInit([&](LoadStatus status) { result = status; }));
    while (!result) loop.RunFrame(0.01f);
    EXPECT_EQ(result, LoadStatus::UNPACK_ERROR);
}

TEST_F(TableLoading, ReadsStreamsWithoutAPack) {
    // The stream carries the serialised tables as they are, neither zipped nor encrypted, unlike
    // DoLoadData.
    store_.DoLoadDataAsStream = [] {
        return std::make_unique<std::istringstream>(CTProtoBufTools::Serialize(Swords({Sword("a")})));
    };
    EXPECT_EQ(store_.InitSync(), LoadStatus::OK);
    EXPECT_TRUE(ConfigTable::Has<SwordTable>("a"));
}

TEST_F(TableLoading, LeavesTheTablesToAHostThatEditsThem) {
    // Without a delegate there is nobody to fill the tables, so this throws.
    EXPECT_THROW(store_.LoadDesignMode(), Error);
    store_.LoadDesignModeDelegate = [](BeanDict& tables) { tables = Swords({Sword("草稿")}); };
    store_.LoadDesignMode();
    EXPECT_TRUE(store_.IsInited());
    EXPECT_TRUE(ConfigTable::Has<SwordTable>("草稿"));
}

}  // namespace
}  // namespace Vellmoor
