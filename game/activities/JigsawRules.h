// The rules of the jigsaw: each claim uncovers a piece of a dragon's picture, and the last one wins the
// dragon. There is one free claim per hour, up to three can be saved, and further ones cost gems or a video.
// The progress is stored in the settings; an object contains the state of one visit.
#pragma once

#include <string>

#include "game/data/StoredTimer.h"

class JigsawRules {
public:
    struct Picture {
        int pieces, productId;
    };
    // The last picture is repeated.
    static constexpr Picture pictures[] = {{12, 2348}, {16, 2847}, {24, 2861}, {25, 2870}, {30, 2811},
                                           {35, 2868}, {36, 2830}, {42, 2806}, {48, 2831}, {49, 2822},
                                           {56, 2841}, {63, 2976}, {64, 2823}};
    static constexpr int maxFreeClaims = 3, claimPrice = 20;
    static constexpr StoredTimer freeClaim{"claimCapabilityKey", 3600};

    static int getJigsawFreeClaimNumber();
    static int getJigsawFreeClaimRemainingTime();  // 0 while a free claim is available

    // Pieces are numbered from left to right and top to bottom.
    static bool canClaimJigsawPieceIndex(int index);
    static int getCurrentJigsawPieceClaimIndex();  // index of the first covered piece; 0 when there is none
    static int getRandomJigsawPieceClaimIndex();
    static bool isClaimedAllJigsawPieces();

    void beginVisit();
    int getJigsawCurrentProductListIndex() const;
    int productId() const { return pictures[getJigsawCurrentProductListIndex()].productId; }

    // Adds the free claims that are due and returns whether there were any. Call it every second.
    bool earnFreeClaim();
    void receiveKeys(int keys);  // after a video: raises the number of free claims to `keys`
    // Uses a free claim, or else gems, and uncovers the piece. The last piece adds the dragon to the
    // RewardQueue and selects the next picture, while this visit keeps showing the finished one.
    [[nodiscard]] bool claim(int index, const std::string& spendName);

    int claimNumber = 0, rows = 0, columns = 0;  // `claimNumber` is the number of pieces in the picture
    int freeClaimsLeft = 0, claimsThisVisit = 0;
    bool pictureCompleted = false;

private:
    void checkClaimCapability();  // calculates `freeClaimsLeft`
    void storeFreeClaims() const;
    void giveReward();
};
