// An idol's small figure on the map: the player's favourite, who walks, or the strongest of a cell's party,
// who is loaded when she is first shown.
#pragma once
#include "Screens/Labyrinth/Object/LabyrinthEffectController.h"
#include "Screens/Labyrinth/Object/LabyrinthObjectBase.h"
#include "Scripts/Const/SDMotionConst.h"

class SimpleUiSkeletonView;
class UIParticle;

class LabyrinthPlayerUnit : public LabyrinthObjectBase {
 public:
  HAS_FIELDS
  int UnitId = 0;
  // Read in OnCreate for the plate and the stage, and later for the direction of the model, so it
  // must hold its final value before the object is created.
  bool isEnemy = false;
  LabyrinthEffectController EffectController;

  // Sets UnitId itself. The level-up effect and the happy motion start only after the figure has
  // loaded.
  Engine::Task<> LoadPlayerUnit(int favoriteUnitId, bool hasJustWon);
  // Completes when she has arrived and is waiting again. The position is that of her own element,
  // in its parent's space.
  Engine::Task<> MoveToSetPosition(float moveTime, Engine::Vector2 nextPos,
                                   std::function<void()> updateEvent);
  // An enemy needs UnitId set first; below 1 only the visibility changes. Calling it repeatedly is
  // cheap, as the model is loaded once.
  Engine::Task<> ShowEnemyUnit(bool isShow, bool isBeaten = false);
  void SetTotalPower(int64_t power);
  void ShowCatalystRewardBox(bool isShow) { _catalystRewardBox->SetActive(isShow); }
  void ShowObjectByNowAndNextPosition(bool isShow) { _totalPowerObject->SetActive(isShow); }
  void SetGrayOutFlag(bool isGrayOut) override;
  void ShowObjectByAlreadyPosition(bool isShow) override;

 protected:
  void OnCreate() override;

 private:
  Engine::Task<> CreateUnit();
  std::string Motion(SDUnitMotionFileNameConst::CommonMotionMode motion) const;

  Engine::Ptr<SimpleUiSkeletonView> _model;
  Engine::Ptr<Engine::CanvasGroup> _modelGroup;
  Engine::Ptr<Engine::Label> TotalPowerText;
  Engine::Ptr<Engine::Image> _plateImage;
  Engine::Ptr<Engine::SceneObject> _totalPowerObject, _catalystRewardBox, _stage;
  Engine::Ptr<UIParticle> _levelUpEffect, _healEffect;
  std::string _plate;
  float _modelScale = 1;
  // Filled in by CreateUnit; motion names asked for earlier would be built with 0.
  int _danceType = 0;
  // Means that loading was begun, not that it has finished.
  bool _isModelAskedFor = false;
};
