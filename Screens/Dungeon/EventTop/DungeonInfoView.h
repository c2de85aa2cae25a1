// Presents a dungeon: its picture and story, how much of its rewards is won, and the best of them.
#pragma once
#include "Screens/Dungeon/DungeonRewardLists.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"

class CommonUIButton;
class RewardProgressView;

class DungeonInfoView : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr size_t MAX_PICK_UP_REWARD_NUM = 4;
  struct DataParam {
    ::MstDungeon MstDungeon;
    bool IsPlaying = false;
    int EventID = 0;
    Engine::Action<> OnClickPlay, OnClickReset, OnClickOpenRewardWindow;
    DungeonRewardLists::Progress Reward, RewardRare;
    std::vector<DungeonRewardLists::Gift> PickUpRewardList;

    // The counts, the pick-ups, and the way to the whole list.
    void SetRewards(const DungeonRewardLists& rewards);
    bool IsCompleteReward() const {
      return Reward.Received >= Reward.Total && RewardRare.Received >= RewardRare.Total;
    }
  };
  void SetView(const DataParam& dataParam);

 private:
  void LoadBanner(const DataParam& data);
  void SetPickUpReward(const DataParam& data);
  void SetPlayButtons(const DataParam& data);

  Engine::Ptr<Engine::Image> _imgBg;
  Engine::Ptr<Engine::Label> _textDetail;
  Engine::Ptr<Engine::SceneObject> _imageCompletionObj, _trfRootPickUpReward;
  Engine::Ptr<RewardProgressView> _rewardProgress, _rewardProgressRare;
  Engine::Ptr<Engine::Button> _btnDetail, _btnReset;
  Engine::Ptr<CommonUIButton> _btnPlay;  // a window has buttons of its own in place of this and the reset
};
