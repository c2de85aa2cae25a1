// One character in the list, on the ground of her label.
#pragma once
#include "Engine/Engine.h"

struct EpisodeCategoryInCharacter;

class CharacterCategoryIcon : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const EpisodeCategoryInCharacter& data);
  Engine::Ptr<Engine::Button> BtnSelf() const { return _btnSelf; }

 private:
  Engine::Ptr<Engine::Button> _btnSelf;
  Engine::Ptr<Engine::Image> _imgBg, _imgChara;
  Engine::Ptr<Engine::Label> _textCharaName;
  Engine::Ptr<Engine::SceneObject> _objBadge;
};
