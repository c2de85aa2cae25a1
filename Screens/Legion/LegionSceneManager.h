// The screen of the territory tour. By the state of the season it shows the registration, the choice of a
// start area, or the map with its menus.
#pragma once
#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionBattle/LegionBattleController.h"
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"

class LegionCameraController;
class LegionCampArrowView;
class LegionCellMenuController;
class LegionMapMenuView;
class LegionRegisterTopView;
class LegionTileMapManager;

class LegionSceneManager : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;

 private:
  // ---- the way in and out: LegionSceneManager.cpp
  void ReadParameters(SceneParameters& parameters);
  Engine::Task<> DispatchScheduleState();
  Engine::Task<> DispatchAfterRegistration();
  Engine::Task<> CreateSelectStartAreaWindow();
  Engine::Task<> StartMap();
  void LegionMapStartUI(bool isActive);
  void BeginVisit();
  void NoteVisit();
  static void SetupFrame();  // music and help button
  static void RestoreFrame(bool canHandleTouchGuard);
  Engine::Task<> OnSceneDisposed(int screen);

  // ---- the map: LegionSceneManagerMap.cpp
  void WireMap();
  void InitFocusCell();
  void OnUpdateMapStatus();
  void FollowCamera();
  void OpenCellMenu(LegionCell* venue);
  void GoToCell(LegionCell* cell);
  void GoToCamp();
  LegionCell* FindCamp() const;
  LegionCell* FindNextBoss() const;
  Engine::Vector2 ScreenPosOf(const LegionCell& cell) const;
  Engine::Task<> OnTouchCell(LegionCell* venue);
  Engine::Task<> CheckDefeatedBoss(LegionCell* venue);
  void OnOccupyCell(LegionCell* venue);

  // ---- the menu of a venue: LegionSceneManagerVenue.cpp
  void WireVenueMenu();
  Engine::Task<> Attack(LegionCell* venue);
  Engine::Task<> OfferUnitSlots();
  Engine::Task<> Confirm(LegionCell* venue);
  Engine::Task<> ChangeCamp(LegionCell* venue);
  Engine::Task<> Share(LegionCell* venue);
  Engine::Task<> Discard(LegionCell* venue);
  Engine::Task<> ShowUnitPlacementWindowIfNeed(LegionCell* venue);
  Engine::Task<> RefreshVenue(LegionCell* venue);
  Engine::Task<> OpenBossScreen(LegionCell* venue, bool isCheckOnly);

  // ---- the first steps: LegionSceneManagerTutorial.cpp
  Engine::Task<> GuideNewcomer();
  Engine::Task<bool> PlayTutorialStep();  // false when a request was dropped
  LegionCell* ShowTutorialVenue();

  // ---- the buttons of the panel: LegionSceneManagerMenu.cpp
  void WireMenu();
  void WireBadges();
  std::array<Engine::Reactive<bool>*, 5> MainMenuFlags() const;
  void UpdateMainMenuBadge();
  void UpdateEnergyView();
  Engine::Task<> RefreshEnergyView();
  Engine::Task<> CollectEnergy();
  Engine::Task<> OpenChat();

  // The event is ignored while its last handling still runs.
  template <class... A>
  void HandleAlone(Engine::Event<A...>& event, Engine::Task<> (LegionSceneManager::*handler)(A...)) {
    event.Add(this, [this, handler, isBusy = false](A... arguments) mutable -> Engine::Task<> {
      if (std::exchange(isBusy, true)) co_return;
      ++_handledEvents;
      Engine::Finally done([&, me = Engine::Ptr(this)] {
        isBusy = false;
        if (me) --me->_handledEvents;
      });
      co_await (this->*handler)(arguments...);
    });
  }

  Engine::Ptr<Engine::Button> _btnReturn;
  Engine::Ptr<Engine::SceneObject> _objLegionMapDetail;
  Engine::Ptr<LegionMapMenuView> _mapDetailView;
  Engine::Ptr<LegionTileMapManager> _mapManager;
  Engine::Ptr<LegionCellMenuController> _cellMenuController;
  Engine::Ptr<LegionCampArrowView> _campArrow;
  Engine::Ptr<LegionRegisterTopView> _registerTopView;

  int _handledEvents = 0;  // at present
  Engine::Ptr<LegionAPI> _store;
  Engine::Ptr<LegionCameraController> _cameraController;
  std::shared_ptr<LegionBattleController> _battleController = std::make_shared<LegionBattleController>();
};
