#include "Screens/LevelSync/LevelSyncCanvasManager.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenEnums.h"
#include "Screens/Adv/AdvManager.h"
#include "Screens/GiftPack/ShopNavigation.h"
#include "Screens/Global/GlobalFooter.h"
#include "Screens/Global/GlobalResourcesView.h"
#include "Screens/LevelSync/LevelSyncAPI.h"
#include "Screens/LevelSync/LevelSyncLevelUpView.h"
#include "Screens/LevelSync/LevelSyncLowLevelUnitView.h"
#include "Screens/LevelSync/LevelSyncReinforceView.h"
#include "Screens/LevelSync/LevelSyncSelectUnitWindow.h"
#include "Screens/LevelSync/LevelSyncSlotIcon.h"
#include "Screens/LevelSync/LevelSyncSlotUnlockWindow.h"
#include "Screens/LevelSync/LevelSyncUnsetUnitConfirmWindow.h"
#include "Screens/Unit/UnitNavigation.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UI/DropDownUI.h"
#include "Scripts/Common/Unit/UnitFilter.h"
#include "Scripts/Common/Unit/UnitFilterManager.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/UserData/UserUnitLevelSync.h"
#include "Scripts/Common/VantorTextFormat.h"
#include "Scripts/Common/Window/CostConfirmWindow.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Utils/UnitStatusCalcUtil.h"

using namespace Engine;
using AppConstData::Item::ItemId;
using SlotState = LevelSyncRules::SlotState;

FIELDS_IN(LevelSyncCanvasManager, BaseLoadWaitScreen, _lowLevelUnitView, _objReinforce, _reinforceView,
          _levelUpView, _textSlotCount, _textTotalPower, _slotList, _gridLayout, _sortDropDown, _filterPanel,
          _btnReturn, _amountViews)
REGISTER ScreenTemplate<LevelSyncCanvasManager>(ScreenName::LevelSync);

Task<> LevelSyncCanvasManager::Init(SceneParametersPtr parameters) {
  auto hub = Common::Inst();
  SoundManager::Inst()->PlayCommonSE("se_sys_transition");
  _tutorialContentID = parameters->Take<int>(AppConstData::ContentRelease::KEY_TUTORIAL);
  if (_tutorialContentID == LevelSyncAPI::CONTENT_ID)
    hub->AdvManager->SetEventOnEndTutorial([parameters] { return EndTutorial(parameters); });
  UnitNavigation::ClearFrame("LevelSync");
  SetPanelTitleView("広報室", HeaderColorMode::TERRITORY);

  co_await LevelSyncAPI::Index(_tutorialContentID).With(token());
  _counters.ShowOnly({ItemId::FREE_GEM, ItemId::SYMPATHY_DROP});
  for (size_t i = 0; i < _amountViews.size(); ++i)
    CurrencyViewExtensions::SetupByItem(_amountViews[i], LevelSyncLevelUpManager::CURRENCIES[i]);
  SetupLevelSource();
  if (_tutorialContentID == 0) co_await LevelSyncAPI::SortSlot(_order.ForServer()).With(token());
  SetupSlotList();
  _btnReturn->OnlyOnClick(this, &LevelSyncCanvasManager::Return);

  const bool isBackFromTutorial = hub->SceneChanger->GetParam<bool>("IsReturnLevelSyncTutorial");
  hub->SceneChanger->RemoveParamIfNeeded("IsReturnLevelSyncTutorial");
  if (_tutorialContentID == 0 && !isBackFromTutorial) OpenSlotUnlockWindowAtStart();
}
void LevelSyncCanvasManager::SetupLevelSource() {
  const bool isReinforce =
      _tutorialContentID != LevelSyncAPI::CONTENT_ID && LevelSyncRules::IsReinforceMode();
  _maxSlotCount =
      isReinforce ? LevelSyncAPI::MaxSlotCountReinforceUnlock() : LevelSyncAPI::MaxSlotCountDefault();
  _objReinforce->SetActive(isReinforce);
  _lowLevelUnitView->object()->SetActive(!isReinforce);
  if (!isReinforce) return _lowLevelUnitView->SetView(UserData::Inst().LEVEL_SYNC_BASE_USER_UNIT_ID_LIST);
  _reinforceView->SetView();
  _levelUpView->Init(_amountViews);
  _levelUpView->OnAdvanced.Add(this, [this] {
    _slotList->ForEach<LevelSyncSlotIcon>([](auto icon) { icon->PlayReinforceEffectEvent(); });
  });
  _levelUpView->OnReflected.Add(this, [this] {
    _slotList->UpdateItemList();
    ShowTotals();
  });
}
void LevelSyncCanvasManager::SetupSlotList() {
  LevelSyncRules::SetupSortDropDown(*_sortDropDown, [this](LevelSyncRules::Order order) {
    _order = order;
    ChangeSlots(LevelSyncAPI::SortSlot(order.ForServer())).Forget();
  });
  _slotList->Init(*_gridLayout);
  _filterPanel->SetFilter(FILTER_KEY, {this, &LevelSyncCanvasManager::Refresh});
}
void LevelSyncCanvasManager::OpenSlotUnlockWindowAtStart() {
  const bool hasRoom = int(UserData::Inst().USER_UNIT_LEVEL_SYNC_LIST.size()) < LevelSyncRules::Capacity();
  if (hasRoom && LevelSyncSlotUnlockWindow::HasEnoughDrops()) LevelSyncSlotUnlockWindow::Create(this);
}
Task<> LevelSyncCanvasManager::EndTutorial(SceneParametersPtr parameters) {
  TouchGuardScope guard;
  co_await LevelSyncAPI::TutorialEnd();
  Common::Inst()->ClearMissionInfo.CanDisplay = true;
  co_await ScreenFlows::Open(ScreenName::LevelSync, *parameters, ScreenFlows::How::Replacing);
}
Task<> LevelSyncCanvasManager::Return() {
  co_await _levelUpView->Flush();
  co_await ScreenFlows::GoBack(ScreenName::Territory);
}

Task<> LevelSyncCanvasManager::ChangeSlots(Task<> request) {
  ++_runningRequests;
  Finally show([this] {
    --_runningRequests;
    if (!destroyed()) Refresh();
  });
  co_await request.With(token());
}
void LevelSyncCanvasManager::Refresh() {
  ShowTotals();
  _slotList->Show(LevelSyncRules::SlotIds(_filterPanel->Filter(), _maxSlotCount), this,
                  &LevelSyncCanvasManager::ShowSlot);
  if (!LevelSyncAPI::IsDisplayBadge() || LevelSyncRules::HasRoom()) return;
  LevelSyncAPI::SetDisplayBadge(false);  // also for the idol list, which asks nobody when the player returns
  Common::Inst()->GlobalFooter()->UpdateTerritoryBadge();
}
void LevelSyncCanvasManager::ShowTotals() {
  auto& slots = UserData::Inst().USER_UNIT_LEVEL_SYNC_LIST;
  const auto occupied = std::ranges::count_if(slots, [](auto& slot) { return slot->user_unit_id > 0; });
  _textSlotCount->text = Format("{0}<size=28><color=#6e647dbf>/{1}", int(occupied), int(slots.size()));
  int64_t power = 0;
  for (auto& unit : LevelSyncRules::SlottedUnits()) power += UnitStatusCalcUtil::GetTotalPower(*unit);
  _textTotalPower->text = VantorTextFormat::ToRoundedStatusText(power);
}
void LevelSyncCanvasManager::ShowSlot(LevelSyncSlotIcon& icon, int slotId) {
  icon.Show(slotId, _order.sortType == LevelSyncRules::LevelSyncSortType::TOTAL_POWER);
  icon.SetOnClick([this, slotId] { OnClickSlot(slotId); });
}

void LevelSyncCanvasManager::OnClickSlot(int slotId) {
  if (_runningRequests > 0) return;
  switch (LevelSyncRules::StateOf(slotId)) {
    case SlotState::OCCUPIED:
      return void(ShowWindow<LevelSyncUnsetUnitConfirmWindow>(this, slotId));
    case SlotState::COOL_TIME:
      return OfferCoolTimeSkip(slotId);
    case SlotState::OPEN:
      return void(ShowWindow<LevelSyncSelectUnitWindow>(this, slotId));
    case SlotState::LOCKED:
      return LevelSyncSlotUnlockWindow::Create(this);
  }
}
void LevelSyncCanvasManager::OfferCoolTimeSkip(int slotId) {
  constexpr int GEM = ItemId::FREE_GEM;
  const std::string gem = GiftData::GetGiftName(GiftData::GiftType::ITEM, GEM);
  const int64_t price = LevelSyncRules::CoolTimeSkipPrice(slotId);
  if (price > UserItemManager::GetTotalGemAmount()) return void(ShopNavigation::OfferGemPacks());
  Action<> skip(this, [this, slotId] { return SkipCoolTime(slotId); });
  ShowWindow<CostConfirmWindow>(Format("{0}を{1}消費して\nクールタイムをスキップします", gem, price), GEM,
                                price, skip);
}
Task<> LevelSyncCanvasManager::SkipCoolTime(int slotId) {
  if (LevelSyncRules::StateOf(slotId) != SlotState::COOL_TIME) co_return;  // it has ended meanwhile
  co_await ChangeSlots(LevelSyncAPI::FinishCooltimeUsingGem(slotId));
  Tell("クールタイムをスキップしました");
}
