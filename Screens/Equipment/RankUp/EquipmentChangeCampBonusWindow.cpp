/*
 * Runs the draw of a new label and the choice to take or discard it. Set rebuilds the window from
 * the accessory and its pending label, and both flows end in it, so a result still waiting when
 * the window opens is shown just like one drawn a moment ago. ShowCamp only switches the icon, the
 * caption and the idol list between the old and the new label. Init must run first, since the
 * buttons and the other methods rely on the accessory that Set stores.
 */
#include "Screens/Equipment/RankUp/EquipmentChangeCampBonusWindow.h"

#include "Screens/Equipment/RankUp/CampLottery.h"
#include "Screens/Equipment/RankUp/EquipmentChangeCampBonusProbabilityWindow.h"
#include "Screens/Equipment/RankUp/LotteryRouletteView.h"
#include "Screens/Equipment/UserEquipmentManager.h"
#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Icon/EquipmentIcon.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/UI/CurrencyView.h"
#include "Scripts/Common/UI/CurrencyViewExtensions.h"
#include "Scripts/Common/UI/PanelValueView.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/UserData/UserUnitEquipment.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(EquipmentChangeCampBonusWindow)
FIELDS_IN(EquipmentChangeCampBonusWindow, VantorWindow, _textName, _textCaption, _equipmentIcon, _campIcon,
          _totalPowerView, _unitIconTemplate, _noUnit, _mask, _beforeDrawOnly, _afterDrawOnly, _buttonToggle,
          _buttonProbability, _buttonLottery, _buttonDiscard, _buttonExecute, _hammerView, _roulette)

static constexpr int HAMMER = AppConstData::Item::ItemId::ALTER_HAMMER;
static constexpr float MASK_ALPHA = .4f, MASK_TIME = .2f;

static const Picture& SpriteOf(int camp) { return Common::Inst()->AssetCache->Camp.GetSpriteCircle(camp); }

void EquipmentChangeCampBonusWindow::Init(int64_t userEquipmentId, Action<> onCampChanged) {
  _userEquipmentId = userEquipmentId;
  _onCampChanged = std::move(onCampChanged);
  _buttonLottery->OnlyOnClick(this, [this] { return LotteryCampFlow(); });
  _buttonExecute->OnlyOnClick(this, [this] { return DetermineCampFlow(true); });
  _buttonDiscard->OnlyOnClick(this, [this] { return DetermineCampFlow(false); });
  // This handler and the next read _isShowAfterCamp and _accessory at the click, so they follow
  // later calls of ShowCamp and Set.
  _buttonToggle->OnlyOnClick(this, [this] { ShowCamp(!_isShowAfterCamp); });
  _buttonProbability->OnlyOnClick(
      this, [this] { ShowWindow<EquipmentChangeCampBonusProbabilityWindow>(_accessory->camp); });
  Set();
}

// Without a pending label, 0 stands in, which is off the wheel and so gives NONE and an empty
// result. With label 3 now and 5 pending, the sector is 5 - 2 = 3; with 2 pending it is 2 - 1 = 1.
std::optional<int> EquipmentChangeCampBonusWindow::DrawnSector() const {
  const int sector = CampLottery::GetSectorIndex(
      _accessory->camp, UserEquipmentManager::PendingCamp(_userEquipmentId).value_or(0));
  return sector == CampLottery::NONE ? std::nullopt : std::optional(sector);
}

void EquipmentChangeCampBonusWindow::Set() {
  auto accessory = UserData::Inst().USER_UNIT_EQUIPMENT_LIST.Find(_userEquipmentId);
  if (!accessory || !accessory->MstEquipment()) return;
  _accessory = accessory;
  _textName->text = accessory->MstEquipment()->name;
  _equipmentIcon->Set(_userEquipmentId);
  _totalPowerView->SetStatus(accessory->TotalPower());

  const bool isPending = UserEquipmentManager::CanDetermineLegendaryEquipmentBonusCamp(_userEquipmentId);
  for (auto& part : _beforeDrawOnly) part->SetActive(!isPending);
  for (auto& part : _afterDrawOnly) part->SetActive(isPending);
  // The candidates must be set before SetAfterLotteryView, which takes the result's colour from
  // them.
  SetCandidateSprites();
  if (auto sector = DrawnSector())
    _roulette->SetAfterLotteryView(*sector);
  else
    _roulette->Initialize();
  ShowCamp(isPending);

  CurrencyViewExtensions::SetupByItem(_hammerView, HAMMER);
  _hammerView->SetEnough(UserItemManager::GetAmount(HAMMER, true) > 0);
}

void EquipmentChangeCampBonusWindow::SetCandidateSprites() {
  std::vector<LotteryRouletteView::Candidate> candidates;
  for (int sector = 0; sector < CampLottery::ROULETTE_CAMP_COUNT; ++sector) {
    const int camp = CampLottery::GetCampId(_accessory->camp, sector);
    candidates.push_back({SpriteOf(camp), MstCamp::GetCampStringColor(AppConstData::Unit::Camp(camp))});
  }
  _roulette->SetCandidates(std::move(candidates));
}

void EquipmentChangeCampBonusWindow::ShowCamp(bool isAfter) {
  _isShowAfterCamp = isAfter;
  // Falls back to the current label when nothing is pending.
  const int camp = isAfter ? UserEquipmentManager::PendingCamp(_userEquipmentId).value_or(_accessory->camp)
                           : _accessory->camp;
  _campIcon->sprite = SpriteOf(camp);
  _textCaption->text = isAfter ? "変更後" : "変更前";

  _unitIcons.HideAll();
  // Assumes no match until the loop finds an idol with this label and the accessory's type.
  _noUnit->SetActive(true);
  for (auto& unit : UserData::Inst().USER_UNIT_LIST) {
    if (int(unit->CampId()) != camp || int(unit->TypeId()) != _accessory->EquipType()) continue;
    auto icon = _unitIcons.Next(_unitIconTemplate);
    icon->Set(unit);
    icon->TxtUnitLevel()->object()->SetActive(false);
    _noUnit->SetActive(false);
  }
}

Task<> EquipmentChangeCampBonusWindow::LotteryCampFlow() {
  if (UserItemManager::GetAmount(HAMMER, true) < 1) co_return void(Tell("素材が不足しています。"));

  TouchGuardScope guard;
  _mask->object()->SetActive(true);
  Animate(this, 0.f, MASK_ALPHA, MASK_TIME, [this](float alpha) { _mask->alpha = alpha; });
  // Lifts the mask however the flow ends, also when an awaited task is cancelled; by then the
  // window may be destroyed, hence the check.
  Finally lift([this] {
    if (!destroyed()) _mask->object()->SetActive(false);
  });
  co_await UserEquipmentManager::SelectLegendaryEquipmentBonusCampAtRandom(_userEquipmentId).With(token());
  // The pending label is read only after the draw has returned; if there is none, the wheel does
  // not turn and Set just redraws.
  if (auto sector = DrawnSector()) co_await _roulette->PlayLotteryAnimation(*sector, token());
  Set();
}

Task<> EquipmentChangeCampBonusWindow::DetermineCampFlow(bool isOverwrite) {
  const bool isDone =
      co_await UserEquipmentManager::DetermineLegendaryEquipmentBonusCamp(_userEquipmentId, isOverwrite)
          .With(token());
  Set();
  // The caller hears only of a label that was taken, and after this window has been redrawn; a
  // discard or a failure just refreshes it.
  if (isDone && isOverwrite) _onCampChanged();
}
