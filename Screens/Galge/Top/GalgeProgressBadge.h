// The medal of a story whose mid-way or final live is won.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Const/GalgeConst.h"

class GalgeProgressBadge : public Engine::Component {
 public:
  HAS_FIELDS
  void SetProgressUI(GalgeConst::ReceivedStatus status);

 private:
  Engine::Ptr<Engine::Image> _image;
  Engine::Picture _halfSprite, _finalSprite;
};
