// The look of a gimmick that comes in several variants, such as a trap for each label.
#pragma once
#include "Engine/Engine.h"

class DungeonGimmickChangeObject : public Engine::Component {
 public:
  struct ValueList {  // one part of it, by variant
    Engine::Ptr<Engine::Image> _root;
    std::vector<Engine::Color> _color;
    std::vector<Engine::Picture> _sprite;
    FIELDS(_root, _color, _sprite)
  };
  FIELDS(_valueListList)
  void Change(int index);

 private:
  std::vector<ValueList> _valueListList;
};
