// The second chapter, read along every way that leads through it.
#include <array>
#include <set>

#include "role/xiake_system.h"
#include "sect/sect_requests.h"
#include "story/read_scenes.h"
#include "story/tables/competition_table.h"

namespace Vellmoor {
namespace {

// Answers by number instead of by words: the first choice of a scene takes the first of `ways_`, and so on.
// Where they end he takes the first answer, and notes how many there were.
class EveryWay : public ReadScenes {
  protected:
    // Takes over the two requests by which a scene asks the player something. Both handlers only
    // gather what is offered, and Choose picks from it a moment later.
    EveryWay() {
        AnswerTo<AddSelectItem>([this](const AddSelectItem& choice) {
            // What is closed, or may be taken once and was taken on this way, is not counted as a
            // choice. Otherwise a way could go round in a circle without end.
            if (!choice.isEnabled || (choice.once && taken_.contains(choice.key))) return;
            offered_.push_back(choice);
            // The items arrive one by one. Only the first sets the timer, so Choose runs once for
            // the whole list, when the others have been added.
            if (offered_.size() == 1) engine::CallAfter(engine::Seconds(0.05f), [this] { Choose(); });
        });
        // Each result of each contest, without dice.
        AnswerTo<OpenSceneCompetition>([this](const OpenSceneCompetition& contest, const auto& reply) {
            // Kept until Choose sends the result. That it is set also tells Choose that a contest
            // is waiting, not a list of answers.
            contest_ = reply;
            // Each round adds its four results as if they were answers, so a contest of three
            // rounds offers twelve ways on.
            for (const auto& round : contest.rounds) {
                auto row = ConfigTable::Get<CompetitionTable>(round.key);
                for (const auto& result :
                     {row->loseResult, row->winResult1, row->winResult2, row->winResult3})
                    offered_.push_back({.text = round.value, .key = result});
            }
            engine::CallAfter(engine::Seconds(0.05f), [this] { Choose(); });
        });
    }

    // Plays it with one way after the other, each in a world that `begin` has prepared.
    template <class Begin, class Check>
    void PlayAll(const std::string& scene, Begin begin, Check check) {
        // Goes through the choices in depth, like a counter whose last digit moves first. If a
        // scene asks twice, with two and then three answers, the ways are 0-0, 0-1, 0-2, 1-0, 1-1,
        // 1-2.
        ways_.clear();
        do {
            // The way before has left its flags and members behind. The world must be set back
            // each time, or the same answers might no longer lead to the same choices.
            begin();
            next_ = 0;
            taken_.clear();
            Play(scene);
            check();
        } while (GoOnToTheNextWay());
    }

  private:
    // Which answer is taken at one choice, and how many there were. chosen stays below count.
    struct Way {
        size_t chosen = 0, count = 0;
    };

    void Choose() {
        // Empties the list, so that the first item of the next choice finds it empty and sets the
        // timer again.
        auto offered = std::exchange(offered_, {});
        ASSERT_FALSE(offered.empty());
        // Beyond the known part of the way: take the first answer and note how many there are.
        // Before that point the earlier answers are repeated.
        if (next_ == ways_.size()) ways_.push_back({0, offered.size()});
        auto choice = offered[ways_[next_++].chosen];
        taken_.insert(choice.key);
        // A contest is answered through its own reply. The exchange clears it first, so the next
        // choice is not taken for a contest.
        if (auto contest = std::exchange(contest_, {})) return contest->Send(choice.key);
        Scenes().Choose(choice);
    }
    // Drops the choices at the end whose last answer was taken, then moves the one before them.
    // From 0 of 2 and 2 of 3 the second is dropped and the first becomes 1. From 1 of 2 and 2 of 3
    // both go, nothing is left, and the reading is complete.
    bool GoOnToTheNextWay() {
        while (!ways_.empty() && ways_.back().chosen + 1 == ways_.back().count) ways_.pop_back();
        if (ways_.empty()) return false;
        ++ways_.back().chosen;
        return true;
    }

    std::vector<AddSelectItem> offered_;
    std::optional<ReplyTo<OpenSceneCompetition>> contest_;
    std::vector<Way> ways_;
    std::set<std::string> taken_;
    size_t next_ = 0;
};

void RunLine(const std::string& line) {
    EXPECT_TRUE(System<GameScriptSystem>().ExcuteGameScript(line)) << line;
}
bool IsMember(const std::string& key) {
    return System<XiaKeSystem>().HasXiaKeMember(key);
}
// Runs a line only where something has to change, so it can be called before every way.
void SetMember(const std::string& key, bool isOne) {
    if (IsMember(key) != isOne) RunLine((isOne ? "AddXiaKeMemberXML:" : "DestroyXiaKe:") + key);
}

// Joined with one of the names below it gives the flag of an end, such as 天亮·收场·归山.
const std::string endMark = "天亮·收场·";
constexpr std::array ends = {"归山", "两头", "还铃", "换灶", "三天"};

// With the end of the first chapter that it begins after.
class SecondChapter : public EveryWay, public testing::WithParamInterface<const char*> {
  protected:
    SecondChapter() {
        AnswerTo<ShowShengWangUpgrade>([](const ShowShengWangUpgrade&) {});
        RunLine("AddGameFlagNormal:碗筷·开饭");
        RunLine("AddGameFlagNormal:碗筷·收场·" + std::string(GetParam()));
    }
    bool HasTheCookLeft() const {
        // The parameter is a char pointer. Made into a string, it is compared by its letters and
        // not by its address.
        return GetParam() == std::string("空扇") || GetParam() == std::string("带走");
    }
    static void Forget(const std::string& flag) {
        if (HasFlag(flag)) RunLine("RemoveGameFlag:" + flag);
    }
    static void ForgetHowItEnds() {
        for (const char* end : ends) Forget(endMark + end);
    }
    // Every way through that part comes to its end, and leaves this flag behind.
    void PlayPart(const std::string& part, const std::string& flag, bool isCookThere) {
        auto begin = [&] {
            // Taken away before each way, so that finding it afterwards proves that this way has
            // set it.
            Forget(flag);
            // The part that ends the chapter sets one of the end flags as well. One left over from
            // the way before would be counted again.
            if (flag == "天亮·收场") ForgetHowItEnds();
            SetMember("梁七", isCookThere);
            SetMember("葛三娘", false);
        };
        PlayAll(part, begin, [&] {
            EXPECT_TRUE(HasFlag(flag)) << part;
            EXPECT_THAT(Errors(), testing::IsEmpty()) << part;
            for (const char* end : ends) {
                if (HasFlag(endMark + end)) ends_.insert(end);
            }
        });
    }

    std::set<std::string> ends_;
};

TEST_P(SecondChapter, CanBeReadToItsEndOnEveryWay) {
    // The order matters: the second round sends 顾长亭 away, and nothing here brings him back.
    for (bool isAnybodyThere : {true, false}) {
        SetMember("陆九音", isAnybodyThere);
        if (!isAnybodyThere) RunLine("DestroyXiaKe:顾长亭");
        bool isCookThere = isAnybodyThere && !HasTheCookLeft();
        PlayPart("天亮·挂铃", "天亮·有铃", isCookThere);
        PlayPart("天亮·药方", "天亮·药方", isCookThere);
        PlayPart("天亮·那夜", "天亮·那夜", isCookThere);
        PlayPart("天亮·在哪里", "天亮·知道在哪", isCookThere);
        PlayPart("天亮·过江", "天亮·见过葛三娘", isCookThere);
        // Flags of ends from the round before may still stand while the first parts are read, and
        // PlayPart would have gathered them.
        ends_.clear();
        // Read once without 天亮·明白 and once with it, since some ends may open only to one of the
        // two. ends_ gathers from both readings.
        for (const char* understands : {"RemoveGameFlag:天亮·明白", "AddGameFlagNormal:天亮·明白,3"}) {
            RunLine(understands);
            PlayPart("天亮·接人", "天亮·收场", isCookThere);
        }
        EXPECT_EQ(ends_.size(), isCookThere ? 5u : 4u) << "nobody goes who isn't there";

        // Goes through a copy, because PlayPart adds to ends_ while the loop runs. For each end
        // its flag alone is set, so the parts after it see one ending.
        for (const auto& end : std::set(ends_)) {
            ForgetHowItEnds();
            RunLine("AddGameFlagNormal:" + endMark + end);
            bool hasHeStayed = isCookThere && end != "换灶";
            PlayPart("天亮·开饭", "天亮·开饭", hasHeStayed);
            // Two cases have him there after the meal: he stayed all along, or he had left in the
            // first chapter and comes back. After 空扇 he is absent before the meal and present
            // after it; after 掌勺 with 换灶 he is gone.
            EXPECT_EQ(IsMember("梁七"), hasHeStayed || HasTheCookLeft())
                << "he comes home to his master's fire";
            // Forgotten once and not between the three readings. PlayPart takes back only 歇着·江对岸,
            // so each visit can build on the one before.
            Forget("常来·江对岸");
            for (int time : {1, 2, 3}) PlayPart("天亮·往后", "歇着·江对岸", time == 1 && hasHeStayed);
            PlayPart("火把·接人", "火把·收场", hasHeStayed);
        }
        for (const char* letter : {"窗户", "没有名字", "来过"})
            PlayPart("二十封·" + std::string(letter), "二十封·" + std::string(letter), isCookThere);
        PlayPart("二十封·白纸", "二十封·收场", isCookThere);
        for (const char* part : {"火把·灯油", "火把·绳结", "火把·补网"}) PlayPart(part, part, isCookThere);
    }
}

INSTANTIATE_TEST_SUITE_P(Ends, SecondChapter, testing::Values("掌勺", "空扇", "带走", "坐下"));

}  // namespace
}  // namespace Vellmoor
