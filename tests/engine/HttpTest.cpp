#include "engine/system/HttpTransfer.h"
#include "support/LoopbackServer.h"
#include "support/SteppedEngine.h"

#include <gmock/gmock.h>

#include <future>

namespace bwk {
namespace {

using testing::HasSubstr;

class Http : public testing::Test {
protected:
    /// The network runs on real time, and every transfer ends by its own time limit.
    HttpResponse fetch(const HttpRequest& request) {
        const HttpTransfer transfer(request);
        while (!transfer.isDone())
            loop.frame();
        return transfer.response();
    }

    SteppedEngine loop;
};

TEST_F(Http, PostsFormsAndFiles) {
    const LoopbackServer echo([](const auto& request) { return LoopbackServer::Response{.body = request.body}; });
    EXPECT_EQ(fetch(HttpRequest::form(echo.address(), {{"email", "a+b@c.d"}, {"list", "x&y"}})).body,
              "email=a%2Bb%40c.d&list=x%26y");
    EXPECT_THAT(fetch({.address = echo.address(), .parts = {{"save", "PK", "save.zip"}}}).body,
                HasSubstr("name=\"save\"; filename=\"save.zip\"\r\n\r\nPK"));
}

TEST_F(Http, FailsOnBadAnswersWithoutRepeatingTheAddress) {
    const LoopbackServer server([](const LoopbackServer::Request& request) -> LoopbackServer::Response {
        if (request.target == "/large")
            return {.body = std::string(100'000, 'x')};
        if (request.target == "/elsewhere")
            return {.status = 302, .headers = "Location: file:///etc/passwd\r\n"};
        return {.status = 404};
    });
    EXPECT_EQ(fetch({server.address() + "?code=secret"}).error, "HTTP 404");
    EXPECT_EQ(fetch({.address = server.address() + "large", .sizeLimit = 1000}).error, "The answer is too large");
    EXPECT_NE(fetch({server.address() + "elsewhere"}).error, std::nullopt);
    EXPECT_NE(fetch({"file:///etc/passwd"}).error, std::nullopt);
}

TEST_F(Http, GivesUpOnASilentServer) {
    std::promise<void> release;
    const LoopbackServer silent([&](const auto&) {
        release.get_future().wait();
        return LoopbackServer::Response{};
    });
    EXPECT_EQ(fetch({.address = silent.address(), .timeLimit = std::chrono::milliseconds(50)}).error,
              "The request timed out");
    release.set_value();
}

} // namespace
} // namespace bwk
