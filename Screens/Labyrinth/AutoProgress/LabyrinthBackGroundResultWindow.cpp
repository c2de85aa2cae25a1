#include "Screens/Labyrinth/AutoProgress/LabyrinthBackGroundResultWindow.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(LabyrinthBackGroundResultWindow)
FIELDS_IN(LabyrinthBackGroundResultWindow, VantorWindow, _unitRoot, _rewardRoot, _noRewardIndicator,
          _noUnitIndicator)

void LabyrinthBackGroundResultWindow::Init(const std::vector<GiftData>& gifts, const Units& units) {
  for (auto& gift : GiftData::MergeSameGift(gifts)) {
    auto icon = GiftIcon::Create(_rewardRoot);
    icon->Init(gift, 1);
    icon->SetButtonEnabled(false);
  }
  for (auto& unit : units) UnitListIcon::Create(_unitRoot, 1)->Set(unit->unit_id, unit->rank, unit->level);
  _noRewardIndicator->SetActive(gifts.empty());
  _noUnitIndicator->SetActive(units.empty());
}
