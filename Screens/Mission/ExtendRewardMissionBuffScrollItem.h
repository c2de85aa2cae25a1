// One kind of permanent bonus: what it raises, and a line for each way in which it does.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Const/MissionConst.h"

class ExtendRewardMissionBuffScrollItem : public Engine::Component {
 public:
  HAS_FIELDS
  void SetTitle(MissionConst::ExtendRewardMission::BuffCategory category, int itemId);
  void AddBuff(int buffType, int buffValue, const std::string& buffDetail);

 private:
  void SetRepeatMissionUI(MissionConst::ExtendRewardMission::BuffCategory category);

  Engine::Ptr<Engine::Image> _imgItem;
  Engine::Ptr<Engine::Label> _textTitle;
  Engine::Ptr<Engine::SceneObject> _objBuff;
};
