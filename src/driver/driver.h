// Plays the real game without a window: reads one command a line, does it by the same input that a finger
// makes, and answers in lines of text that close with `ok` or `error: why`. Time moves only by its commands.
#pragma once

#include <functional>
#include <iosfwd>
#include <map>
#include <string>
#include <vector>

#include "engine/engine.h"
#include "engine/loop/routine.h"
#include "engine/player.h"
#include "engine/scene/node.h"

namespace Vellmoor {

struct SeenWindow {
    std::string name;
    engine::Handle<engine::Node> root;
    bool isMoving = false;     // it is still coming or going
    bool hidesOthers = false;  // as long as it is there, nobody can use what stands behind
    // Where it lets something pass over the others, who must have no text there.
    engine::Handle<engine::Node> passing = {};
};

class Driver {
  public:
    explicit Driver(engine::Engine& engine);

    // What follows the command's name; gives the lines to answer with. An error that it raises is its
    // `error:`.
    using Command = std::function<std::string(std::string_view arguments)>;
    void Add(std::string name, Command command) { commands_[std::move(name)] = std::move(command); }

    // Lets frames pass, but no game time, until the work is done. Its error is that of the command.
    void Finish(engine::Routine work);

    // The open windows, back to front. By itself the driver knows only what stands on the canvases.
    std::function<std::vector<SeenWindow>()> listWindows;

    // Until the input ends. 1 when any command failed, else the exit code of the program, where it has quit.
    // A command also fails where something went wrong in the game that nobody expected, and after the game's
    // end.
    int Run(std::istream& commands, std::ostream& answers);

    // One command, for those that consist of others. Its `error:` comes as an exception.
    std::string Do(std::string_view line);

  private:
    void LookForTrouble();
    void CheckForTrouble();
    void Pass(double seconds);
    void WaitFor(std::string_view arguments);
    std::string Misfits(std::string_view window) const;

    const SeenWindow FindWindow(std::string_view name) const;
    engine::Node& Find(std::string_view windowAndControl) const;
    engine::Component& FindWidget(std::string_view windowAndControl) const;
    static engine::TouchArea& FindInWorld(std::string_view name);
    void Enter(engine::Component& input, std::string_view text);
    void Slide(engine::Component& slider, std::string_view value);
    void Expect(std::string_view control, std::string_view text) const;

    engine::Engine& engine_;
    engine::Player player_;
    std::map<std::string, Command, std::less<>> commands_;
    int64_t linesSeen_ = 0;  // of the log
    std::string trouble_;    // the first that no command has told of
    bool hasFailed_ = false;
};

}  // namespace Vellmoor
