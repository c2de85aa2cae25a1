/*
 * Puts the main menu together from the shared LegionAPI store and routes its buttons to other
 * windows. Init fills the class, slot and weapon views once; later refreshes come from callbacks
 * of the windows opened here, from the store's weapon event and from watched badge flags. The rank
 * and weapon views are handed their data, while the slot view looks up its slots in the store. A
 * change of venues also goes out to the map, through the callback given to Init.
 */
#include "Screens/Legion/LegionMainMenu/LegionMainMenuWindow.h"

#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionAssetLoader.h"
#include "Screens/Legion/LegionClassMission/LegionClassWindow.h"
#include "Screens/Legion/LegionGiftPackRewardWindow.h"
#include "Screens/Legion/LegionMainMenu/LegionMainMenuRankView.h"
#include "Screens/Legion/LegionMainMenu/LegionMainMenuUnitSlotView.h"
#include "Screens/Legion/LegionMainMenu/LegionMainMenuWeaponView.h"
#include "Screens/Legion/LegionMemberWindow.h"
#include "Screens/Legion/LegionMission/LegionMissionWindow.h"
#include "Screens/Legion/LegionOccupancyCellWindow.h"
#include "Screens/Legion/LegionRanking/LegionRankingWindow.h"
#include "Screens/Legion/LegionTradeShop/LegionShopTradeWindow.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(LegionMainMenuWindow)
FIELDS_IN(LegionMainMenuWindow, VantorWindow, _imageBg, _imageFavoriteUnit, _textHeaderTitle, _rankView,
          _weaponView, _unitListView, _btnOccupancyCellWindow, _btnLegionMember, _btnRanking,
          _btnLegionMission, _btnShopTrade, _btnReward, _objLegionMissionBadge, _objShopTradeBadge,
          _objRewardBadge)

void LegionMainMenuWindow::Init(Action<> onUpdateMap) {
  _onUpdateMap = std::move(onUpdateMap);
  auto store = LegionAPI::Inst();
  LegionSpriteLoader::AttachLegionMainMenuTopBG(_imageBg, store->LegionMapId);
  Common::Inst()->AssetLoader->UnitIllust.AttachUnitImage(
      _imageFavoriteUnit, UserData::Inst().USER_STATUS->favorite_unit_id, token());
  // Without season data the title keeps the text it already has.
  if (auto& season = store->MstLegion)
    _textHeaderTitle->text = Format("第{0}回 voverav {1}", season->legion_season_id, season->name);
  // Must precede SetClassViews, whose UpdateView call needs the list to be set up.
  _unitListView->Init();
  SetClassViews();
  SetWeaponView();
  // The direct call above covers the present data; this covers later changes.
  store->OnUpdateUserLegionWeaponCore.Add(this, &LegionMainMenuWindow::SetWeaponView);
  BindButtons();
  BindBadges();
}
void LegionMainMenuWindow::BindButtons() {
  // The whole class view is refreshed after the class window, so the rank panel and the slots stay
  // in step.
  _rankView->RankUpButton()->OnlyOnClick(
      this, [this] { ShowWindow<LegionClassWindow>().Then(this, &LegionMainMenuWindow::SetClassViews); });
  // The community is looked up at the tap, not at binding; without one the tap does nothing.
  _btnLegionMember->OnlyOnClick(this, [] {
    if (auto& community = LegionAPI::Inst()->LegionData)
      ShowWindow<LegionMemberWindow>(community->legion_id, true);
  });
  _btnRanking->OnlyOnClick(this, [] { ShowWindow<LegionRankingWindow>(); });
  _btnLegionMission->OnlyOnClick(
      this, [this] { ShowWindow<LegionMissionWindow>({this, [] { OnMissionChallenge(); }}); });
  _btnShopTrade->OnlyOnClick(this, [] { ShowWindow<LegionShopTradeWindow>(); });
  _btnOccupancyCellWindow->OnlyOnClick(
      this, [this] { ShowWindow<LegionOccupancyCellWindow>({this, &LegionMainMenuWindow::OnVenueChanged}); });
  _btnReward->OnlyOnClick(this, [] { ShowWindow<LegionGiftPackRewardWindow>(); });
}
void LegionMainMenuWindow::BindBadges() {
  auto store = LegionAPI::Inst();
  store->IsLegionMissionBadgeActive.Watch(this,
                                          [this](bool isOn) { _objLegionMissionBadge->SetActive(isOn); });
  store->IsClassMissionBadgeActive.Watch(this,
                                         [this](bool isOn) { _rankView->SetClassMissionBadgeActive(isOn); });
  store->IsLegionGiftPackRewardBadgeActive.Watch(this,
                                                 [this](bool isOn) { _objRewardBadge->SetActive(isOn); });
  LegionShopTradeWindow::BindBadge(_objShopTradeBadge);
}

void LegionMainMenuWindow::SetClassViews() {
  // This also runs as a callback after other windows, when the store may no longer exist.
  if (!LegionAPI::HasInstance()) return;
  auto store = LegionAPI::Inst();
  auto* current = store->GetCurrentClass();
  if (!current) return;
  // Class ids are taken to be consecutive: class 3 looks up 4, and a null result hides the
  // next-class button.
  _rankView->Set(*current, store->MstLegionClassList.Find(current->class_id + 1),
                 int(store->GetOwnVenues().size()));
  _unitListView->UpdateView();
}
void LegionMainMenuWindow::SetWeaponView() {
  _weaponView->Set(LegionAPI::Inst()->UserLegionWeaponCoreDict.Values());
}

void LegionMainMenuWindow::OnVenueChanged() {
  SetClassViews();
  _onUpdateMap();
}
// Missions are done at the final boss; while a gate boss stands in the way, the map goes there.
void LegionMainMenuWindow::OnMissionChallenge() {
  auto store = LegionAPI::Inst();
  // A next boss cell closes the windows, without waiting for them, and sets the map's target. The
  // message is decided separately: it appears whenever the next boss is not the final one, even if
  // no cell was found.
  if (auto* boss = store->GetNextBossCell()) {
    Common::Inst()->WindowManager->CloseAllWindow().Forget();
    store->SetGoToCell(boss->x, boss->y);
  }
  if (store->GetNextBossObjectType() != ConstLegion::ObjectType::FINAL_BOSS)
    Tell("まだ挑戦できません\nマイルストーンライブをクリアしてください");
}
