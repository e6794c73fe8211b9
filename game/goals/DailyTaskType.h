// The actions counted by tasks of the daily event, numbered as in the table daily_task_info.
#pragma once

enum class DailyTaskType {
    watchVideo = 1,
    winBattle = 2,  // only in the campaign
    claimJigsawPiece = 3,
    raiseDragon = 4,
    evolveDragon = 5,
    openChest = 6,
    winTournament = 7,
};
