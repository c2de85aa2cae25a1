// A follower's window: the ranker, what following her brings, her other followers, and the way to end the
// follow.
#pragma once
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Window/VantorWindow.h"

class PvpGloryFollowerList;
class PvpGloryHallOfFameUserView;
class PvpGloryPlateCountView;
class ToggleTab;

class PvpGloryHallOfFameFollowerWindow : public VantorWindow {
 public:
  HAS_FIELDS
  // `onCancelFollow` gets the reply that has ended the follow.
  void Init(const APIResult& reply, Engine::Action<APIResult> onCancelFollow);
  void Close() override;

 private:
  struct RewardSlot {
    Engine::Ptr<Engine::Button> Root;
    Engine::Ptr<Engine::Image> Icon;
    Engine::Ptr<Engine::Label> Amount;
    FIELDS(Root, Icon, Amount)
  };
  void ShowRewards(const std::vector<RewardSlot>& slots, const Engine::Value& gifts,
                   std::string (*describe)(double));
  Engine::Task<> CancelFollow();

  Engine::Ptr<PvpGloryHallOfFameUserView> _userView;
  Engine::Ptr<Engine::Label> _textFollowType, _textUserVipRatio;
  std::vector<RewardSlot> _perMinute, _total;
  Engine::Ptr<PvpGloryPlateCountView> _plateCountViewMutual, _plateCountViewCommon;
  Engine::Ptr<ToggleTab> _followerTab;
  Engine::Ptr<PvpGloryFollowerList> _followers;
  Engine::Ptr<Engine::Button> _btnCancelFollow, _buttonClose;
  Engine::Action<APIResult> _onCancelFollow;
};
