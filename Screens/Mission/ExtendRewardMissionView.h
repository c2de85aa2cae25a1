// The page of the missions that give permanent bonuses. It loads once, when it is first shown.
#pragma once
#include "Scripts/Common/MasterData/MstMission.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/UI/ViewPool.h"

class APIResult;
class ExtendRewardMissionScrollItem;

class ExtendRewardMissionView : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Task<> InitView(Engine::Action<bool> showTabBadgeAction, Engine::Action<> closeAction);

 private:
  void SetScroll(const APIResult& reply);
  Engine::Task<> Open(int buffType, int missionId);
  Engine::Task<> OpenBuffWindow();
  Engine::Task<> GoToStories();

  Engine::Ptr<ExtendRewardMissionScrollItem> _templateScrollItem;
  Engine::Ptr<Engine::Button> _btnBuff, _btnScenario;
  Engine::Ptr<Engine::SceneObject> _objNon;

  ViewPool<ExtendRewardMissionScrollItem> _rows;
  Table<MstExtendRewardMission> _mstExtendRewardMissionList;
  Engine::Map<int, int> _buffValueDict, _buffTypeItemDict, _buffCategoryItemDict;
  Engine::Action<bool> _showTabBadgeAction;
  Engine::Action<> _closeAction;
  bool _isCompetedInit = false;
};
