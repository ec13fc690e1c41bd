// A scheduler calls each task when it is due, and survives those that fail.
#include <gtest/gtest.h>

#include "base/process_wide.h"
#include "util/container/container.h"
#include "util/tasks/ticked_task_sceduler_traced.h"

namespace Vellmoor {
namespace {

class TickedTasks : public testing::Test {
  protected:
    void LoopAt(int64_t milliseconds) {
        // The clock counts 10'000 to the millisecond, while tasks give their next time in
        // milliseconds.
        now = milliseconds * 10'000;
        scheduler.OnTick();
    }
    void Register(std::function<bool(int64_t&)> onTick, std::function<bool()> isDirty = nullptr) {
        EXPECT_TRUE(scheduler.Register(std::make_shared<WrappedTickedTask>(onTick, isDirty)));
    }

    int64_t now = 0;
    TickedTaskSceduler scheduler{5, 16, [this] { return now; }};
    std::string calls;
};

TEST_F(TickedTasks, AreCalledWhenDueOrDirty) {
    bool isDirty = false;
    // Times are absolute: after the loop at 10 this task waits for 100, and the other is due by
    // 60. So the loop at 20 calls nobody, 60 gives b, and 70 gives a ahead of its time because it
    // is dirty.
    Register([&](int64_t& next) { return calls += 'a', next = 100, true; }, [&] { return isDirty; });
    Register([&](int64_t& next) { return calls += 'b', next += 50, true; });
    LoopAt(10);
    LoopAt(20);
    EXPECT_EQ(calls, "ab");
    LoopAt(60);
    isDirty = true;
    LoopAt(70);
    EXPECT_EQ(calls, "abba");
}

TEST_F(TickedTasks, LeaveTheOthersInOrderWhenTheyEndOrFail) {
    int loops = 0;
    Register([&](int64_t&) { return calls += '1', false; });
    Register([&](int64_t&) { return calls += '2', true; });
    Register([&](int64_t&) -> bool { throw Error("断了"); });
    Register([&](int64_t&) {
        // Registers once, on the first loop. The newcomer waits for the next loop, so the first
        // gives 124 and the second 245; the 1 is gone because its task returned false.
        if (++loops == 1) Register([&](int64_t&) { return calls += '5', true; });
        return calls += '4', true;
    });
    LoopAt(0);
    EXPECT_EQ(calls, "124");
    LoopAt(0);
    EXPECT_EQ(calls, "124245");
}

TEST_F(TickedTasks, AreRefusedBeyondTheRoomThatThereIs) {
    bool stays = true;
    int called = 0;
    auto task = std::make_shared<WrappedTickedTask>([&](int64_t&) { return ++called, stays; });
    // The same task counts once for each registration, so five fill the scheduler's room of 5. The
    // first loop calls it five times but frees nothing while it returns true.
    for (int i = 0; i < 5; ++i) EXPECT_TRUE(scheduler.Register(task));
    EXPECT_FALSE(scheduler.Register(task));
    LoopAt(0);
    EXPECT_FALSE(scheduler.Register(task));
    EXPECT_EQ(called, 5);
    stays = false;
    LoopAt(0);
    EXPECT_TRUE(scheduler.Register(task));
}

TEST_F(TickedTasks, CanBeWrittenAsRoutines) {
    auto steps = [](std::string& calls) -> TickedRoutine {
        calls += 'x';
        // A yielded number is the time of the next call: x comes at 0, y at 100, and the loops at
        // 50 and 150 do nothing. The throw comes at 200.
        co_yield 100;
        calls += 'y';
        co_yield 200;
        throw Error("断了");
    };
    scheduler.Register(std::make_shared<TickedTaskByRoutine>(steps(calls)));
    for (int64_t time : {0, 50, 100, 150}) LoopAt(time);
    EXPECT_EQ(calls, "xy");
    LoopAt(200);
    for (int i = 0; i < 5; ++i) Register([](int64_t&) { return true; });  // the failed one has made room
}

TEST_F(TickedTasks, ReadTheirInboxes) {
    struct Clerk : AbstractTickedTask<int, std::string> {
        Clerk() : AbstractTickedTask(8, 8) {}
        bool OnTick(int64_t& nextLoop) override {
            while (auto number = MsgQueue<int>().DequeueFromOneThread()) sum += *number;
            while (auto text = MsgQueue<std::string>().DequeueFromOneThread()) letter += *text;
            // Puts the next call off for good as far as time goes, so the later loops reach this
            // task because a message waits in one of its queues.
            nextLoop = INT64_MAX;
            return true;
        }
        int sum = 0;
        std::string letter;
    };
    auto clerk = std::make_shared<Clerk>();
    scheduler.Register(clerk);
    LoopAt(0);
    clerk->MsgQueue<int>().Enqueue(5);
    LoopAt(1);
    clerk->MsgQueue<std::string>().Enqueue("急");
    LoopAt(2);
    EXPECT_EQ(clerk->sum, 5);
    EXPECT_EQ(clerk->letter, "急");
}

TEST_F(TickedTasks, ShareTheThreadWithPostedActions) {
    // Each run posts the action again. The new one has to wait for the next loop, or OnTick
    // wouldn't return, so two loops give pp. The action that throws ahead of it doesn't stop it.
    std::function<void()> again = [&] {
        calls += 'p';
        scheduler.Post(again);
    };
    scheduler.Post([] { throw Error("断了"); });
    scheduler.Post(again);
    LoopAt(0);
    LoopAt(0);
    EXPECT_EQ(calls, "pp");
    EXPECT_EQ(scheduler.ThreadId(), std::this_thread::get_id());
}

TEST(TickedTaskSchedulers, AreEmptyUnlessRegistered) {
    ClearProcessWide();
    EXPECT_FALSE(TickedTaskSchedulers::RedScheduler());
    ContainerBySvc::ColdBind();
    Container::Register<ITickedTaskScheduler>("Red", [] { return MakeShared<TickedTaskSceduler>(4, 4); });
    EXPECT_TRUE(TickedTaskSchedulers::RedScheduler());
    EXPECT_FALSE(TickedTaskSchedulers::BlueScheduler());
    ClearProcessWide();
}

TEST(TickedTaskRunLogs, ShowWhenALoopWasLateOrLong) {
    TickedTaskRunLogs logs;
    EXPECT_EQ(logs.Report(), "");
    logs.Add({.StartTS = 10'000});
    EXPECT_EQ(logs.Report(), "<p>\n</p>\n");
    logs.Add({.StartTS = 70'000, .Cost = 50'000, .Margin = 30'000});
    // Starts 60'000 after the entry before, which is 6.0000 ms. Six sends in 0.5 ms make a speed
    // of 12, and input times count from StartTS: 125'000 - 130'000 is -0.5 ms.
    logs.Add({.StartTS = 130'000,
              .Cost = 10'000,
              .UDPInputCount = 12,
              .UDPInputTSFirst = 125'000,
              .UDPInputTSLast = 135'000,
              .UDPSentCount = 6,
              .UDPSendCost = 5'000});
    EXPECT_EQ(logs.Report(),
              "<p>\n"
              "[3.0000]\t[6.0000] [5.0000]\t\t发[   ]个, 用时[      ], 发速<<   >>\t\t收[    ]个: "
              "[       ,        ] D2 C4\n"
              "[0.0000]\t[6.0000] [1.0000]\t\t发[006]个, 用时[0.5000], 发速<<012>>\t\t收[0012]个: "
              "[-0.5000, +0.5000]\n"
              "</p>\n");
}

TEST(TickedTaskScedulerTraced, TimesItsLoops) {
    int64_t now = 10'000;
    TickedTaskScedulerTraced scheduler(4, 4, [&] { return now; });
    scheduler.Register(std::make_shared<WrappedTickedTask>([&](int64_t&) { return now += 20'000, true; }));
    scheduler.OnTick();
    // The delay is the gap between loops: the first ends at 30'000 and the second starts at
    // 35'000, hence 0.5 ms.
    now += 5'000;
    scheduler.OnTick();
    EXPECT_EQ(scheduler.LastLoopInfo(),
              "Last/Max: [Delay0.5000/0.5000, Cost2.0000/2.0000 UDPCost0.0000/0.0000] 覆盖 0.0 %");
    scheduler.SetEnableTrace(false);
    EXPECT_EQ(scheduler.Last100RunLog(), "TraceDisabled");
}

TEST(BandWidthUsage, SumsUpTheSeconds) {
    int64_t now = 500;
    BandWidthUsage usage([&] { return now; });
    using Sum = BandWidthUsage::CountSize;
    EXPECT_EQ(usage.LastSecondCountSize(), Sum());
    EXPECT_EQ(usage.LastTimeUTC(), SharedG::BirthDay());

    now = 1000;
    for (int i = 0; i < 3; ++i) usage.SetLastSize(100);
    now = 2100;
    usage.SetLastSize(7);
    EXPECT_EQ(usage.LastSecondCountSize(), (Sum{3, 300}));
    // Second 1 is over but not yet in the maximum; its 300 shows up after the next entry, at 4000.
    EXPECT_EQ(usage.MaxSpeed(), 0);
    now = 4000;
    EXPECT_EQ(usage.LastSecondCountSize(), Sum());
    usage.SetLastSize(1);
    EXPECT_EQ(usage.MaxSpeed(), 300);

    for (int i = 0; i < 3; ++i) usage.SetLastSize(INT32_MAX);
    // Three times INT32_MAX is already about 6.4 billion, beyond 32 unsigned bits, so the sum
    // stops at the top instead of wrapping.
    EXPECT_EQ(usage.SizeAll(), UINT32_MAX);
    EXPECT_EQ(usage.CountAll(), 8);
    EXPECT_EQ(usage.Life(), "3.500秒");
}

TEST(BandWidthUsage, GivesOutSecondsOneByOne) {
    int64_t now = 10'000;
    BandWidthUsage usage([&] { return now; }, 3);
    usage.SetLastSize(10);
    now = 12'000;
    usage.SetLastSize(20);
    usage.SetLastSize(10);

    std::array<BWUsageRecord, 5> records;
    EXPECT_EQ(usage.ReadRecord(records), 2u);  // the third isn't over
    EXPECT_EQ(records[0], (BWUsageRecord{10, 1, 10}));
    EXPECT_EQ(records[1], (BWUsageRecord{11, 0, 0}));
    now = 14'500;
    usage.SetLastSize(5);  // where the second 11 was
    now = 15'000;
    usage.SetLastSize(99);  // its slot still holds the second 12
    // Reading goes on after second 11 and returns 12, 13 and 14, as 15 is still running. The entry
    // of 99 left the unread second 12 as it was, with 2 entries and 30 in size.
    EXPECT_EQ(usage.ReadRecord(std::span(records).subspan(2)), 3u);
    EXPECT_EQ(records[2], (BWUsageRecord{12, 2, 30}));
    EXPECT_EQ(records[4], (BWUsageRecord{14, 1, 5}));

    // Covers seconds 10 to 13, two of them without traffic: 10 + 30 = 40 in all, an average of 40
    // / 2 = 20 over the busy ones, and a busy share of 2 / 4.
    auto summary = BWUsageRecordController::GetSummary(std::span(records).subspan(0, 4));
    EXPECT_EQ(summary.SizeAll, 40);
    EXPECT_EQ(summary.AvgSpeed, 20);
    EXPECT_EQ(summary.MaxSpeed, 30);
    EXPECT_EQ(summary.MaxFreq, 2);
    EXPECT_EQ(summary.Percent, 0.5f);
}

}  // namespace
}  // namespace Vellmoor
