/*
 * Picks the characters that have a released idol, writes birthdays as text and answers questions
 * about camps: name, colours and damage ratios. The static camp lookups go through the shared
 * MasterData and fall back to an empty name or white for an unknown camp. The two tables are
 * registered at the end.
 */
#include "Scripts/Common/MasterData/MstCharacter.h"

#include "Engine/Core/Errors.h"
#include "Engine/Draw/ColorText.h"
#include "Scripts/Common/MasterData/MasterTable.h"
#include "Scripts/Common/MasterData/MstUnit.h"

std::vector<const MstCharacter*> MstCharacter::GetMstCharacterDictOnlyPlayable() {
  auto& master = MasterData::Inst();
  std::vector<const MstCharacter*> playable;
  for (auto& character : master.MstCharacterDict) {
    auto* unit =
        character.default_unit_id ? master.MASTER_UNIT_LIST.Find(character.default_unit_id) : nullptr;
    // The result points at the rows of MstCharacterDict and holds no copies, so it must not be
    // kept once that table's rows are gone.
    if (unit && unit->IsReleaseAndNotEnemy()) playable.push_back(&character);
  }
  return playable;
}
std::string MstCharacter::GetBirthDayStr() const {
  if (birthday == Engine::DateTime(2099, 1, 1)) return "？";
  return std::to_string(birthday.Month()) + "月" + std::to_string(birthday.Day()) + "日";
}

// "#rrggbb"; anything else is transparent black.
Engine::Color MstCamp::CampColor() const { return Engine::ParseColor(color).value_or(ERROR_COLOR); }
int MstCamp::GetDamageUpRatio(int targetCamp) const {
  // The leading 0 makes the index equal the camp number: camp 3 reads damage_ratio_3.
  const int ratios[] = {0,
                        damage_ratio_1,
                        damage_ratio_2,
                        damage_ratio_3,
                        damage_ratio_4,
                        damage_ratio_5,
                        damage_ratio_6,
                        damage_ratio_7};
  return targetCamp >= 1 && targetCamp <= 7 ? ratios[targetCamp] : 0;
}
std::string MstCamp::GetCampName(int campID) {
  auto* camp = MasterData::Inst().MASTER_CAMP_LIST.Find(campID);
  return camp ? camp->name : "";
}
Engine::Color MstCamp::GetCampColor(int campID) {
  auto* camp = MasterData::Inst().MASTER_CAMP_LIST.Find(campID);
  return camp ? camp->CampColor() : Engine::Color{255, 255, 255};
}
Engine::Color MstCamp::GetCampStringColor(AppConstData::Unit::Camp camp) {
  constexpr Engine::Color COLORS[] = {STRING_CAMP_1, STRING_CAMP_2, STRING_CAMP_3,
                                      STRING_CAMP_4, STRING_CAMP_5, STRING_CAMP_6};
  // Camps count from 1 and the array from 0, so camp 6 reads COLORS[5], while 0 or 7 is logged and
  // gets white.
  if (int(camp) >= 1 && int(camp) <= std::ssize(COLORS)) return COLORS[int(camp) - 1];
  Engine::Log::Write(Engine::LogType::ERROR,
                     "未定義のcampId:" + Engine::Value(camp).ToText() + "が指定されました。");
  return {255, 255, 255};
}

MASTER_TABLE("MstCamp", MASTER_CAMP_LIST)
KEYED_MASTER_TABLE("MstCharacter", MstCharacterDict)
