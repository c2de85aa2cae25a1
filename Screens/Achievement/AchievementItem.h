// One step of an achievement: how far the player is, and what it gives.
#pragma once
#include "Scripts/Common/MasterData/MstMission.h"

class GiftIcon;
class AchievementItem : public Engine::Component {
 public:
  HAS_FIELDS
  enum class State { CLAIMABLE, IN_PROGRESS, FINISHED };  // the order of the list
  static State StateOf(const MstAchievementMission& mission);
  static float Share(int64_t count, int64_t from, int64_t to);
  static std::string CountText(int64_t count, int64_t goal);
  void Init(const MstAchievementMission& mission, Engine::Action<> onClaim);

 private:
  Engine::Ptr<Engine::Label> _textTitle, _textAchievementPoint, _textDetail, _textUpdateTime, _textClearCount;
  Engine::Ptr<Engine::SceneObject> _rootUpdateTime, _imageBgGrayOut;
  Engine::Ptr<Engine::Image> _imageGauge;
  Engine::Ptr<Engine::Button> _buttonDetail, _buttonReceive;
  Engine::Ptr<GiftIcon> _giftIcon;
};
