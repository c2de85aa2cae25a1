// What a dungeon adds to both result screens: the stage, the player's experience, and the way back to the
// map.
#pragma once
#include "Engine/Engine.h"
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"

class BattleResultPlayerExpView;

class DungeonResultContentBase : public Engine::Component {
 public:
  HAS_FIELDS
  void Setup(const APIResult& apiResult, const std::string& stageName, std::function<void()> onChangeScene);

 protected:
  virtual void SetupOwnParts() = 0;
  virtual SceneParameters MapParameters() const { return {{"dungeonId", _dungeonId}}; }

  int _selectPosX = 0, _selectPosY = 0;  // where the rivals stand

 private:
  Engine::Task<> ReturnToDungeon(std::function<void()> onChangeScene);

  Engine::Ptr<Engine::Label> _textStage;
  Engine::Ptr<BattleResultPlayerExpView> _battleResultPlayerExpView;
  Engine::Ptr<Engine::Button> BtnHome;
  int _dungeonId = 0;
};
