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
  void ShowRewardUpView(bool isRewardUp) { objQuestRewardUp->SetActive(isRewardUp); }
  void ShowStageRewardMissionWindow();

  // What the tutorial points at.
  Engine::Ptr<Engine::Button> ButtonQuest() const { return buttonQuest; }
  Engine::Ptr<Engine::SceneObject> ImageStart() const { return textQuest->object(); }
  Engine::Ptr<Engine::SceneObject> ObjProgress() const { return objProgress; }
  Engine::Ptr<Engine::SceneObject> ObjArea() const { return objArea; }
  Engine::Ptr<Engine::SceneObject> ObjAreaText() const { return objAreaText; }
  Engine::Ptr<Engine::SceneObject> ObjAreaValue() const { return txtUserAreaStage->object(); }
  Engine::Ptr<Engine::SceneObject> ObjLine() const { return objLine; }

 private:
  friend class HomeSceneManager;  // builds its template
  Engine::Ptr<Engine::Button> buttonQuest, buttonNotReleaseStage, btnStageRewardOn, btnStageRewardOff;
  Engine::Ptr<Engine::SceneObject> objQuestRewardUp, objProgress, objArea, objAreaText, objLine;
  Engine::Ptr<Engine::Label> textQuest;  // "start" or "to the next chapter"
  Engine::Ptr<Engine::Label> txtUserAreaStage, textRemainStage;
  bool _isTransitionPending = false;
};
