#include "Screens/Hotel/Window/HotelBonusWindow.h"

#include "Screens/Hotel/Parts/HotelBonusContent.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstHotel.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserHotel.h"

using namespace Engine;

COMPONENT(HotelBonusWindow)
FIELDS_IN(HotelBonusWindow, VantorWindow, _typeTabs, _missionBuffView, _interiorBuffView,
          _rootMissionBuffNothing, _rootInteriorBuffNothing, _missionRowOrigin, _interiorRowOrigin, _btnClose)

Task<> HotelBonusWindow::Prepare(Token) {
  _btnClose->OnlyOnClick(this, [this] { Close(); });
  _typeTabs->SetContents({_missionBuffView, _interiorBuffView});
  auto& missions = *HotelMissionBonus::Inst();
  for (auto* bonus : {&missions.ExpBonusData, &missions.EssenceBonusData}) {
    if (!bonus->IsOpen) continue;
    CopyView(_missionRowOrigin)->Init(*bonus);
    _rootMissionBuffNothing->SetActive(false);
  }
  for (auto& owned : UserData::Inst().USER_HOTEL_INTERIOR) {
    auto* bonus = MasterData::Inst().MASTER_HOTEL_INTERIOR_BONUS_LIST.Find(owned->interior_id);
    if (!bonus) continue;
    CopyView(_interiorRowOrigin)->Init(*owned, *bonus);
    _rootInteriorBuffNothing->SetActive(false);
  }
  co_return;
}
