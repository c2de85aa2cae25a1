// An idol or a memory as a source of trust, with the points that it has given and can give.
#pragma once
#include "Engine/Engine.h"

class MemoryIcon;
class UnitListIcon;
struct MstUnit;

class UnitTrustDetailConditionIcon : public Engine::Component {
 public:
  HAS_FIELDS
  // Grey unless the player has it.
  void SetForUserUnit(const MstUnit& unit);
  void SetForMemory(int memoryId);
  void SetText(int currentTrustPoint, int maxTrustPoint);

 private:
  Engine::Ptr<UnitListIcon> _unitListIcon;
  Engine::Ptr<MemoryIcon> _memoryIcon;
  Engine::Ptr<Engine::SceneObject> _rootPoint, _imgTrust;
  Engine::Ptr<Engine::Label> _textCurrentPoint, _textMaxPoint;
};
