// The grand prix: its top view, and the qualifying and the final tournament that are reached from it.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Screens/Pvp/Extra/PvpExtraRecords.h"
#include "Screens/Pvp/Shared/PvpScreen.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/NetManager.h"

class PvpExtraFinalView;
class PvpExtraQualifyView;
class PvpRankPlate;

class PvpExtraSceneManager : public PvpScreen {
 public:
  HAS_FIELDS
  static constexpr int PVP_EXTRA_MODE_TOP = 0, PVP_EXTRA_MODE_QUALIFY = 1, PVP_EXTRA_MODE_FINAL = 2;
  PvpExtraRecords Records;
  // Sends a request of the grand prix and reads its reply into the records.
  Engine::Task<APIResult> Request(std::string operation, NetManager::Parameters parameters = {});
  void OnRewardReceived();
  // From a battle, whose screens are given up.
  static Engine::Task<> ReturnTo(SceneParameters parameters);

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;
  void SetupGlobalButtons() override;

 private:
  void BindButtons();
  void ShowView(int mode);
  Engine::Task<> InitQualify(int beforeRankID, int afterRankID);
  Engine::Task<> OpenFinal(Engine::Task<> load);
  void ShowTop();
  void ShowPlace();
  void ShowPhase();

  Engine::Ptr<Engine::SceneObject> _rootPvpExtraTop, _textNotJoined, _rootJoined, _rootFinalWaiting;
  Engine::Ptr<PvpExtraQualifyView> _qualifyView;
  Engine::Ptr<PvpExtraFinalView> _finalView;
  Engine::Ptr<Engine::Button> _buttonBack, _buttonMarket, _buttonQualify, _buttonFinal, _buttonPastRanking;
  Engine::Ptr<Engine::Label> _textSeason, _textQualifyClose, _textQualifyName, _textFinalName, _textPhaseName,
      _textFinalRestTime, _textFinalOpenDate;
  Engine::Ptr<Engine::Image> _imageFavoriteUnit, _imageRankIcon;
  Engine::Ptr<PvpRankPlate> _place;
  SceneParametersPtr _parameters;
};
