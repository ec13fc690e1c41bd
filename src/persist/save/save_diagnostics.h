// What a developer may ask of the save tree: what submits and loads did, how many records there are, what a
// tree looks like, and which records of an archive nobody reaches.
#pragma once

#include "persist/save/saveable.h"
#include "persist/save/submit_log.h"

namespace Vellmoor {

class Saveable::DebugFacade {
  public:
    static void EnableSubmitLog(SubmitLogger::DataToString dataToString);
    static void DisableSubmitLog();
    static std::string GetSubmitStatics() { return Current().statics.GetSubmitStatics(); }

    struct Hooks {
        // After each submit: its number, how many marked records had nothing new, the submit and its log.
        std::function<void(int number, int skipped, const JsonTable& submit, std::vector<std::string> log)>
            SubmitRuntimeAction;
        // After the records of an archive are made: what stayed in it, and what was wrong.
        std::function<void(const std::string& memo, Saveable& root, const JsonTable& rest,
                           const std::vector<std::string>& warnings)>
            ServerDataAfterLoad;
        // Each load appends the save names here in the order in which it reaches them.
        std::string CreateSeqDebugFile;
    };
    static Hooks& GetHooks() { return Current().hooks; }

    // The entries of an archive that nobody reaches from its root. The archive stays as it is.
    template <class Root>
    static std::optional<JsonTable> ProcessServerDataV1(const JsonTable& archive) {
        return UnreachedRecords(SaveClassOf<Root>(), archive);
    }

    // The classes with the most living records first.
    static std::string GetSavebleStatics(const std::string& head, size_t topCount);
    static void LogResourceUsageInfo();
    // The record and all below it, for people.
    static std::string Dump(Saveable& record);

    // Tells the log "Perf" how long a step took.
    static ExeTimer TimeOf(std::string step);

  private:
    friend class Facade;
    struct State {
        SubmitStatics statics;
        SubmitLogger log;
        Hooks hooks;
    };
    static State& Current();
    static std::optional<JsonTable> UnreachedRecords(const SaveClass& rootClass, const JsonTable& archive);
};

}  // namespace Vellmoor
