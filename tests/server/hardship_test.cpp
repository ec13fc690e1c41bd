// What must not harm a server: garbage, a kill at any moment, and a crowd.
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <barrier>
#include <chrono>
#include <random>
#include <thread>

#include "engine/platform/files.h"
#include "server/clients/guesses.h"
#include "server/player.h"
#include "server/server_process.h"
#include "server/test_server.h"

namespace Vellmoor {
namespace {

// One byte changed, left out or put in, or a whole stretch repeated or cut off.
std::string Damaged(std::string bytes, std::mt19937& random) {
    auto below = [&](size_t end) { return random() % std::max<size_t>(end, 1); };
    for (size_t changes = 1 + below(4); changes > 0; --changes) {
        size_t place = below(bytes.size());
        switch (below(5)) {
            case 0:
                if (!bytes.empty()) bytes[place] = static_cast<char>(random());
                break;
            case 1:
                bytes.erase(place, 1 + below(8));
                break;
            case 2:
                bytes.insert(place, 1 + below(8), static_cast<char>(random()));
                break;
            case 3:
                bytes.insert(place, bytes.substr(below(bytes.size()), 40));
                break;
            default:
                bytes.resize(place);
        }
    }
    return bytes;
}

TEST(ServerHardship, GarbageIsRefusedWithoutHarm) {
    TestServer server;
    Player player(server.Address(), server.PublicKey(), "李寻欢");
    player.Save("GameSave_1", "mine", "mine");
    std::mt19937 random(7);

    for (auto* wrong : {"00000000", "FFFFFFFF", "00000080", "01000100", "01000000 00", "04000000 1F8B0800",
                        "47455420 2F204854 54502F31 2E310D0A 0D0A"}) {
        RawClient client(server.Address());
        client.Write(FromHex(wrong));
        EXPECT_TRUE(client.HasEnded()) << wrong;
    }
    {
        RawClient bomb(server.Address());  // 60 KB that stand for 60 MB
        bomb.Write(Counted(FromHex("1F8B0800") + Deflate(std::string(60 << 20, 'x'), ZipForm::Gzip, 9)));
        EXPECT_TRUE(bomb.HasEnded());
    }
    for (int i = 0; i < 300; ++i) {
        // Damage outside of the sign's reach, and behind a sign that is right.
        RawClient client(server.Address());
        const RawClient::Pairs pairs{
            {"userName", "李寻欢"}, {"clientKey", server.PublicKey()}, {"path", "[\"a\"]"}};
        constexpr int32_t actions[] = {1, 101, 102, 103, 104, 108, 110, 111, 112, 433, 9};
        auto body = client.Body(actions[random() % std::size(actions)], pairs);
        auto query = UrlDecoded(body.substr(3));
        query.resize(query.rfind("&sign="));
        client.Write(i % 2 == 0 ? Damaged(Counted(body), random)
                                : Counted(RawClient::Signed(Damaged(query, random))));
        client.FinishWriting();
        while (!client.HasEnded()) {
        }
    }
    // Somebody who has logged in may do more, but only to himself.
    Player vandal(server.Address(), server.PublicKey(), "阿飞");
    for (int i = 0; i < 200; ++i) {
        auto json = Damaged(R"({"GameSave_1":{"a":"b\u4fa0","c":null},"d":"e"})", random);
        constexpr int32_t actions[] = {301, 302, 401, 402, 403, 405, 431, 432, 433};
        auto answer =
            vandal.Ask(actions[random() % std::size(actions)], {{"keyvalues", json},
                                                                {"pathData", json},
                                                                {"pathSummary", json},
                                                                {"path", json},
                                                                {"keys", json},
                                                                {"roleId", std::to_string(random() % 4)},
                                                                {"roleIndex", "1"}});
        EXPECT_NE(answer.error, -1);
    }
    EXPECT_EQ(player.Load(433, R"(["GameSave_1"])"), R"({"GameSave_1":"mine"})");
    EXPECT_EQ(player.Ask(405, {{"roleIndex", "1"}}).TakeInt(), player.role);
}

TEST(ServerHardship, ARequestUnpacksToNoMoreThanItsActionNeeds) {
    TestServer server;
    Player player(server.Address(), server.PublicKey(), "李寻欢"),
        bomber(server.Address(), server.PublicKey(), "阿飞");
    std::string large(2 << 20, 'x');
    EXPECT_EQ(player.Save("GameSave_1", large, "mine"), 0);
    EXPECT_EQ(bomber.Ask(405, {{"roleIndex", large}}).error, -1);
    EXPECT_TRUE(bomber.HasEnded());
    // Nor does it help to hide what is asked for behind something that may be large.
    auto body = RawClient::Signed("MsgId=1&actionId=405&actionId=431&roleIndex=" + large);
    const std::string coded = "%26actionId%3D405";
    Player liar(server.Address(), server.PublicKey(), "上官金虹");
    liar.Write(RawClient::Framed(body.replace(body.find(coded), coded.size(), "&actionId=405")));
    EXPECT_TRUE(liar.HasEnded());
}

TEST(ServerHardship, GuessersOnlySlowDownThemselves) {
    using server::Guesses;
    EXPECT_EQ(Guesses::PauseAfter(0).count(), 0);
    EXPECT_LT(Guesses::PauseAfter(1), Guesses::PauseAfter(2));
    EXPECT_LT(Guesses::PauseAfter(1'000'000).count(), 10) << "then a game gives up";

    Guesses guesses;
    for (int i = 0; i < 100; ++i) guesses.WasWrong("10.0.0.1");
    guesses.Pause("10.0.0.2");
    std::atomic<bool> mayTry = false;
    std::thread guesser([&] {
        guesses.Pause("10.0.0.1");
        mayTry = true;
    });
    guesses.Pause("10.0.0.2");
    EXPECT_FALSE(mayTry);
    guesses.End();
    guesser.join();
}

TEST(ServerHardship, AnAddressTriesOnePasswordAtATime) {
    server::Guesses guesses;
    std::atomic<bool> hasSecondTry = false;
    std::thread second;
    {
        server::Guesses::Try first(guesses, "10.0.0.1"), fromElsewhere(guesses, "10.0.0.2");
        second = std::thread([&] {
            server::Guesses::Try next(guesses, "10.0.0.1");
            hasSecondTry = true;
        });
        std::this_thread::sleep_for(std::chrono::milliseconds(20));
        EXPECT_FALSE(hasSecondTry);
    }
    second.join();
    EXPECT_TRUE(hasSecondTry);
}

// Hundreds of tries, most of them by clients that have hung up, come before the owner's own.
TEST(ServerHardship, GuessesFromElsewhereKeepNobodyOut) {
    TestServer server;
    server.AddAccount("李寻欢", "password");
    std::vector<std::unique_ptr<RawClient>> patient;
    for (int i = 0; i < 200; ++i) {
        auto guesser = std::make_unique<RawClient>(server.Address(), "127.0.0.2");
        guesser->Write(
            RawClient::Framed(guesser->Body(104, {{"key", "李寻欢"}, {"password", "wrong"}, {"type", "0"}})));
        if (i % 20 == 0) patient.push_back(std::move(guesser));
    }
    auto begin = std::chrono::steady_clock::now();
    Player owner(server.Address(), server.PublicKey(), "李寻欢", "password");
    std::chrono::duration<double> time = std::chrono::steady_clock::now() - begin;
    EXPECT_NE(owner.role, 0);
    RecordProperty("millisecondsToLogIn", static_cast<int>(1000 * time.count()));
}

TEST(ServerHardship, AnAccountKeepsNoMoreThanItMay) {
    auto file = engine::DataFolder() + "/small.db";
    server::Server server({.dataFile = file, .port = 0, .largestAccount = 1 << 20, .passwordCost = 16});
    Player player(server.Address(), server.PublicKey(), "李寻欢"),
        other(server.Address(), server.PublicKey(), "阿飞");
    const std::string half(600 << 10, 'x');
    EXPECT_EQ(player.Save("GameSave_1", half, "1"), 0);
    EXPECT_NE(player.Save("GameSave_2", half, "2"), 0);
    auto tree = player.Ask(401, {{"keyvalues", R"({"Root:1":{"a":")" + half + R"("}})"},
                                 {"roleId", std::to_string(player.role)}});
    EXPECT_NE(tree.error, 0);
    EXPECT_EQ(player.Save("GameSave_1", half, "3"), 0) << "it takes the place of the first";
    EXPECT_EQ(player.Load(432, R"(["GameSave_1","GameSave_2"])"), R"({"GameSave_1":"3"})");
    const std::string third(320 << 10, 'x');
    for (const auto* slot : {"GameSave_1", "GameSave_2", "GameSave_3", "GameSave_3"})
        EXPECT_EQ(other.Save(slot, third, "1"), 0) << slot;
    EXPECT_NE(other.Save("GameSave_4", third, "1"), 0);
}

// A server for many, on the data of somebody who plays alone.
TEST(ServerHardship, NobodyComesIntoThePlaceOfWhoeverPlaysAlone) {
    auto folder = engine::DataFolder() + "/mixed";
    std::filesystem::create_directories(folder);
    auto open = [&] {
        return server::Server({.dataFile = folder + "/server.db", .port = 0, .passwordCost = 16});
    };
    std::string token;
    {
        auto server = open();
        Player stranger(server.Address(), server.PublicKey(), ServerProcess::account);
        token = stranger.token;
    }
    {
        ServerProcess server(folder);
        Player owner(server.Address(), server.PublicKey(), ServerProcess::account, "password");
        EXPECT_EQ(owner.Save("GameSave_1", "mine", "mine"), 0);
    }
    auto server = open();
    RawClient stranger(server.Address());
    for (const auto* name : {ServerProcess::account, ""}) {
        EXPECT_NE(stranger.LogIn(name, token), 0);
        EXPECT_NE(stranger.LogIn(name, ""), 0);
        EXPECT_NE(
            stranger.Ask(104, {{"key", name}, {"password", "local's password"}, {"type", "0"}}).TakeInt(), 0);
    }
    Player again(server.Address(), server.PublicKey(), ServerProcess::account);
    EXPECT_EQ(again.Load(433, R"(["GameSave_1"])"), "{}");
}

TEST(ServerHardship, AKillAtAnyMomentLosesNothingThatWasAnswered) {
    auto folder = engine::DataFolder() + "/killed";
    int32_t last = 0;
    std::mt19937 random(7);
    for (int round = 0; round < 6; ++round) {
        ServerProcess server(folder, "password " + std::to_string(round));
        Player player(server.Address(), server.PublicKey(), ServerProcess::account,
                      "password " + std::to_string(round));
        if (round > 0) {
            auto saved = ReadJson(player.Load(433, R"(["GameSave_1"])")).AsTable();
            auto summary = ReadJson(player.Load(432, R"(["GameSave_1"])")).AsTable();
            auto tree = player.Tree();
            int32_t found = std::stoi(std::string(summary.Get("GameSave_1").AsText()));
            EXPECT_GE(found, last) << "an answered save is lost";
            EXPECT_LE(found, last + 1);
            EXPECT_EQ(saved.Get("GameSave_1").AsText(), std::to_string(found) + std::string(300'000, 'x'));
            EXPECT_EQ(tree.Get("Root:1").AsTable().Get("a").AsText(),
                      tree.Get("Root:2").AsTable().Get("a").AsText());
            last = found;
        }
        auto saveNext = [&] {
            auto next = std::to_string(last + 1);
            if (player.Save("GameSave_1", next + std::string(300'000, 'x'), next) != 0) return false;
            ++last;
            player.Ask(
                401, {{"keyvalues", R"({"Root:1":{"a":")" + next + R"("},"Root:2":{"a":")" + next + R"("}})"},
                      {"roleId", std::to_string(player.role)}});
            return true;
        };
        auto begin = std::chrono::steady_clock::now();
        ASSERT_TRUE(saveNext());
        auto oneSave = std::chrono::steady_clock::now() - begin;
        ASSERT_TRUE(saveNext());
        // However fast this machine saves, it is in the middle of it.
        std::thread killer([&, pause = oneSave * (random() % 200) / 100] {
            std::this_thread::sleep_for(pause);
            server.Kill();
        });
        while (saveNext()) continue;
        killer.join();
        EXPECT_EQ(server.WaitForEnd(), -1);
    }
    EXPECT_GE(last, 2 * 6);
}

TEST(ServerHardship, AGamesOwnServerEndsWithIt) {
    ServerProcess server(engine::DataFolder() + "/local");
    Player player(server.Address(), server.PublicKey(), ServerProcess::account, "password");
    server.CloseInput();
    EXPECT_EQ(server.WaitForEnd(), 0);
    EXPECT_TRUE(player.HasEnded());
}

TEST(ServerHardship, ABrokenFileKeepsNobodyFromHisOwnGame) {
    auto folder = engine::DataFolder() + "/broken";
    engine::WriteFile(folder + "/server.db", std::string(5000, '?'));
    ServerProcess server(folder);
    Player player(server.Address(), server.PublicKey(), ServerProcess::account, "password");
    EXPECT_EQ(player.Save("GameSave_1", "new", "new"), 0);
    EXPECT_EQ(engine::ReadFile(folder + "/server.db.broken"), std::string(5000, '?'));
}

TEST(ServerHardship, AFolderThatTakesNothingKeepsNobodyFromHisOwnGame) {
    auto folder = engine::DataFolder() + "/closed";
    std::filesystem::create_directories(folder + "/server.db");  // nothing can be written there
    ServerProcess server(folder);
    Player player(server.Address(), server.PublicKey(), ServerProcess::account, "password");
    EXPECT_EQ(player.Submit(R"({"Root:1":{"a":"1"}})", player.role), 0);
    EXPECT_NE(player.Save("GameSave_1", "new", "new"), 0) << "it would be lost";
}

TEST(ServerHardship, TwoGamesOfOnePlayerDontShutEachOtherOut) {
    auto folder = engine::DataFolder() + "/shared";
    ServerProcess first(folder, "one"), second(folder, "two");
    Player one(first.Address(), first.PublicKey(), ServerProcess::account, "one");
    Player two(second.Address(), second.PublicKey(), ServerProcess::account, "two");
    EXPECT_EQ(one.role, two.role);

    // What a game does after a break, also when it had to start its server again.
    ServerProcess again(folder, "one");
    for (const auto& server : {&first, &again}) {
        RawClient client(server->Address());
        EXPECT_EQ(client.LogIn(ServerProcess::account, one.token), 0);
        EXPECT_EQ(client.LogIn(ServerProcess::account, two.token), 1);
    }
}

TEST(ServerHardship, AMachineThatSleepsKeepsItsConnections) {
    ServerProcess server(engine::DataFolder() + "/sleeping");
    Player player(server.Address(), server.PublicKey(), ServerProcess::account, "password");
    std::this_thread::sleep_for(std::chrono::milliseconds(50));  // until it waits for him
    server.Sleep();
    EXPECT_EQ(player.Save("GameSave_1", "new", "new"), 0);
}

#if __has_feature(thread_sanitizer) || __has_feature(address_sanitizer)
constexpr size_t count = 40, size = 100'000;  // far more than have their turn at a time
#else
constexpr size_t count = 200, size = 1'000'000;  // tells how fast the server is
#endif

// A text that nobody else has.
std::string OwnSave(size_t number) {
    std::mt19937 random(static_cast<uint32_t>(number));
    std::string text = "侠客%&+=" + std::to_string(number);
    while (text.size() < size) text += std::to_string(random());
    return text;
}

TEST(ServerHardship, ACrowdSavesAndReadsAtTheSameTime) {
    TestServer server;
    std::atomic<size_t> failed = 0;
    std::atomic<int64_t> begin = 0, end = 0;
    auto now = [] { return std::chrono::steady_clock::now().time_since_epoch().count(); };
    std::barrier ready(count, [&]() noexcept { begin = now(); });
    std::barrier saved(count, [&]() noexcept { end = now(); });

    std::vector<std::thread> threads;
    for (size_t i = 0; i < count; ++i) {
        threads.emplace_back([&, i] {
            auto text = OwnSave(i);
            auto data = Player::Table("GameSave_1", text),
                 summary = Player::Table("GameSave_1", std::to_string(i));
            Player player(server.Address(), server.PublicKey(), "player" + std::to_string(i));
            auto request = Player::Framed(player.Body(431, {{"pathData", data}, {"pathSummary", summary}}));
            ready.arrive_and_wait();
            player.Write(request);
            bool isSaved = player.Read().error == 0;
            saved.arrive_and_wait();
            if (!isSaved || player.Load(433, R"(["GameSave_1"])") != data ||
                player.Load(432, R"(["GameSave_1"])") != summary) {
                ++failed;
            }
        });
    }
    for (auto& thread : threads) thread.join();
    EXPECT_EQ(failed, 0);
    std::chrono::duration<double> time = std::chrono::steady_clock::duration(end - begin);
    RecordProperty("savesPerSecond", static_cast<int>(count / time.count()));
}

}  // namespace
}  // namespace Vellmoor
