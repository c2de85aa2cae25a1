// The experience items that dismantling the chosen accessories would give.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/UI/ViewPool.h"

class GiftIcon;

class EquipmentDisassemblePreviewView : public Engine::Component {
 public:
  HAS_FIELDS
  void Show(int64_t getExp);

 private:
  Engine::Ptr<GiftIcon> _iconTemplate;
  Engine::Ptr<Engine::SceneObject> _nothing;

  ViewPool<GiftIcon> _icons;
};
