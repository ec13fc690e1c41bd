// The queues between threads: what goes in comes out once, in order, and a full queue refuses.
#include <gtest/gtest.h>

#include <thread>

#include "util/tasks/circular_msg_queue.h"
#include "util/tasks/object_pools.h"
#include "util/tasks/range_counter.h"
#include "util/tasks/switch_queue.h"

namespace Vellmoor {
namespace {

TEST(CircularMsgQueue, GivesEachNumberOfFourProducersOnceAndInOrder) {
    // A million messages in all go through 1023 usable slots, so the producers keep meeting a full
    // queue.
    constexpr int producerCount = 4, numbersEach = 250'000;
    struct Message {
        int producer, number;
    };
    CircularMsgQueue<Message> queue(1024);

    std::vector<std::thread> producers;
    for (int producer = 0; producer < producerCount; ++producer) {
        producers.emplace_back([&queue, producer] {
            // A refused message is tried again until it is taken. Looking at Closed lets a
            // producer leave when the consumer has given up.
            for (int number = 0; number < numbersEach && !queue.Closed(); ++number) {
                while (!queue.Enqueue({producer, number}) && !queue.Closed()) std::this_thread::yield();
            }
        });
    }

    std::array<int, producerCount> next{};
    bool isInOrder = true;
    for (int taken = 0; isInOrder && taken < producerCount * numbersEach;) {
        if (auto message = queue.DequeueFromOneThread()) {
            // next holds the number due from each producer; a lost, doubled or swapped message
            // differs from it and ends the loop.
            isInOrder = message->number == next[static_cast<size_t>(message->producer)]++;
            ++taken;
        } else {
            std::this_thread::yield();
        }
    }
    // Comes before the joins: if the loop ended early, producers facing a full queue would
    // otherwise try for ever.
    queue.Close();
    EXPECT_TRUE(isInOrder);
    for (auto& producer : producers) producer.join();
    EXPECT_FALSE(queue.DequeueFromOneThread());
    // Refused attempts count in the total as well, so both sides grow with each retry.
    EXPECT_EQ(queue.TotalCount(), producerCount * numbersEach + queue.RejectedCount());
    EXPECT_LE(queue.MaxCount(), 1023);
}

TEST(CircularMsgQueue, KeepsOneSlotFreeAndCountsRefusals) {
    CircularMsgQueue<std::string> queue(4);
    // Four slots hold three messages, so the fourth is refused.
    EXPECT_TRUE(queue.Enqueue("甲") && queue.Enqueue("乙") && queue.Enqueue("丙"));
    EXPECT_FALSE(queue.Enqueue("丁"));
    EXPECT_EQ(queue.RejectedCount(), 1);

    // Suspended, the queue gives nothing although three messages wait in it.
    queue.SuspendDequeue = true;
    EXPECT_EQ(queue.DequeueFromOneThread(), std::nullopt);
    queue.SuspendDequeue = false;

    // Closing stops only what goes in; the three messages can still be taken, and the refusal
    // raises the count to 2.
    queue.Close();
    EXPECT_FALSE(queue.Enqueue("戊"));
    for (auto expected : {"甲", "乙", "丙"}) EXPECT_EQ(queue.DequeueFromOneThread(), expected);
    EXPECT_TRUE(queue.Empty());
    EXPECT_EQ(queue.MaxCount(), 3);
    EXPECT_EQ(queue.RejectedCount(), 2);
}

TEST(CircularMsgQueue, RefusesAConsumerOnTheWrongThread) {
    CircularMsgQueue<int> queue(4);
    // Names a thread other than this one as the consumer.
    std::thread([&] { queue.DequeueThreadId = std::this_thread::get_id(); }).join();
    EXPECT_THROW(queue.DequeueFromOneThread(), Error);
}

TEST(SwitchQueue, ShowsTheConsumerWhatWasThereAtTheSwitch) {
    SwitchQueue<int> queue;
    queue.Enqueue(1);
    // What was added stays hidden from the consumer until Switch.
    EXPECT_TRUE(queue.Empty());
    queue.Switch();
    queue.EnqueueList({2, 3});
    // Both sides are counted: the 1 that can be taken and the 2 and 3 that wait for the next
    // Switch.
    EXPECT_EQ(queue.Count(), 3);
    EXPECT_EQ(queue.Dequeue(), 1);
    EXPECT_THROW(queue.Dequeue(), IndexError);

    // Dispose refuses new entries but keeps those already in, which another Switch still brings.
    queue.Dispose();
    EXPECT_FALSE(queue.Enqueue(4));
    queue.Switch();
    EXPECT_EQ(queue.Dequeue(), 2);
    EXPECT_EQ(queue.Dequeue(), 3);
    EXPECT_EQ(queue.Count(), 0);
}

TEST(SwitchQueue, LosesNothingBetweenThreadsThatAddAndOneThatSleepsAndCloses) {
    SwitchQueue<int> queue;
    std::atomic<int> accepted = 0;
    std::vector<std::thread> producers;
    for (int i = 0; i < 4; ++i) {
        producers.emplace_back([&] {
            while (queue.Enqueue(1)) ++accepted;
        });
    }

    int taken = 0;
    auto takeAll = [&] {
        // One Switch, then everything it brought is taken; what arrives meanwhile waits for the
        // next call.
        for (queue.Switch(); !queue.Empty(); ++taken) queue.Dequeue();
    };
    while (taken < 10'000) {
        EXPECT_TRUE(queue.EnqueueEvent().Wait(std::chrono::seconds(10)));
        takeAll();
    }
    // Dispose makes Enqueue return false, which ends the producers' loops. Only after the joins is
    // accepted final, and the last takeAll fetches what came in since the previous one.
    queue.Dispose();
    for (auto& producer : producers) producer.join();
    takeAll();
    EXPECT_EQ(taken, accepted);
}

TEST(FixedCircularQueue, KeepsTheNewest) {
    FixedCircularQueue<int> queue(3);
    // The fourth entry pushes out the 1, and index 0 then means the oldest one left.
    for (int i = 1; i <= 4; ++i) queue.Enqueue(i);
    EXPECT_EQ(std::vector(queue.begin(), queue.end()), (std::vector{2, 3, 4}));
    EXPECT_EQ(queue[0], 2);
    EXPECT_THROW(queue[3], std::out_of_range);
}

TEST(RangeCounter, WritesMeanSpreadAndLargest) {
    // Both keep three numbers. When full, the first drops its oldest and the second ignores new
    // ones, so each loses the 400 and holds 12, 5 and 1 with the mean 6.
    IntRangeCounter counter(3, false), stopping(3, true);
    for (int cost : {400, 12, 5, 1}) counter.NewData(cost);
    for (int cost : {1, 5, 12, 400}) stopping.NewData(cost);
    auto expected = "耗时AVG [6][<2 : 1], [<10 : 1], [>10 : 1], Maxs: 12, 5, 1, ";
    EXPECT_EQ(counter.GetResult("耗时", {2, 10}, 10), expected);
    EXPECT_EQ(stopping.GetResult("耗时", {2, 10}, 10), expected);
    EXPECT_EQ(counter.GetResult("耗时", {}, 10), "耗时: Empty");

    std::string reals;
    SimpleRangeCounter::DoWork(reals, std::vector{0.5f, 2.0f}, {1.0f}, 2);
    // The mean of 1.25 is rounded up to one decimal place.
    EXPECT_EQ(reals, "均值 [1.3][<1.0 : 1], [>1.0 : 1], 最大: 2.0, ");
    std::string none;
    SimpleRangeCounter::DoWork(none, std::vector<int32_t>(), {2}, 10);
    // Without data the mean is written as 0, so there must be no division by the count.
    EXPECT_EQ(none, "AVG [0][<2 : 0], [>2 : 0], Maxs: ");
}

struct Parcel {
    std::string content;
    void ResetBeforeReturnToPool() { content.clear(); }
};

TEST(ObjectPools, GiveBackWhatWasReturnedAndRefuseWhenFull) {
    // As in the queue test, one slot stays free, so a size of 2 keeps a single object.
    PoolByCircleMsgQueue<Parcel> pool(2);
    auto first = pool.Alloc(), second = pool.Alloc();
    auto* kept = first.get();
    first->content = "信";
    EXPECT_TRUE(pool.Return(std::move(first)));
    EXPECT_FALSE(pool.Return(std::move(second)));
    EXPECT_TRUE(second) << "a refused object stays with the caller";
    auto again = pool.Alloc();
    EXPECT_EQ(again.get(), kept);
    EXPECT_EQ(again->content, "");
    // Three calls of Alloc count as two, because the third got the returned object back.
    EXPECT_EQ(pool.Allocated(), 2);

    int made = 0;
    SimpleObjectPool<Parcel> simple(
        2, [&] { return ++made, std::make_unique<Parcel>(); },
        [](Parcel& parcel) { parcel.content.clear(); });
    auto a = simple.Spawn(), b = simple.Spawn(), c = simple.Spawn();
    // Two of the three fit into the pool. The next three calls of Spawn reuse those and make one
    // more, so made goes from 3 to 4.
    for (auto* parcel : {&a, &b, &c}) simple.Despawn(std::move(*parcel));
    a = simple.Spawn(), b = simple.Spawn(), c = simple.Spawn();
    EXPECT_EQ(made, 4);
}

}  // namespace
}  // namespace Vellmoor
