// Lays a strip of six tiles on the faces of the cube that its object shows.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Draw/Mesh.h"

class SimpleCubeUv : public Engine::Component {
 public:
  HAS_FIELDS
  void Apply();

 protected:
  void OnCreate() override;

 private:
  bool _applyOnAwake = true;
};
