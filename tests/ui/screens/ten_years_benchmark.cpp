// Ten years of a sect of sixty: the longest frames while days pass, what the log says again and again, and
// how the saved game grows from year to year.
//     taskset -c 0 build/release/ten_years_benchmark [YEARS]
#include <limits>
#include <map>

#include "app/core/systems/zr_game_system_manager.h"
#include "app/flow/modes/home/loading_guan_li_procedure.h"
#include "base/format.h"
#include "engine/platform/log.h"
#include "game/records/runtime_data.h"
#include "persist/save/save_facade.h"
#include "role/members.h"
#include "role/xiake_system.h"
#include "round/developers/played_year.h"
#include "round/passing_time.h"
#include "round/saved_rounds.h"
#include "round/settlement/settlement.h"
#include "sect/hallvar_system.h"
#include "ui/framework/manager/windows_ahead.h"
#include "ui/framework/utility/detail_view_requests.h"
#include "ui/screens/guan_li/hall/ui_guan_li_hallvar_menu_bar_panel.h"
#include "ui/screens/measured_screens.h"
#include "world/game_world_system.h"

namespace Vellmoor {

// Plays a whole sect on the real screens and prints what it finds instead of judging it. Log lines
// and frame times pile up while the days pass; each new year tells them and starts afresh. When
// the years are over, single steps and windows are measured one by one.
class TenYears : public MeasuredScreens {
  public:
    // The switch is set before the object is built, so it already holds while the base class is
    // constructed.
    static void Live(int years) {
        isMeasured = true;
        TenYears().LiveThrough(years);
    }

  private:
    void LiveThrough(int years) {
        // Lines are counted by their first 150 bytes, so long ones that differ only after that
        // fall together. The listener has to live as long as the play goes on.
        engine::LogListener counting(
            [this](const engine::LogLine& line) { ++lines_[line.message.substr(0, 150)]; });
        std::string report;
        // A year has 36 periods of ten days, so ten years make 360.
        auto playing = engine::StartRoutine(PlayYear({.seed = 1, .periods = 36 * years}, report));
        std::string year;
        while (playing.IsRunning()) {
            // Filling up the sect lies outside the measured span and does not lengthen the frame.
            TakeIn(60);
            double start = WorkedFor();
            Pass(1.f / 60);
            auto today = System<GameWorldSystem>().CurrentTime();
            frames_.emplace_back(WorkedFor() - start, today);
            auto thisYear = today.substr(0, today.find("/"));
            // Puts in the new year and compares it with the old one. The first frame already
            // differs from the empty start, so the state at the beginning is told as well.
            if (std::exchange(year, thisYear) != thisYear) TellYear(today);
        }
        TellYear("the end");
        Measure("the end of ten days", 0.5f, [] { EndXun(); });
        Measure("coming home", 0.5f, [] { ConfigGuanLi(); });
        Measure("a save while one plays", 0.5f, [] { ForceSaveGame(); });
        Measure("behind the loading cover", 5,
                [] { engine::StartRoutine(MakeAhead(LoadingGuanLiProcedure::WindowsMadeAhead())); });
        auto& bar = Windows().OpenUI<UIGuanLiHallvarMenuBarPanel>();
        // The first round shows what it costs to open each view at all, the second what it costs
        // to come back to it.
        for (std::string time : {"first time: ", "again: "}) {
            Measure(time + "the hall", 2, [&] { bar.ShowHallvarView(true); });
            Measure(time + "the heroes", 2, [&] { bar.ShowXiaKeView(true); });
            Measure(time + "the warehouse", 2, [&] { bar.ShowItemView(true); });
            Measure(time + "the roster", 2, [&] { Windows().OpenUI("UIGuanLiRegulatorRolePanel"); });
            Measure(time + "the land", 2, [] { Ask(LookAtBuild{.sceneKey = "HallvarScene"}); });
            Windows().CloseUI("UITerritoryBuildToolBarPanel");
            Pass(1);
        }
    }

    // Whoever leaves or dies is followed by another, and nobody goes without his wage.
    static void TakeIn(size_t members) {
        // Called before every frame, so a gap is filled at once. Money below 1000 grows by 1000 a
        // call: 300 becomes 1300, while a debt of 500 needs two frames.
        auto& roles = System<XiaKeSystem>();
        while (roles.GetXiaKeMembers().size() < members)
            AddXiaKeMember(roles.CreateRoleInstanceRandomCustom("山里少年"));
        auto& sect = System<HallvarSystem>();
        if (sect.GetHallvarMoney().liang < 1000) sect.ChangeHallvarMoney(Sign::Plus, 1000);
    }

    void TellLongest() {
        // Pairs compare by time first, so the slowest come to the front, each with its date.
        std::ranges::sort(frames_, std::greater());
        std::cout << "\n  " << frames_.size() << " frames, the longest";
        for (size_t i = 0; i < std::min<size_t>(frames_.size(), 5); ++i)
            std::cout << "  " << frames_[i].first << " ms (" << frames_[i].second << ")";
        frames_.clear();
    }

    void TellYear(const std::string& today) {
        std::cout << today << ":";
        TellLongest();

        // Taken down once before the clock starts, so that work done only the first time stays out
        // of the five measured rounds.
        auto transcript = Saveable::Facade::TakeDown(*RuntimeData::Instance());
        double took = std::numeric_limits<double>::max();  // the least of some: machines are noisy
        for (int i = 0; i < 5; ++i) {
            double start = WorkedFor();
            transcript = Saveable::Facade::TakeDown(*RuntimeData::Instance());
            took = std::min(took, WorkedFor() - start);
        }
        // Whole kilobytes only: 2047 bytes are told as 1.
        std::cout << "\n  the save: " << transcript->ToArchive().size() / 1024 << " KB, taken down in "
                  << took << " ms\n";

        // The map is sorted by text, so count and text change places to bring the most frequent to
        // the front.
        std::vector<std::pair<int, std::string>> often;
        for (const auto& [text, count] : lines_) often.emplace_back(count, text);
        std::ranges::sort(often, std::greater());
        for (size_t i = 0; i < std::min<size_t>(often.size(), 12); ++i)
            std::cout << "  " << often[i].first << " times in the log: " << often[i].second << "\n";
        lines_.clear();
        std::cout << std::flush;
    }

    std::map<std::string, int> lines_;
    std::vector<std::pair<double, std::string>> frames_;
};

}  // namespace Vellmoor

// Without an argument ten years are played. Text that is no number gives 0, and then no period is
// asked for.
int main(int argc, char** argv) {
    Vellmoor::TenYears::Live(argc > 1 ? std::atoi(argv[1]) : 10);
}
