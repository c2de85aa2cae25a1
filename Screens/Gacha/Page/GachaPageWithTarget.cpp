#include "Screens/Gacha/Page/GachaPageWithTarget.h"

#include "Screens/Gacha/GachaSceneManager.h"
#include "Screens/Gacha/Page/GachaUnitInfoView.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/Network/Server.h"

using namespace Engine;

FIELDS_IN(GachaPageWithTarget, GachaPageBase, _rootSlotIcon, _buttonsUnitSelect, _unitInfoView,
          _setUnitOnObjects, _setUnitOffObjects)

int GachaPageWithTarget::TargetUnitId() const {
  return std::ranges::count(Candidates(), StoredUnitId()) ? StoredUnitId() : 0;
}

void GachaPageWithTarget::UpdateUI() {
  GachaPageBase::UpdateUI();
  const int unitId = TargetUnitId();
  for (auto& object : _setUnitOnObjects) object->SetActive(unitId != 0);
  for (auto& object : _setUnitOffObjects) object->SetActive(unitId == 0);
  for (auto& button : _buttonsUnitSelect) button->OnlyOnClick(this, [this] { SetUnitSelect(); });
  SetUnitIdToUnitDetailButton(unitId);
  _unitInfoView->SetUnitInfo(unitId, GachaUnitInfoView::FEATURED_RANK);
  ShowSlot(unitId);
}
void GachaPageWithTarget::ShowSlot(int unitId) {
  if (!_unitSelectListIcon)
    _unitSelectListIcon =
        UnitListIcon::Create(_rootSlotIcon, _rootSlotIcon->Get<Element>()->width() / UnitListIcon::SIZE);
  unitId ? _unitSelectListIcon->Set(unitId, GachaUnitInfoView::FEATURED_RANK, 0)
         : _unitSelectListIcon->SetBlank();
  _unitSelectListIcon->SetPlusIndicator(unitId == 0);
  _unitSelectListIcon->TxtUnitLevel()->text = "";
  _unitSelectListIcon->SetOnClickEvent([this] { SetUnitSelect(); });
}

void GachaPageWithTarget::OnClickDrawGacha(MstGacha gacha) {
  TargetUnitId() ? GachaPageBase::OnClickDrawGacha(std::move(gacha)) : SetUnitSelect();
}
void GachaPageWithTarget::OnClickProbability() {
  TargetUnitId() ? GachaPageBase::OnClickProbability() : SetUnitSelect();
}
Task<> GachaPageWithTarget::SetSelectUnit(NetManager::Parameters parameters) {
  co_await Server::Change("Gacha", "setSelectGachaUnitId", std::move(parameters),
                          {.onError = GachaSceneManager::OnError})
      .With(token());
  UpdateUI();
}
