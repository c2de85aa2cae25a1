#include "Scripts/Common/Window/InteriorDescriptionWindow.h"

#include "Scripts/Common/Icon/InteriorIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstHotel.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserHotel.h"

using namespace Engine;

COMPONENT(InteriorDescriptionWindow)
FIELDS_IN(InteriorDescriptionWindow, VantorWindow, _textHeaderName, _rootInteriorIcon, _textAmount, _textSize,
          _textStatus, _textRoute)

void InteriorDescriptionWindow::Init(int interiorId) {
  auto icon = InteriorIcon::Create(_rootInteriorIcon, IconSize::GOODS);
  icon->SetMstInterior(interiorId);
  icon->ShowFrame(true);
  icon->RemoveOnClickEvents();
  auto owned = UserData::Inst().USER_HOTEL_INTERIOR.Find(&UserHotelInterior::interior_id, interiorId);
  _textAmount->text = Format("{0:#,0}", owned ? owned->amount : 0);
  if (auto* interior = MasterData::Inst().MASTER_HOTEL_INTERIOR.Find(interiorId)) {
    _textHeaderName->text = interior->name;
    _textSize->text = Format("{0}×{1}", interior->size_x, interior->size_y);
    _textRoute->text = interior->description;
  }
  auto* bonus = MasterData::Inst().MASTER_HOTEL_INTERIOR_BONUS_LIST.Find(&MstHotelInteriorBonus::interior_id,
                                                                         interiorId);
  _textStatus->text = bonus ? bonus->description : "インテリア効果はありません";
}
