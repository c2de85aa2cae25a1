#include "Screens/Legion/LegionMission/LegionMissionWindow.h"

#include "Screens/Help/InfoWindow.h"
#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionMission/LegionMissionProbabilityWindow.h"
#include "Screens/Legion/LegionTradeShop/LegionShopTradeWindow.h"
#include "Scripts/Common/UI/AwaitedClick.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/Window/OpenWindowAsync.h"

using namespace Engine;

COMPONENT(LegionMissionWindow)
FIELDS_IN(LegionMissionWindow, VantorWindow, _verticalList, _itemTemplate, _btnShopTrade, _btnProbability,
          _btnInfo)

static std::vector<MstLegionMissionRewardLot> PrizesOf(const APIResult& reply) {
  return ReadRecords<MstLegionMissionRewardLot>(reply["MstLegionMissionRewardLot"]);
}

Task<> LegionMissionWindow::CreateAsync(Token token, Action<> onChallenge) {
  const APIResult reply = co_await LegionAPI::Inst()->LoadLegionMissionList(token);
  co_await OpenWindowAsync<LegionMissionWindow>(
      WindowName::LEGION_MISSION, [=](auto window) { window->Init(reply, onChallenge); }, token);
}
std::vector<LegionMissionItem::Mission> LegionMissionWindow::MissionsOf(const APIResult& reply) {
  const auto goals = ReadRecords<MstLegionMission>(reply["MstLegionMission"]);
  auto progress = ReadRecords<LegionMission>(reply["LegionMission"]);
  auto rewards = ReadRecords<MstLegionMissionReward>(reply["MstLegionMissionReward"]);
  progress.resize(goals.size());
  rewards.resize(goals.size());
  const auto prizes = PrizesOf(reply);

  std::vector<LegionMissionItem::Mission> missions;
  for (size_t i = 0; i < goals.size(); ++i) {
    missions.push_back({goals[i], progress[i], rewards[i]});
    for (int64_t id : progress[i].LotResult())
      if (auto prize = std::ranges::find(prizes, id, &MstLegionMissionRewardLot::id); prize != prizes.end())
        missions.back().lotteryResult.push_back(prize->ToGiftData());
  }
  return missions;
}
void LegionMissionWindow::Init(const APIResult& reply, Action<> onChallenge) {
  _btnInfo->OnlyOnClick(this, [] { InfoWindow::Create("LegionMission"); });
  _btnProbability->OnlyOnClick(
      this, [prizes = PrizesOf(reply)] { LegionMissionProbabilityWindow::Create(prizes); });
  OnAwaitedClick(_btnShopTrade, this, [this] {
    return LegionShopTradeWindow::CreateAsync(ConstLegion::ShopTradePageIndex::EXCHANGE, token());
  });

  _missions = MissionsOf(reply);
  _verticalList->Init(_itemTemplate->object());
  _verticalList->OnShowItem.Add(this, [this, onChallenge](Ptr<Element> row, int index) {
    row->Get<LegionMissionItem>()->Init(_missions[index], onChallenge);
  });
  _verticalList->SetItemCount(int(_missions.size()));
}
