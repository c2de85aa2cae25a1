// The sales jobs: idols are sent out for some hours and bring back a reward. Every reply tells the whole
// lineup.
#pragma once
#include "Screens/DispatchMission/DispatchMissionAutoController.h"
#include "Screens/DispatchMission/DispatchMissionLineup.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CurrencyView;
class DispatchMissionItem;
class DispatchMissionUpdateButton;
class DispatchMissionWhiteBoardView;

class DispatchMissionTopWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static Engine::Task<> Reopen();  // in place of all windows

  const DispatchMissionLineup& Lineup() const { return _lineup; }
  Engine::Task<> Dispatch(int dispatchIndex, DispatchMissionAutoController::Units units);
  Engine::Task<> ReceiveReward(int dispatchIndex);
  Engine::Task<> FinishImmediately(int dispatchIndex);
  void ShowCollectable() { _buttonAllAcquire->interactable = _lineup.HasCollectable(); }

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;
  void OnOpenCompleted() override { TellOfHiddenJobs(); }

 private:
  Engine::Task<APIResult> Send(std::string operation, Engine::Value::Map parameters = {});
  Engine::Task<> CheckCrossOverDay();
  void SetupUI();
  void CreateItem();
  void TellOfHiddenJobs();
  void ShowSent(const std::vector<int>& dispatchIndexes);

  Engine::Task<> Collect(std::string operation, Engine::Value::Map parameters = {});
  void ConfirmUpdate();
  Engine::Task<> UpdateDispatchMission();
  Engine::Task<> DispatchAll();
  Engine::Task<> SetAutoDispatch();

  Engine::Ptr<Engine::Button> _buttonInfo, _buttonAllAcquire;
  Engine::Ptr<DispatchMissionUpdateButton> _buttonUpdate;
  Engine::Ptr<DispatchMissionWhiteBoardView> _dispatchMissionWhiteBoardView;
  Engine::Ptr<CurrencyView> _dispatchItemAmount, _dispatchesUpdateItemAmountView;
  Engine::Ptr<DispatchMissionItem> _prefabItem;
  Engine::Ptr<Engine::SceneObject> _trfSoloContent, _notExistIndicator, _objRewardUp;

  DispatchMissionLineup _lineup;
  std::vector<Engine::Ptr<DispatchMissionItem>> _dispatchMissionItemList;
};
