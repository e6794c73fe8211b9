// One background thread that runs what it is given, one after the other. For decoding, saving and other work that
// the frame loop must not wait for. Results go back with runOnEngineThread.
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
    ~Worker();  // waits until all that was given is done
    Worker(const Worker&) = delete;
    Worker& operator=(const Worker&) = delete;

    void run(std::function<void()> work);

    // Blocks until all that was given before this call is done. Not from the worker itself.
    void waitForAll();

private:
    void loop();

    std::mutex mutex;
    std::condition_variable changed;
    std::deque<std::function<void()>> waiting;
    bool busy = false;
    bool ending = false;
    std::thread thread;  // last: it uses all of the above
};

}  // namespace engine
