/*
 * Builds the rich text of skill rows: the condition that opens a level, and descriptions with
 * coloured numbers.
 */
#include "Screens/Unit/Skill/SkillDescriptionSet.h"

#include "Engine/Data/Format.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/MasterData/MstSkill.h"

std::string SkillDescriptionSet::UnlockCondition::GetUnlockConditionText() const {
  std::string text = "(";
  // Rank 1 or none adds no rank text, so level 10 alone gives (Lv10で解放).
  if (UnlockRank > 1) {
    auto* rank = AppConstData::Unit::RankTextDict.Find(AppConstData::Unit::Rank(UnlockRank));
    text += std::string(rank ? *rank : "") + "以上かつ";
  }
  if (IsUnLockByPotential) text += "才能開花";
  return text + Engine::Format("Lv{0}で解放)", UnlockLevel);
}

// Each run of ASCII digits gets its own tag: in 12.5 the 12 and the 5 are coloured, the point is
// not.
std::string SkillDescriptionSet::EmphasizeNumberInString(const std::string& source) {
  std::string text;
  for (size_t i = 0; i < source.size();) {
    size_t end = i;
    while (end < source.size() && source[end] >= '0' && source[end] <= '9') ++end;
    if (end == i) {
      text += source[i++];
      continue;
    }
    text += std::string("<color=#") + MstSkill::DESCRIPTION_NUMBER_COLOR_CODE + ">" +
            source.substr(i, end - i) + "</color>";
    i = end;
  }
  return text;
}
