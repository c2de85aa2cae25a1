// A trigger on a cell: when it fires, and the number of the story that it plays.
#pragma once
#include "Engine/Engine.h"

class DungeonMapManager;

class DungeonEvent {
 public:
  ENUM_IN_CLASS(IfType, NONE, ENTER_CELL, STOP_CELL, WIN_BATTLE, USED_GIMMICK, NO_PARTICULAR_ORDER_ENTER_CELL,
                WIN_BATTLE_AND_HINT)
  ENUM_IN_CLASS(EventType, NONE, ADV)
  IfType If = IfType::NONE;
  EventType Type = EventType::NONE;
  int OrderID = 0;

  // None for a type that nobody plays.
  static std::shared_ptr<DungeonEvent> Factory(EventType type);
  static std::shared_ptr<DungeonEvent> FactoryFromJson(EventType type, const std::string& json);

  virtual ~DungeonEvent() = default;
  virtual std::shared_ptr<DungeonEvent> DeepCopy() const { return std::make_shared<DungeonEvent>(*this); }
  virtual void ExecuteEvent(DungeonMapManager&) const {}
  virtual bool CheckEvent(DungeonMapManager&) const { return false; }
  virtual bool CheckSubEvent(DungeonMapManager&) const { return false; }
  std::string ToJson() const;
};
