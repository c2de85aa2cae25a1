// The labyrinth's battles: formed on the party screen and played, or settled by the server.
#include "Screens/Labyrinth/BattleResult/LabyrinthLoseContent.h"
#include "Screens/Labyrinth/BattleResult/LabyrinthResultContentBase.h"
#include "Screens/Labyrinth/BattleResult/LabyrinthWinContent.h"
#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Screens/Labyrinth/UnitListIconAddHpAndSpBar.h"
#include "Screens/PartyEdit/PartyEditOrder.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/UserPartyVantor.h"
#include "Scripts/Common/UserData/UserSampleUnit.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/BattleConst.h"

using namespace Engine;
using namespace LabyrinthConst;

using AppConstData::ContentRelease::ContentID::CONTENT_ID_LABYRINTH_LIVE_SKIP;

static constexpr Vector2 SCROLL_ITEM_SIZE{176, 212};
static constexpr float SKIP_TIME = .5f, SKIP_RESULT_TIME = 1;
static constexpr auto ALL_ARE_DOWN =
    "アイドルが全員ダウンしています\n「いのちの実」で回復するか、新しいロケ地をお待ちください";

static void SetTouchGuard(bool isOn) {
  Common::Inst()->Fade->SetTouchGuardArea(isOn, FadeController::FLAG_TOUCH_GUARD_SELF);
}

Task<> LabyrinthAPI::StartBattle() {
  IsPlayBattle = true;
  bool isUnderWay = false;
  Finally giveUp([&] { IsPlayBattle &= isUnderWay; });
  const auto reply = co_await Server::Ask("LabyrinthBattle", "getBattleReadyData", {}, token());
  SetAPIResultLocal(reply);
  if (IsActiveAutoProgress()) {
    co_await StartBattleSkip();
  } else {
    auto order = DescribeParty(reply);
    AddBattleParameters(order, reply);
    OnOpenPartyEditScene();
    isUnderWay = co_await OpenPartyEdit(std::move(order)).With(token());
  }
}
Task<> LabyrinthAPI::StartEditParty(Action<> onSaveEditParty) {
  const auto reply = co_await Server::Ask("LabyrinthBattle", "getBattleReadyData", {}, token());
  SetAPIResultLocal(reply);
  IsPlayBattle = true;
  bool isOpen = false;
  Finally giveUp([&] { IsPlayBattle &= isOpen; });
  const Action<> leave(this, [this, onSaveEditParty] {
    IsPlayBattle = false;
    onSaveEditParty();
    OnBackScenePartyToLabyrinth();
  });
  auto order = DescribeParty(reply);
  order.savesOnly = true;
  order.onLeave = leave;
  order.onEnd = Action<APIResult>(this, [this, leave](const APIResult& saved) {
    SetAPIResultLocal(saved);
    leave();
  });
  OnOpenPartyEditScene();
  isOpen = co_await OpenPartyEdit(std::move(order)).With(token());
}

// ---------------------------------------------------------------- the party screen
PartyEditOrder LabyrinthAPI::DescribeParty(const APIResult& reply) {
  using Idol = PartyEditSceneManager::Unit;
  return {.battle = {.mode = BattleConst::StageMode::LABYRINTH},
          .parties = reply["UserPartyPlayer"].As<RecordList<UserPartyVantor>>(),
          .idols = GetActivePlayerUserUnitList(reply),
          .rows = {.item = Templates::Get(UnitListIconAddHpAndSpBar::Address),
                   .size = SCROLL_ITEM_SIZE,
                   .nobody = ALL_ARE_DOWN,
                   .onShow = Action<Ptr<Element>, Idol>(this, [this](Ptr<Element> item, const Idol& idol) {
                     SetLabyrinthUserUnitStatus(item, *idol);
                   })}};
}
void LabyrinthAPI::AddBattleParameters(PartyEditOrder& order, const APIResult& reply) {
  order.SetEnemies(reply);
  if (auto* cell = GetCurrentCellData()) order.title = cell->window_title;

  if (!ContentLock::IsOpen(CONTENT_ID_LABYRINTH_LIVE_SKIP))
    order.onSkipLiveLocked = [] { ContentLock::Explain(CONTENT_ID_LABYRINTH_LIVE_SKIP); };
  order.skipsLive = IsPlaySilentBattle;
  order.onSkipLive = Action<bool>(this, [this](bool isOn) { IsPlaySilentBattle = isOn; });
  order.onLaunched = Action<bool>(this, [this](bool isPlay) {
    if (isPlay && IsPlaySilentBattle && IsPlayBattle) SetTouchGuard(true);
  });
  order.onEnd = Action<APIResult>(this, [this](const APIResult& started) {
    SetAPIResultLocal(started);
    OnChangedBattleScene(IsPlaySilentBattle);
  });
  order.onLeave = Action<>(this, [this] {
    IsPlayBattle = false;
    OnBackScenePartyToLabyrinth();
  });

  auto finish = [](bool isWin, APIResult result, Ptr<SceneObject> parent) {
    Create();  // the player may have left while the battle went on behind other screens
    return Inst()->FinishLiveBattle(isWin, std::move(result), parent);
  };
  order.battle.onWin = std::bind_front(finish, true);
  order.battle.onLose = std::bind_front(finish, false);
}
std::vector<std::shared_ptr<UserUnit>> LabyrinthAPI::GetActivePlayerUserUnitList(const APIResult& reply) {
  std::vector<std::shared_ptr<UserUnit>> units;
  for (auto& sample : reply["LabyrinthUserSampleUnitList"].As<RecordList<UserSampleUnit>>())
    units.push_back(sample->ToUserUnit());
  for (auto& unit : reply["LabyrinthUserUnitList"].As<RecordList<UserUnit>>()) units.push_back(unit);
  for (auto& helper : reply["LabyrinthUserUnitSupportList"].As<RecordList<UserLabyrinthUnitGroup>>())
    units.push_back(helper->UserUnit());
  return units;
}
void LabyrinthAPI::SetLabyrinthUserUnitStatus(Ptr<Element> rect, const UserUnit& userUnitData) const {
  auto icon = rect->Get<UnitListIconAddHpAndSpBar>();
  if (!icon) return;
  for (auto& record : USER_LABYRINTH_USER_UNIT_LIST)
    if (auto unit = record->UserUnit(); unit->UserUnitRefId() == userUnitData.UserUnitRefId() &&
                                        unit->UserUnitRefType == userUnitData.UserUnitRefType)
      return icon->SetGauge(record->hp, record->sp, false);
  icon->SetGauge(FULL_HP, NotRegisterUnitByCurrentSP(), false);
}

// ---------------------------------------------------------------- results
Task<> LabyrinthAPI::FinishLiveBattle(bool isWin, APIResult reply, Ptr<SceneObject> parentNode) {
  IsPlayBattle = false;
  SetTouchGuard(false);
  ResultBattleStatus = {isWin, IsPlaySilentBattle ? BattleMode::LIVE_SKIP : BattleMode::DEFAULT};
  SetUpBattleResult(isWin, reply, parentNode);
  co_return;
}
void LabyrinthAPI::SetUpBattleResult(bool isWin, const APIResult& reply, Ptr<SceneObject> parentNode) {
  SetAPIResultLocal(APIResult(reply));
  if (!parentNode) return;
  const char* address = isWin ? LabyrinthWinContent::Address : LabyrinthLoseContent::Address;
  Templates::Create<LabyrinthResultContentBase>(address, parentNode)->Setup(reply, {this, [this] {
                                                                                      OnChangedByResultScene(
                                                                                          true);
                                                                                    }});
}
Task<> LabyrinthAPI::StartBattleSkip() {
  const auto reply = co_await Server::Change("LabyrinthBattle", "skipBattle").With(token());
  co_await Seconds(SKIP_TIME, token());
  SetUpBattleResult(true, reply, _currentMainCanvasTransform);
  co_await ShowWinProcResult(reply);
}
Task<> LabyrinthAPI::ShowWinProcResult(APIResult reply) {
  constexpr auto DOWN = "AnyPlayerDefeatedUnit";
  AnyPlayerDefeatedUnit =
      reply["Labyrinth"]["Result"][DOWN].Or(0) > 0 || reply["Result"]["Labyrinth"][DOWN].Or(0) > 0;
  if (!AnyPlayerDefeatedUnit && IsPlayBackGround) co_return;
  ResultBattleStatus = {true, BattleMode::AUTO_BATTLE};
  if (AnyPlayerDefeatedUnit) {
    DisposeBackGroundSequence();
    StopAutoProgress();
  }
  co_await Seconds(SKIP_RESULT_TIME, token());
  if (std::exchange(AnyPlayerDefeatedUnit, false)) co_await Tell(STOPPED_BY_A_DOWNED_IDOL).With(token());
  OnChangedByResultScene(true);
  if (!IsPlayBackGround) co_await ReloadScene();
}
