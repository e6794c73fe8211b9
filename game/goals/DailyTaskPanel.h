// The panel of the daily event: buttons for the days, and the page of the selected one with its actions.
#pragma once

#include <map>
#include <vector>

#include "game/goals/DailyTaskType.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/StorePanel.h"

struct DailyDBData;
struct DailyTaskDBData;
class RewardBar;

class DailyTaskPanel : public StorePanel {
public:
    enum class CallFrom { unknown = 0, hud = 1, activities = 2 };
    static void loadDailyTaskPanel(CallFrom from);
    static DailyTaskPanel* create() { return make<DailyTaskPanel>(); }
    bool init() override;

    static void loadDailyTaskPlayAction(DailyTaskType type);  // opens the place where such a task can be done

private:
    void loadScoreBar();
    void loadRescheduleEventInfo();
    void loadAllDailyDetails();
    void addDayButton(const DailyDBData& day, Vec2 at, bool isRunning);
    void setMenuDayBtnSelected(int dayId);
    void loadAllDailyTaskDetails(int dayId, bool slideIn);
    void showPage(DesignCanvas* page, bool slideIn);
    float pageScale() const;
    float pageHeight() const;  // in the page's points

    void crossCallBack(MenuItem* sender) override;
    void btnPlayCallBack(const DailyTaskDBData& task);
    void watchVideo();
    void btnSkipCallBack(const DailyTaskDBData& task);
    void askToSkip(int taskId);
    void skipDailyTask(int taskId);
    void btnClaimCallBack(const DailyTaskDBData& task);
    void btnDailyRewardCollectCallBack(int dayId);
    void flyReward(const std::string& list, const std::string& fromName);

    static inline CallFrom callFrom = CallFrom::unknown;
    WeakPtr<DesignCanvas> stage, dayCell;  // dayCell: the shown page
    std::vector<WeakPtr<ImageItem>> dayButtons;
    std::map<int, WeakPtr<RewardBar>> counters;  // for each resource
    float top = 0;                               // the panel's upper edge, in the stage's points
    int selectedDayId = -1;
};
