// The rewards of a project: a tab for each group of them, the rare ones above the others.
#pragma once
#include "Screens/Guild/GuildFund/Data/GuildFundRecords.h"
#include "Scripts/Common/Window/VantorWindow.h"

class ToggleTab;

class GuildFundRewardWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int projectId);

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  void UpdateReward(int rewardId);

  Engine::Ptr<ToggleTab> _tab;
  Engine::Ptr<Engine::ScrollView> _scrollRect;
  Engine::Ptr<Engine::SceneObject> _objRareLabel, _rootRareContent, _objNormalLabel, _rootContent;
  int _projectId = 0;
  std::vector<MstGuildFundReward> _mstGuildFundRewardList;
};
