// All projects, with a tab for each rank.
#pragma once
#include "Screens/Guild/GuildFund/Data/GuildFundData.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class ToggleTab;

class GuildFundProjectWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static void Create(const GuildFundData& data);

 protected:
  Engine::Task<> Init(Engine::Token token) override;

 private:
  void ShowRank(int rank);

  Engine::Ptr<ToggleTab> _toggleTab;
  Engine::Ptr<CachedVerticalList> _projectList;
  Engine::Ptr<Engine::Label> _textLevel;
  // A copy of its own, because the tabs and the locks of the rows are worked out from it long
  // after Create has returned.
  GuildFundData _data;
};
