/*
 * Keeps the books as single numbers in the run's key-value data, under keys built from a kind, a
 * period and a tag. Income and outlay are added to the open entries; MarkNowScore copies these to
 * the data scores and sets them to 0, and MarkPreScore later copies the data scores to the entries
 * of the period before. The two must alternate in that order, or a closed period is overwritten
 * before it has been kept. What no tag explains is worked out on demand, as the sum less its named
 * parts.
 */
#include "sect/money/hallvar_books.h"

#include <array>

#include "base/format.h"
#include "base/numbers.h"
#include "game/records/game_runtime_data.h"

namespace Vellmoor {

namespace {

using namespace HallvarBook;

// The sum must stand first, because Rest takes the other tags off it. The settlement walks through
// the same lists, so a tag added here is closed and carried over as well.
constexpr std::array incomes = {SUM_IN_COME, BUILD_IN_COME, WORK_IN_COME};
constexpr std::array outlays = {SUM_OUTLAY, BUILD_OUTLAY, XIAKE_WAGE_OUTLAY, XIAKE_TANWU_OUTLAY,
                                WAIMEN_DEAD_OUTLAY};
constexpr std::array fames = {SUM_FAME, ROAD_FAME, HOUSE_FAME, WORK_FAME};

// One number of the run's data.
class Entry {
  public:
    explicit Entry(std::string key) : key_(std::move(key)) {}

    // An entry that nobody has written yet reads as 0.
    double Get() const { return GameRuntimeData::Instance()->KeyValues->GetOrInit<double>(key_, 0); }
    void Set(double number) const { GameRuntimeData::Instance()->KeyValues->Set(key_, number); }

  private:
    std::string key_;
};

// These words are part of the stored key; another spelling would lead to other entries.
std::string Period(bool isNow) {
    return isNow ? "True" : "False";
}

Entry InCome(std::string_view tag, bool isNow) {
    return Entry(Format("HallvarInCome_{0}_{1}", {Period(isNow), tag}));
}
Entry Outlay(std::string_view tag, bool isNow) {
    return Entry(Format("HallvarOutlay_{0}_{1}", {Period(isNow), tag}));
}
Entry DataScore(std::string_view tag) {
    return Entry(Format("HallvarDataScore_{0}", {tag}));
}
std::string OtherScore(std::string_view tag) {
    return Format("HallvarOtherScore_{0}", {tag});
}

// What remains of a sum once its known parts are off.
template <size_t count, class Read>
int Rest(const std::array<std::string_view, count>& sumAndParts, Read read) {
    // Each number loses its fraction before it is taken off: a sum of 100.9 with parts of 30.5 and
    // 20.5 leaves 100 - 30 - 20 = 50.
    int rest = TruncateToInt(read(sumAndParts[0]));
    for (size_t i = 1; i < count; ++i) rest -= TruncateToInt(read(sumAndParts[i]));
    return rest;
}

// Of this period, so far.
int OtherInComeNow() {
    // ROAD_IN_COME isn't among the parts, so booking it doesn't change this number. The road book
    // relies on that.
    return Rest(incomes, [](auto tag) { return GetHallvarInCome(tag, true); });
}

void CloseInCome(std::string_view tag) {
    // The copy has to be made before the entry is cleared, or the settlement would keep 0.
    SetHallvarDataScore(tag, GetHallvarInCome(tag, true));
    ClearInComeScore(tag, true);
}

}  // namespace

// The number may be negative; BeginRoadBook uses that to book a starting point.
void AddHallvarInCome(std::string_view tag, int number, bool isNow) {
    auto entry = InCome(tag, isNow);
    entry.Set(entry.Get() + number);
}
void AddHallvarOutlay(std::string_view tag, int number, bool isNow) {
    auto entry = Outlay(tag, isNow);
    entry.Set(entry.Get() + number);
}
double GetHallvarInCome(std::string_view tag, bool isNow) {
    return InCome(tag, isNow).Get();
}
double GetHallvarOutlay(std::string_view tag, bool isNow) {
    return Outlay(tag, isNow).Get();
}
void ClearInComeScore(std::string_view tag, bool isNow) {
    InCome(tag, isNow).Set(0);
}
void ClearOutlayScore(std::string_view tag, bool isNow) {
    Outlay(tag, isNow).Set(0);
}

double GetHallvarDataScore(std::string_view tag) {
    return DataScore(tag).Get();
}
void SetHallvarDataScore(std::string_view tag, double number) {
    DataScore(tag).Set(number);
}
int GetHallvarOtherScore(std::string_view tag) {
    return GameRuntimeData::Instance()->KeyValues->GetOrInit<int32_t>(OtherScore(tag), 0);
}
void SetHallvarOtherScore(std::string_view tag, int number) {
    GameRuntimeData::Instance()->KeyValues->Set(OtherScore(tag), number);
}

int GetOtherHallvarInCome(bool isNow) {
    // With isNow this reads what the last settlement closed, not the entries that are still open;
    // for those there is OtherInComeNow.
    return Rest(incomes,
                [&](auto tag) { return isNow ? GetHallvarDataScore(tag) : GetHallvarInCome(tag, false); });
}

int GetOtherHallvarOutlay(bool isNow) {
    // What members embezzle never was in the sum: it went past the sect's purse.
    constexpr std::array paid = {SUM_OUTLAY, BUILD_OUTLAY, XIAKE_WAGE_OUTLAY, WAIMEN_DEAD_OUTLAY};
    return Rest(paid,
                [&](auto tag) { return isNow ? GetHallvarDataScore(tag) : GetHallvarOutlay(tag, false); });
}

void AddFame(std::string_view tag, int fame) {
    SetHallvarOtherScore(tag, GetFame(tag) + fame);
}
int GetFame(std::string_view tag) {
    return GetHallvarOtherScore(tag);
}
int GetOtherFame() {
    return Rest(fames, GetFame);
}

void BeginRoadBook() {
    // The sum is cleared along with its parts, so that the rest starts from 0 too.
    for (auto tag : fames) SetHallvarOtherScore(tag, 0);
    // The other income so far is entered with a minus, and EndRoadBook adds the one at the end: 40
    // at the start and 100 at the end book -40 + 100 = 60 for the road.
    AddHallvarInCome(ROAD_IN_COME, -OtherInComeNow());
}
void EndRoadBook() {
    // ROAD_FAME is one of the parts, so this gives a name to all that had none: a sum of 50 with
    // 10 from houses and 5 from work moves 35 to the road and leaves a rest of 0.
    AddFame(ROAD_FAME, GetOtherFame());
    AddHallvarInCome(ROAD_IN_COME, OtherInComeNow());
}

void MarkNowScore() {
    for (auto tag : incomes) CloseInCome(tag);
    // It isn't in the list of incomes, since it would then be taken off the rest, so it is closed
    // by itself.
    CloseInCome(ROAD_IN_COME);
    // Embezzled money is in this list and is closed like the others, though GetOtherHallvarOutlay
    // leaves it out of its parts.
    for (auto tag : outlays) {
        SetHallvarDataScore(tag, GetHallvarOutlay(tag, true));
        ClearOutlayScore(tag, true);
    }
    SetHallvarOtherScore(NOW_SHENGWANG, GameRuntimeData::Instance()->HallvarShengWang());
}

void MarkPreScore() {
    // The source is the closed scores, not the open entries, so what has been booked since the
    // settlement stays in the new period.
    for (auto tag : incomes) InCome(tag, false).Set(GetHallvarDataScore(tag));
    for (auto tag : outlays) Outlay(tag, false).Set(GetHallvarDataScore(tag));
    SetHallvarOtherScore(PREXUN_SHENGWANG, GetHallvarOtherScore(NOW_SHENGWANG));
}

}  // namespace Vellmoor
