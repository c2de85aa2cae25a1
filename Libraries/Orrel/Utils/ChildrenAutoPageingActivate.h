// Shows its children page by page, the next page every few seconds.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Core/Scene.h"

class ChildrenAutoPageingActivate : public Engine::Component {
 public:
  HAS_FIELDS
  void Play() { _isPlaying = true; }
  void Refresh(bool next);

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  bool _playOnCreate = true, _isPlaying = false;
  float _interval = 3, _timeLeft = 0;
  int _itemsPerPage = 4, _page = 0;
  std::vector<Engine::Ptr<Engine::SceneObject>> _ignoreList;
};
