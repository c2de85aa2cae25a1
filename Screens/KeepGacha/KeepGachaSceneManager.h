// The keep gacha: free draws of five idols, of whom three can be kept. A kept idol who is drawn again grows,
// and is won when she is full. The server applies every rule; choices live here until they are confirmed.
#pragma once
#include "Screens/KeepGacha/KeepGachaState.h"
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"

class KeepGachaKeepUnitIcon;
class KeepGachaResultIcon;
class KeepGachaResultManager;

class KeepGachaSceneManager : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;

 private:
  void BindControls();
  Engine::Task<APIResult> Request(std::string operation, Engine::Value::Map parameters = {});
  Engine::Task<> OnClickDrawGacha();
  Engine::Task<> RevealResults();
  Engine::Task<> PlayExpAnimations(std::vector<int> receivedSlots);
  Engine::Task<> OnClickConfirm();
  void OnClickResultIcon(int index);
  void OnClickKeepUnitIcon(int slot);
  void Select(int resultIndex);  // 0: none

  void ShowState();  // without any placement
  void UpdateStatusUIView();
  void UpdateResultIconView();
  void UpdateKeepIconView(bool showExpUpText);
  bool IsDeplicateKeepUnit(int unitID) const;
  KeepGachaResultIcon& ResultIcon(int index) const { return *_keepGachaResultIconArray[index - 1]; }
  KeepGachaKeepUnitIcon& KeepIcon(int slot) const { return *_keepGachaKeepUnitIconArray[slot - 1]; }

  Engine::Ptr<Engine::Button> _buttonInfo, _buttonCancel, _buttonReturn, _buttonGacha, _buttonConfirm,
      _buttonLineup;
  Engine::Ptr<Engine::Toggle> _toggleMovieSkip;
  Engine::Ptr<Engine::Label> _textOpenTime, _textDrawCount, _textResetTime;
  Engine::Ptr<Engine::SceneObject> _objTextGroupGachaCount;
  std::vector<Engine::Ptr<KeepGachaKeepUnitIcon>> _keepGachaKeepUnitIconArray;
  std::vector<Engine::Ptr<KeepGachaResultIcon>> _keepGachaResultIconArray;
  Engine::Ptr<KeepGachaKeepUnitIcon> _selectUnitIcon;
  Engine::Ptr<KeepGachaResultManager> _keepGachaResultManager;
  float _timeIconFade = .25f, _fadeSense = .12f;

  KeepGachaState _state;
  int _selectResultIconIndex = 0;
  bool _isLoad = false;  // a draw or a confirmation runs
};
