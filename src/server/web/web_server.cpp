/*
 * Runs a libmicrohttpd daemon and turns its callbacks into calls of routes. The library calls Hear
 * several times for a request: first with the head, where Begin picks the route or refuses, then
 * with pieces of the body, which Visit gathers, and at last with no bytes, where AnswerTo runs the
 * route's handler on the daemon's own thread. End frees the Visit. The visits share one counter of
 * held bytes, while the routes never change after construction and need no lock.
 */
#include "server/web/web_server.h"

#include <fcntl.h>
#include <microhttpd.h>
#include <sys/stat.h>
#include <unistd.h>

#include <memory>
#include <system_error>
#include <thread>

#include "base/errors.h"
#include "base/numbers.h"
#include "engine/platform/log.h"
#include "server/wire/socket_address.h"

namespace Vellmoor::server {

namespace {

// A handler keeps its thread until it returns, so four that wait at once hold up everybody else.
// These limits are unsigned because the library reads them as such from a variable argument list,
// where nothing converts them.
constexpr unsigned threads = 4;
constexpr unsigned mostConnections = 256, mostOfOneHost = 64;
constexpr unsigned longestPause = 30;        // seconds
constexpr size_t roomForBodies = 128 << 20;  // of all clients together

std::string WithoutPort(const std::string& address) {
    // Cuts at the last colon, since an IPv6 address has colons of its own.
    return address.substr(0, address.rfind(':'));
}

// The text behind `name` up to its end: `name="plain0"`. Empty when it isn't there.
std::string QuotedBehind(std::string_view text, std::string_view name) {
    auto begin = text.find(name);
    if (begin == text.npos) return "";
    text.remove_prefix(begin + name.size());
    return std::string(text.substr(0, text.find('"')));
}

WebPart ReadPart(std::string_view part) {
    constexpr std::string_view blankLine = "\r\n\r\n";
    auto end = part.find(blankLine);
    if (end == part.npos) throw FormatError("a part of a form has no end");
    auto head = part.substr(0, end);
    // The space in front keeps ` name="` from being found inside of `filename="`.
    return {QuotedBehind(head, " name=\""), QuotedBehind(head, " filename=\""),
            std::string(part.substr(end + blankLine.size()))};
}

// Takes the form apart, when it is one. Its parts lie between lines that its head names.
void ReadForm(WebRequest& request) {
    auto type = request.Header("Content-Type");
    if (!type.starts_with("multipart/form-data")) return;
    constexpr std::string_view mark = "boundary=";
    auto place = type.find(mark);
    if (place == type.npos) throw FormatError("a form without boundary");
    std::string line(type.substr(place + mark.size()));
    std::erase(line, '"');
    line = "\r\n--" + line;

    // The first boundary may open the body without a line break before it; with one put in front
    // it is found like the others. The exchange leaves the request's body empty, as the parts take
    // its place.
    const auto body = "\r\n" + std::exchange(request.body, {});
    for (size_t begin = body.find(line); begin != body.npos;) {
        begin += line.size();
        // Two dashes right behind the boundary mark the form's end, the only way out without an
        // error.
        if (std::string_view(body).substr(begin).starts_with("--")) return;
        size_t end = body.find(line, begin);
        if (end == body.npos) break;
        // The part still begins with the line break behind the boundary, so one without head lines
        // has its blank line too. `begin` then stays at the boundary found, which ends this part
        // and opens the next.
        request.parts.push_back(ReadPart(std::string_view(body).substr(begin, end - begin)));
        begin = end;
    }
    throw FormatError("a form without end");
}

// Nothing when there is no such file.
MHD_Response* ResponseOfFile(const std::string& path) {
    int file = open(path.c_str(), O_RDONLY | O_CLOEXEC);
    if (file < 0) return nullptr;
    struct stat facts {};
    // A folder can be opened as well, hence the look at its kind. The response made here closes
    // the descriptor when it is destroyed, so only the other way closes it by hand.
    if (fstat(file, &facts) == 0 && S_ISREG(facts.st_mode))
        return MHD_create_response_from_fd64(static_cast<uint64_t>(facts.st_size), file);
    close(file);
    return nullptr;
}

MHD_Result Send(MHD_Connection* connection, const WebAnswer& answer) {
    // The body is copied because `answer` may be gone before the library has sent it.
    auto* response = answer.file.empty() ? MHD_create_response_from_buffer(
                                               answer.body.size(), const_cast<char*>(answer.body.data()),
                                               MHD_RESPMEM_MUST_COPY)
                                         : ResponseOfFile(answer.file);
    if (response == nullptr) return Send(connection, {"not found", 404, "text/plain"});
    MHD_add_response_header(response, "Content-Type", answer.type.c_str());
    auto result = MHD_queue_response(connection, static_cast<unsigned>(answer.status), response);
    // Gives up this function's hold only; the queued response lives on until it is sent.
    MHD_destroy_response(response);
    return result;
}

}  // namespace

std::string_view WebRequest::Header(const char* name) const {
    const char* value = MHD_lookup_connection_value(connection_, MHD_HEADER_KIND, name);
    return value == nullptr ? "" : value;
}

// From a request's first line to the end of its answer.
struct WebServer::Visit {
    explicit Visit(std::atomic<size_t>& held) : allHeld(held) {}
    ~Visit() { allHeld -= held; }

    // False when it would become too much.
    bool Take(std::string_view bytes) {
        // Counts before it decides, so the destructor takes back exactly what was added, refused
        // bytes included. `all` is the sum right after this addition, so two threads can't both
        // count on the same free room. At a limit of 64 KB, 40 and then 30 KB make 70, and the
        // second piece is refused.
        held += bytes.size();
        size_t all = allHeld += bytes.size();
        if (held > route->largestBody || all > roomForBodies) return false;
        request.body += bytes;
        return true;
    }

    const WebRoute* route = nullptr;  // none until the request's head has been looked at
    WebRequest request;
    std::atomic<size_t>& allHeld;
    size_t held = 0;
};

// What the library calls.
struct WebServer::Doors {
    static MHD_Result Hear(void* server, MHD_Connection* connection, const char* path, const char* method,
                           const char*, const char* bytes, size_t* size, void** place) {
        auto& web = *static_cast<WebServer*>(server);
        // The slot is null on the first call for a request, which brings the head alone. From then
        // on it holds the Visit until End deletes it.
        if (*place == nullptr) {
            auto* visit = new Visit(web.bytesHeld_);
            *place = visit;
            visit->request.method = method;
            visit->request.path = path;
            int refusal = web.Begin(*visit, connection);
            // A refusal is queued here, before the body has been taken in.
            return refusal == 0 ? MHD_YES : Send(connection, {"", refusal, "text/plain"});
        }
        auto& visit = *static_cast<Visit*>(*place);
        // No bytes on a later call mean that the body is complete; a request without one gets here
        // right after its first call.
        if (*size == 0) return Send(connection, web.AnswerTo(visit));
        // Bytes that were taken must be reported by a size of 0, or the library would offer them
        // again.
        if (!visit.Take({bytes, *size})) return MHD_NO;  // hangs up
        *size = 0;
        return MHD_YES;
    }

    static void End(void*, MHD_Connection*, void** place, MHD_RequestTerminationCode) {
        // The slot may still be null when a request ends early; deleting null does nothing.
        delete static_cast<Visit*>(std::exchange(*place, nullptr));
    }
};

WebServer::WebServer(const std::string& address, uint16_t port, std::vector<WebRoute> routes)
    : routes_(std::move(routes)) {
    auto place = ToSocketAddress(address, port);
    // Requests may arrive on other threads before this constructor returns, so the routes are in
    // place before the start. The socket address decides where the daemon listens, and
    // MHD_OPTION_END has to close the list of options.
    daemon_ =
        MHD_start_daemon(MHD_USE_EPOLL_INTERNAL_THREAD, port, nullptr, nullptr, Doors::Hear, this,        //
                         MHD_OPTION_SOCK_ADDR, &place, MHD_OPTION_NOTIFY_COMPLETED, Doors::End, nullptr,  //
                         MHD_OPTION_THREAD_POOL_SIZE, threads, MHD_OPTION_CONNECTION_LIMIT, mostConnections,
                         MHD_OPTION_PER_IP_CONNECTION_LIMIT, mostOfOneHost, MHD_OPTION_CONNECTION_TIMEOUT,
                         longestPause, MHD_OPTION_END);
    if (daemon_ == nullptr) {
        throw Error("the server can't open its HTTP side at " + address + ":" + std::to_string(port) + ": " +
                    std::generic_category().message(errno));
    }
}

// First its visitors leave: the library crashes when it is stopped while it refuses a request that it can't
// read.
WebServer::~WebServer() {
    // Takes no new connections from here on and hands back the listening socket, which is then
    // closed below.
    int door = MHD_quiesce_daemon(daemon_);
    constexpr int patience = 100;  // ms, for those who keep their connection
    auto visitors = [this] {
        return MHD_get_daemon_info(daemon_, MHD_DAEMON_INFO_CURRENT_CONNECTIONS)->num_connections;
    };
    // Looks about once a millisecond and goes on as soon as nobody is left, or after 100 rounds.
    for (int waited = 0; visitors() > 0 && waited < patience; ++waited)
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    // Returns after the daemon's threads have ended, so no handler uses the members while they are
    // destroyed.
    MHD_stop_daemon(daemon_);
    if (door >= 0) close(door);
}

std::string WebServer::Address() const {
    // Asks the socket itself, so that after port 0 the port really taken is shown.
    return AddressBy(getsockname, MHD_get_daemon_info(daemon_, MHD_DAEMON_INFO_LISTEN_FD)->listen_fd);
}

const WebRoute* WebServer::FindRoute(std::string_view method, std::string_view path) const {
    for (const auto& route : routes_) {
        // "/static/" takes "/static/a.bin" but not "/static", while "/Echo" takes just itself. The
        // first route that fits wins, and a known path with another method counts as not found.
        bool leadsThere = route.path.ends_with('/') ? path.starts_with(route.path) : path == route.path;
        if (leadsThere && route.method == method) return &route;
    }
    return nullptr;
}

// Gives the status of a refusal, or 0.
int WebServer::Begin(Visit& visit, MHD_Connection* connection) const {
    auto& request = visit.request;
    request.connection_ = connection;
    visit.route = FindRoute(request.method, request.path);
    if (visit.route == nullptr) return 404;
    // Refuses early what announces too much; a negative length becomes huge in the cast and is
    // refused as well. A body without a readable length passes here and is counted by Take as it
    // comes.
    auto announced = ParseInt(request.Header("Content-Length"));
    bool isTooLong = announced && static_cast<size_t>(*announced) > visit.route->largestBody;
    if (isTooLong) return 413;
    int socket = MHD_get_connection_info(connection, MHD_CONNECTION_INFO_CONNECTION_FD)->connect_fd;
    request.clientHost = WithoutPort(AddressBy(getpeername, socket));
    // The connection's own socket knows the address that this client reached, even when the server
    // listens at 0.0.0.0.
    request.reachedHost = WithoutPort(AddressBy(getsockname, socket));
    return 0;
}

WebAnswer WebServer::AnswerTo(Visit& visit) const {
    auto& request = visit.request;
    // No error may run on into the C library that called. The form is read inside too, so a broken
    // one gives 400 with its message, while other errors leave their text in the log and send an
    // empty 500.
    try {
        ReadForm(request);
        return visit.route->answer(request);
    } catch (const FormatError& error) {
        engine::LogWarning(request.path + " is refused for " + request.clientHost + ": " + error.what());
        return {error.what(), 400, "text/plain; charset=utf-8"};
    } catch (const std::exception&) {
        engine::LogCurrentError(request.path);
        return {"", 500, "text/plain"};
    }
}

}  // namespace Vellmoor::server
