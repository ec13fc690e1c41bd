/*
 * Plays the server's part in two kinds of room, chosen by Make from the room's key and its JSON
 * setup. One sends random messages for a set time and then trades farewells; the other sends a
 * file while it counts the bytes of one that comes in. In both, Hear only notes what has arrived,
 * and the next Go acts on it. Go sends as long as the link wants more and then returns, so a long
 * transfer is spread over many calls.
 */
#include "server/rooms/room_logic.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <optional>

#include "rdt/rooms/room_setups.h"
#include "server/rooms/room_link.h"
#include "util/common/string_ext.h"
#include "util/json/kt_smart_json_extensions.h"

namespace Vellmoor::server {

namespace {

class RandomUDRoomLogic : public RoomLogic {
  public:
    explicit RandomUDRoomLogic(const RandomUDRoomSetup& setup) : setup_(setup) {}

    void Hear(RoomLink&, std::string_view message) override { hasHeardBye_ |= message == bye; }

    void Go(RoomLink& link, int64_t now) override {
        // The time runs from the first Go, not from the making of the room: with 10 seconds and a
        // first call at 5000, sending stops at 15000.
        if (!end_) end_ = now + int64_t{setup_.RunningSeconds} * 1000;
        bool isSending = setup_.NeedDown() && now < *end_;
        while (isSending && link.WantsMore()) link.Send(messages_.Next());
        // The farewell waits until nothing more is to be sent and the client has said its own; the
        // exchange lets it out a single time.
        if (isSending || !hasHeardBye_ || std::exchange(hasSaidBye_, true)) return;
        link.Send(bye);
    }

  private:
    const RandomUDRoomSetup setup_;
    RandomMessages messages_;
    std::optional<int64_t> end_;
    bool hasHeardBye_ = false, hasSaidBye_ = false;
};

// A file that is read piece by piece; without one its size is 0.
class SentFile {
  public:
    SentFile(const std::string& folder, const std::string& name) {
        bool isPlainName = StringExt::Visible(name) && name.find('/') == name.npos &&
                           name.find('\0') == name.npos && name != "." && name != "..";
        if (!isPlainName) return;
        // A link in place of the file is refused, and a pipe can't hold up the thread while it
        // waits for a writer.
        file_ = open((folder + "/" + name).c_str(), O_RDONLY | O_NOFOLLOW | O_NONBLOCK | O_CLOEXEC);
        struct stat facts {};
        if (file_ < 0 || fstat(file_, &facts) != 0 || !S_ISREG(facts.st_mode) || facts.st_size > UINT32_MAX)
            return;
        size_ = left_ = static_cast<uint32_t>(facts.st_size);
    }
    ~SentFile() {
        if (file_ >= 0) close(file_);
    }
    // Two copies would close the same descriptor twice.
    SentFile(const SentFile&) = delete;

    uint32_t Size() const { return size_; }
    bool IsThrough() const { return left_ == 0; }
    // May return less than `most`, as read may; left_ falls by what really came, so the next call
    // goes on from there. Ask IsThrough first: with nothing left, read gives 0 and this throws.
    std::string Next(size_t most) {
        std::string part(std::min<size_t>(most, left_), '\0');
        auto count = read(file_, part.data(), part.size());
        if (count <= 0) throw Error("a file in a room has become shorter");
        part.resize(static_cast<size_t>(count));
        left_ -= static_cast<uint32_t>(count);
        return part;
    }

  private:
    int file_ = -1;
    uint32_t size_ = 0, left_ = 0;
};

class FileUpDownRoomLogic : public RoomLogic {
  public:
    FileUpDownRoomLogic(const FileUpDownRoomSetup& setup, const std::string& folder)
        : file_(folder, setup.DownFileName) {}

    // What comes is counted, not kept.
    void Hear(RoomLink&, std::string_view message) override {
        // The first message announces the length, the others use it up: after 1000 a message of
        // 600 leaves 400, and then one of 500 is an error.
        if (!comes_) {
            comes_ = ReadFileHead(message);
            if (!comes_) throw FormatError("收到的第一个数据包长度不是4");
        } else if (message.size() > *comes_) {
            throw FormatError("收到的文件比预告的长");
        } else {
            *comes_ -= static_cast<uint32_t>(message.size());
        }
    }

    void Go(RoomLink& link, int64_t) override {
        if (!std::exchange(hasBegun_, true)) link.Send(FileHead(file_.Size()));
        while (!file_.IsThrough() && link.WantsMore())
            link.Send(file_.Next(link.Engine().GoodStreamBatchSize()));
        // Before the announcement comes_ is empty, which doesn't equal 0, so the link stays open
        // for a client that hasn't begun yet.
        if (file_.IsThrough() && comes_ == 0u) link.Close();
    }

  private:
    SentFile file_;
    bool hasBegun_ = false;
    std::optional<uint32_t> comes_;  // what is still missing
};

}  // namespace

std::unique_ptr<RoomLogic> RoomLogic::Make(std::string_view logicPK, std::string_view setup,
                                           const std::string& folder) {
    if (logicPK == RandomUDRoomSetup::ROOM_LOGIC_PK) {
        return std::make_unique<RandomUDRoomLogic>(
            KTSmartJsonExtensions::KTSmartFromJson<RandomUDRoomSetup>(setup));
    }
    if (logicPK == FileUpDownRoomSetup::ROOM_LOGIC_PK) {
        return std::make_unique<FileUpDownRoomLogic>(
            KTSmartJsonExtensions::KTSmartFromJson<FileUpDownRoomSetup>(setup), folder);
    }
    throw FormatError("没有这种房间: " + std::string(logicPK));
}

}  // namespace Vellmoor::server
