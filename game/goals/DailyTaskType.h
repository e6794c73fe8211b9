// What a task of the daily event counts. The numbers are those of the table daily_task_info.
#pragma once

enum class DailyTaskType {
    watchVideo = 1,
    winBattle = 2,  // of the campaign
    claimJigsawPiece = 3,
    raiseDragon = 4,
    evolveDragon = 5,
    openChest = 6,
    winTournament = 7,
};
