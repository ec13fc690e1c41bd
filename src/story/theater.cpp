/*
 * Keeps a theater's bill, sells tickets and turns an evening there into a text for a visitor. The
 * bill is the theater's own key-value store, from a play's key to its end time; a refresh first
 * clears what has run out, then draws replacements from the theater's pool. For a report, an
 * effect is drawn per visitor, a couple's text is preferred to one about the play, and the
 * effect's scripts run last, their results added below the text. Who has seen what is remembered
 * in flags, on the role for visitors and in the game's record for the player.
 */
#include "story/theater.h"

#include <algorithm>
#include <set>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/lines.h"
#include "base/utf8.h"
#include "game/config/game_config_system.h"
#include "game/random_element_sets.h"
#include "game/tables/element_sets.h"
#include "game/texts/gs_text.h"
#include "game/texts/gs_text_key.h"
#include "game/texts/tag_translation.h"
#include "log/game_debug.h"
#include "places/location_effects.h"
#include "role/memory/last_times.h"
#include "role/records/role_relation_table_sp.h"
#include "role/records/role_sp.h"
#include "role/relations/relations.h"
#include "script/flags/game_record_system.h"
#include "script/game_script_system.h"
#include "script/script_values.h"
#include "sect/money/deals.h"
#include "story/records/theater_sp.h"
#include "story/tables/role_talk_table.h"
#include "story/tables/theater_movie_table.h"
#include "story/talks/talks.h"
#include "territory/records/territory_location_sp.h"
#include "util/common/vellmoor_game_utility.h"
#include "world/calendar.h"
#include "world/game_world_system.h"

namespace Vellmoor {

namespace {

using namespace VellmoorGameUtility;

// Gives those that have run their time.
std::set<std::string> RemoveInvalidMovie(TheaterSP& theater, const std::string& today) {
    std::set<std::string> over;
    // GetMovies hands back copies, so keys can be removed from the store while this loop runs.
    for (const auto& movie : GetMovies(theater)) {
        if (CheackTimeBeforeInvalidTime(today, movie.endTime)) continue;
        theater.KeyValues->Remove(movie.key);
        over.insert(movie.key);
    }
    return over;
}

void AddMovie(TheaterSP& theater, const std::string& key, const std::string& today) {
    auto row = TheaterMovieTable::GetTheaterMovieTable(key);
    // The table counts duration in tens: 3 is passed on as 30. A key that has no row adds nothing
    // to the bill.
    if (row) theater.KeyValues->Set(key, Text(ComputerTimeAfterDay(today, row->duration * 10)));
}

// The texts are references into the table row, so an Effect must not outlive the row it was made
// from.
struct Effect {
    const std::string& scripts;
    const std::string& desc;
    int32_t weight;
};
// There are five entries even where a row leaves some of them empty, and the position in this list
// later serves as the key in the draw.
std::vector<Effect> EffectsOf(const TheaterMovieTable& row) {
    return {{row.effectScripts1, row.effectDesc1, row.effectWeight1},
            {row.effectScripts2, row.effectDesc2, row.effectWeight2},
            {row.effectScripts3, row.effectDesc3, row.effectWeight3},
            {row.effectScripts4, row.effectDesc4, row.effectWeight4},
            {row.effectScripts5, row.effectDesc5, row.effectWeight5}};
}

// Looks one way, from role to other; BesideTheLovedOne asks in both directions. Two who have no
// relation record don't love each other.
bool Loves(const RoleSP& role, const RoleSP& other) {
    auto tie = XiaKeExtension::GetRelationTable(role, other.Key);
    return tie && tie->LoveRelationShipsType.Get() != LoveRelationShips::None;
}

// Remembers that he has.
bool HasSeenBefore(RoleSP& role, const TheaterMovieTable& movie) {
    RecordFlagList flags(role.GameRecordFlagList, "角色");
    auto seen = "看过·" + movie.key;
    if (flags.HasGameFlagKey(seen)) return true;
    flags.AddGameFlagNormal(seen, 1);
    return false;
}

// Empty where the player has heard it within a year.
std::string TellOnce(const std::string& text, const Shared<RoleSP>& role) {
    auto heard = LastTimes::Talks();
    // The raw text is the key, before its tags are filled in, so once one role has told it, it
    // rests for the others too.
    if (!heard.HasRested(text, LastTimes::year, Today())) return "";
    heard.Remember(text, Today(), role->Key.Get());
    return TranslationDescMatchLabel(text, role);
}

// What the play is to two who love each other, told of one of them: a second couple has an evening of its
// own. Empty for whoever sits among others.
std::string BesideTheLovedOne(const TheaterMovieTable& movie, const Shared<RoleSP>& role,
                              const std::vector<Shared<RoleSP>>& visitors) {
    auto texts = Lines(movie.coupleDesc);
    auto loved = std::ranges::find_if(
        visitors, [&](const auto& other) { return Loves(*role, *other) && Loves(*other, *role); });
    if (loved == visitors.end()) return "";
    // Positions among the visitors decide who tells which line. If the two sit at 1 and 3, the one
    // at 1 gets the first line and the one at 3 the second, so each half is told once. The play
    // must have exactly two lines for this.
    bool isFirst = std::ranges::find(visitors, role) < loved;
    auto text = texts.size() == 2 ? TellOnce(texts[isFirst ? 0 : 1], role) : "";
    // The play has no pair of lines, or this one was heard within the year. NextTalk marks what it
    // gives as said, so it is asked only now. If it has nothing either, the empty result sends the
    // caller on to SeenAtThePlay.
    if (text.empty()) {
        auto talk = NextTalk(role, "两个人看戏");
        text = talk ? TranslationDescMatchLabel(talk->row->says, role) : "";
    }
    // The other tags have been filled in for the speaker; this one needs the name of the partner.
    return Replaced(text, "[lover]", TranslationRoleCallTag("[name]", *loved));
}

// Who knows how it ends watches otherwise, and so does whoever was something else before he came here. Nobody
// does what another was seen doing at this play, while there is anything else to tell.
std::string SeenAtThePlay(const TheaterMovieTable& movie, const Effect& effect, const Shared<RoleSP>& role,
                          bool knowsIt) {
    std::string ofThisPlay = (knowsIt ? "又看·" : "看戏·") + movie.key;
    std::string ofAnyPlay = knowsIt ? "又看戏" : "头一回看";
    // Something urgent on the general topic goes before both the drawn effect and whatever belongs
    // to this play.
    bool isHisOwnWay = CannotWait(role, ofAnyPlay);
    // The effect's description is for a first visit; whoever knows the play skips it.
    auto text = knowsIt || isHisOwnWay ? "" : TellOnce(effect.desc, role);
    if (!text.empty()) return text;
    bool isOfThisPlay = !isHisOwnWay && HasSomethingNewToSay(role, ofThisPlay);
    auto talk = NextTalk(role, isOfThisPlay ? ofThisPlay : ofAnyPlay);
    // With no talk left, the effect's description is used after all, even if it was heard within
    // the year.
    return TranslationDescMatchLabel(talk ? std::string(talk->row->says) : effect.desc, role);
}

std::string Experience(const Effect& effect, const Shared<RoleSP>& role, std::string report) {
    if (effect.scripts.empty()) return report;
    auto& scripts = System<GameScriptSystem>();
    for (const auto& line : Split(effect.scripts, "\n")) {
        auto content = GameScriptSystem::CreateGameScriptExcuteContent(line);
        content.MainRole = role;
        if (!content.gameScript) continue;
        scripts.ExcuteGameScript(content);
        // The result has to be read before the next line is executed, as it is that of the current
        // script. Lines that yield no script were skipped above.
        auto effectText = scripts.CurrentExcuteResult()->GetEffectDesc();
        if (!effectText.empty()) report += "\n" + effectText;
    }
    return report;
}

}  // namespace

std::vector<MovieOnBill> GetMovies(TheaterSP& theater) {
    std::vector<MovieOnBill> movies;
    for (auto [key, endTime] : *theater.KeyValues)
        movies.push_back({std::string(key), std::string(endTime.AsText())});
    return movies;
}

void RefreshTheaterMovie(TerritoryLocationSP& location, TheaterSP& theater) {
    constexpr int mostDraws = 100;
    auto today = System<GameWorldSystem>().CurrentTime();
    auto over = RemoveInvalidMovie(theater, today);
    // Counted after the removal: with room for 3, and 2 on the bill of which 1 has just run out, 2
    // are wanted.
    int wanted = GameConfigSystem::Instance().ComputeTheaterMovieCount(FinalScaleLv(location)) -
                 static_cast<int>(theater.KeyValues->Count());
    if (wanted < 1 || theater.MovieSets.Get().empty()) return;
    auto pool = RandomElementSets::CreateRandomElementSetsForStr(
        ElementSets::GetElementSetsStrValue(theater.MovieSets.Get()), "default");
    // The company doesn't stay for another run, unless it is the only one.
    std::set<std::string> marks;
    // With 2 plays just gone, 1 still on and 2 wanted, a pool of 6 keeps the old ones out, while
    // with 5 they may be drawn again.
    if (pool.GetElementCount() > over.size() + theater.KeyValues->Count() + static_cast<size_t>(wanted))
        marks = over;
    int added = 0;
    for (int i = 0; i < mostDraws; ++i) {
        auto drawn = pool.GetRandomElement(marks);
        if (!drawn) return;
        // Marked before the test below, so that a play still on the bill is drawn at most once and
        // doesn't use up the draws.
        marks.insert(drawn->key);
        if (theater.KeyValues->ContainsKey(drawn->key)) continue;
        AddMovie(theater, drawn->key, today);
        if (++added == wanted) return;
    }
    GameDebug::LogWarning("刷新剧目超时：" + std::to_string(added));
}

int PriceOfTickets(const TheaterMovieTable& movie, size_t visitors) {
    return static_cast<int>(visitors) * movie.price;
}

Verdict BuyTickets(const TheaterMovieTable& movie, size_t visitors, Customer& payer) {
    int price = PriceOfTickets(movie, visitors);
    // Checked before anything is taken, so a refusal leaves the purse as it was. The price is for
    // all visitors together: 3 at 20 cost 60.
    if (payer.Purse() < price) return Verdict::No(GSText::GetText(GSTextKey::MoneyLimit));
    if (price > 0) payer.ChangePurse(Sign::Minus, price);
    return Verdict::Yes();
}

std::string PlayTheMovie(const TheaterMovieTable& movie) {
    auto flags = System<GameRecordSystem>().GameFlags();
    auto seen = "看过·" + movie.key;
    // The key looks like the one in HasSeenBefore, but this is the game's record and not a role's:
    // a member's visit doesn't shorten the scene for the player.
    if (flags.HasGameFlagKey(seen)) return movie.sceneAgain;
    flags.AddGameFlagNormal(seen, 1);
    return movie.scene;
}

std::vector<std::string> GenerateXiaKeSeeMovieReport(std::string_view movieKey,
                                                     const std::vector<Shared<RoleSP>>& xiakes) {
    auto row = TheaterMovieTable::GetTheaterMovieTable(movieKey);
    if (!row) return {};
    auto effects = EffectsOf(*row);
    RandomElementSets pool("default");
    for (size_t i = 0; i < effects.size(); ++i) {
        // The index is the key, so that the drawn element can be turned back into its effect
        // below.
        auto key = std::to_string(i);
        pool.AddElment(key + "^" + std::to_string(effects[i].weight), key, effects[i].weight);
    }
    std::vector<std::string> reports;
    std::set<std::string> seen;  // no two laugh at the same place, while there are others
    for (const auto& role : xiakes) {
        auto drawn = pool.GetRandomElement(seen);
        // Every effect that can be drawn is taken, so a new round begins: with five of them, the
        // sixth visitor may share one with an earlier visitor.
        if (!drawn) {
            seen.clear();
            drawn = pool.GetRandomElement();
        }
        if (!drawn) continue;
        seen.insert(drawn->key);
        const auto& effect = effects[static_cast<size_t>(ReadInt(drawn->key))];
        // Asked once per visitor and before any text is chosen, because asking also sets the flag.
        // It is set for couples too, so they know the play next time.
        bool knowsIt = HasSeenBefore(*role, *row);
        auto report = BesideTheLovedOne(*row, role, xiakes);
        if (report.empty()) report = SeenAtThePlay(*row, effect, role, knowsIt);
        // The scripts of the drawn effect run even where a couple's text or a talk has replaced
        // its description.
        reports.push_back(Experience(effect, role, report));
    }
    return reports;
}

}  // namespace Vellmoor
