// The rules of the jigsaw: each claim uncovers a piece of a dragon's picture, and the last one wins the dragon. A claim is
// free once an hour, three can be saved, and more cost gems or a video. All of it stands in the settings; an object is
// the state of one visit.
#pragma once

#include <string>

#include "game/data/StoredTimer.h"

class JigsawRules {
public:
    struct Picture {
        int pieces, productId;
    };
    // The last comes again for ever.
    static constexpr Picture pictures[] = {{12, 2348}, {16, 2847}, {24, 2861}, {25, 2870}, {30, 2811},
                                           {35, 2868}, {36, 2830}, {42, 2806}, {48, 2831}, {49, 2822},
                                           {56, 2841}, {63, 2976}, {64, 2823}};
    static constexpr int mostFreeClaims = 3, claimPrice = 20;
    static constexpr StoredTimer freeClaim{"claimCapabilityKey", 3600};

    static int getJigsawFreeClaimNumber();
    static int getJigsawFreeClaimRemainingTime();  // 0 while one can be taken

    // Pieces count in reading order.
    static bool canClaimJigsawPieceIndex(int index);
    static int getCurrentJigsawPieceClaimIndex();  // the first covered one; 0 when there is none
    static int getRandomJigsawPieceClaimIndex();
    static bool isClaimedAllJigsawPieces();

    void beginVisit();
    int getJigsawCurrentProductListIndex() const;
    int productId() const { return pictures[getJigsawCurrentProductListIndex()].productId; }

    // Once a second while fewer than the most claims are saved. True when another one has come.
    bool earnFreeClaim();
    void receiveKeys(int keys);  // of a video: so many are held afterwards
    // Takes a free claim, or else the gems, and uncovers the piece. With the last the dragon waits in the reveal's queue
    // and the next picture is stored, while this visit stays with the finished one.
    [[nodiscard]] bool claim(int index, const std::string& spendName);

    int claimNumber = 0, rows = 0, columns = 0;  // the pieces of the picture
    int freeClaimsLeft = 0, claimsThisVisit = 0;
    bool pictureCompleted = false;

private:
    void checkClaimCapability();
    void storeFreeClaims() const;
    void giveReward();
};
