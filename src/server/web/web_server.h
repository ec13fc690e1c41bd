// The server's HTTP side. Whoever has something to offer there hands in a route, and answers on one of a few
// threads, several at a time:
//     WebServer web("127.0.0.1", 9004, {{"GET", "/Echo", [](const WebRequest&) { return WebAnswer{"hi"};
//     }}});
// A client may promise any length, stop in the middle or never end: it gets no more than its share of memory.
#pragma once

#include <atomic>
#include <cstdint>
#include <functional>
#include <string>
#include <string_view>
#include <vector>

struct MHD_Connection;
struct MHD_Daemon;

namespace Vellmoor::server {

// One file of a form.
struct WebPart {
    std::string field, file, bytes;
};

class WebRequest {
  public:
    std::string method, path;  // without escapes: a path may hold anything, ".." too
    std::string body;
    std::vector<WebPart> parts;  // in place of the body, if that is a form with files
    std::string clientHost;      // "127.0.0.1"
    std::string reachedHost;     // the server's own, as this client has reached it

    // Empty when it is missing. Lasts as long as the request.
    std::string_view Header(const char* name) const;

  private:
    friend class WebServer;
    MHD_Connection* connection_ = nullptr;
};

struct WebAnswer {
    std::string body;
    int status = 200;
    std::string type = "application/json; charset=utf-8";
    std::string file;  // its path; sent in place of the body, and not found when there is none
};

struct WebRoute {
    std::string method;
    std::string path;  // "/static/" takes all that lies below it
    // A FormatError is the client's fault, any other the server's.
    std::function<WebAnswer(const WebRequest&)> answer;
    size_t largestBody = 64 << 10;
};

class WebServer {
  public:
    // Port 0 takes a free one. Raises an error when that address or port can't be had.
    WebServer(const std::string& address, uint16_t port, std::vector<WebRoute> routes);
    ~WebServer();  // waits for answers that are being made
    WebServer(const WebServer&) = delete;

    std::string Address() const;  // "127.0.0.1:9004"

  private:
    struct Visit;
    struct Doors;

    const WebRoute* FindRoute(std::string_view method, std::string_view path) const;
    int Begin(Visit& visit, MHD_Connection* connection) const;
    WebAnswer AnswerTo(Visit& visit) const;

    const std::vector<WebRoute> routes_;
    std::atomic<size_t> bytesHeld_ = 0;  // of all bodies that are under way
    MHD_Daemon* daemon_ = nullptr;
};

}  // namespace Vellmoor::server
