/*
 * Derives short names from what hosts and programs report: the program's from its path, a host's
 * key from a digest.
 */
#include "backend/id_service.h"

#include "util/common/string_ext_files.h"
#include "util/pack/digests.h"

namespace Vellmoor::IDService {

std::string AppHostBasic::ExeName() const {
    return StringExt::NameWithoutExt(ExePath);
}
std::string BasicAppInfo::ExeName() const {
    return StringExt::NameWithoutExt(ExePath);
}

std::string AppHostInfo::AutoUniqueKey() const {
    // Joined without separators; another order or another field gives every host a new key.
    return Mini::MD5ShortG(ComputerName + ComputerAccountName + ExePath + SourceIP);
}

}  // namespace Vellmoor::IDService
