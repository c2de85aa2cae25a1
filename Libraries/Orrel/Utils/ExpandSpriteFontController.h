// A sprite font that makes its own row of slots from a template, which is the first of them.
// Offered: nothing here uses it.
#pragma once
#include "Libraries/Orrel/Utils/SpriteFontController.h"

class ExpandSpriteFontController : public SpriteFontController {
 public:
  HAS_FIELDS
  Engine::Ptr<Engine::SceneObject> TemplateFontSprite;
  int ExpandCount = 5;
  float ObjectWidth = 0.5f;
  void Resize(int count);

 protected:
  void OnCreate() override { MakeSlots(); }

 private:
  void MakeSlots();
};
