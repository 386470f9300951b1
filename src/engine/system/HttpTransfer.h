#pragma once

#include <chrono>
#include <memory>
#include <optional>
#include <string>
#include <utility>
#include <vector>

namespace bwk {

using HttpFields = std::vector<std::pair<std::string, std::string>>;

/// One field of a multipart form. With a file name it is sent as a file.
struct HttpPart {
    std::string name;
    std::string bytes;
    std::string fileName;
    std::string contentType;
};

/// A GET, or a POST when it has a body or parts.
struct HttpRequest {
    std::string address;
    HttpFields headers;
    std::optional<std::string> body;
    std::vector<HttpPart> parts;
    std::chrono::milliseconds timeLimit = std::chrono::seconds(30);
    std::size_t sizeLimit = 16 * 1024 * 1024;

    /// A POST of URL-encoded fields.
    static HttpRequest form(std::string address, const HttpFields& fields);

    /// Percent-encodes text for use in an address or a form.
    static std::string escape(const std::string& text);
};

struct HttpResponse {
    /// 0 if no answer came.
    int status = 0;
    std::string body;
    /// Why the request failed. It never repeats the address, which may hold a secret.
    std::optional<std::string> error;
};

/// A request on its way. It never blocks: ask each frame whether it is done. Destroying it abandons the request.
///
/// Only http and https addresses are fetched, redirects included, and certificates are verified.
class HttpTransfer {
public:
    explicit HttpTransfer(const HttpRequest& request);
    ~HttpTransfer();

    bool isDone() const;
    /// Complete once the transfer is done.
    const HttpResponse& response() const;

private:
    class Connection;
    std::unique_ptr<Connection> connection;
};

} // namespace bwk
