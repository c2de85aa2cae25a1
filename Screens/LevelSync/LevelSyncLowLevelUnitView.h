// The five idols who give the common level, from the lowest upwards. A tap on one leads to her own page.
#pragma once
#include "Screens/LevelSync/LevelSyncAPI.h"
#include "Scripts/Common/UI/RichTextOffset.h"

class LevelSyncUnitCard;
struct UserUnit;

class LevelSyncLowLevelUnitView : public Engine::Component {
 public:
  HAS_FIELDS
  void SetView(const LevelSyncAPI::BaseIds& userUnitIdArray);

 private:
  static void ChangeSceneUnitDetail(const UserUnit& userUnit);

  std::vector<Engine::Ptr<LevelSyncUnitCard>> _unitCardList;
  RichTextOffset _unitLevelSyncTextColor;
};
