// Follows the width, the height or both of its parent or another rectangle.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Engine.h"

class ParentSizeFitter : public Engine::Component {
 public:
  HAS_FIELDS
  void UpdateLayout();

 protected:
  void OnCreate() override;
  void OnStart() override { UpdateLayout(); }

 private:
  Engine::Ptr<Engine::Element> _remoteParent;
  bool _horizontalFit = false, _verticalFit = false, _isKeepAspectRatio = false, _isOnlyExpand = false;
  Engine::Vector2 _rect;
  float _aspectRatio = 1;
};
