// An emblem that can be chosen, or is still locked.
#pragma once
#include "Engine/Engine.h"

class EmblemItem : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(int emblemId);
  int EmblemID() const { return _emblemId; }
  Engine::Ptr<Engine::Button> Btn() const { return _btn; }
  void SetSelected(bool isOn) { _objSelect->SetActive(isOn); }
  void SetLockActive(bool isOn) { _objLock->SetActive(isOn); }

 private:
  Engine::Ptr<Engine::Button> _btn;
  Engine::Ptr<Engine::Image> _imgEmblem;
  Engine::Ptr<Engine::SceneObject> _objSelect, _objLock;
  int _emblemId = 0;
};
