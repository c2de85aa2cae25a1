#include "Screens/Unit/RankUp/UnitGrowthSyncConfirmWindow.h"

#include "Screens/Unit/RankUp/RankChangeView.h"
#include "Screens/Unit/RankUp/UnitRankUpResultWindow.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(UnitGrowthSyncConfirmWindow)
FIELDS_IN(UnitGrowthSyncConfirmWindow, VantorWindow, _changeView, _partnerIcon, _textPartnerDressName,
          _textPartnerName, _buttonExecute, _buttonCancel)

void UnitGrowthSyncConfirmWindow::Init(const UserUnit& baseUserUnit, int64_t linkUserUnitId,
                                       Action<> onGrowthSyncedEvent) {
  _baseUserUnitRefId = baseUserUnit.UserUnitRefId();
  _baseUserUnitRefType = baseUserUnit.UserUnitRefType;
  _buttonCancel->OnlyOnClick(this, [this] { Close(); });
  auto guest = UserData::Inst().GetUserUnitContainSample(_baseUserUnitRefId, _baseUserUnitRefType);
  auto partner = UserData::Inst().GetUserUnitById(linkUserUnitId);
  if (!guest || !partner || guest->CampId() != AppConstData::Unit::Camp::PASCUE) return;

  _changeView->Show(*guest,
                    {partner->ReferenceRank(), partner->ReferenceLevel(), partner->interior_skill_level(),
                     partner->potential_level()},
                    RankChangeView::Change::RISE);
  _partnerIcon->Set(partner);
  _textPartnerDressName->text = "【" + partner->MstUnit()->dress_name + "】";
  _textPartnerName->text = partner->MstUnit()->name;
  _buttonExecute->OnlyOnClick(
      this, [=, this] { return OnClickExecuteGrowthSync(linkUserUnitId, onGrowthSyncedEvent); });
}
Task<> UnitGrowthSyncConfirmWindow::OnClickExecuteGrowthSync(int64_t linkUserUnitId,
                                                             Action<> onGrowthSyncedEvent) {
  co_await Server::Change("UnitGrowthSync", "setGrowthSync",
                          {{"base_user_unit_ref_id", _baseUserUnitRefId},
                           {"base_user_unit_ref_type", _baseUserUnitRefType},
                           {"link_user_unit_id", linkUserUnitId}});
  if (auto partner = UserData::Inst().GetUserUnitById(linkUserUnitId))
    ShowWindow<UnitRankUpResultWindow>(_baseUserUnitRefId, _baseUserUnitRefType, partner->rank);
  onGrowthSyncedEvent();
  Close();
}
