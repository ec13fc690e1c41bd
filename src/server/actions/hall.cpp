#include "server/actions/hall.h"

namespace Vellmoor::server {

namespace {

// The key by which players know this server is made at its first start.
RsaKey OwnKey(DataFile& file) {
    DataChange data(file);
    auto stored = data.Ask("SELECT document FROM own_key");
    if (stored.Step()) return RsaKey::Read(stored.Text());
    auto key = RsaKey::Generate();
    auto document = key.WholeDocument();
    data.Ask("INSERT INTO own_key VALUES (?)").With(document).Run();
    data.Commit();
    return key;
}

}  // namespace

Hall::Hall(Settings told) : settings(std::move(told)), data(settings.dataFile), key(OwnKey(data)) {}

}  // namespace Vellmoor::server
