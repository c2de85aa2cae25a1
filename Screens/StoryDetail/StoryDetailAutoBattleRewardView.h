// What the automatic lessons of a chapter yield: three amounts a minute, and what they drop besides.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/MasterData/MstArea.h"
#include "Scripts/Common/MasterData/Table.h"

class CurrencyView;
class ItemIcon;

class StoryDetailAutoBattleRewardView : public Engine::Component {
 public:
  HAS_FIELDS
  void Show(const MstArea& area);

  Table<MstAreaStage> AllAreaStageList;  // empty: the stages that the master data has

 private:
  void ShowAutoBattleAdditiveGifts(const MstArea& area);
  Engine::Task<> SetEquipRankIcon(Engine::Ptr<ItemIcon> icon, int rank);

  Engine::Ptr<CurrencyView> _goldRewardView, _expRewardView, _essenceRewardView;
  Engine::Ptr<Engine::SceneObject> _autoBattleRewardIconGroup, _emptyAdditiveRewardView;
  std::string _refEquipRankIcon;
};
