// A popup that stands where its target is and goes at the next tap anywhere.
#pragma once
#include "Engine/Engine.h"

class StatusPopup : public Engine::Component {
 public:
  void Set(int statusId, Engine::Ptr<Engine::Element> target);

 protected:
  void OnUpdate() override;

 private:
  bool _isShow = false;
};
