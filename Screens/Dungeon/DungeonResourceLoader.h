// Loads the grounds, obstacles and gimmicks that a map shows, and keeps them as long as its screen lives.
#pragma once
#include "Screens/Dungeon/DungeonAssetDataTable.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Screens/Dungeon/MasterData/MstDungeonMap.h"

class DungeonResourceLoader : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Task<> LoadGimmickRequiredInMap(std::vector<MstDungeonObj> mstDungeonObjs,
                                          DungeonMapDetail mapDetail, bool isCatalyst);
  Engine::Task<> LoadGimmickTemplate(int objectID);
  Engine::Task<> LoadObstacle(int objectID);
  // None for what has not been loaded.
  Engine::Ptr<Engine::SceneObject> GetGimmickTemplate(int objectID) const {
    return _gimmickAssetDict.Get(objectID);
  }
  Engine::Picture GetObstacleSprite(int objectID) const { return _obstacleSpDict.Get(objectID); }
  Engine::Picture GetGroundSprite(int groundId) const { return _groundSpDict.Get(groundId); }
  std::string GetBgAsset(int bgId) const { return _bgAssetList.GetAsset(bgId); }

  // None when the dungeon has none.
  static Engine::Task<Engine::Picture> LoadDungeonBanner(int dungeonId, Engine::Token token);
  static Engine::Task<Engine::Picture> LoadDungeonBannerTop(int dungeonId, Engine::Token token);

 private:
  Engine::Task<> LoadGround(int groundId);
  Engine::Task<> LoadObject(MstDungeonObj record);
  Engine::Task<> LoadGimmick(int objectID, std::string address);

  DungeonAssetDataTable _spGroundAssetList, _dungeonObstacleAssetDataTable, _bgAssetList;
  Engine::Map<int, Engine::Ptr<Engine::SceneObject>> _gimmickAssetDict;
  Engine::Map<int, Engine::Picture> _obstacleSpDict, _groundSpDict;
};
