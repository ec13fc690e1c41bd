// What is on at the theaters of the land, and what becomes of those who see it.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/shared.h"
#include "base/verdict.h"

namespace Vellmoor {

class Customer;
class RoleSP;
class TerritoryLocationSP;
class TheaterMovieTable;
class TheaterSP;

// A play that is on, and its last day.
struct MovieOnBill {
    std::string key, endTime;
};
std::vector<MovieOnBill> GetMovies(TheaterSP& theater);

// Plays that have run their time go, and others come, as many as the place has room for.
void RefreshTheaterMovie(TerritoryLocationSP& location, TheaterSP& theater);

// The sect pays for those whom it sends, and whoever goes by himself for himself.
int PriceOfTickets(const TheaterMovieTable& movie, size_t visitors);
Verdict BuyTickets(const TheaterMovieTable& movie, size_t visitors, Customer& payer);

// The scene that tells the play. It is told in full once.
std::string PlayTheMovie(const TheaterMovieTable& movie);

// Each of them takes something else home. A text for each, in the same order. Couples sit together.
std::vector<std::string> GenerateXiaKeSeeMovieReport(std::string_view movieKey,
                                                     const std::vector<Shared<RoleSP>>& xiakes);

}  // namespace Vellmoor
