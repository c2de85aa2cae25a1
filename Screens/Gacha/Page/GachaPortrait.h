// An idol as a large figure that breathes and blinks.
#pragma once
#include "Engine/Engine.h"

class PuppetImage;

class GachaPortrait : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Task<> Show(int unitId);  // the same idol again stays as she is
  void SetExpression(const std::string& expression);

 private:
  Engine::Ptr<PuppetImage> _puppet;
  float _modelScale = 1;
  Engine::Vector2 _modelPositionOffset;
  int _unitId = 0;
  Engine::CancelSource _latest;
};
