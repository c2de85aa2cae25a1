// The banner of the event dungeon that is open just now, and the way to it.
#pragma once
#include "Engine/Engine.h"

class FieldEventDungeonBanner : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Task<> Init(int dungeonId);
  Engine::Task<> SetDungeonBanner(int dungeonId);

 private:
  Engine::Ptr<Engine::Image> _imgDungeonBanner, _imageGrayout;
  Engine::Ptr<Engine::Button> _btnSelf;
  Engine::Ptr<Engine::SceneObject> _rootClose;
  Engine::Ptr<Engine::Label> _textReleaseCondition;
};
