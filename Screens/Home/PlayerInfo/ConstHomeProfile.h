// The rewards that adorn the profile rather than go into the bag: icon frames and badges.
#pragma once
#include "Scripts/Common/GiftData.h"

struct ConstHomeProfile {
  static constexpr const char *ACHIEVEMENT_DETAIL_MSG_FRAME =
                                  "プロフィールのアイコンに設定することができます",
                              *ACHIEVEMENT_DETAIL_MSG_BADGE = "プロフィールのボードに飾ることができます";
  struct DetailData {
    std::string name, detail;
  };
  static DetailData GetDetailData(GiftData::GiftType type, int id);  // empty for anything else
  static bool IsAchievementItem(GiftData::GiftType type) {
    return type == GiftData::GiftType::FAVORITE_ICON_FRAME || type == GiftData::GiftType::BADGE;
  }
};
