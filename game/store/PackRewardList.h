// The list "YOU WILL GET:" in a unit's details: a row for its dragon, each resource and the VIP level. Rows
// are on the left; the right third stays free.
#pragma once

class DesignCanvas;
class InAppUnit;

namespace PackRewardList {

// The origin of `sheet` is the middle of the panel's lower edge. The list's background reaches up to `top`;
// its rows stay above `bottom`.
void loadRewardInfoVertical(DesignCanvas& sheet, const InAppUnit& unit, float bottom, float top);
// Two alternative layouts that are currently unused: two columns, and a single row.
void loadRewardInfo(DesignCanvas& sheet, const InAppUnit& unit, float bottom, float top);
void loadRewardInfoHorizontal(DesignCanvas& sheet, const InAppUnit& unit, float bottom, float top);

}  // namespace PackRewardList
