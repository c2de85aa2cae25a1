// One choice of a select box.
#pragma once
#include "Engine/Engine.h"

class ContentClickListener;
class GiftIcon;
struct MstGiftSelect;

class GiftPackSelectGiftIcon : public Engine::Component {
 public:
  HAS_FIELDS
  void SetupGiftIcon(const MstGiftSelect& choice, Engine::Action<> onSelect);
  void SetSelected(bool isSelected);
  void SetLongPressAction(std::function<void()> action);

 private:
  Engine::Ptr<GiftIcon> _giftIcon;
  Engine::Ptr<Engine::SceneObject> _recommend;
  Engine::Ptr<Engine::Button> _button;
  Engine::Ptr<ContentClickListener> _longPress;
};
