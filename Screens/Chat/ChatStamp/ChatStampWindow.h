// The big stamps. The one that is chosen is posted at once.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class ChatStampWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void Create(Engine::Action<int> postAction);  // which gets the stamp's id

 private:
  void LoadStampButton(Engine::Action<int> postAction);

  Engine::Ptr<Engine::SceneObject> _content, _stampButtonTemplate;
  Engine::Ptr<Engine::Button> _buttonClose;
};
