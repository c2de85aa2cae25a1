// The panel over the map: its figures, its badges and what its buttons do.
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Chat/ChatWindow.h"
#include "Screens/Legion/LegionClassMission/LegionClassWindow.h"
#include "Screens/Legion/LegionGiftPackRewardWindow.h"
#include "Screens/Legion/LegionMainMenu/LegionMainMenuWindow.h"
#include "Screens/Legion/LegionMap/LegionMapMenuView.h"
#include "Screens/Legion/LegionMap/LegionTileMapManager.h"
#include "Screens/Legion/LegionSceneManager.h"
#include "Screens/Legion/LegionWeapon/LegionWeaponMaterialRewardListWindow.h"
#include "Screens/Legion/LegionWeapon/LegionWeaponWindow.h"
#include "Scripts/Common/Network/UnlessDropped.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

void LegionSceneManager::WireMenu() {
  LegionMapMenuView& view = *_mapDetailView;
  HandleAlone(view.BulkCollectEnergy.OnClick(), &LegionSceneManager::CollectEnergy);
  HandleAlone(view.Chat.OnClick(), &LegionSceneManager::OpenChat);
  view.Menu.OnClick().Add(this, [map = _mapManager] {
    ShowWindow<LegionMainMenuWindow>({map, &LegionTileMapManager::UpdateStateProcess});
  });
  view.ClassInfo.OnClick().Add(this, [] { ShowWindow<LegionClassWindow>(); });
  view.Reward.OnClick().Add(this, [] { ShowWindow<LegionGiftPackRewardWindow>(); });
  view.Weapon.OnClick().Add(this, [] { ShowWindow<LegionWeaponWindow>(LegionWeaponWindow::Job::WARRIOR); });

  view.UpdateClassView(*_store->UserLegionStatus);
  _store->OnUpdateUserLegionStatus.Add(_mapDetailView, &LegionMapMenuView::UpdateClassView);
  WireBadges();
  RefreshEnergyView().Forget();
}
void LegionSceneManager::WireBadges() {
  auto show = [this](Reactive<bool>& flag, const LegionMapMenuView::MenuButton& button) {
    flag.Watch(this, [badge = button.Badge](bool isOn) { badge->SetActive(isOn); });
  };
  show(_store->IsSlotBadgeActive, _mapDetailView->Slot);
  show(_store->IsWeaponBadgeActive, _mapDetailView->Weapon);
  show(_store->IsLegionGiftPackRewardBadgeActive, _mapDetailView->Reward);
  show(_store->IsChatBadgeActive, _mapDetailView->Chat);
  show(_store->IsClassMissionBadgeActive, _mapDetailView->ClassInfo);
  show(_store->CanAcquireEnergy, _mapDetailView->BulkCollectEnergy);
  for (auto* flag : MainMenuFlags()) flag->Watch(this, [this](bool) { UpdateMainMenuBadge(); });
  _store->OnUpdateUserLegionWeaponCore.Add(this, &LegionSceneManager::UpdateMainMenuBadge);
}
std::array<Reactive<bool>*, 5> LegionSceneManager::MainMenuFlags() const {
  return {&_store->IsClassMissionBadgeActive, &_store->IsLegionMissionBadgeActive,
          &_store->IsShopTradeExchangeBadgeActive, &_store->IsShopTradeLegionTradeBadgeActive,
          &_store->IsLegionGiftPackRewardBadgeActive};
}
void LegionSceneManager::UpdateMainMenuBadge() {
  auto canGrow = [](auto& core) { return core.second.CanSetAny() || core.second.can_level_up; };
  _mapDetailView->Menu.Badge->SetActive(std::ranges::any_of(MainMenuFlags(), &Reactive<bool>::value) ||
                                        std::ranges::any_of(_store->UserLegionWeaponCoreDict, canGrow));
}

// ---------------------------------------------------------------- energy
Task<> LegionSceneManager::RefreshEnergyView() {
  while (_store) {
    UpdateEnergyView();
    co_await Seconds(.5, token());
  }
}
void LegionSceneManager::UpdateEnergyView() {
  if (_store->MstLegion)
    _mapDetailView->UpdateEnergyAmountView(*_store->UserLegionStatus, _store->GetEnergyAmountPerMinute(),
                                           _store->GetTotalCollectEnergyAmount(), *_store->MstLegion);
}
Task<> LegionSceneManager::CollectEnergy() {
  if (_store->GetTotalCollectEnergyAmount() <= 0) {
    if (_store->MstLegion && _store->MstLegion->IsStopEnergyAndStamina())
      Tell("ツアー撤収準備が始まったため\nドリームファンドの産出が停止しました");
    co_return;
  }
  Finally refresh([this] {  // after a dropped request, too: the badges have faded
    if (!_store || !_mapManager) return;
    _mapManager->UpdateStateProcess();
    UpdateEnergyView();
  });
  auto flight = _mapManager->PlayCollectEnergyAnimation(_mapDetailView->GetCollectEnergyTargetPosition());
  const auto gifts = co_await _store->AcquireEnergy().With(token());
  DateTime lastYield;
  for (auto& venue : _store->GetOwnVenues()) lastYield = std::max(lastYield, venue->get_weapon_time);
  const TimeSpan sinceLastYield =
      lastYield > DateTime() ? ServerTimeKeeper::Inst().Now() - lastYield : TimeSpan();
  const auto materials = co_await UnlessDropped(_store->AcquireWeaponMaterial(), token());
  if (!gifts.empty()) co_await ShowRewards({.added = gifts}).With(token());
  if (materials && !materials->empty())
    co_await ShowWindow<LegionWeaponMaterialRewardListWindow>(*materials, sinceLastYield).With(token());
  co_await flight;
}

// ---------------------------------------------------------------- windows
Task<> LegionSceneManager::OpenChat() {
  const auto store = _store;
  if (co_await ShowWindow<ChatWindow>(AppConstData::Chat::Type::LEGION) && store)
    co_await store->UpdateLastCheckChat();
}
