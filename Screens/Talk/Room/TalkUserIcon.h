// One member of a room.
#pragma once
#include "Engine/Engine.h"

// One icon serves both kinds of member; after copying it, call the one method that fits.
class TalkUserIcon : public Engine::Component {
 public:
  HAS_FIELDS
  void CreateUnitIcon(int characterId);
  void CreateUserIcon();

 private:
  Engine::Ptr<Engine::Image> _imgUnitIcon;
  Engine::Ptr<Engine::SceneObject> _objUserIcon;
  Engine::Ptr<Engine::Label> _txtName;
};
