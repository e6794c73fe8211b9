// The sheet "YOU WILL GET:" of a unit's details: a line for its dragon, for each resource and for the VIP level. The lines
// stand at the left and leave the right third free.
#pragma once

class DesignCanvas;
class InAppUnit;

namespace PackRewardList {

// The canvas's origin is the middle of the panel's lower edge. The sheet reaches up to `top`; nothing is written below
// `bottom`.
void loadRewardInfoVertical(DesignCanvas& sheet, const InAppUnit& unit, float bottom, float top);
// The same in two other layouts, which no screen uses at present: two columns, and one row.
void loadRewardInfo(DesignCanvas& sheet, const InAppUnit& unit, float bottom, float top);
void loadRewardInfoHorizontal(DesignCanvas& sheet, const InAppUnit& unit, float bottom, float top);

}  // namespace PackRewardList
