// The star stage: a ladder on which a win swaps two ranks, and the hall of fame of the season before.
#pragma once
#include "Engine/Core/PerPlayer.h"
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Screens/Pvp/Shared/PvpScreen.h"
#include "Screens/PvpGlory/PvpGloryRecords.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"

class PvpGloryHallOfFameView;
class PvpGloryLadderView;
class ToggleTab;

class PvpGlorySceneManager : public PvpScreen {
 public:
  HAS_FIELDS
  static constexpr int ViewPvpGlory = 1, ViewHallOfFame = 2;
  // After a match that the server has refused.
  Engine::Task<> RefreshTopView();
  const UserPvpGlory& State() const { return _userPvpGlory; }
  bool IsAggregating() const { return _isAggregating; }
  // The next visit begins with the ladder again.
  static void ResetView() { _currentView = ViewPvpGlory; }

 protected:
  Engine::Task<> Init(SceneParametersPtr) override;
  void SetupGlobalButtons() override;
  void OnDestroy() override;

 private:
  void BindButtons();
  void ShowView(int view);
  Engine::Task<> OpenPvpGlory();
  Engine::Task<> OpenHallOfFame();
  Engine::Task<> LoadPvpGlory();
  void ReadState(const APIResult& reply);
  Engine::Task<> CheckPassedDay(Engine::Token poll);
  void AddBattleCount();
  Engine::Task<> Buy(int count);

  Engine::Ptr<ToggleTab> _toggleTab;
  Engine::Ptr<PvpGloryLadderView> _ladder;
  Engine::Ptr<PvpGloryHallOfFameView> _hallOfFame;
  Engine::Ptr<Engine::Button> _btnBack, _btnMaket;

  static inline Engine::PerPlayer<int> _currentView{ViewPvpGlory};  // kept for the return from another screen
  UserPvpGlory _userPvpGlory;
  Table<MstPvpGloryAddBattleCountCost> _costList;
  Engine::DateTime _startBattleTime, _loadedIndexDate;
  bool _isAggregating = false;  // the ranks are being counted, until `_startBattleTime`
  Engine::CancelSource _poll;
};
