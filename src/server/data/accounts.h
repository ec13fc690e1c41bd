// Who may play here. An account has one login token at a time: whoever logs in with the password gets a new
// one, and the device that held the old one has to ask for the password again.
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "server/data/data_file.h"
#include "server/settings.h"

namespace Vellmoor::server {

class Accounts {
  public:
    // The owner's account is made when there is none. It has no name in the data, so that nobody can register
    // it or log in with it where the same data are open to others.
    Accounts(DataFile& data, const Settings& settings);

    static bool IsGoodName(std::string_view name);

    // False when the name is taken.
    bool Add(std::string_view name, std::string_view password);

    struct Account {
        int64_t id = 0;
        std::string passwordHash;
        std::string tokenMark;
        std::string dataToken;  // goes with all that the account saves
    };
    std::optional<Account> Find(std::string_view name);
    std::string MakeLoginToken(std::string_view name);
    std::string DataToken(int64_t id);

  private:
    bool IsOwner(std::string_view name) const { return !owner_.account.empty() && name == owner_.account; }
    void MakeOwnersAccount();
    bool TakeOverFormerOne(std::string_view passwordHash);
    bool Store(std::string_view name, std::string_view passwordHash);

    DataFile& data_;
    const int32_t passwordCost_;
    const Owner owner_;
    const std::string ownersPasswordHash_;
};

}  // namespace Vellmoor::server
