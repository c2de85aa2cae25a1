/*
 * Gathers a dungeon's idol and gifts and stages the celebration with them. Create looks up the
 * gifts and passes them to Init, which starts the congratulation, the sound and the idol's motion
 * and adds an icon for each gift.
 */
#include "Screens/Dungeon/Window/DungeonClearWindow.h"

#include "Screens/Dungeon/DungeonRewardLists.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CongratulationsController.h"
#include "Scripts/Common/UI/SimpleUiSkeletonView.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/VantorWindow.h"

using namespace Engine;

COMPONENT(DungeonClearWindow)
FIELDS_IN(DungeonClearWindow, VantorWindow, _congratulations, _contentGroup, _buttonClose, _rewardRoot,
          _unitSkeletonView, _skeletonScaleValue)

Showing<> DungeonClearWindow::Create(const MstDungeon& mstDungeon, const DungeonRewardLists& rewards) {
  return ShowWindow<DungeonClearWindow>(mstDungeon.unit_id, rewards.GetGifts(mstDungeon.dungeon_id));
}
void DungeonClearWindow::Init(int unitId, const std::vector<DungeonRewardLists::Gift>& gifts) {
  // Not awaited, so the celebration runs while the rest of the window is being filled. It is given
  // the content group and the close button to work with.
  _congratulations->Celebrate(unitId, _contentGroup, _buttonClose).Forget();
  SoundManager::Inst()->PlayCommonSE("se_sys_unit_evolution_1");
  // The skeleton view is constructed with its scale before it is asked to show the idol.
  _unitSkeletonView->Construct({}, _skeletonScaleValue);
  _unitSkeletonView->Show(unitId, SimpleUiSkeletonView::SD_MOTION_CLEAR).Forget();
  for (auto& gift : gifts) GiftIcon::Create(_rewardRoot)->Init(gift.Data, IconSize::RESULT);
}
