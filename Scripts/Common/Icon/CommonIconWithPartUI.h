// The marks that every icon can carry: a veil, a badge, a selection frame, the plus of an empty slot, a lock.
#pragma once
#include "Engine/Engine.h"

class CommonIconWithPartUI : public Engine::Component {
 public:
  HAS_FIELDS
  void ResetUI();
  void ShowPlusIcon(bool isShow) { _selectedEmptyObj->SetActive(isShow); }
  void ShowLockIcon(bool isShow) { _lockIconObj->SetActive(isShow); }
  void ShowSelectedView(bool isShow) { _selectIndicatorObj->SetActive(isShow); }
  void ShowGrayoutView(bool isShow) { _grayOutObj->SetActive(isShow); }
  void ShowBadgeView(bool isShow) { _badgeObj->SetActive(isShow); }
  void PlayPlusIconAnim(bool isPlay);  // blinks, and stops where it is

 private:
  Engine::Ptr<Engine::SceneObject> _grayOutObj, _badgeObj, _selectIndicatorObj, _selectedEmptyObj,
      _lockIconObj;
  float _plusBlinkingDuration = 0.5f;
  Engine::Tween _plusIndicatorTweener;
};
