#include "Screens/Hotel/Mission/HotelMissionWindow.h"

#include "Screens/Hotel/HotelConst.h"
#include "Screens/Hotel/Mission/HotelMissionData.h"
#include "Screens/Hotel/Mission/HotelMissionItem.h"
#include "Screens/Hotel/UserData/HotelMissionBonus.h"
#include "Screens/InteriorGacha/InteriorGachaWindow.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(HotelMissionWindow)
FIELDS_IN(HotelMissionWindow, VantorWindow, _cachedList, _itemTemplate, _btnClose, _btnReceiveAll)

namespace {
Task<APIResult> Request(std::string operation, Server::Parameters post = {}) {
  const auto reply = co_await Server::Change("Hotel", std::move(operation), std::move(post));
  if (auto* missions = HotelMissionData::Find()) {
    missions->SetMissioData(reply.GetNestResult("MissionData"));
    HotelMissionBonus::Inst()->SetBonusDatas(reply.GetNestResult("MissionRewardBonus"));
  }
  co_return reply;
}
Task<> Present(APIResult giftList) {
  std::vector<std::string> opened;
  auto& bonuses = *HotelMissionBonus::Inst();
  for (auto [key, bonus] : {std::pair("open_exp_bonus", &bonuses.ExpBonusData),
                            {"open_essence_bonus", &bonuses.EssenceBonusData}})
    if (giftList.GetValue<int>(key) == 1) opened.push_back(bonus->BonusDescription + "</color>しました");
  co_await ShowRewards(GiftData::SetGiftDataAddAndSendList(giftList, "addGift", "sendGift"));
  for (auto& message : opened) Tell(message);
}
}  // namespace

Task<> HotelMissionWindow::Create(Action<> onReceiveReward, Token cancel) {
  co_await Request("getMissionData").With(cancel);
  ShowWindow<HotelMissionWindow>(onReceiveReward);
}
void HotelMissionWindow::Init(Action<> onReceiveReward) {
  _onReceiveReward = std::move(onReceiveReward);
  _btnClose->OnlyOnClick(this, [this] { Close(); });
  _btnReceiveAll->OnlyOnClick(this, [this] {
    const auto ids = HotelMissionData::Inst()->ReceivableIds();
    if (ids.empty()) return void(Tell("達成済みのミッションがありません"));
    Receive("receiveAllMissionRewards", {{"mission_ids", Join(",", ids)}}).Forget();
  });
  _cachedList->Init(_itemTemplate);
  _cachedList->OnShowItem.Add(this, &HotelMissionWindow::SetContent);
  UpdateView();
}
void HotelMissionWindow::UpdateView() {
  auto& missions = *HotelMissionData::Inst();
  _btnReceiveAll->interactable = missions.CanReceiveAnyReward();
  _cachedList->SetItemCount(int(missions.HotelMissionDataList.size()));
}
void HotelMissionWindow::SetContent(Ptr<Element> row, int index) {
  auto& mission = HotelMissionData::Inst()->HotelMissionDataList[index];
  row->Get<HotelMissionItem>()->Init(
      mission,
      {this,
       [this, id = mission.mission_id] { return Receive("receiveMissionReward", {{"mission_id", id}}); }},
      {this, [this, transition = mission.scene_transition] { GoTo(transition); }});
}

void HotelMissionWindow::GoTo(const std::string& transition) {
  Close();
  if (transition == HotelConst::TRANSITION_TO_INTERIOR_GACHA_BY_MISSION)
    ShowWindow<InteriorGachaWindow>(_onReceiveReward);
}
Task<> HotelMissionWindow::Receive(std::string operation, NetManager::Parameters post) {
  const auto reply = co_await Request(std::move(operation), std::move(post)).With(token());
  Present(reply.GetNestResult("GiftList")).Forget();
  _onReceiveReward();
  UpdateView();
}
