// A group of radio buttons, each of which stands for a value.
#pragma once
#include "Engine/Engine.h"

class GraphicOption : public Engine::Component {
 public:
  HAS_FIELDS
  void InitRadioButtons(Engine::Action<int> onSelect);
  void SetActiveQuality(int quality);  // a value that none stands for leaves all unmarked

 private:
  std::vector<int> _values;
  std::vector<Engine::Ptr<Engine::Button>> _frames;
  std::vector<Engine::Ptr<Engine::SceneObject>> _checks;
};
