#include "Screens/PartyEdit/PartyBattleStart.h"

#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Screens/PartyEdit/PartyEditOrder.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;
using PlayMode = BattleLauncher::PlayMode;

static constexpr uint32_t GUARD = FadeController::FLAG_TOUCH_GUARD_START_BATTLE_LAUNCHER;
static constexpr float START_DELAY = .66f;

PartyBattleStart::PartyBattleStart(std::shared_ptr<PartyEditOrder> order,
                                   BattleStartParams::RequestParams::DeckParams deck, bool isSilent)
    : _order(std::move(order)), _params(_order->battle.ToStartParams()) {
  if (isSilent)
    _playMode = PlayMode::SILENT;
  else if (_order->battle.followsInBackground)
    _playMode = PlayMode::BACKGROUND;
  _params->Request->PlayerDeck = std::move(deck);
}
bool PartyBattleStart::LacksOpponent() const {
  return PartyEditSceneManager::IsStageModeSelectPvpEnemy(_order->battle.mode) &&
         _params->Request->PvpEnemyUserID < 1;
}

// ---------------------------------------------------------------- on stage
// The teams as the server hands them out.
static RecordList<UserPartyVantor> PartiesOf(const BattleStartParams::RequestParams::DeckParams& deck) {
  Value::List parties;
  for (auto& layer : deck.DeckLayerList) {
    Value::Map party{{"battle_index", layer.BattleIndex},
                     {"settings_json", Json::Write(Value::Map{{"options", int(layer.Options)}})}};
    std::string followed;
    for (auto& slot : layer.DeckSlotList) {
      party[Format("unit_{0}_ref_type", slot.SlotId)] = int(slot.UnitRefType);
      party[Format("unit_{0}_ref_id", slot.SlotId)] = slot.UnitRefId;
      party[Format("unit_{0}_sd_unit_id", slot.SlotId)] = slot.SdUnitId;
      followed += Format("{0},", slot.FollowSlotId);
    }
    party["array_follow_index"] = followed;
    parties.push_back(std::move(party));
  }
  return APIResult(std::move(parties)).As<RecordList<UserPartyVantor>>();
}
// The result fades in over the party screen: without it the map would show between them.
static Task<> GiveWayToResult() {
  constexpr double LONGEST_WAIT = 5;  // a battle may end without a result
  constexpr float RESULT_FADE = .23f;
  const TouchGuardScope guard(GUARD);
  const auto hub = Common::Inst();
  const auto now = [] { return World::current->now[int(Clock::UNSCALED)]; };
  const auto isCovered = [] { return ScreenFlows::Front() != ScreenName::PartyEdit; };
  const auto isTold = [hub] { return hub->WindowManager->GetOpenWindowCount() > 0; };  // why there is none
  co_await Until([=, end = now() + LONGEST_WAIT] { return isCovered() || isTold() || now() >= end; },
                 hub->token());
  if (isCovered()) co_await Seconds(RESULT_FADE, Clock::UNSCALED, hub->token());
  if (auto changer = ScreenChanger::Current()) changer->Remove(ScreenName::PartyEdit);
}
Task<bool> PartyBattleStart::StartBattle(Shared start) {
  auto hub = Common::Inst();
  PartyEditOrder& order = *start->_order;
  if (order.onStart) order.onStart();
  std::optional<TouchGuardScope> guard(GUARD);
  co_await Seconds(START_DELAY, hub->token());
  if (hub->IsReturningTitle() || !ScreenChanger::Current()) co_return false;  // the player has left meanwhile
  if (LabyrinthAPI::HasInstance() && LabyrinthAPI::Inst()->IsPlayBackGround) {
    guard.reset();
    if (co_await LabyrinthAPI::ShowAlertBackGroundPlayingConfirmWindow(hub->token())) co_return false;
    guard.emplace(GUARD);
  }

  const bool isOpened = co_await hub->BattleLauncher->OpenAsync(
      start->_params, {.OnResponse = [start](const APIResult& reply) { start->OnResponse(reply); },
                       .Mode = start->_playMode,
                       .StartingEvent = std::bind_front(CoverStage, start),
                       .OnApiError = order.battle.onStartError});
  // The party screen may be built anew, and is to have the teams that were formed.
  if (!isOpened) order.parties = PartiesOf(start->_params->Request->PlayerDeck);

  guard.reset();
  co_await start->_songCard->Hide(isOpened);
  if (order.onLaunched) order.onLaunched(isOpened);
  if (isOpened && start->ShowsOnlyResult()) co_await GiveWayToResult();
  co_return isOpened;
}
// The screens change behind the song card.
Task<> PartyBattleStart::CoverStage(Shared start) {
  if (start->_order->beforeBattle) co_await start->_order->beforeBattle();
  if (start->_playMode == PlayMode::DEFAULT)
    co_await start->_songCard->Show(start->_params->Response.Stage.Song.SongId);
}
bool PartyBattleStart::ShowsOnlyResult() const {
  return _playMode == PlayMode::SILENT && !_order->battle.hidesResult;
}
void PartyBattleStart::OnResponse(const APIResult& reply) {
  UserData::Inst().UpdateData(reply);
  const bool staysOpen = _playMode == PlayMode::DEFAULT || ShowsOnlyResult() ||
                         (_playMode == PlayMode::SILENT && _order->staysOpen);
  if (auto changer = ScreenChanger::Current(); changer && !staysOpen) changer->Remove(ScreenName::PartyEdit);
  if (_order->onEnd) _order->onEnd(APIResult(reply));
}

// The story has taken the party screen's place: without a battle only home is left.
static Task<> StartAfterStory(PartyBattleStart::Shared start) {
  if (!co_await PartyBattleStart::StartBattle(start))
    co_await ScreenFlows::Open(ScreenName::Home, {}, ScreenFlows::How::Single);
}
Task<> PartyBattleStart::PlayStoryBefore(Shared start) {
  SceneParameters parameters{{"pre_episode_id", start->_order->episodeBefore}};
  parameters.SetValue("onFinishAdv", std::function<void()>([start] { StartAfterStory(start).Forget(); }));
  return ScreenFlows::Open(ScreenName::PlayAdv, std::move(parameters), ScreenFlows::How::Single);
}
