// A picture in the dorm's world that is loaded while the one before stays; the latest load wins.
#pragma once
#include "Engine/Draw/Camera.h"

class HotelPicture : public Engine::SpriteRenderer {
 public:
  static Engine::Ptr<HotelPicture> Create(std::string name, Engine::Ptr<Engine::SceneObject> parent,
                                          int order, Engine::Vector2 pivot = {.5f, .5f});
  static Engine::Task<Engine::Picture> LoadTexture(std::string name,
                                                   Engine::Token token);  // one of the dorm's own
  Engine::Task<> ShowTexture(std::string name);
  Engine::Task<> ShowInterior(int interiorId, int pictureNumber);
  bool Covers(Engine::Vector2 worldPoint) const;  // with a pixel that can be seen

 private:
  Engine::CancelSource _latest;
};
