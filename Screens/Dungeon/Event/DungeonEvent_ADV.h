// A trigger that plays a story: one of the main story when its turn has come, or a side story once.
#pragma once
#include "Screens/Dungeon/Event/DungeonEvent.h"

class DungeonMapManager;

class DungeonEvent_ADV : public DungeonEvent {
 public:
  DungeonEvent_ADV() { Type = EventType::ADV; }
  std::shared_ptr<DungeonEvent> DeepCopy() const override {
    return std::make_shared<DungeonEvent_ADV>(*this);
  }
  void ExecuteEvent(DungeonMapManager& manager) const override;
  bool CheckEvent(DungeonMapManager& manager) const override;
  bool CheckSubEvent(DungeonMapManager& manager) const override;  // true once: the story then counts as read
  void ExecuteStartEvent(DungeonMapManager& manager) const;
};
