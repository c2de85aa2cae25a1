// The turn from one chapter of the main quest to the next.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class ChapterTransitionWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void Create(int clearedAreaId);
  static void Build(Engine::Ptr<Engine::SceneObject> root);

 private:
  Engine::Task<> PlayTransition(int clearedAreaId);
  Engine::Ptr<Engine::Image> _imageCleared, _imageNext;
  Engine::Ptr<Engine::Label> _textCleared, _textComment, _textNext, _textDescription;
  Engine::Ptr<Engine::Button> _closeButton;
};
