#include "Screens/Pvp/Extra/Window/PvpExtraQualifyRewardWindow.h"

#include "Screens/Pvp/Extra/PvpExtraSceneManager.h"
#include "Screens/Pvp/Extra/Window/PvpExtraQualifyRewardParts.h"
#include "Screens/Pvp/Shared/PvpRows.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/Window/ShowRewards.h"

using namespace Engine;

COMPONENT(PvpExtraQualifyRewardWindow)
FIELDS_IN(PvpExtraQualifyRewardWindow, VantorWindow, _toggleTab, _content, _badgeDaily, _badgeSeason,
          _rowTemplate, _buttonCancel, _buttonReceiveAll)

void PvpExtraQualifyRewardWindow::Init(Ptr<PvpExtraSceneManager> screen) {
  _screen = screen;
  if (!_screen) return;
  _toggleTab->Initialize();
  _toggleTab->OnChangeTab = Action<int>(this, [this](int) { ShowTab(); });
  _buttonCancel->OnlyOnClick(this, [this] { Close(); });
  _buttonReceiveAll->OnlyOnClick(this, [this] { return Receive({}); });
  ShowTab();
}
bool PvpExtraQualifyRewardWindow::IsDailyTab() const {
  return _toggleTab->CurrentTabIndex() == TabIndexDaily;
}
void PvpExtraQualifyRewardWindow::ShowTab() {
  auto& records = _screen->Records;
  _content->DestroyChildren();
  if (IsDailyTab())
    InitDailyReward();
  else
    InitSeasonReward();
  _buttonReceiveAll->interactable = IsDailyTab() ? records.HasDailyReward() : records.HasSeasonReward();
  _badgeDaily->SetActive(records.HasDailyReward());
  _badgeSeason->SetActive(records.HasSeasonReward());
}
void PvpExtraQualifyRewardWindow::InitDailyReward() {
  for (auto& reward : _screen->Records.DailyRewardList)
    PvpRows::Add(_rowTemplate, _content, "Reward")
        ->InitDaily(reward, _screen->Records.User,
                    {this, [this, reward] {
                       return Receive({{"condition_type", reward.condition_type},
                                       {"condition_count", reward.condition_count}});
                     }});
}
void PvpExtraQualifyRewardWindow::InitSeasonReward() {
  for (auto& reward : _screen->Records.SeasonRewardList)
    if (auto* rank = _screen->Records.RankList.Find(reward.rank_id))
      PvpRows::Add(_rowTemplate, _content, "Reward")
          ->InitSeason(reward, *rank, _screen->Records.User,
                       {this, [this, reward] { return Receive({{"rank_id", reward.rank_id}}); }});
}
// Without parameters, all that the tab has to give.
Task<> PvpExtraQualifyRewardWindow::Receive(NetManager::Parameters which) {
  const APIResult reply = co_await _screen->Request(
      IsDailyTab() ? "receiveQualifyDailyReward" : "receiveQualifySeasonReward", which);
  _screen->OnRewardReceived();
  if (!destroyed()) ShowTab();
  auto gifts = GiftData::SetGiftDataAddAndSendList(reply, "AddGift", "SendGift");
  ShowRewards(gifts);
}
