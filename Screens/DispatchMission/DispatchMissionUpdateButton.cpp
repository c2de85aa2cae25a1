#include "Screens/DispatchMission/DispatchMissionUpdateButton.h"

#include "Screens/DispatchMission/DispatchMissionLineup.h"
#include "Screens/GiftPack/ShopNavigation.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CurrencyView.h"
#include "Scripts/Common/UI/CurrencyViewExtensions.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/Window/CostConfirmWindow.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;
using namespace AppConstData::DispatchMission;
using AppConstData::Item::ItemId;

COMPONENT(DispatchMissionUpdateButton)
FIELDS_IN(DispatchMissionUpdateButton, Component, _buttonUpdate, _rootFreeCostText, _rootResourceView)

void DispatchMissionUpdateButton::Init(Action<> updateMissions) {
  _updateMissions = std::move(updateMissions);
  _buttonUpdate->OnlyOnClick(this, &DispatchMissionUpdateButton::OnClick);
}
DispatchMissionUpdateButton::UpdateCost DispatchMissionUpdateButton::CostAfter(int updateCount) {
  constexpr int TICKET = ItemId::DISPATCH_MISSION_UPDATE_ITEM_ID;
  if (updateCount < FREE_UPDATE_COUNT_BY_DAY) return {};
  if (UserItemManager::GetAmount(TICKET, true) >= CONSUME_ITEM_UPDATE_LINE_UP)
    return {TICKET, CONSUME_ITEM_UPDATE_LINE_UP};
  return {ItemId::FREE_GEM, CONSUME_GEM_UPDATE_LINE_UP};
}
void DispatchMissionUpdateButton::SetUpdateCost(int updateCount) {
  _updateCost = CostAfter(updateCount);
  _rootFreeCostText->SetActive(_updateCost.amount == 0);
  _rootResourceView->object()->SetActive(_updateCost.amount > 0);
  if (_updateCost.amount > 0)
    CurrencyViewExtensions::SetupByItem(_rootResourceView, _updateCost.itemId, _updateCost.amount);
}

void DispatchMissionUpdateButton::OnClick() {
  if (_updateCost.amount == 0) return _updateMissions();
  // New jobs are worth their price once there are tickets to send idols out.
  if (DispatchMissionLineup::AffordableJobCount() == 0)
    return void(Tell("確認", "営業チケットが足りないため\n更新しても、営業に出せません"));
  const std::string name = GiftData::GetGiftName(GiftData::GiftType::ITEM, _updateCost.itemId);
  if (UserItemManager::GetAmount(_updateCost.itemId, true) < _updateCost.amount)
    return void(ShopNavigation::OfferGemPacks(name));
  auto pay = [update = _updateMissions] {
    SoundManager::Inst()->PlayCommonSE("se_sys_button_go");
    update();
  };
  ShowWindow<CostConfirmWindow>(
      Format("{0}を{1}消費して\n営業内容を更新しますか？", name, _updateCost.amount), _updateCost.itemId,
      _updateCost.amount, pay);
}
