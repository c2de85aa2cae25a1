// The row of a mission for a permanent bonus: its goal, the bonus, and the button that opens it.
#pragma once
#include "Engine/Engine.h"

struct ExtendRewardMissionMergeData;

class ExtendRewardMissionScrollItem : public Engine::Component {
 public:
  HAS_FIELDS
  void InitView(const ExtendRewardMissionMergeData& mergeData, int itemId, std::function<void()> onOpen);

 private:
  Engine::Ptr<Engine::Label> _textMissionDetail, _textProgress, _textBuffDetail;
  Engine::Ptr<Engine::Image> _imgProgress, _imgItemIcon, _imgIcon;
  Engine::Ptr<Engine::Button> _btnOpen;
};
