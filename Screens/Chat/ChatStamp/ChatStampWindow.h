// The big stamps. The one that is chosen is posted at once.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class ChatStampWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(Engine::Action<int> postAction);  // which gets the stamp's id

 private:
  Engine::Ptr<Engine::SceneObject> _content, _stampButtonTemplate;
  Engine::Ptr<Engine::Button> _buttonClose;
};
