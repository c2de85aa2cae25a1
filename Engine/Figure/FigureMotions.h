// The motions and faces of a kind of figure, read from a table of text like a dope sheet.
#pragma once
#include "Engine/Figure/FigureModel.h"

namespace Engine {
struct FigureMotion {
  struct Key {
    float time, value;
    bool hold;
  };
  struct Row {
    int channel;
    std::vector<Key> keys;
    float At(float time, float length, bool loop) const;
  };
  struct Cue {
    float time;
    std::string name;
  };
  std::string name;
  FigureLayer layer = FigureLayer::BODY;
  float length = 1;
  bool loop = false;
  std::vector<Row> rows;
  std::vector<Cue> cues;
};

class FigureMotions {  // one for each kind of figure, shared by all who are built alike
 public:
  FigureMotions(const std::string& text, std::shared_ptr<const FigureModel> model);
  // None when the table has no such motion. Names with a number (live_clear_03) give the common motion in
  // that style, names with _in and _out the way into a loop and out of it.
  const FigureMotion* Find(const std::string& name);
  const std::map<std::string, FigureMotion>& All() const { return _table; }  // and the variants found so far
  std::vector<std::string> faces;
  const std::shared_ptr<const FigureModel> model;

 private:
  struct Style {
    int number;
    std::vector<int> channels;
    float gain, add;
  };
  const FigureMotion* Make(const std::string& name);
  std::map<std::string, FigureMotion> _table;
  std::map<std::string, std::string> _same;
  std::vector<Style> _styles;
};
}  // namespace Engine
