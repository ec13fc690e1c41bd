/*
 * Claims a folder through flock on its file "in-use"; the system drops the lock with the
 * descriptor, even after a crash.
 */
#include "engine/platform/folder_lock.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <cerrno>

namespace Vellmoor::engine {

FolderLock::FolderLock(const std::string& folder)
    : file_(open((folder + "/in-use").c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0600)) {
    // Only EWOULDBLOCK means another holder; a file system without locks counts as held.
    if (file_ >= 0) isHeld_ = flock(file_, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK;
}

FolderLock::~FolderLock() {
    if (file_ >= 0) close(file_);
}

}  // namespace Vellmoor::engine
