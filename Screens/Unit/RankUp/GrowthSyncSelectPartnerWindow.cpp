#include "Screens/Unit/RankUp/GrowthSyncSelectPartnerWindow.h"

#include "Screens/GiftPack/ShopNavigation.h"
#include "Screens/Global/GlobalResourcesView.h"
#include "Screens/Unit/RankUp/GrowthSyncRules.h"
#include "Screens/Unit/RankUp/RankUpSkeletonView.h"
#include "Screens/Unit/RankUp/UnitGrowthSyncConfirmWindow.h"
#include "Screens/Unit/RankUp/UnitNameView.h"
#include "Screens/Unit/RankUp/UnitUnsetGrowthSyncConfirmWindow.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UI/CurrencyView.h"
#include "Scripts/Common/Unit/UnitFilterManager.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(GrowthSyncSelectPartnerWindow)
FIELDS_IN(GrowthSyncSelectPartnerWindow, VantorWindow, _base, _partner, _objLinked, _objUnlinked,
          _objNoPartner, _textEmptyListIndicator, _verticalList, _gridLayout, _unitFilterManager, _buttonSync,
          _buttonUnset, _buttonClose, _gemView)

void GrowthSyncSelectPartnerWindow::Side::Show(const std::shared_ptr<UserUnit>& unit, int rank,
                                               bool inverseModel) const {
  icon->Set(unit);
  name->Show(*unit->MstUnit(), rank, unit->interior_skill_level());
  figure->ShowWaiting(unit->unit_id, inverseModel);
}
void GrowthSyncSelectPartnerWindow::Side::Clear() const {
  icon->SetBlank();
  name->Hide();
  figure->DestroyCacheSkeletonObj();
}

void GrowthSyncSelectPartnerWindow::Init(std::shared_ptr<UserUnit> targetUserUnit,
                                         std::shared_ptr<UserUnit> linkedUserUnit,
                                         std::function<void()> onCloseEvent) {
  _targetUserUnit = std::move(targetUserUnit);
  _linkedUserUnit = linkedUserUnit ? linkedUserUnit : _targetUserUnit->GetGrowthSyncUserUnit();
  _isSynced = _linkedUserUnit != nullptr;
  _onCloseEvent = std::move(onCloseEvent);
  SetupButtons();
  SetupList();
  _base.Show(_targetUserUnit, _targetUserUnit->ReferenceRank(), true);
  _objLinked->SetActive(_isSynced);
  _objUnlinked->SetActive(!_isSynced);
  SetLinkUnitInfoView();
}
void GrowthSyncSelectPartnerWindow::Close() {
  if (auto onClose = std::exchange(_onCloseEvent, {})) onClose();
  _base.figure->Hide();
  _partner.figure->Hide();
  VantorWindow::Close();
}
void GrowthSyncSelectPartnerWindow::SetupButtons() {
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  _buttonSync->OnlyOnClick(this, [this] { ConfirmSync(); });
  _buttonUnset->OnlyOnClick(this, [this] { ConfirmUnset(); });
  _buttonSync->object()->SetActive(!_isSynced);
  _buttonUnset->object()->SetActive(_isSynced);
  _gemView->object()->SetActive(_isSynced);
  _gemView->SetItemIcon(AppConstData::Item::ItemId::FREE_GEM);
  _gemView->SetAmountText(GrowthSyncRules::NEED_GEM_AMOUNT_TO_UNSET_GROWTH_SYNC);
}

void GrowthSyncSelectPartnerWindow::SetupList() {
  _verticalList->Init(*_gridLayout, _textEmptyListIndicator);
  _verticalList->IsPlayingAnimation = true;
  _unitFilterManager->SetFilter(FILTER_KEY, {this, &GrowthSyncSelectPartnerWindow::UpdateCandidates});
}
void GrowthSyncSelectPartnerWindow::UpdateCandidates() {
  _verticalList->Show(GrowthSyncRules::GetCandidates(
                          _unitFilterManager->Filter().GetUserUnitListAfterFiltering(false, false)),
                      this, &GrowthSyncSelectPartnerWindow::ShowItem);
}
void GrowthSyncSelectPartnerWindow::ShowItem(UnitListIcon& icon, const std::shared_ptr<UserUnit>& candidate) {
  const bool canChoose = !_isSynced && GrowthSyncRules::CanChoose(*_targetUserUnit, *candidate);
  icon.Set(candidate);
  icon.SetSelectIndicatorActive(IsChosen(candidate->user_unit_id));
  icon.SetOnGrowthSyncIndicatorActive(GrowthSyncRules::IsBonded(*candidate));
  icon.SetBgGrayOut(!canChoose);
  icon.SetButtonEnabled(canChoose);
  icon.SetOnClickEvent([this, candidate] { Choose(candidate); });
}
bool GrowthSyncSelectPartnerWindow::IsChosen(int64_t userUnitId) const {
  return !_isSynced && _linkedUserUnit && _linkedUserUnit->user_unit_id == userUnitId;
}
void GrowthSyncSelectPartnerWindow::Choose(std::shared_ptr<UserUnit> candidate) {
  _linkedUserUnit = IsChosen(candidate->user_unit_id) ? nullptr : candidate;
  _verticalList->ForEach<UnitListIcon>(
      [this](auto icon) { icon->SetSelectIndicatorActive(IsChosen(icon->UserUnitId())); });
  SetLinkUnitInfoView();
  SoundManager::Inst()->PlayCommonSE("se_sys_button_go_light");
}
void GrowthSyncSelectPartnerWindow::SetLinkUnitInfoView() {
  if (_linkedUserUnit)
    _partner.Show(_linkedUserUnit, _linkedUserUnit->rank, false);
  else
    _partner.Clear();
  _objNoPartner->SetActive(!_linkedUserUnit);
  _buttonSync->interactable = _linkedUserUnit != nullptr;
}

void GrowthSyncSelectPartnerWindow::ConfirmSync() {
  ShowWindow<UnitGrowthSyncConfirmWindow>(*_targetUserUnit, _linkedUserUnit->user_unit_id,
                                          Action<>(this, &GrowthSyncSelectPartnerWindow::Close));
}
void GrowthSyncSelectPartnerWindow::ConfirmUnset() {
  if (UserItemManager::GetTotalGemAmount() < GrowthSyncRules::NEED_GEM_AMOUNT_TO_UNSET_GROWTH_SYNC)
    return void(ShopNavigation::OfferGemPacks());
  ShowWindow<UnitUnsetGrowthSyncConfirmWindow>(_targetUserUnit->UserUnitRefId(),
                                               _targetUserUnit->UserUnitRefType,
                                               Action<>(this, &GrowthSyncSelectPartnerWindow::Close));
}
