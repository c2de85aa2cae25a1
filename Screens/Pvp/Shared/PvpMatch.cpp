#include "Screens/Pvp/Shared/PvpMatch.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Battle/BattleSeries.h"
#include "Screens/Battle/Window/BattleStatsWindow.h"
#include "Screens/Global/GlobalFooter.h"
#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Screens/PartyEdit/PartyEditOrder.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Loading/LoadingPanelController.h"
#include "Scripts/Common/Loading/NowLoadingText.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/WindowConstData.h"

using namespace Engine;

static constexpr uint32_t GUARD = FadeController::FLAG_TOUCH_GUARD_SELF;

bool PvpMatch::CheckParties(const Parties& parties) {
  auto isEmpty = [](auto& party) {
    return std::ranges::none_of(party->GetPartyUnitList(), &UserPartyVantor::PartyUnit::UnitRefId);
  };
  if (!parties.empty() && std::ranges::none_of(parties, isEmpty)) return true;
  Tell("ユニットが編成されていないため、ライブ開始できません");
  return false;
}
PvpMatch::Start PvpMatch::Describe(BattleConst::StageMode stageMode, const Rival& rival,
                                   const ResultProcs& procs, const Parties& parties) {
  using Request = BattleStartParams::RequestParams;
  auto start = std::make_shared<BattleStartParams>();
  start->ResultEvent = {.WinProc = procs.win, .LoseProc = procs.lose};
  auto& request = *start->Request;
  request.StageMode(stageMode);
  request.StageAreaId = request.StageId = 0;
  request.PvpEnemyUserID = rival.user_id;
  request.PvpEnemyUserName = rival.name;
  request.PvpEnemyUserFavoriteUnitID = rival.favorite_unit_id;
  for (int battleIndex = 0; auto& party : parties) {
    auto& layer = request.PlayerDeck.DeckLayerList.emplace_back();
    layer.BattleIndex = battleIndex++;
    layer.Options = Request::BattleDeckLayerOptions(party->Settings().options);
    for (auto& unit : party->GetPartyUnitList()) {
      auto& slot = layer.DeckSlotList.emplace_back(Request::DeckSlotParams{
          .SlotId = unit.SlotId, .SdUnitId = unit.SdUnitId, .FollowSlotId = unit.FollowIndex});
      slot.SetSelfUnit(unit.UnitRefId);
    }
  }
  return start;
}
PartyEditOrder PvpMatch::DescribeForPartyEdit(BattleConst::StageMode stageMode, const Rival& rival,
                                              const ResultProcs& procs, const Parties& parties) {
  return {.battle = {.mode = stageMode,
                     .opponent = {.userId = rival.user_id,
                                  .name = rival.name,
                                  .favoriteUnitId = rival.favorite_unit_id},
                     .onWin = procs.win,
                     .onLose = procs.lose,
                     .abortWarning = ABORT_WARNING},
          .parties = parties,
          .enemies = rival.unit_param_list,
          .enemyPower = rival.unit_param_list.size() > 1 ? 0 : rival.power};  // each team has its own
}
Task<bool> PvpMatch::Launch(Start start, bool isSilent, Action<> onStarted, BattleRequest::OnError onError) {
  using PlayMode = BattleLauncher::PlayMode;
  bool isOpened = false;
  Finally release([&] {
    if (!isOpened || !isSilent) SetGuard(false);
    if (!isOpened) ShowLoadingText(false);
  });
  SetGuard(false);
  if (!co_await LabyrinthAPI::MayStartBattle(Common::Inst()->token())) co_return false;
  SetGuard(!BattleSeries::IsBackgroundLive());
  auto onResponse = [onStarted](const APIResult& reply) {
    UserData::Inst().UpdateData(reply);
    SetGuard(true);
    onStarted();
  };
  isOpened = co_await BattleLauncher::Inst()->OpenAsync(
      start, {.OnResponse = onResponse,
              .Mode = isSilent ? PlayMode::SILENT : PlayMode::DEFAULT,
              .OnApiError = onError});
  co_return isOpened;
}
void PvpMatch::FightUnseen(PartyEditOrder& order, BattleRequest::OnError onError) {
  order.skipsLive = order.battle.hidesResult = true;
  order.battle.onStartError = std::move(onError);
  order.beforeBattle = []() -> Task<> { co_return ShowLoadingText(true); };
  order.onLaunched = [](bool isOpened) {
    SetGuard(isOpened);
    if (!isOpened) ShowLoadingText(false);
  };
}
Task<> PvpMatch::Replay(std::vector<BattleStatsParam> battles, ResultProcs procs, ScreenName league,
                        size_t index) {
  if (index >= battles.size() || !battles[index].UserReplayId) co_return co_await Abandon(league);
  const BattleStatsParam& battle = battles[index];
  const bool isLast = index + 1 == battles.size();
  auto next = [battles, procs, league, index](Value, Ptr<SceneObject>) -> Task<> {
    co_return Replay(battles, procs, league, index + 1).Forget();
  };
  auto start = Describe(BattleConst::StageMode(battle.StageMode),
                        {.favorite_unit_id = battle.RightFavoriteUnitID, .name = battle.RightName},
                        isLast ? procs : ResultProcs{next, next});
  auto& request = *start->Request;
  request.StageAreaId = battle.StageAreaId;
  request.StageId = battle.StageId;
  request.BattleIndex = battle.BattleIndex;
  request.UserReplayUserId = battle.UserReplayUserId;
  request.UserReplayId = battle.UserReplayId;
  request.BattleContentParams.Set("isReplay", true);
  start->ResultEvent.ForceInvokeResultEvent = !isLast;
  BattleRelatedStatsCacher::BattleStatsParams = battles;
  SoundManager::Inst()->StopBGM();
  if (!co_await Launch(start, false, {nullptr, [] { ShowLoadingText(false); }})) co_await Abandon(league);
}
Task<> PvpMatch::Abandon(ScreenName league) {
  SetGuard(false);
  ShowLoadingText(false);
  co_await BattleLauncher::Inst()->CloseAsync();
  co_await ScreenFlows::Reopen(league);
}
void PvpMatch::SetGuard(bool isOn) {
  if (Common::HasInstance() && Common::Inst()->Fade) Common::Inst()->Fade->SetTouchGuardArea(isOn, GUARD);
}
void PvpMatch::ShowLoadingText(bool isShown) {
  if (Common::HasInstance() && Common::Inst()->LoadingPanel)
    Common::Inst()->LoadingPanel->NowLoadingText()->ShowLoadingText(isShown,
                                                                    NowLoadingText::WAIT_MASH_BUTTON);
}

Ptr<SceneObject> PvpMatch::AddResultPanel(const char* address, Ptr<SceneObject> parent) {
  if (auto screen = parent->GetInParents<Canvas>())
    screen->sortingOrder = std::max(screen->sortingOrder, WindowConstData::CanvasLayer::ABOVE_GLOBAL);
  return Templates::Create<Element>(address, parent)->object();
}
void PvpMatch::LeaveResult(int resultSceneId, bool isSkip, ScreenName league) {
  if (isSkip && !BattleSeries::IsReplay())
    ScreenChanger::Current()->Remove(ScreenName(resultSceneId));
  else
    Common::Inst()->GlobalFooter()->TransitionToHomeFromBattle(league);
}
std::vector<BattleStatsParam> PvpMatch::ReadStats(const APIResult& texts) {
  std::vector<BattleStatsParam> records;
  for (auto& json : texts.Rows())
    records.push_back(BattleStatsParam::GetBattleStatsParamFromJson(json.Or("")));
  return records;
}
void PvpMatch::ShowStats(std::vector<BattleStatsParam> records, bool isWin, const ResultProcs& procs) {
  if (records.empty()) return;
  const bool isClear = BattleStatsWindow::IsLeftWinByHistory(records.front().UserReplayUserId, isWin);
  BattleStatsWindow::Create(std::move(records), isClear, procs);
}
Task<> PvpMatch::LoadStats(std::string controller, int64_t historyId, bool isWin, ResultProcs procs,
                           Token token) {
  const APIResult reply =
      co_await Server::Change(controller, "getBattleStats", {{"history_id", historyId}}).With(token);
  ShowStats(ReadStats(reply["BattleStatsJson"]), isWin, procs);
}
