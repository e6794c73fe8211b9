#include "engine/net/Http.h"

#include <optional>

#include "engine/net/Transfer.h"

namespace engine::Http {
namespace {

constexpr long timeLimitSeconds = 60;
constexpr std::size_t largestAnswer = 1 << 20;  // in bytes

class Request : public Transfer {
public:
    Request(std::string to, std::optional<std::string> fields, Callback answered)
        : Transfer(std::move(to)), form(std::move(fields)), callback(std::move(answered)) {}

private:
    bool prepare() override {
        curl_easy_setopt(handle, CURLOPT_TIMEOUT, timeLimitSeconds);
        if (form) {  // libcurl sets the content type of forms itself
            curl_easy_setopt(handle, CURLOPT_POSTFIELDSIZE, static_cast<long>(form->size()));
            curl_easy_setopt(handle, CURLOPT_COPYPOSTFIELDS, form->c_str());
        }
        return true;
    }

    bool receive(const char* bytes, std::size_t count) override {
        body.append(bytes, count);
        return body.size() <= largestAnswer;
    }

    void finish() override {
        long status = 0;
        curl_easy_getinfo(handle, CURLINFO_RESPONSE_CODE, &status);
        answer({static_cast<int>(status), std::move(body)});
    }

    void fail(const std::string&) override { answer({}); }

    void answer(Response response) {
        if (callback)
            report([receiver = std::move(callback), response = std::move(response)] { receiver(response); });
    }

    std::optional<std::string> form;
    Callback callback;
    std::string body;
};

}  // namespace

void get(std::string address, Callback callback) {
    Transfer::start(std::make_unique<Request>(std::move(address), std::nullopt, std::move(callback)));
}

void postForm(std::string address, std::string body, Callback callback) {
    Transfer::start(std::make_unique<Request>(std::move(address), std::move(body), std::move(callback)));
}

std::string percentEncoded(std::string_view text) {
    constexpr std::string_view unchanged = "-._~,", digits = "0123456789ABCDEF";
    std::string encoded;
    for (const char letter : text) {
        const auto byte = static_cast<unsigned char>(letter);
        if ((letter >= '0' && letter <= '9') || (letter >= 'A' && letter <= 'Z') ||
            (letter >= 'a' && letter <= 'z') || unchanged.find(letter) != unchanged.npos)
            encoded += letter;
        else
            encoded += {'%', digits[byte / 16], digits[byte % 16]};
    }
    return encoded;
}

}  // namespace engine::Http
