// The folders of the game, and files that are replaced whole or not at all.
#include "engine/platform/files.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <thread>

#include "base/process_wide.h"
#include "engine/platform/folder_lock.h"

namespace Vellmoor::engine {
namespace {

// Gives each test a folder named after it, fixed before the test can move the data folder, and
// forgets process-wide state afterwards.
class Files : public testing::Test {
  protected:
    ~Files() override { ClearProcessWide(); }
    std::string folder_ = DataFolder() + "/" + testing::UnitTest::GetInstance()->current_test_info()->name();
};

TEST_F(Files, TheDataFolderFollowsThePlatformUntilItIsSet) {
    // Needs XDG_DATA_HOME to be set in the environment of the test run.
    EXPECT_EQ(DataFolder(), std::string(std::getenv("XDG_DATA_HOME")) + "/vellmoor");
    SetDataFolder(folder_ + "/other");
    EXPECT_EQ(DataFolder(), folder_ + "/other");
    // Only the owner may enter the folder, which did not exist before it was set.
    EXPECT_EQ(std::filesystem::status(DataFolder()).permissions(), std::filesystem::perms::owner_all);
    EXPECT_TRUE(std::filesystem::is_directory(folder_ + "/other"));
}

TEST_F(Files, AreWrittenWholeWithTheFoldersAboveThem) {
    // The length is given because the text holds a zero byte: four single bytes and two characters
    // of three bytes each make 10.
    std::string bytes("a\0b\n江湖", 10);
    WriteFile(folder_ + "/maps/one.bin", bytes);
    WriteFile(folder_ + "/maps/one.bin", bytes + "2");
    WriteFile(folder_ + "/empty", "");
    EXPECT_EQ(ReadFile(folder_ + "/maps/one.bin"), bytes + "2");
    EXPECT_EQ(ReadFile(folder_ + "/empty"), "");
    EXPECT_EQ(ListFiles(folder_), (std::vector<std::string>{"empty", "maps/one.bin"}));

    RemoveFile(folder_ + "/empty");
    // Removing a file that is already gone is no error.
    RemoveFile(folder_ + "/empty");
    EXPECT_EQ(ReadFile(folder_ + "/empty"), std::nullopt);
    EXPECT_TRUE(ListFiles(folder_ + "/none").empty());
}

TEST_F(Files, AFailedWriteIsReportedAndLeavesNothingBehind) {
    WriteFile(folder_ + "/place/file", "old");
    // The first target is a folder, and the second lies below a plain file, so neither can be
    // written.
    EXPECT_THROW(WriteFile(folder_ + "/place", "new"), FileError);
    EXPECT_THROW(WriteFile(folder_ + "/place/file/below", "new"), FileError);
    EXPECT_THROW(ReadFile(folder_ + "/place"), FileError);
    EXPECT_EQ(ListFiles(folder_), std::vector<std::string>{"place/file"});
    EXPECT_EQ(ReadFile(folder_ + "/place/file"), "old");
}

TEST_F(Files, AreReadWholeWhileOthersReplaceThem) {
    // Each text is one letter repeated a multiple of 1000 times, so a half-written file shows in
    // its size and a mixture of two in its letters.
    auto path = folder_ + "/busy";
    WriteFile(path, "");
    std::atomic<int> writing = 2;
    auto replace = [&](char letter) {
        for (size_t size = 1; size < 200; ++size) WriteFile(path, std::string(size * 1000, letter));
        --writing;
    };
    std::thread one(replace, 'a'), two(replace, 'b');
    while (writing > 0) {
        // Reading through the optional needs the file to exist at every moment, even in the middle
        // of a replacement.
        auto text = *ReadFile(path);
        EXPECT_EQ(text.size() % 1000, 0u);
        EXPECT_EQ(text.find_first_not_of(text.empty() ? 'a' : text[0]), text.npos);
    }
    one.join();
    two.join();
    EXPECT_EQ(ListFiles(folder_), std::vector<std::string>{"busy"});
}

TEST_F(Files, AFolderBelongsToOneProgramAtATime) {
    std::filesystem::create_directories(folder_);
    {
        FolderLock first(folder_);
        EXPECT_TRUE(first.IsHeld());
        // The lock holds even against a second one in the same process, and ends with its object.
        EXPECT_FALSE(FolderLock(folder_).IsHeld());
    }
    EXPECT_TRUE(FolderLock(folder_).IsHeld());
    // A folder that does not exist cannot be locked by anyone, and counts as held.
    EXPECT_TRUE(FolderLock(folder_ + "/none").IsHeld());
}

}  // namespace
}  // namespace Vellmoor::engine
