#include "support/LoopbackServer.h"

#include <arpa/inet.h>
#include <fmt/format.h>
#include <sys/socket.h>
#include <unistd.h>

#include <array>
#include <cstring>
#include <sstream>

namespace bwk {
namespace {

constexpr std::string_view END_OF_HEAD = "\r\n\r\n";
constexpr const char* CONTENT_LENGTH = "content-length:";
constexpr timeval RECEIVE_LIMIT{.tv_sec = 5};

bool receiveMore(int connection, std::string& bytes) {
    std::array<char, 16384> chunk;
    const ssize_t count = ::recv(connection, chunk.data(), chunk.size(), 0);
    if (count > 0)
        bytes.append(chunk.data(), static_cast<std::size_t>(count));
    return count > 0;
}

std::size_t bodyLength(const std::string& head) {
    const char* field = ::strcasestr(head.c_str(), CONTENT_LENGTH);
    return field ? std::stoul(field + std::strlen(CONTENT_LENGTH)) : 0;
}

} // namespace

LoopbackServer::LoopbackServer(std::function<Response(const Request&)> handler)
    : handler(std::move(handler)), listener(::socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0)) {
    sockaddr_in local{.sin_family = AF_INET, .sin_addr = {htonl(INADDR_LOOPBACK)}};
    socklen_t size = sizeof local;
    auto* const generic = reinterpret_cast<sockaddr*>(&local);
    if (::bind(listener, generic, size) != 0 || ::listen(listener, SOMAXCONN) != 0 ||
        ::getsockname(listener, generic, &size) != 0)
        throw std::runtime_error("Cannot listen on the loopback address");
    port = ntohs(local.sin_port);

    thread = std::thread([this] {
        for (int connection; (connection = ::accept(listener, nullptr, nullptr)) >= 0; ::close(connection))
            serve(connection);
    });
}

LoopbackServer::~LoopbackServer() {
    ::shutdown(listener, SHUT_RDWR);
    thread.join();
    ::close(listener);
}

std::string LoopbackServer::address() const {
    return fmt::format("http://127.0.0.1:{}/", port);
}

std::vector<LoopbackServer::Request> LoopbackServer::requests() const {
    const std::scoped_lock lock(mutex);
    return received;
}

void LoopbackServer::serve(int connection) {
    ::setsockopt(connection, SOL_SOCKET, SO_RCVTIMEO, &RECEIVE_LIMIT, sizeof RECEIVE_LIMIT);
    std::string bytes;
    while (bytes.find(END_OF_HEAD) == std::string::npos) {
        if (!receiveMore(connection, bytes))
            return;
    }
    Request request{.head = bytes.substr(0, bytes.find(END_OF_HEAD))};
    request.body = bytes.substr(request.head.size() + END_OF_HEAD.size());
    while (request.body.size() < bodyLength(request.head)) {
        if (!receiveMore(connection, request.body))
            return;
    }
    std::istringstream(request.head) >> request.method >> request.target;
    {
        const std::scoped_lock lock(mutex);
        received.push_back(request);
    }

    const Response response = handler(request);
    const std::string reply = fmt::format("HTTP/1.1 {} Answer\r\nContent-Length: {}\r\nConnection: close\r\n{}\r\n{}",
                                          response.status, response.body.size(), response.headers, response.body);
    ::send(connection, reply.data(), reply.size(), MSG_NOSIGNAL);
}

} // namespace bwk
