// A graphic with four corners that lie anywhere.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Ui/Graphic.h"

class DynamicMeshUI : public Engine::Graphic {
 public:
  HAS_FIELDS
  // Around the middle of its rectangle; y goes up. The picture's corners, from the lower left one on
  // clockwise.
  Engine::Vector2 vert_1, vert_2, vert_3, vert_4;
  Engine::Picture texture;  // none: a plain surface
  void Paint(Engine::Painter& painter, Engine::Size size) override;
  Engine::Rect Reach(Engine::Size size) const override;

 protected:
  bool Changed() override;

 private:
  std::array<Engine::Vector2, 4> Corners() const { return {vert_1, vert_2, vert_3, vert_4}; }
  std::array<Engine::Vector2, 4> _seen;
  Engine::Picture _shown;
};
