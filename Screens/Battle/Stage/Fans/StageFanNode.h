// A block of seats, in lines.
#pragma once
#include "Screens/Battle/Stage/Fans/StageFanUnit.h"

class StageFanNode : public Engine::Component {
 public:
  FIELDS(_lineLength, _lineCount, _space, _random)
  int _lineLength = 6, _lineCount = 7;
  // x between neighbours in a line, y between lines, which run back towards negative z.
  Engine::Vector2 _space{2, 3};
  // The most a fan is shifted to either side on each axis.
  Engine::Vector3 _random{.2f, .1f, .25f};
  // In the node's own space; a fan pushed beyond it is set back to it.
  float FrontBorderZ = 0;
  int MaxFanCount() const { return _lineLength * _lineCount; }
  void Init(const std::vector<Engine::Ptr<StageFanUnit>>& fanList);
  void SetLayout();
  template <class F>
  void EachOfLine(int line, F f) {
    if (line < 0 || line >= _lineCount) return;
    for (int i = line * _lineLength; i < (line + 1) * _lineLength && i < int(_places.size()); ++i)
      if (_places[i]) f(*_places[i]);
  }

 private:
  std::vector<Engine::Ptr<StageFanUnit>> _places;  // empty seats included, in random order
};
