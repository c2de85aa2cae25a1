// Keeps its object as large as another picture is seen, and beside it.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Engine.h"

class ImageSizeFitter : public Engine::Component {
 public:
  HAS_FIELDS

 protected:
  void OnLateUpdate() override;

 private:
  Engine::Ptr<Engine::Image> _imageTarget;
  Engine::Vector2 _offset;
};
