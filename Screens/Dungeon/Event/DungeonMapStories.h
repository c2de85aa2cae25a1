// Plays the stories of a map, one at a time, and makes the changes to the map that side stories ask for.
#pragma once
#include "Screens/Dungeon/Event/DungeonScript.h"

class BaseCell;
class DungeonMapManager;
class DungeonUnitObj;

class DungeonMapStories : public Engine::Component {
 public:
  void Init(Engine::Ptr<DungeonMapManager> manager) { Manager = manager; }
  bool IsPlayingAdv() const { return _isPlayingAdv; }
  // Both do nothing while another story plays.
  Engine::Task<> PlayAdv(int orderID);
  Engine::Task<> PlayAdvSub(int innderID);
  Engine::Task<> AdvSubLog(int id);  // tells the server that a side story is read
  // Prepares the change that follows a side story. Gives the story to play in its place, or 0.
  int AdvSubEventCheck(int innerID, Engine::Ptr<DungeonUnitObj> objUnit);

 private:
  using Command = DungeonScript::Command;
  Engine::Task<> PlayScript(std::string script);
  Engine::Task<> Report(int innderID);
  int AdvSubEventType(const Command& command, bool isLogged, Engine::Ptr<DungeonUnitObj> objUnit);
  int CheckDayOpenCell(const Command& command);
  void PrepareStateChange(std::function<Engine::Task<>()> change);
  bool IsPossibleOpenCell(int day) const;

  Engine::Task<> GetCointEvent();
  Engine::Task<> TrapEvent(int detail);
  Engine::Task<> BridgeEvent(int detail);
  Engine::Task<> OpenHiddenAisle(int x, int y);
  Engine::Task<> OpenCellDay(Engine::Ptr<BaseCell> cell, int day);
  Engine::Task<> TellAndReturnToPlayer(std::string message);

  Engine::Ptr<DungeonMapManager> Manager;
  bool _isPlayingAdv = false;
  std::function<Engine::Task<>()> _advSubeventAction;
  bool _isUpdateCellStateByAdvSub = false,
       _isUpdateCellReleaseByAdvSub = false;  // the lists of the next report
  int _nextID = 0;
};
