// The rewards of the qualifying, for the day's battles and for the ranks of the season.
#pragma once
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Common/Window/VantorWindow.h"

class PvpExtraQualifyRewardParts;
class PvpExtraSceneManager;
class ToggleTab;

class PvpExtraQualifyRewardWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr int TabIndexDaily = 0, TabIndexSeason = 1;
  void Init(Engine::Ptr<PvpExtraSceneManager> screen);

 private:
  bool IsDailyTab() const;
  void ShowTab();
  void InitDailyReward();
  void InitSeasonReward();
  Engine::Task<> Receive(NetManager::Parameters which);

  Engine::Ptr<ToggleTab> _toggleTab;
  Engine::Ptr<Engine::SceneObject> _content, _badgeDaily, _badgeSeason;
  Engine::Ptr<PvpExtraQualifyRewardParts> _rowTemplate;
  Engine::Ptr<Engine::Button> _buttonCancel, _buttonReceiveAll;
  Engine::Ptr<PvpExtraSceneManager> _screen;
};
