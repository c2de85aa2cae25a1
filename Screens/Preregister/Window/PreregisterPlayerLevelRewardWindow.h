// The rewards of the campaign's levels: first those ahead, each with the draws made toward it, then the
// passed.
#pragma once
#include "Screens/Preregister/Data/PreregisterRecords.h"
#include "Scripts/Common/Window/VantorWindow.h"

class PreregisterLevelRewardRow : public Engine::Component {
 public:
  FIELDS(TextTitle, TextProgress, TextProgressDenominator, ImageStagGaugeMask, RootReward, DisableMask)
  void Init(const MstPreregisterPlayerLevelReward& reward, int need, const UserPreregisterStatus& status);

 private:
  Engine::Ptr<Engine::Label> TextTitle, TextProgress, TextProgressDenominator;
  Engine::Ptr<Engine::Image> ImageStagGaugeMask;
  Engine::Ptr<Engine::SceneObject> RootReward, DisableMask;
};

class PreregisterPlayerLevelRewardWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using Rewards = std::vector<MstPreregisterPlayerLevelReward>;
  void Init(const UserPreregisterStatus& status, Rewards rewards);

 private:
  Engine::Ptr<PreregisterLevelRewardRow> _originContentScrollItem;
  Engine::Ptr<Engine::SceneObject> _contentRoot;
  Engine::Ptr<Engine::Button> _buttonClose;
};
