// A placeholder for a web page in the scene. The engine doesn't draw pages: a platform with a browser shows
// `address()` at the node's place and reports events through pageGoesTo() and loadingEnded().
#pragma once

#include <functional>
#include <string>

#include "engine/scene/Node.h"

namespace engine {

class WebView : public Node {
public:
    static WebView* create() { return make<WebView>(); }

    void load(const std::string& page) {
        if (!shouldStartLoading || shouldStartLoading(page)) shownAddress = page;
    }
    const std::string& address() const { return shownAddress; }

    // A page calls the program by navigating to an address with this scheme. Such an address isn't loaded.
    std::string scriptScheme;
    std::function<bool(const std::string& address)> shouldStartLoading;
    std::function<void(const std::string& address)> didFinishLoading, didFailLoading, scriptCallback;

    void pageGoesTo(const std::string& page) {
        if (scriptScheme.empty() || !page.starts_with(scriptScheme + ":")) return load(page);
        if (scriptCallback) scriptCallback(page);
    }
    void loadingEnded(bool succeeded) {
        if (const auto tell = succeeded ? didFinishLoading : didFailLoading) tell(shownAddress);
    }

private:
    std::string shownAddress;
};

}  // namespace engine
