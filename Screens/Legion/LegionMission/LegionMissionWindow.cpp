/*
 * Loads the missions and lists them, with buttons for information, odds and the trade shop.
 * Prepare waits for one reply and uses it twice: PrizesOf supplies the odds window, and MissionsOf
 * joins goals, progress, rewards and drawn prizes into the records behind the rows. Init has to
 * store the challenge action before rows are shown, because each row is handed it.
 */
#include "Screens/Legion/LegionMission/LegionMissionWindow.h"

#include "Screens/Help/InfoWindow.h"
#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionMission/LegionMissionProbabilityWindow.h"
#include "Screens/Legion/LegionTradeShop/LegionShopTradeWindow.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(LegionMissionWindow)
FIELDS_IN(LegionMissionWindow, VantorWindow, _verticalList, _itemTemplate, _btnShopTrade, _btnProbability,
          _btnInfo)

static std::vector<MstLegionMissionRewardLot> PrizesOf(const APIResult& reply) {
  return ReadRecords<MstLegionMissionRewardLot>(reply["MstLegionMissionRewardLot"]);
}

void LegionMissionWindow::Init(Action<> onChallenge) { _onChallenge = onChallenge; }
std::vector<LegionMissionItem::Mission> LegionMissionWindow::MissionsOf(const APIResult& reply) {
  const auto goals = ReadRecords<MstLegionMission>(reply["MstLegionMission"]);
  auto progress = ReadRecords<LegionMission>(reply["LegionMission"]);
  auto rewards = ReadRecords<MstLegionMissionReward>(reply["MstLegionMissionReward"]);
  // Goals set the length. Missing entries become default records and surplus ones are cut, so the
  // index below stays in range: 3 goals with 1 progress entry get 2 default ones.
  progress.resize(goals.size());
  rewards.resize(goals.size());
  const auto prizes = PrizesOf(reply);

  std::vector<LegionMissionItem::Mission> missions;
  for (size_t i = 0; i < goals.size(); ++i) {
    missions.push_back({goals[i], progress[i], rewards[i]});
    // Ids are looked up one at a time, so a repeated id adds its prize again, and an id without a
    // prize is passed over.
    for (int64_t id : progress[i].LotResult())
      if (auto prize = std::ranges::find(prizes, id, &MstLegionMissionRewardLot::id); prize != prizes.end())
        missions.back().lotteryResult.push_back(prize->ToGiftData());
  }
  return missions;
}
Task<> LegionMissionWindow::Prepare(Token token) {
  const APIResult reply = co_await LegionAPI::Inst()->LoadLegionMissionList().With(token);
  _btnInfo->OnlyOnClick(this, [] { ShowWindow<InfoWindow>("LegionMission"); });
  // The handler takes its own copy of the prizes, as the reply is gone once this coroutine ends.
  _btnProbability->OnlyOnClick(
      this, [prizes = PrizesOf(reply)] { ShowWindow<LegionMissionProbabilityWindow>(prizes); });
  _btnShopTrade->OnlyOnClick(this, [] { ShowWindow<LegionShopTradeWindow>(); });

  // The missions are stored before the item count is set, since rows index into them.
  _missions = MissionsOf(reply);
  _verticalList->Init(_itemTemplate->object());
  _verticalList->OnShowItem.Add(this, [this](Ptr<Element> row, int index) {
    row->Get<LegionMissionItem>()->Init(_missions[index], _onChallenge);
  });
  _verticalList->SetItemCount(int(_missions.size()));
}
