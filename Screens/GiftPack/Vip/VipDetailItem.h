// One perk of a VIP level.
#pragma once
#include "Engine/Engine.h"

class VipDetailItem : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(std::string detail, bool showNewsIcon);

 private:
  Engine::Ptr<Engine::SceneObject> _newsIcon, _dotText;
  Engine::Ptr<Engine::Label> _textDetail;
};
