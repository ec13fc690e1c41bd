/*
 * Checks how a question finds whoever answers it and how the answer gets back to the asker. The
 * fixture answers PickGuest by storing the reply object, so a test decides when, and whether, an
 * answer is sent. The asker may be a component with a callback, a waiting routine, or a caller who
 * needs the result at once. Answers sent later arrive with a frame, which is why the tests run one
 * before they look at heard.
 */
#include "app/core/requests/request.h"

#include "engine/play.h"
#include "engine/scene/component.h"
#include "engine/scene/node.h"

namespace Vellmoor {
namespace {

struct PickGuest {
    using Answer = std::string;
    std::vector<std::string> guests;
};
struct RingTheBell {
    using Answer = void;
    int times = 1;
};

struct Host : engine::Component {};

class Requests : public engine::Play {
  protected:
    // Who answers by hand, as a window does.
    Requests() {
        // A handler with a second parameter answers through it later. The stored copy keeps the
        // question open.
        AnswerTo<PickGuest>([this](const PickGuest&, const auto& reply) { replies.push_back(reply); });
    }
    void AskFor(const std::vector<std::string>& guests) {
        // The answer is optional; an empty one, for a question that ended unanswered, is written
        // down as "none".
        Ask(host.Get(), PickGuest{guests}, [this](auto guest) { heard.push_back(guest.value_or("none")); });
    }

    std::vector<ReplyTo<PickGuest>> replies;
    std::vector<std::string> heard;
    // Stands before host, whose initializer already uses it.
    engine::Handle<engine::Node> inn = engine::Node::Create("inn");
    engine::Handle<Host> host = &inn->Add<Host>();
};

// Holds a reference to heard across its waits, so the list must outlive the routine; it belongs to
// the fixture.
engine::Routine AskInTurn(std::vector<std::string>& heard) {
    for (int i = 0; i < 2; ++i) {
        auto guest = co_await Ask(PickGuest{{"An", "Bo"}});
        heard.push_back(guest.value_or("none"));
    }
}

TEST_F(Requests, ARoutineGoesOnWithTheAnswerOrWithoutOne) {
    engine::StartRoutine(AskInTurn(heard));
    Frames(2);
    ASSERT_EQ(replies.size(), 1u);
    replies[0].Send("An");
    replies[0].Send("Bo");  // the first answer counts
    Frame();
    ASSERT_EQ(replies.size(), 2u);
    // Letting go of the last reply ends the question without an answer, and the routine goes on
    // with "none".
    replies.clear();
    Frame();
    EXPECT_EQ(heard, (std::vector<std::string>{"An", "none"}));
}

TEST_F(Requests, ADeadlineEndsWhatSomebodyStillHolds) {
    AskFor({"An"});
    replies[0].Deadline();  // nobody keeps it
    replies[0].Send("An");
    Frame();
    EXPECT_EQ(heard, std::vector<std::string>{"none"});
}

TEST_F(Requests, AnAskerThatIsGoneHearsNothing) {
    AskFor({"An"});
    AskFor({"Bo"});
    replies[0].Send("An");
    Frame();
    // The asker goes with its node, after the first answer has arrived and before the second is
    // sent.
    inn->Destroy();
    replies[1].Send("Bo");
    Frame();
    EXPECT_EQ(heard, std::vector<std::string>{"An"});
}

TEST_F(Requests, OneThatIsAnsweredAtOnceNeedsNoFrame) {
    EXPECT_THROW(AskNow(PickGuest{}), Error) << "that one takes time";
    // Takes the place of the fixture's handler. One that returns its answer is done at once, so
    // heard is filled without a frame.
    AnswerTo<PickGuest>([](const PickGuest& asked) { return asked.guests.at(1); });
    AskFor({"An", "Bo"});
    EXPECT_EQ(heard, std::vector<std::string>{"Bo"});
    EXPECT_EQ(AskNow(PickGuest{{"Chen", "Du"}}), "Du");
    // The guest list is empty, so at(1) throws inside the handler and the exception passes through
    // AskNow.
    EXPECT_THROW(AskNow(PickGuest{}), std::out_of_range) << "an error arrives at the asker";

    int rings = 0;
    AnswerTo<RingTheBell>([&](const RingTheBell& asked) { rings += asked.times; });
    Ask(RingTheBell{3});
    // With nothing to return, AskNow tells whether somebody answered. Three rings and the default
    // of one make four.
    EXPECT_TRUE(AskNow(RingTheBell{}));
    EXPECT_EQ(rings, 4);
}

TEST_F(Requests, WhatNobodyAnswersIsLogged) {
    std::vector<std::string> lines;
    engine::LogListener log([&](const engine::LogLine& line) { lines.push_back(line.message); });
    EXPECT_FALSE(AskNow(RingTheBell{}));
    EXPECT_EQ(lines, std::vector<std::string>{"nobody answers RingTheBell"});
}

}  // namespace
}  // namespace Vellmoor
