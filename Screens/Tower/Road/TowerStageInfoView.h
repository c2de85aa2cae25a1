// The panel of a stage: its opponents battle by battle, its rewards, and the way into it.
#pragma once
#include "Screens/Tower/TowerAPI.h"

class CommonUIButton;
class RewardListView;
class TowerStagePartyTab;
class UnitListIcon;

class TowerStageInfoView : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(TowerAPI::Shared towerAPI, int campId, int stageId, Engine::Action<> onStartBattle);
  int StageId() const { return _stageId; }

 private:
  void UpdateTabList(int battleCount);
  void ShowEnemyParty(int battleIndex);
  void SetRewardView(const MstTowerStage& mstTowerStage);
  void SetBattleView(const UserTower& userTower, bool isCleared);
  Engine::Task<> OpenStageClearLogWindowAsync();

  Engine::Ptr<Engine::Label> _stageNameText, _textDisableBattle, _textLeftChallengeCount,
      _textMaxChallengeCount;
  Engine::Ptr<RewardListView> _rewardListView;
  Engine::Ptr<CommonUIButton> _buttonStartBattle;
  float _itemIconScale = 1;
  std::array<Engine::Ptr<UnitListIcon>, 5> _unitListIcons;
  Engine::Ptr<Engine::SceneObject> _objChallengeCount, _grayoutObject, _clearObject, _floorAllClearObject;
  Engine::Ptr<TowerStagePartyTab> _tabTemplate;
  Engine::Ptr<Engine::Button> _clearRecordButton;

  std::vector<Engine::Ptr<TowerStagePartyTab>> _tabList;  // as many as any stage has needed
  TowerAPI::Shared _towerAPI;
  int _campId = 0, _stageId = 0;
  std::vector<int> _enemyGroupIdList;
};
