// Shows the icons below it in pages that turn by themselves.
#pragma once
#include "Engine/Engine.h"

class BattleBuffPagingUI : public Engine::Component {
 public:
  HAS_FIELDS
  void Play() { _isPlaying = true; }
  void Refresh(bool isNext);

 protected:
  void OnCreate() override;
  void OnLateUpdate() override;
  void OnChildrenChanged() override { _isChanged = true; }

 private:
  bool _playOnAwake = true, _isPlaying = false, _isChanged = false;
  float _interval = 3, _timeLeft = 0;
  int _itemsPerPage = 4, _page = 0;
};
