// A small notice of one item that was picked up. It goes by itself.
#pragma once
#include "Engine/Engine.h"

class SugorokuSimpleItemGetUI : public Engine::Component {
 public:
  FIELDS(_canvasGroup, _imageItem, _textAmount)
  Engine::Task<> Play(int itemID, int64_t amount, float duration);

 private:
  Engine::Ptr<Engine::CanvasGroup> _canvasGroup;
  Engine::Ptr<Engine::Image> _imageItem;
  Engine::Ptr<Engine::Label> _textAmount;
};
