/*
 * Times a file transfer through a test room. Once the link is connected, MainThread sends the
 * length of the upload and then its bytes, while PlayerLink_RecvData counts what comes down. The
 * two meet in receiveCompeleted_, for which MainThread waits after its upload.
 */
#include "net/rooms/file_up_down_client.h"

#include <filesystem>
#include <fstream>

#include "net/rooms/speedy_logger.h"
#include "rdt/rooms/room_setups.h"
#include "util/common/string_ext_files.h"
#include "util/json/kt_smart_json_extensions.h"

namespace Vellmoor {

std::shared_ptr<FileUpDownClient> FileUpDownClient::Start(const User& user, const Files& files,
                                                          const Calls& calls) {
    // The constructor is private, so make_shared cannot be used. A shared_ptr must own the client
    // before CreateRoom, which calls shared_from_this.
    auto client = std::shared_ptr<FileUpDownClient>(new FileUpDownClient(user, files, calls));
    FileUpDownRoomSetup setup;
    setup.UserName = user.name;
    setup.UpFileName = files.upRemote;
    setup.DownFileName = files.downRemote;
    client->CreateRoom(FileUpDownRoomSetup::ROOM_LOGIC_PK, KTSmartJsonExtensions::KTSmartToJson(setup),
                       600'000);
    return client;
}

void FileUpDownClient::MainThread() {
    std::ifstream file;
    uint32_t size = 0;
    if (StringExt::Visible(files_.upRemote) && StringExt::ExistsAsFile(files_.upLocal)) {
        size = static_cast<uint32_t>(std::filesystem::file_size(files_.upLocal));
        file.open(files_.upLocal, std::ios::binary);
        speedy::logger->Info("开始上传文件 [{0}] [{1}] {2}",
                             {files_.upLocal, files_.upRemote, StringExt::ToMBKBB(size)});
    } else {
        speedy::logger->Info("没有文件可以上传");
    }
    // Sent even when there is no file: a length of 0 tells the other side so.
    Link()->Send(FileHead(size));
    bool isThrough = SendAll([&]() -> std::optional<std::string> {
        std::string part(Link()->Secret()->GoodStreamBatchSize(), '\0');
        // A short last read still counts: 2500 bytes in batches of 1000 go out as 1000, 1000 and
        // 500, and the next read gives nothing and ends the upload. A stream that was not opened
        // gives nothing at once.
        file.read(part.data(), static_cast<std::streamsize>(part.size()));
        part.resize(static_cast<size_t>(file.gcount()));
        return part.empty() ? std::nullopt : std::optional(std::move(part));
    });
    if (!isThrough) return;
    speedy::logger->Info("上传完成，等待下载结束");
    // Waits in short slices, so that a link that dies before the download is complete ends the
    // wait too.
    while (!receiveCompeleted_.Wait(std::chrono::milliseconds(100)) && IsUpAlive(Link()->Status())) {
    }
}

void FileUpDownClient::PlayerLink_RecvData(std::string_view data) {
    if (!fileLength_) {
        // The first packet is the length alone and does not count towards received_.
        fileLength_ = ReadFileHead(data);
        if (!fileLength_) throw Error("收到的第一个数据包长度不是4");
        if (*fileLength_ == 0) {
            speedy::logger->Info("没有文件可以接收");
        } else {
            speedy::logger->Info("开始接收文件 [{0}] {1}",
                                 {files_.downRemote, StringExt::ToMBKBB(*fileLength_)});
        }
    } else {
        // received_ stays at or below the announced length, so the subtraction cannot wrap. With
        // 100 announced and 80 received, 20 more bytes pass and 21 throw.
        if (data.size() > *fileLength_ - received_) throw Error("收到的文件比预告的长");
        received_ += static_cast<uint32_t>(data.size());
        if (received_ == *fileLength_) speedy::logger->Info("接收完成");
    }
    // Outside the branches, because an announced length of 0 is complete with the first packet.
    if (received_ == *fileLength_) receiveCompeleted_.Set();
}

}  // namespace Vellmoor
