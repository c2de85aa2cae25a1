/*
 * Shows the ranker through the base class and colours her name plate by rank.
 */
#include "Screens/PvpGlory/HallOfFame/PvpGloryHallOfFameUserView.h"

#include "Screens/PvpGlory/UtilPvpGlory.h"
#include "Scripts/Common/UI/SimpleUiSkeletonView.h"

using namespace Engine;

void PvpGloryHallOfFameUserView::Init(const PvpGloryRival& ranker) {
  static constexpr Color COLORS_USER_NAME_BG[]{{241, 76, 98}, {46, 167, 249}, {249, 172, 63}, {90, 90, 135}};
  Set(ranker);
  // Ranks past RANK_TOP_3 share the last index used, and a rank of 0 is raised to the first.
  _imageNameBg->color = COLORS_USER_NAME_BG[std::clamp(ranker.rank - 1, 0, UtilPvpGlory::RANK_TOP_3)];
}
void PvpGloryHallOfFameUserView::Close() { _simpleSkeletonView->Hide(); }
