// One background thread that runs functions in the order in which they were added. For decoding, saving and
// other work that the frame loop must not wait for. Post results with runOnEngineThread.
#pragma once

#include <condition_variable>
#include <deque>
#include <functional>
#include <mutex>
#include <thread>

namespace engine {

class Worker {
public:
    Worker();
    ~Worker();  // waits for all functions to finish
    Worker(const Worker&) = delete;
    Worker& operator=(const Worker&) = delete;

    void run(std::function<void()> work);  // returns at once

    // Blocks until all functions have finished, including those added meanwhile. Don't call it on the worker
    // thread.
    void waitForAll();

private:
    void loop();

    std::mutex mutex;
    std::condition_variable changed;
    std::deque<std::function<void()>> waiting;
    bool busy = false;
    bool ending = false;
    std::thread thread;  // last member, because it uses all of the above
};

}  // namespace engine
