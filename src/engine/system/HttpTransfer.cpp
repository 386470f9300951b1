#include "engine/system/HttpTransfer.h"

#include "engine/system/QtText.h"

#include <QHttpMultiPart>
#include <QMetaEnum>
#include <QNetworkAccessManager>
#include <QNetworkReply>
#include <QTimer>
#include <fmt/format.h>

namespace bwk {
namespace {

QHttpPart partOf(const HttpPart& part) {
    std::string disposition = fmt::format("form-data; name=\"{}\"", HttpRequest::escape(part.name));
    if (!part.fileName.empty())
        disposition += fmt::format("; filename=\"{}\"", HttpRequest::escape(part.fileName));
    QHttpPart result;
    result.setHeader(QNetworkRequest::ContentDispositionHeader, toQt(disposition));
    if (!part.contentType.empty())
        result.setHeader(QNetworkRequest::ContentTypeHeader, toQt(part.contentType));
    result.setBody(toBytes(part.bytes));
    return result;
}

} // namespace

HttpRequest HttpRequest::form(std::string address, const HttpFields& fields) {
    std::string body;
    for (const auto& [name, value] : fields)
        body += fmt::format("{}{}={}", body.empty() ? "" : "&", escape(name), escape(value));
    return {std::move(address), {{"Content-Type", "application/x-www-form-urlencoded"}}, std::move(body)};
}

std::string HttpRequest::escape(const std::string& text) {
    return toBytes(text).toPercentEncoding().toStdString();
}

class HttpTransfer::Connection : public QObject {
public:
    explicit Connection(const HttpRequest& request) : sizeLimit(request.sizeLimit) {
        const QUrl url(toQt(request.address));
        if (!url.isValid() || (url.scheme() != "http" && url.scheme() != "https")) {
            end("Only http and https addresses can be fetched");
            return;
        }
        reply = send(url, request);
        connect(reply, &QNetworkReply::readyRead, this, [this] { receive(); });
        connect(reply, &QNetworkReply::finished, this, [this] { finish(); });
        QTimer::singleShot(request.timeLimit, this, [this] { end("The request timed out"); });
    }

    ~Connection() override { end("The request was abandoned"); }

    HttpResponse response;
    bool done = false;

private:
    QNetworkReply* send(const QUrl& url, const HttpRequest& request) {
        QNetworkRequest message(url);
        message.setAttribute(QNetworkRequest::RedirectPolicyAttribute, QNetworkRequest::NoLessSafeRedirectPolicy);
        for (const auto& [name, value] : request.headers)
            message.setRawHeader(toBytes(name), toBytes(value));
        if (request.parts.empty())
            return request.body ? network.post(message, toBytes(*request.body)) : network.get(message);

        auto* form = new QHttpMultiPart(QHttpMultiPart::FormDataType, this);
        for (const HttpPart& part : request.parts)
            form->append(partOf(part));
        return network.post(message, form);
    }

    void receive() {
        response.body += reply->readAll().toStdString();
        if (response.body.size() > sizeLimit) {
            response.body.clear();
            end("The answer is too large");
        }
    }

    void finish() {
        response.status = reply->attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt();
        if (reply->error() == QNetworkReply::NoError)
            end(std::nullopt);
        else if (response.status >= 400)
            end(fmt::format("HTTP {}", response.status));
        else
            end(QMetaEnum::fromType<QNetworkReply::NetworkError>().valueToKey(reply->error()));
    }

    void end(std::optional<std::string> error) {
        if (std::exchange(done, true))
            return;
        response.error = std::move(error);
        if (reply) {
            reply->disconnect(this);
            reply->abort();
        }
    }

    std::size_t sizeLimit;
    QNetworkAccessManager network;
    QNetworkReply* reply = nullptr;
};

HttpTransfer::HttpTransfer(const HttpRequest& request) : connection(std::make_unique<Connection>(request)) {}

HttpTransfer::~HttpTransfer() = default;

bool HttpTransfer::isDone() const {
    return connection->done;
}

const HttpResponse& HttpTransfer::response() const {
    return connection->response;
}

} // namespace bwk
