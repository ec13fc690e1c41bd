/*
 * Carries web requests with libcurl, many at once on one thread. Send puts a transfer into
 * waiting_; the thread makes a Journey of it, which owns the curl handle and runs until it is
 * cancelled or arrives. Arrive posts the answer to the main thread, where HttpTransfer::Finish
 * stores it and tells whoever waits. FetchHttp runs a Journey on its caller's own thread instead.
 * waiting_ needs lock_, while journeys_ belongs to the thread until that is joined.
 */
#include "engine/platform/http_thread.h"

#include <curl/curl.h>

#include <fstream>

#include "base/process_wide.h"
#include "engine/loop/main_thread.h"

namespace Vellmoor::engine {

namespace {

template <auto free>
struct FreeBy {
    void operator()(auto* object) const { free(object); }
};

// A transfer under way, with all that the library holds for it.
class Journey {
  public:
    // Curl keeps pointers to the body, the headers, the error buffer and this object without
    // copying them, so a Journey must stay where it is as long as its handle is in use.
    explicit Journey(std::shared_ptr<HttpTransfer> transfer, const std::atomic<bool>* isGivenUp = nullptr)
        : transfer_(std::move(transfer)),
          isGivenUp_(isGivenUp == nullptr ? transfer_->cancelled : *isGivenUp),
          easy_(curl_easy_init()) {
        const auto& request = transfer_->request;
        Set(CURLOPT_URL, request.url.c_str());
        // An address from outside must not name a file of this device.
        Set(CURLOPT_PROTOCOLS_STR, "http,https");
        Set(CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
        Set(CURLOPT_FOLLOWLOCATION, 1L);
        Set(CURLOPT_MAXREDIRS, 10L);
        Set(CURLOPT_NOSIGNAL, 1L);
        Set(CURLOPT_TIMEOUT_MS, static_cast<long>(request.timeout * 1000));
        SetContent(request);

        AddHeader("Expect:");  // else a large body waits a second for a server that doesn't know it
        for (const auto& header : request.headers) AddHeader(header.c_str());
        Set(CURLOPT_HTTPHEADER, headers_.get());

        Set(CURLOPT_ERRORBUFFER, error_.data());
        Set(CURLOPT_WRITEDATA, this);
        Set(CURLOPT_WRITEFUNCTION, &Journey::Receive);
        Set(CURLOPT_NOPROGRESS, 0L);
        Set(CURLOPT_XFERINFODATA, this);
        Set(CURLOPT_XFERINFOFUNCTION, &Journey::NoteProgress);
        if (!request.file.empty()) file_.open(request.file, std::ios::binary | std::ios::trunc);
    }

    CURL* Easy() const { return easy_.get(); }
    bool IsCancelled() const { return isGivenUp_; }

    // The answer is taken on the calling thread, so the Journey can go right after. The posted
    // call holds its own share of the transfer, in case the HttpCall is gone by then.
    void Arrive(CURLcode result) {
        RunOnMainThread([transfer = transfer_, answer = TakeAnswer(result)]() mutable {
            transfer->Finish(std::move(answer));
        });
    }

    HttpAnswer TakeAnswer(CURLcode result) {
        long status = 0;
        curl_easy_getinfo(Easy(), CURLINFO_RESPONSE_CODE, &status);
        file_.close();
        // Closing a file that was never opened also sets the fail bit, hence the look at
        // request.file.
        if (file_.fail() && fault_ == nullptr && !transfer_->request.file.empty()) fault_ = cannotWrite;
        // Goes before curl's result, which for a refused chunk says only that the writing failed.
        if (fault_ != nullptr) return {.error = fault_};
        if (result != CURLE_OK)
            return {.error = error_[0] != '\0' ? error_.data() : curl_easy_strerror(result)};

        HttpAnswer answer{static_cast<int>(status), std::move(body_)};
        transfer_->received = bytes_;
        if (status >= 400) answer.error = "HTTP " + std::to_string(status);
        return answer;
    }

  private:
    template <class Value>
    void Set(CURLoption option, Value value) {
        curl_easy_setopt(Easy(), option, value);
    }

    void SetContent(const HttpRequest& request) {
        // Parts win over the body, and curl sends them as a POST even if the method still says
        // "GET". The body of a plain GET is not sent.
        if (!request.parts.empty()) {
            form_.reset(curl_mime_init(Easy()));
            for (const auto& part : request.parts) {
                auto* made = curl_mime_addpart(form_.get());
                curl_mime_name(made, part.field.c_str());
                curl_mime_filename(made, part.file.c_str());
                curl_mime_data(made, part.bytes.data(), part.bytes.size());
            }
            Set(CURLOPT_MIMEPOST, form_.get());
        } else if (request.method != "GET") {
            Set(CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(request.body.size()));
            Set(CURLOPT_POSTFIELDS, request.body.data());
        }
        // Changes only the word in the request line: a PUT without parts still carries its body
        // the way a POST does.
        if (request.method != "GET" && request.method != "POST")
            Set(CURLOPT_CUSTOMREQUEST, request.method.c_str());
    }

    // Appending gives back the head of the list. release comes first, or reset would free the list
    // that this head belongs to.
    void AddHeader(const char* line) { headers_.reset(curl_slist_append(headers_.release(), line)); }

    static size_t Receive(const char* bytes, size_t, size_t count, Journey* journey) {
        // Taking fewer bytes than offered makes curl end the transfer.
        return journey->Keep({bytes, count}) ? count : 0;
    }

    // False when the transfer has to end.
    bool Keep(std::string_view bytes) {
        const auto& request = transfer_->request;
        bytes_ += bytes.size();
        // With a limit of 1000, chunks of 900 and 200 make 1100: the second isn't kept and the
        // transfer ends. Exactly 1000 still pass.
        if (request.mostBytes > 0 && bytes_ > request.mostBytes) {
            fault_ = "the answer is too long";
        } else if (request.file.empty()) {
            body_ += bytes;
        } else if (!file_.write(bytes.data(), static_cast<std::streamsize>(bytes.size()))) {
            fault_ = cannotWrite;
        }
        return fault_ == nullptr;
    }

    static int NoteProgress(Journey* journey, curl_off_t expected, curl_off_t received, curl_off_t,
                            curl_off_t) {
        journey->transfer_->expected = static_cast<size_t>(expected);
        journey->transfer_->received = static_cast<size_t>(received);
        // Anything but 0 makes curl break off; this is how FetchHttp gives up in mid-transfer.
        return journey->IsCancelled() ? 1 : 0;
    }

    static constexpr auto cannotWrite = "the answer can't be written to its file";

    std::shared_ptr<HttpTransfer> transfer_;
    const std::atomic<bool>& isGivenUp_;
    std::string body_;
    std::ofstream file_;
    size_t bytes_ = 0;
    const char* fault_ = nullptr;  // of ours, not of the network
    std::array<char, CURL_ERROR_SIZE> error_{};
    std::unique_ptr<curl_slist, FreeBy<curl_slist_free_all>> headers_;
    std::unique_ptr<curl_mime, FreeBy<curl_mime_free>> form_;
    std::unique_ptr<CURL, FreeBy<curl_easy_cleanup>> easy_;  // the last, for it uses the others
};

class HttpThread {
  public:
    using EndsFirst = void;

    HttpThread() : multi_(curl_multi_init()), thread_(&HttpThread::Work, this) {}
    ~HttpThread() {
        // Set before the wake, or the thread could find it unset and sleep on. The join comes
        // next, for Work takes the handles out of multi_ at its end; only then may they be freed,
        // and multi_ last.
        ends_ = true;
        Wake();
        thread_.join();
        journeys_.clear();
        curl_multi_cleanup(multi_);
    }

    void Send(std::shared_ptr<HttpTransfer> transfer) {
        {
            std::lock_guard guard(lock_);
            waiting_.push_back(std::move(transfer));
        }
        Wake();
    }
    // libcurl allows this call from other threads while multi_ is at work. A wake that comes
    // before the poll isn't lost: it ends the next one at once.
    void Wake() { curl_multi_wakeup(multi_); }

  private:
    void Work() {
        NameThisThread("http");
        while (!ends_) {
            // New transfers come before the look at cancels, so one that was cancelled while it
            // waited is never performed.
            StartWaiting();
            DropCancelled();
            int running = 0;
            curl_multi_perform(multi_, &running);
            FinishArrived();
            // A cancel doesn't wake the thread, so the sleep is limited to a second.
            curl_multi_poll(multi_, nullptr, 0, 1000, nullptr);
        }
        for (const auto& [easy, journey] : journeys_) curl_multi_remove_handle(multi_, easy);
    }

    void StartWaiting() {
        std::vector<std::shared_ptr<HttpTransfer>> waiting;
        {
            std::lock_guard guard(lock_);
            waiting.swap(waiting_);
        }
        for (auto& transfer : waiting) {
            auto journey = std::make_unique<Journey>(std::move(transfer));
            auto* easy = journey->Easy();
            journeys_.emplace(easy, std::move(journey));
            curl_multi_add_handle(multi_, easy);
        }
    }

    void DropCancelled() {
        // Nobody is told here, since Cancel itself finishes the transfer. The handle leaves multi_
        // before the erasure frees it.
        std::erase_if(journeys_, [this](const auto& journey) {
            if (!journey.second->IsCancelled()) return false;
            curl_multi_remove_handle(multi_, journey.first);
            return true;
        });
    }

    void FinishArrived() {
        int left = 0;
        while (auto* message = curl_multi_info_read(multi_, &left)) {
            if (message->msg != CURLMSG_DONE) continue;
            auto* easy = message->easy_handle;
            auto result = message->data.result;  // the message ends with the removal
            curl_multi_remove_handle(multi_, easy);
            auto journey = journeys_.extract(easy);
            journey.mapped()->Arrive(result);
        }
    }

    CURLM* const multi_;
    std::atomic<bool> ends_ = false;
    std::mutex lock_;
    std::vector<std::shared_ptr<HttpTransfer>> waiting_;
    std::map<CURL*, std::unique_ptr<Journey>> journeys_;
    std::thread thread_;  // the last, for it uses the others
};

}  // namespace

void HttpTransfer::Finish(HttpAnswer given) {
    if (done.IsDone()) return;
    // The answer must be in place before done and then are served, for whoever they reach reads
    // it.
    answer = std::move(given);
    busy.reset();
    done.Finish();
    if (then) then(answer);
}

HttpAnswer FetchHttp(HttpRequest request, const std::atomic<bool>& isGivenUp) {
    auto transfer = std::make_shared<HttpTransfer>(std::move(request));
    transfer->busy.reset();  // the game doesn't wait for it
    Journey journey(std::move(transfer), &isGivenUp);
    return journey.TakeAnswer(curl_easy_perform(journey.Easy()));
}

void SendTransfer(std::shared_ptr<HttpTransfer> transfer) {
    ProcessWide<HttpThread>().Send(std::move(transfer));
}

}  // namespace Vellmoor::engine
