// Receives all reports from the app around the game.
#pragma once

// Connects the app's reports (advertisements, messages, notifications, low memory) with their receivers. Call
// it once, at the launch.
void listenToHost();
