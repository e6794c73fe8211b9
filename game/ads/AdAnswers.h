// Connects what the advertising networks report through the host with the managers that wait for it.
#pragma once

// Once, at the launch. Every answer arrives on the engine thread, and only there is its manager fetched.
void listenToAdNetworks();
