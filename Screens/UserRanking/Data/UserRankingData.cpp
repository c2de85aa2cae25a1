/*
 * Turns ranking records into texts and answers questions about them: who reached a threshold,
 * which prizes are claimed, and where a user stands on a board. The menu value chooses the field
 * or the wording. Lookups answer an unknown user with a default instead of failing, so views can
 * ask about anyone.
 */
#include "Screens/UserRanking/Data/UserRankingData.h"

#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;
using namespace UserRankingConst;
using enum MenuEnum;

std::string UserRankingData::GetViewDataStr(MenuEnum menu) const {
  constexpr auto NOT_TAKING_PART = "未参加", POINTS = "{0:N0}";
  switch (menu) {
    case TOTAL_POWER:
      return VantorTextFormat::ToRoundedStatusText(total_power);
    case CAMP_VESTRAL:
      return Format(POINTS, camp_cor_pt);
    case CAMP_GANNOT:
      return Format(POINTS, camp_bri_pt);
    case CAMP_TULMARE:
      return Format(POINTS, camp_tev_pt);
    case CAMP_HESPELL:
      return Format(POINTS, camp_dur_pt);
    case CONTENTS_TOWER:
      // Tower and stage have a text for not taking part; a label with 0 points simply shows 0.
      return tower_floor_id ? Format("{0}", tower_floor_id) : NOT_TAKING_PART;
    case CONTENTS_STAGE:
      return stage_area_id ? Format("{0}-{1}", stage_area_id, stage_stage_id) : NOT_TAKING_PART;
    default:
      return "";
  }
}
std::string RewardWinningData::Describe(MenuEnum menu) const {
  switch (menu) {
    case TOTAL_POWER:
      return Format("<color=#ff8228>{0}</color>達成", VantorTextFormat::ToRoundedStatusText(achievement));
    case CONTENTS_TOWER:
      return Format("第<color=#ff8228>{0}</color>ステージクリア", achievement);
    case CONTENTS_STAGE:
      return Format("Chapter<color=#ff8228>{0}</color>クリア", achievement);
    default:
      // The four label rankings share this wording, since their thresholds are points.
      return Format("<color=#ff8228>{0}</color>ポイント達成", achievement);
  }
}
std::vector<TopLogUser> RankingLog::TopLogUserList() const {
  // The log comes as JSON text inside a string field and is parsed anew on each call, so keep the
  // result rather than asking in a loop.
  return APIResult::OfJson(top5_log_json)["top5_log_data"].Rows<TopLogUser>();
}

bool RankingRewardStatus::IsObtained(int rewardId) const {
  std::string digits = reward_received_info;
  // The arithmetic below works on characters and needs digits only, and an empty text would have
  // no last digit to test.
  if (rewardId < 0 || digits.empty() || digits.find_first_not_of("0123456789") != digits.npos) return false;
  // Halving rewardId times brings the wanted bit to the lowest place, where an odd last digit
  // means it is set. For "10" and reward 1, the digit 1 becomes 0 with carry 1, then 10 / 2 gives
  // 5: "05" is odd, so reward 1 is claimed. Leading zeros do no harm.
  for (int bit = 0; bit < rewardId; ++bit)  // halves the number, as on paper
    for (int carry = 0; char& digit : digits) {
      const int value = carry * 10 + (digit - '0');
      digit = char('0' + value / 2);
      carry = value % 2;
    }
  return (digits.back() - '0') % 2 == 1;
}

RankingUserInfo RankingBoard::ProfileOf(int64_t userId) const {
  auto profile = std::ranges::find(UserList, userId, &RankingUserInfo::user_id);
  return profile == UserList.end() ? RankingUserInfo{.user_id = userId} : *profile;
}
int RankingBoard::RankOf(int64_t userId) const {
  auto entry = std::ranges::find(RankingList, userId, &UserRankingData::user_id);
  // The rank is the place in the list, so two entries with equal values still get different ranks.
  return entry == RankingList.end() ? 0 : int(entry - RankingList.begin()) + 1;
}
