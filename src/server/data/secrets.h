// How the server makes secrets, and what it keeps of them: never the secret itself, so that whoever reads the
// data file can't log in with it.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace Vellmoor::server::Secrets {

// 32 digits that nobody can guess.
std::string Make();

// For passwords, which can be guessed: a salted scrypt hash takes its time for each guess. It keeps the cost
// that it was made with, a power of 2.
std::string HashOf(std::string_view password, int32_t cost);
bool IsPassword(std::string_view password, std::string_view hash);

// For secrets that were made here.
std::string MarkOf(std::string_view secret);

}  // namespace Vellmoor::server::Secrets
