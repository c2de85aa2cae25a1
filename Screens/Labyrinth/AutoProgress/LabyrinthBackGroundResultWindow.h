// What the progress in the background has brought.
#pragma once
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Window/VantorWindow.h"

struct UserUnit;

class LabyrinthBackGroundResultWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using Units = std::vector<std::shared_ptr<UserUnit>>;
  void Init(const std::vector<GiftData>& gifts, const Units& units);

 private:
  Engine::Ptr<Engine::SceneObject> _unitRoot, _rewardRoot, _noRewardIndicator, _noUnitIndicator;
};
