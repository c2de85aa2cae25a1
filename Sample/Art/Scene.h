// A picture in which idols do something: figures and things one behind the other, in the light of one place.
#pragma once
#include "Engine/Draw/Art.h"

struct Act {  // where an idol is, how she stands there, and what lies in her hands as the picture shows them
  std::string place, face, pose, left, right;
  float turn = 0;  // to the left or the right
};
Act ActOf(int unit);                              // that goes with her costume
Act ActIn(const std::string& scene, int number);  // of one of its cast

// What can be held or stand about: the items, and things that belong to scenes only.
void DrawThing(Engine::Sketch& on, std::string_view look, Engine::Ink ink);
// Where a hand closes round it. What has no handle lies between thumb and fingers.
std::optional<Engine::Vector2> HandleOf(std::string_view thing);

class Scene {
 public:
  struct Spot {  // of a face or of a thing's middle, in a drawing 1920 wide and 1080 high
    float x, y, size = 1, lean = 0;
  };
  // The place is one that `Places` knows by a word.
  Scene(const Engine::ArtOrder& order, std::string_view place);
  void Idol(int unit, Spot face, const Act& act);
  void Thing(const std::string& look, Spot middle);
  void Frame(Engine::Ink ink);  // whoever comes after it stands before the picture, not in it
  Engine::Picture Done() const { return _picture; }

  // What the content has under this name. Who stands there by a number is that one of the cast; without a
  // place the first of them brings hers.
  static Engine::Picture Play(const Engine::ArtOrder& order, const std::string& name,
                              const std::vector<int>& cast, std::string place = "");

 private:
  // Held, it lies at the hand to which this arm leads.
  Engine::Rect Draw(const std::string& thing, Spot at, Engine::Vector2 arm = {}, bool isRight = false);
  void Lay(Engine::Rect part, float size);
  Engine::Picture Lit(const Engine::Picture& figure, int left, int top, float size) const;
  Engine::Picture _picture, _layer;
  Engine::Affine _view;  // from the drawing to pixels
  const struct Scenery& _scenery;
};
