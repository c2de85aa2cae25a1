// A mission for a permanent bonus, with how far the player has come.
#pragma once
#include "Engine/Engine.h"
#include "Libraries/Orrel/Utils/StringUtil.h"
#include "Scripts/Common/MasterData/MstMission.h"

struct ExtendRewardMissionMergeData : MstExtendRewardMission {
  int is_open = 0, clear_count = 0;
  Engine::DateTime open_time;
  FIELDS_OF(MstExtendRewardMission, is_open, clear_count, open_time)

  bool IsClear() const { return clear_count >= clear_condition; }
  std::string GetBuffText() const { return BuffText(buff_detail, buff_value); }
  static std::string BuffText(const std::string& detail, int value) {
    return StringUtil::MultipleLine(Engine::Format(detail, value));
  }
};
