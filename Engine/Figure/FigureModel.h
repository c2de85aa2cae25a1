// How a figure hangs together: bones, parameters, curves and parts, read from a text with one line a thing.
// Everything that moves is a number, a "channel"; motions, faces, lips and springs only write numbers.
#pragma once
#include <map>

#include "Engine/Draw/Vertex.h"

namespace Engine {
enum class FigureLayer { BODY, UP, LOW };  // what a motion owns: the body, the eyes and brows, or the mouth

class FigureModel {  // shared by every figure that is drawn from it
 public:
  // .L and .R bones are mirrored: for both, positive x and turn lead away from the body.
  struct Bone {
    std::string name;
    int parent = -1;
    Vector2 at;
    float out = 1, turn = 1;
    int channel = 0;                                // x y turn width height, one after the other
    float pull = 0, damp = 0, limit = 0, hang = 0;  // of its spring
  };
  struct Parameter {
    std::string name;
    FigureLayer layer;
    float start;
    int channel;
  };
  struct Drive {  // one number moves another
    int from, to;
    float gain;
  };
  using Factors = std::vector<int>;  // channels; ~c means 1 - c
  struct Image {
    Rect from, at;  // place on the picture, place on the resting figure; a negative width mirrors it
  };
  struct Line {  // five points on a bone, moved by products of parameters
    struct Key {
      Factors factors;
      std::vector<Vector2> move;
    };
    int bone;
    std::vector<Vector2> points;
    std::vector<Key> keys;
  };
  struct Part {
    enum Kind { PIC, BEND, STROKE, GAP, FIT } kind;
    std::string name, skin;
    int image;
    std::vector<int> bones;
    int line[2]{};
    float width = 0, knee = 0;
    float give = .5f;  // how much of its limbs bends at a joint; the rest stays straight
    Factors alpha;
  };
  struct Hit {
    std::string name;
    int bone;
    Rect at;
  };

  FigureModel(const std::string& text, Picture picture);
  int FindBone(std::string_view name) const;
  // "head" = head.r, "arm" = arm.L.r and arm.R.r, or a parameter
  std::vector<int> Channels(const std::string& name) const;
  std::vector<std::string> Skins() const;
  bool SameNumbers(const FigureModel& other) const;  // then both may use one table of motions

  Picture picture;
  std::vector<Bone> bones;
  std::vector<Parameter> parameters;
  std::vector<Drive> drives;
  std::vector<Image> images;
  std::vector<Line> lines;
  std::vector<Part> parts;
  std::vector<Hit> hits;
  std::map<std::string, std::string> manners;  // a motion that all know, and how this figure does it
  std::vector<float> rest;                     // one entry per channel
  std::vector<FigureLayer> owner;              // one entry per channel
};
}  // namespace Engine
