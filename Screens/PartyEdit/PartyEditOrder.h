// What a mode wants of the party screen: which teams are formed of whom and against whom, and what follows.
#pragma once
#include "Screens/Battle/BattleOrder.h"
#include "Screens/PartyEdit/PartyEditSceneManager.h"
#include "Screens/PartyEdit/PartyEditUnitList.h"
#include "Scripts/Common/MasterData/MstPartyBonus.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/UserPartyVantor.h"
#include "Scripts/Const/UnitSortConst.h"

struct MstEnemyGroup;

struct PartyEditOrder {
  using Screen = PartyEditSceneManager;
  static constexpr const char* KEY = "PartyEditOrder";  // the screen's one parameter

  BattleOrder battle;                              // its mode decides, too, which party is saved
  RecordList<UserPartyVantor> parties;             // one for each battle
  std::optional<std::vector<Screen::Unit>> idols;  // in place of the player's
  Screen::EnemyParties enemies;
  int64_t enemyPower = 0;  // where it is not the sum of them
  std::string title, enemyName, background;
  int partyId = 0;
  int episodeBefore = 0;   // the story that comes before the battle
  bool savesOnly = false;  // there is no battle
  bool mayLoadParties = true;
  MstPartyEditTutorial tutorial;  // with an area: shown once

  // ---- buttons; those without an action are hidden, or do what they always do
  Screen::AsyncEvent onReward, onStats, onReset, onAuto;
  std::optional<Screen::StartCostButtonParams> startCost;
  bool skipsLive = false;
  Screen::OnSwitch onSkipLive;
  Screen::Callback onSkipLiveLocked;
  Screen::UnitPredicate mayAutoEdit;

  // ---- what is shown of the idols
  Screen::CalcTotalPower totalPower;
  Screen::TotalPowerChangeStatus powerChange{};
  Engine::Ptr<Engine::SceneObject> powerIcon;
  Screen::CreateView createStatus;
  UnitSortConst::SortType sort = UnitSortConst::SortType::RANK;
  UnitSortConst::OrderType sortOrder = UnitSortConst::OrderType::DESCENDING;
  PartyEditUnitList::Rows rows;

  // ---- what follows
  Screen::Callback onStart;         // the start button was pressed
  Screen::AsyncEvent beforeBattle;  // between the server's reply and the battle
  Screen::OnReply onEnd;            // the party is saved, or the battle has begun
  Screen::OnSwitch onLaunched;      // whether the battle was opened
  Screen::ConfirmClose confirmLeave;
  Screen::Callback onLeave;  // without a battle
  bool staysOpen = false;    // behind a battle that is fought unseen

  void SetEnemies(const APIResult& reply);  // the one team that a reply describes
  // One more team, of which only this much is known: the server describes it when the battle starts.
  void AddEnemies(const std::vector<const MstEnemyGroup*>& team);
};

// Opens the party screen on top of the others; ends when it is there, with false when it could not open.
Engine::Task<bool> OpenPartyEdit(PartyEditOrder order);
