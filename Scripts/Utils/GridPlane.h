// A grid of coloured lines on the ground, with its two axes: an aid for placing things in space.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Draw/Camera.h"

class GridPlane : public Engine::Renderer {
 public:
  HAS_FIELDS
  struct Line {
    Engine::Vector3 from, to;
    Engine::Color color;
  };
  float PlaneSizeX = 10, PlaneSizeZ = 10, GridSpan = 1;
  Engine::Color ColorAxisX{255, 0, 0}, ColorAxisZ{0, 0, 255}, ColorGrid{255, 255, 255};
  Engine::Tint Color;  // over all lines
  int RenderQueue = 0;
  float Alpha() const { return Color.a; }
  void SetAlpha(float alpha) { Color.a = alpha; }

  void GenerateMesh();  // after the sizes have changed
  void DestroyMesh() { _mesh.clear(); }
  const std::vector<Line>& Lines() const { return _mesh; }
  void Draw(Engine::DrawList& list, const Engine::Camera& camera) override;

 protected:
  void OnEnable() override {
    if (_mesh.empty()) GenerateMesh();
  }

 private:
  std::vector<Line> _mesh;
};
