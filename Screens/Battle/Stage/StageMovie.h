// The films of the stage's monitors: pictures that move on the beat, painted when they are shown.
#pragma once
#include "Engine/Draw/Camera.h"

struct StageMovie {
  static constexpr int WIDTH = 768, HEIGHT = 400;
  // Makes the pictures that the films are painted on: the first ones would hold up a frame.
  static Engine::Task<> Prepare(Engine::Token token);
  // One moment of it. Screens that show the same film at the same time share the picture.
  static Engine::Picture Frame(const std::string& movieName, float time);
  static inline std::map<int, std::string> Titles;  // words on the film of that number
};

// Shows a film; what nobody sees is not painted. It sets the scale of its object.
class StageScreenRenderer : public Engine::SpriteRenderer {
 public:
  HAS_FIELDS
  std::string movieName;
  float time = 0;
  void Draw(Engine::DrawList& list, const Engine::Camera& camera) override;
};
