// A reward with a count, and a plus and a minus that repeat while they are held.
#pragma once
#include "Engine/Engine.h"

class ContentLongPressValueListener;
struct GiftData;
class GiftIcon;

class SelectableGiftIcon : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const GiftData& gift, Engine::Action<int> onStep);  // by 1 or -1
  void UpdateView(int64_t selectedAmount, bool canAdd);

 private:
  Engine::Ptr<GiftIcon> _giftIcon;
  Engine::Ptr<Engine::SceneObject> rootBgSelected;
  Engine::Ptr<Engine::Button> btnAdd, btnMinus;
  Engine::Ptr<ContentLongPressValueListener> btnLongPressAdd, btnLongPressMinus;
  Engine::Ptr<Engine::Label> textSelectedAmount;
};
