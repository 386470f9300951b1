#pragma once

#include <atomic>
#include <functional>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

namespace bwk {

/// A tiny web server on this machine's loopback address, for testing the game's HTTP clients.
class LoopbackServer {
public:
    struct Request {
        std::string method;
        std::string target;
        /// The request line and the headers.
        std::string head;
        std::string body;
    };
    struct Response {
        int status = 200;
        std::string body;
        /// Further header lines, each ending in "\r\n".
        std::string headers;
    };

    /// The handler runs on the server's own thread.
    explicit LoopbackServer(std::function<Response(const Request&)> handler);
    ~LoopbackServer();

    /// Such as "http://127.0.0.1:40123/".
    std::string address() const;
    std::vector<Request> requests() const;

private:
    void serve(int connection);

    std::function<Response(const Request&)> handler;
    int listener;
    int port = 0;
    mutable std::mutex mutex;
    std::vector<Request> received;
    std::thread thread;
};

} // namespace bwk
