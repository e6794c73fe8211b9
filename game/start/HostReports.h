// The way in for all that the app around the game tells it.
#pragma once

// Connects what the app around the game reports (advertisements, messages, notifications, low memory) with those who
// wait for it. Once, at the launch.
void listenToHost();
