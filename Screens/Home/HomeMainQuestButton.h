// Tells where the player stands in the main quest, and starts the next battle.
#pragma once
#include "Engine/Engine.h"

class HomeMainQuestButton : public Engine::Component {
 public:
  HAS_FIELDS
  std::function<void()> OnPlayBattleEvent, OnShowProgressStage;

  void UpdateView();
  void SetAreaAndStageText(int areaId, int stageId);
  void SetButtonQuestWordImage(bool isDirectingTransformArea);
  void UpdateMissionRewardView(int stageCountToNextMainQuestReward);
  void ShowRewardUpView(bool isRewardUp) { _objQuestRewardUp->SetActive(isRewardUp); }
  void ShowStageRewardMissionWindow();

  // What the tutorial points at.
  Engine::Ptr<Engine::Button> ButtonQuest() const { return _buttonQuest; }
  Engine::Ptr<Engine::SceneObject> ImageStart() const { return _textQuest->object(); }
  Engine::Ptr<Engine::SceneObject> ObjProgress() const { return _objProgress; }
  Engine::Ptr<Engine::SceneObject> ObjArea() const { return _objArea; }
  Engine::Ptr<Engine::SceneObject> ObjAreaText() const { return _objAreaText; }
  Engine::Ptr<Engine::SceneObject> ObjAreaValue() const { return _txtUserAreaStage->object(); }
  Engine::Ptr<Engine::SceneObject> ObjLine() const { return _objLine; }

 private:
  Engine::Ptr<Engine::Button> _buttonQuest, _buttonNotReleaseStage, _btnStageRewardOn, _btnStageRewardOff;
  Engine::Ptr<Engine::SceneObject> _objQuestRewardUp, _objProgress, _objArea, _objAreaText, _objLine;
  Engine::Ptr<Engine::Label> _textQuest;  // "start" or "to the next chapter"
  Engine::Ptr<Engine::Label> _txtUserAreaStage, _textRemainStage;
  bool _isTransitionPending = false;
};
