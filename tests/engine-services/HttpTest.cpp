#include "engine/net/Http.h"

#include <gtest/gtest.h>

#include <optional>

#include "engine/net/Download.h"
#include "tests/TestServer.h"

using namespace engine;

class HttpTest : public testing::Test {
protected:
    ~HttpTest() override { Download::endAll(); }

    static Http::Callback storeIn(std::optional<Http::Response>& answer) {
        return [&answer](const Http::Response& response) { answer = response; };
    }
    static Http::Response get(const std::string& address) {
        std::optional<Http::Response> answer;
        Http::get(address, storeIn(answer));
        EXPECT_TRUE(TestServer::waitUntil([&] { return answer.has_value(); })) << address;
        return answer.value_or(Http::Response{-1});
    }

    TestServer server;
};

TEST_F(HttpTest, ReportsTheAnswerOrStatusZeroIfItIsIncomplete) {
    const std::string binary("a\0b", 3);
    const std::pair<TestServer::Answer, Http::Response> cases[] = {
        {{.body = binary}, {200, binary}},
        {{.status = 500, .body = "oops"}, {500, "oops"}},
        {{.status = 301, .location = server.url}, {301, ""}},
        {{.body = "half", .cutOff = true}, {0, ""}},
        {{.body = std::string(3'000'000, 'x')}, {0, ""}}};
    for (const auto& [answer, expected] : cases) {
        server.answerWith(answer);
        const Http::Response response = get(server.url);
        EXPECT_EQ(response.status, expected.status);
        EXPECT_EQ(response.body, expected.body);
    }
    EXPECT_EQ(server.requests().size(), std::size(cases));
    const std::string withoutProtocol = server.url.substr(std::string("http://").size());
    for (const std::string address :
         {"http://127.0.0.1:1/", "file:///etc/hostname", "", withoutProtocol.c_str()})
        EXPECT_EQ(get(address).status, 0) << address;
}

TEST_F(HttpTest, AStalledRequestDelaysNoOther) {
    TestServer slow;
    slow.stall(true);
    std::optional<Http::Response> late;
    Http::postForm(slow.url, "name=" + Http::percentEncoded("a b&c=ü#,"), storeIn(late));
    EXPECT_EQ(get(server.url).status, 200);
    EXPECT_FALSE(late);
    slow.stall(false);
    ASSERT_TRUE(TestServer::waitUntil([&] { return late.has_value(); }));
    const TestServer::Request sent = slow.requests().at(0);
    EXPECT_EQ(sent.method + " " + sent.contentType, "POST application/x-www-form-urlencoded");
    EXPECT_EQ(sent.body, "name=a%20b%26c%3D%C3%BC%23,");
}
