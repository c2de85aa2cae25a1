// What each kind of entry earns: the rewards of its pass, and for a serious one those of the ranking.
#pragma once
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Window/VantorWindow.h"
#include "Scripts/Const/ConstLegion.h"

class LegionBossDamageRankingRewardItemList;
class ToggleTab;

class LegionRegisterRewardWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const APIResult& rewardInfo, ConstLegion::EntryType entryType);

 private:
  void UpdateView(bool isSerious);

  Engine::Ptr<ToggleTab> _tab;
  Engine::Ptr<Engine::ScrollView> _scrollRect;
  Engine::Ptr<Engine::SceneObject> _rootNormalContent, _rootRankingContent;
  Engine::Ptr<LegionBossDamageRankingRewardItemList> _personalRewardItemList, _guildRewardItemList;
  std::vector<GiftData> _seriousGifts, _casualGifts;
};
