// How many of a dungeon's boxes are open: a gauge and two numbers. It hides when there are none.
#pragma once
#include "Screens/Dungeon/DungeonRewardLists.h"
#include "Scripts/Common/UI/ConstUIColor.h"

class RewardProgressView : public Engine::Component {
 public:
  FIELDS(_imgReward, _textProgress, _rewardColor, _rewardGetColor, _rewardFontSize, _rewardGetFontSize)
  void SetView(DungeonRewardLists::Progress progress);

 private:
  Engine::Ptr<Engine::Image> _imgReward;
  Engine::Ptr<Engine::Label> _textProgress;
  Engine::Color _rewardColor = ConstUIColor::STRING_BLACK_ALPHA, _rewardGetColor = ConstUIColor::STRING_BLACK;
  int _rewardFontSize = 24, _rewardGetFontSize = 32;
};
