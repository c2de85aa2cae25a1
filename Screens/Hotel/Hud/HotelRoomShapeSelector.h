// The sizes that a room can have; the larger ones open as the player collects interiors.
#pragma once
#include "Engine/Engine.h"

class HotelRoomShapeSelector : public Engine::Component {
 public:
  HAS_FIELDS
  void Initialize(int shapeId);
  void UpdateLocked();
  Engine::Task<int> SelectShapeAsync(Engine::Token token);  // ends only with another shape that is open

 private:
  struct HotelRoomShapeSelectContent {
    Engine::Ptr<Engine::Button> Button;
    Engine::Ptr<Engine::Image> Background;
    Engine::Ptr<Engine::SceneObject> Lock;
    FIELDS(Button, Background, Lock)
  };
  void Select(int shapeId);

  std::vector<HotelRoomShapeSelectContent> _contents;  // by shape
  int _currentShapeId = 0;
  Engine::Event<int> _tapped;
};
