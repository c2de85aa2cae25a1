// What the tower adds to both result screens: the stage, the player's experience, and the ways on.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/MasterData/MstTower.h"

class BattleResultPlayerExpView;
class CheckBoxButton;
class CommonUIButton;

class TowerResultContentBase : public Engine::Component {
 public:
  HAS_FIELDS
  // Set before `Setup`. A button whose procedure is missing does nothing.
  std::function<void()> OnTopWithNext, OnBattle, OnBattleWithoutPartyEdit;
  std::function<Engine::Task<>()> OnClose;
  virtual void Setup(int campId, int sceneID, const APIResult& apiResult);

 protected:
  enum class ButtonProcType { TOP, ON_TOP_WITH_NEXT, ON_BATTLE, CLOSE, HIDDEN };
  void InitButton(Engine::Ptr<CommonUIButton> button, ButtonProcType type, const char* label = nullptr);
  void InitReplayButtons();

  Engine::Ptr<CommonUIButton> BtnHome, BtnNext;
  Engine::Ptr<CheckBoxButton> ChkBoxSkipPartyEdit;
  int BattleCount = 0, BattleIndex = 0;

 private:
  void SetupView();
  void SetStageName();
  void OnClick(ButtonProcType type);
  Engine::Task<> CloseAsync();

  Engine::Ptr<Engine::SceneObject> _rootCurrentStage;
  Engine::Ptr<Engine::Label> _textStage;
  Engine::Ptr<BattleResultPlayerExpView> _battleResultPlayerExpView;
  MstTowerStage _currentMstTowerStageData;
  int _sceneId = 0;
};
