// The screen of the promotions: a list of their dungeons, and the panel from which the chosen one is entered
// or reset.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Screens/Dungeon/DungeonRewardLists.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"
#include "Scripts/Common/UserData/UserDungeon.h"

class DungeonEventTopScroll;
class DungeonInfoView;
class DungeonTopLimitTime;

class DungeonEventTopManager : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;

 private:
  Engine::Task<> Reload();
  Engine::Task<> LoadData();
  void SetDungeonSelectFirst();
  int LatestPlayedDungeonId() const;
  void SetDungeonChallengePanel(int dungeonID);
  const MstDungeon* FindDungeon(int dungeonId) const;
  bool IsPlayingDungeon(int dungeonId) const;
  Engine::Task<> ChangeScene(int id);
  Engine::Task<> SetCloseDungeon(int dungeonID);
  Engine::Task<> OnBackScene();

  Engine::Ptr<DungeonEventTopScroll> _scrollUI;
  Engine::Ptr<Engine::SceneObject> _panel;
  Engine::Ptr<DungeonInfoView> _infoView;
  Engine::Ptr<DungeonTopLimitTime> _remainTime;
  Engine::Ptr<Engine::Button> _btnReturn;
  Engine::Ptr<Engine::Image> _bgImage;

  SceneParametersPtr _parameters;
  std::vector<MstDungeon> MstDungeonList, MstRevivalDungeonList;
  std::vector<UserAllDungeon> UserDungeonList;
  DungeonRewardLists _rewards;
  Engine::Map<int, Engine::Picture> _bgDatas;
};
