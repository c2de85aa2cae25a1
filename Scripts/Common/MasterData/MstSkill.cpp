#include "Scripts/Common/MasterData/MstSkill.h"

#include "Engine/Data/Number.h"
#include "Engine/Data/Text.h"
#include "Scripts/Common/MasterData/MasterTable.h"
#include "Scripts/Common/MasterData/MstHotel.h"

bool MstSkill::IsInteriorSkill() const {
  return MasterData::Inst().MASTER_HOTEL_INTERIOR_SKILL_LIST.Find(&MstHotelInteriorSkill::skill_id, skill_id);
}

// Numbers stand out in colour.
static std::string WithColoredNumbers(std::string_view text) {
  std::string out;
  auto isPart = [](char c) { return (c >= '0' && c <= '9') || c == '.'; };
  for (size_t i = 0; i < text.size();) {
    if (!isPart(text[i])) {
      out += text[i++];
      continue;
    }
    auto from = i;
    while (i < text.size() && isPart(text[i])) ++i;
    out += std::string("<color=#") + MstSkill::DESCRIPTION_NUMBER_COLOR_CODE + ">";
    out += text.substr(from, i - from);
    out += "</color>";
  }
  return out;
}

// "Lv1:...<level>Lv2:..."
std::vector<MstSkill::LevelDescription> MstSkill::GetLevelDescriptionList() const {
  std::vector<LevelDescription> list;
  for (auto& piece : Engine::Split(Engine::WithLineBreaks(description), "<level>")) {
    LevelDescription entry;
    auto parts = Engine::Split(piece, ":");
    if (parts.size() == 2) {
      for (auto at = parts[0].find("Lv"); at != std::string::npos; at = parts[0].find("Lv", at + 1))
        if (at + 2 < parts[0].size() && std::isdigit((unsigned char)parts[0][at + 2])) {
          entry.Level = parts[0][at + 2] - '0';
          break;
        }
      piece = parts[1];
    }
    entry.Description = WithColoredNumbers(piece);
    list.push_back(std::move(entry));
  }
  return list;
}
std::string MstSkill::GetSkillDescriptionBySkillLevels(int skillLevel) const {
  for (auto& entry : GetLevelDescriptionList())
    if (entry.Level == skillLevel) return entry.Description;
  return "";
}

MASTER_TABLE("MstEffectDescription", MASTER_EFFECT_DESCRIPTION_LIST)
MASTER_TABLE("MstSkill", MASTER_SKILL_LIST)
