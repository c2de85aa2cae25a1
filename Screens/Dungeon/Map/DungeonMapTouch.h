// What the pointer does on the map: a drag moves the camera, a tap goes to the cell below it.
#pragma once
#include "Engine/Engine.h"

class DungeonMapManager;

class DungeonMapTouch : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(Engine::Ptr<DungeonMapManager> manager) { Manager = manager; }

 protected:
  void OnUpdate() override;

 private:
  void Drag(Engine::Vector2 pointer);
  void Tap(Engine::Vector2 pointer);

  Engine::Ptr<Engine::SceneObject> PanelBlock;  // keeps the screen's buttons from being pressed, too
  float _mouseDistanceThreshold = 0.1f;
  Engine::Ptr<DungeonMapManager> Manager;
  bool _isPressed = false, _isDragCamera = false;
  size_t _prevTouchCount = 0;
  Engine::Vector2 _prevMousePos;
};
