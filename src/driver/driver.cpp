/*
 * Runs a game by text commands. Run reads a line, Do cuts off its first word and calls the handler
 * that the constructor stored under it, and the handler finds its target by window and path and
 * acts on it through the player. Commands that let time pass go through Pass, which runs the
 * engine frame by frame and looks into the log after each. The first exception found there is kept
 * in trouble_ until CheckForTrouble makes it the error of a command. Any failure sets hasFailed_,
 * which decides the exit code.
 */
#include "driver/driver.h"

#include <chrono>
#include <cstdlib>
#include <iostream>
#include <thread>

#include "base/numbers.h"
#include "base/utf8.h"
#include "driver/controls.h"
#include "driver/misfits.h"
#include "engine/loop/clock.h"
#include "engine/platform/log.h"
#include "engine/platform/threads.h"
#include "engine/scene/scene.h"
#include "engine/widgets/canvas.h"
#include "engine/widgets/slider.h"
#include "engine/widgets/text_input.h"

namespace Vellmoor {

using namespace engine;

namespace {

// Cuts the first word off; what is left may hold blanks.
std::string_view TakeWord(std::string_view& text) {
    // Changes `text` in place, so that calls in a row take word after word: "drag Sheet.knob 10
    // 20" gives "drag" and leaves "Sheet.knob 10 20". Without a blank the whole text is the word
    // and nothing is left.
    text = Trim(text);
    auto end = std::min(text.find(' '), text.size());
    auto word = text.substr(0, end);
    text = Trim(text.substr(end));
    return word;
}

// An argument left out gives `otherwise`; one that is there but can't be read fails the command.
double Number(std::string_view text, double otherwise) {
    if (text.empty()) return otherwise;
    auto number = ParseReal(text);
    if (!number) throw FormatError("no number: " + std::string(text));
    return *number;
}

std::vector<SeenWindow> WhatStandsOnTheCanvases() {
    std::vector<SeenWindow> windows;
    for (Canvas* canvas : Canvas::All()) {
        for (const auto& child : canvas->GetNode().Children()) {
            // The flags keep their defaults, so such a window counts as neither moving nor hiding
            // others.
            if (child->IsActive()) windows.push_back({child->Name(), child.get()});
        }
    }
    return windows;
}

// Where the world is seen between the windows.
Vector2 MiddleOfTheScreen() {
    const auto& view = ScreenFit::Now().view;
    return {view.x + view.width / 2, view.y + view.height / 2};
}

std::string LastLines(size_t count) {
    std::string lines;
    for (const LogLine& line : LastLogLines(count)) lines += NameOf(line.level) + ": " + line.message + "\n";
    return lines;
}

}  // namespace

Driver::Driver(Engine& engine) : listWindows(&WhatStandsOnTheCanvases), engine_(engine), player_(engine) {
    // Wraps an act that has nothing to tell, so that its answer is empty and Run writes just "ok".
    // The handlers hold `this`, so the driver has to stay where it was built.
    auto nothing = [](auto act) {
        return [act](std::string_view arguments) {
            act(arguments);
            return std::string();
        };
    };
    // Without a number this still runs one frame, of no length.
    Add("step", nothing([this](std::string_view arguments) { Pass(Number(arguments, 0)); }));
    Add("wait", nothing([this](std::string_view arguments) { WaitFor(arguments); }));
    Add("windows", [this](std::string_view) {
        std::string names;
        for (const auto& window : listWindows()) names += window.name + "\n";
        return names;
    });
    Add("show", [this](std::string_view window) { return DescribeControls(*FindWindow(window).root); });
    Add("press", nothing([this](std::string_view control) { player_.Click(FindWidget(control)); }));
    Add("covered", nothing([this](std::string_view control) {
            if (Player::WhatCovers(FindWidget(control)).empty())
                throw Error(std::string(control) + " can be touched");
        }));
    Add("neat", nothing([this](std::string_view name) {
            auto misfits = Misfits(name);
            if (!misfits.empty()) throw Error("not neat:\n" + misfits);
        }));
    // All after the first word is the text, blanks within it included: "enter Sheet.title two
    // words" types "two words".
    Add("enter", nothing([this](std::string_view arguments) {
            auto control = TakeWord(arguments);
            Enter(FindWidget(control), arguments);
        }));
    Add("slide", nothing([this](std::string_view arguments) {
            auto control = TakeWord(arguments);
            Slide(FindWidget(control), arguments);
        }));
    Add("drag", nothing([this](std::string_view arguments) {
            auto control = TakeWord(arguments);
            auto x = TakeWord(arguments);
            player_.Drag(FindWidget(control),
                         {static_cast<float>(Number(x, 0)), static_cast<float>(Number(arguments, 0))});
        }));
    Add("touch", nothing([this](std::string_view name) { player_.Touch(FindInWorld(name)); }));
    Add("tap", nothing([this](std::string_view place) {
            auto fromLeft = TakeWord(place);
            auto middle = MiddleOfTheScreen();
            // The numbers are percentages of the screen, counted from the middle at 50: with a
            // middle of 400, 25 gives 200 and 100 gives 800. A number left out means the middle.
            Vector2 at{middle.x * static_cast<float>(Number(fromLeft, 50)) / 50,
                       middle.y * static_cast<float>(Number(place, 50)) / 50};
            player_.Press(at);
            player_.Release(at);
        }));
    Add("push", nothing([this](std::string_view arguments) {
            auto x = TakeWord(arguments);
            // Screen y grows downwards, so the sign is turned for a positive number to push
            // upwards. The way is in layout units: at a scale of 2, "push 0 100" pulls 200 pixels
            // up.
            Vector2 way{static_cast<float>(Number(x, 0)), -static_cast<float>(Number(arguments, 0))};
            player_.Drag(MiddleOfTheScreen(), MiddleOfTheScreen() + way * ScreenFit::Now().scale);
        }));
    Add("spread", nothing([this](std::string_view factor) {
            player_.Spread(MiddleOfTheScreen(), static_cast<float>(Number(factor, 2)));
        }));
    Add("expect", nothing([this](std::string_view arguments) {
            auto control = TakeWord(arguments);
            Expect(control, arguments);
        }));
    Add("shot", nothing([this](std::string_view file) {
            // One frame is run first, so that the picture shows what the commands before it have
            // changed.
            Pass(0);
            if (!engine_.GetScreen().SavePicture(std::string(file)))
                throw Error("no picture in " + std::string(file));
        }));
    // Ends the process on the spot, without destructors or exit handlers. Run gets no chance to
    // answer or to return its code, so the code is chosen here.
    Add("killed", nothing([this](auto) { std::_Exit(hasFailed_ ? EXIT_FAILURE : EXIT_SUCCESS); }));
    Add("log", [](std::string_view count) { return LastLines(static_cast<size_t>(Number(count, 20))); });
}

int Driver::Run(std::istream& commands, std::ostream& answers) {
    for (std::string line; std::getline(commands, line);) {
        // These lines get no answer at all. A '#' marks a comment only as the very first
        // character.
        if (Trim(line).empty() || line.starts_with('#')) continue;
        try {
            // The answer is written before the check, so its lines are there even when trouble
            // turns the end into an error. When Do throws, the check is skipped, and trouble
            // already noted falls to a later command.
            answers << Do(line);
            CheckForTrouble();
            // Flushed each time, for whoever waits for this answer before sending the next
            // command.
            answers << "ok" << std::endl;
        } catch (const std::exception& error) {
            hasFailed_ = true;
            answers << "error: " << error.what() << std::endl;
        }
    }
    return hasFailed_ ? 1 : engine_.ExitCode();
}

std::string Driver::Do(std::string_view line) {
    // Comes before the look-up, so once the game has quit each further command fails and makes Run
    // return 1.
    if (engine_.HasQuit()) throw Error("the game has ended");
    auto name = TakeWord(line);
    auto command = commands_.find(name);
    if (command == commands_.end()) throw Error("there is no command " + std::string(name));
    // TakeWord has cut the name off, so `line` holds just the arguments now. Trouble isn't checked
    // here: for a command made of others, Run does it once at the end.
    return command->second(line);
}

// After each frame, for the log forgets old lines. An error that was caught at an edge of the game has left
// the player without something that he should have had.
void Driver::LookForTrouble() {
    for (const LogLine& line : LogLinesSince(linesSeen_)) {
        // The first exception is kept and later ones are passed over, until CheckForTrouble has
        // told of it.
        if (line.level == LogLevel::Exception && trouble_.empty())
            trouble_ = "in the game: " + line.message + ", " + line.trace;
    }
}

void Driver::CheckForTrouble() {
    // Looks once more, for a command may have logged something without running a frame. Taking the
    // text out below lets one trouble fail one command.
    LookForTrouble();
    if (!trouble_.empty()) throw Error(std::exchange(trouble_, ""));
}

// While a request, a load or a worker is busy, game time runs no faster than real time: it would run into
// every time-out otherwise.
void Driver::Pass(double seconds) {
    // The lower bound keeps a target rate of zero or less from spoiling the division.
    const double frame = 1.0 / std::max(1, TheClock().TargetFrameRate());
    do {
        // The last frame takes what is left: at 60 frames a second, 0.025 seconds make one frame
        // of 1/60 and one of 1/120. What rounding leaves over is below the limit at the end of the
        // loop and starts no further frame.
        double next = std::min(seconds, frame);
        auto begun = std::chrono::steady_clock::now();
        bool goesOn = engine_.Pass(static_cast<float>(next));
        // Done before the return, so that errors of the game's last frame are noted too.
        LookForTrouble();
        if (!goesOn) return;
        // Measured from the frame's beginning, so the time that its work took is part of the wait.
        if (IsAnythingBusy()) std::this_thread::sleep_until(begun + std::chrono::duration<double>(next));
        seconds -= next;
    } while (seconds > 1e-9);
}

void Driver::Finish(engine::Routine work) {
    auto running = engine::StartRoutine(std::move(work));
    while (running.IsRunning()) Pass(1.0 / std::max(1, TheClock().TargetFrameRate()));
    // Raised once the routine has ended, in the caller's hands, so it fails the command that
    // wanted the work.
    if (running.Error()) std::rethrow_exception(running.Error());
}

void Driver::WaitFor(std::string_view arguments) {
    auto name = TakeWord(arguments);
    double patience = Number(arguments, 30);
    // Looks before it lets time pass, so a window that is ready costs none. Patience is counted in
    // game time, in steps of 1/30 second. When it runs out or the game quits, the error below
    // follows.
    for (double waited = 0; waited <= patience && !engine_.HasQuit(); waited += 1.0 / 30) {
        bool isOpen = false, isBusy = false;
        for (const auto& window : listWindows()) {
            isOpen = isOpen || window.name == name;
            // Any window that moves holds up the wait, whichever it is, and so does another one
            // that hides the rest: the awaited window could not be used yet.
            isBusy = isBusy || window.isMoving || (window.hidesOthers && window.name != name);
        }
        if (isOpen && !isBusy) return;
        Pass(1.0 / 30);
    }
    throw Error(std::string(name) + " did not open");
}

// In that window, or in any.
std::string Driver::Misfits(std::string_view name) const {
    // Called for its error alone: a window that isn't open would otherwise give no misfits and
    // pass as neat.
    if (!name.empty()) FindWindow(name);
    std::string misfits;
    auto windows = listWindows();
    for (size_t i = 0; i < windows.size(); ++i) {
        const auto& window = windows[i];
        if (window.isMoving || !(name.empty() || window.name == name)) continue;
        misfits += DescribeMisfits(*window.root);
        std::vector<const Node*> inFront;
        for (size_t j = 0; j < windows.size(); ++j) {
            if (i == j) continue;
            // A window with a passing strip is checked against this one wherever it stands in the
            // order. The others matter only in front, which means later in the list: of A, B and
            // C, only C can hide B.
            if (windows[j].passing)
                misfits += DescribeTextsBehind(*windows[j].passing, *window.root);
            else if (j > i)
                inFront.push_back(windows[j].root.Get());
        }
        misfits += DescribeTextsBehind(inFront, *window.root);
    }
    return misfits;
}

// Searches from the front, so of several windows with one name the foremost is taken. Returns a
// copy because the list it comes from ends with this call.
const SeenWindow Driver::FindWindow(std::string_view name) const {
    auto windows = listWindows();
    auto found = std::find_if(windows.rbegin(), windows.rend(),
                              [&](const auto& window) { return window.name == name; });
    if (found == windows.rend()) throw Error("no window " + std::string(name) + " is open");
    return *found;
}

Node& Driver::Find(std::string_view windowAndControl) const {
    // The first dot parts the window from the path: "Sheet.rooms[3].stay" is "rooms[3].stay" in
    // the window "Sheet". So a window's name can't hold a dot.
    auto point = windowAndControl.find('.');
    if (point == std::string_view::npos)
        throw FormatError("not Window.control: " + std::string(windowAndControl));
    return FindControl(*FindWindow(windowAndControl.substr(0, point)).root,
                       windowAndControl.substr(point + 1));
}

Component& Driver::FindWidget(std::string_view windowAndControl) const {
    Node& node = Find(windowAndControl);
    auto widget = node.Get<Widget>();
    if (!widget) throw Error(PathOf(node) + " is nothing to touch");
    return *widget;
}

TouchArea& Driver::FindInWorld(std::string_view name) {
    for (const auto& root : RootNodes()) {
        auto node = root->Name() == name ? Handle<Node>(root.get()) : root->Find(name);
        // A node of that name without a touch area doesn't end the search; the next root is tried.
        if (auto area = node ? node->Get<TouchArea>() : nullptr) return *area;
    }
    throw Error("the world shows no " + std::string(name) + " to touch");
}

void Driver::Enter(Component& input, std::string_view text) {
    auto field = input.GetNode().Get<TextInput>();
    if (!field) throw Error(PathOf(input.GetNode()) + " is no text field");
    player_.Click(input);
    player_.PressKey("End");
    // With the caret at the end, one Backspace for each character empties the field. Characters
    // count here, not bytes: "顾长亭" takes three presses, though it has nine bytes in UTF-8. The
    // count is read once, before the text shrinks.
    for (size_t left = CharacterCount(field->GetText()); left > 0; --left) player_.PressKey("Backspace");
    // An empty text leaves the field cleared.
    if (!text.empty()) player_.Type(text);
    player_.PressKey("Return");
}

void Driver::Slide(Component& control, std::string_view value) {
    auto slider = control.GetNode().Get<Slider>();
    if (!slider) throw Error(PathOf(control.GetNode()) + " is no slider");
    Vector2 place = slider->PlaceOf(static_cast<float>(Number(value, 0)));
    // The pull starts in the middle of the slider, wherever its value stands, and ends where the
    // wanted value lies.
    player_.Drag(slider->GetRect().ToScreen(slider->GetRect().Local().Middle()), place);
    player_.Press(place);  // a short pull counts as a touch, and a touch on either end misses it
    player_.Release(place);
}

void Driver::Expect(std::string_view control, std::string_view text) const {
    auto shown = ShownText(Find(control));
    // With '~' a part of the text is enough, else all of it must match. The expected text has lost
    // its outer blanks in TakeWord, so a shown text that begins or ends with one can be matched
    // only by '~'. An empty text expects that nothing is shown.
    bool isThere = text.starts_with('~') ? shown.find(text.substr(1)) != std::string::npos : shown == text;
    if (!isThere) throw Error(std::string(control) + " shows \"" + shown + "\"");
}

}  // namespace Vellmoor
