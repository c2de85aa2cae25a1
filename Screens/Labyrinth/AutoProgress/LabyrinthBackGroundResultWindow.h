// What the progress in the background has brought.
#pragma once
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Window/VantorWindow.h"

struct UserUnit;

class LabyrinthBackGroundResultWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using Units = std::vector<std::shared_ptr<UserUnit>>;
  static Engine::Task<Engine::Ptr<LabyrinthBackGroundResultWindow>> CreateAsync(std::vector<GiftData> gifts,
                                                                                Units units,
                                                                                Engine::Token token);

 private:
  void SetupView(const std::vector<GiftData>& gifts, const Units& units);

  Engine::Ptr<Engine::SceneObject> _unitRoot, _rewardRoot, _noRewardIndicator, _noUnitIndicator;
};
