/*
 * Turns a unit's id, camp and skill data into what its views draw. The two address functions only
 * format text and load nothing, while the camp picture comes from the preloaded cache.
 */
#include "Screens/Battle/UI/Unit/BattleUnitPictures.h"

#include "Screens/Battle/Unit/BattleUnit.h"
#include "Scripts/AssetCatalog/Loader/EquipmentLoader.h"
#include "Scripts/AssetCatalog/Loader/SkillIconLoader.h"
#include "Scripts/AssetCatalog/Loader/UnitIllustLoader.h"
#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/Common.h"

using namespace Engine;
using UnitConst::SkillIndex;

std::string BattleUnitPictures::Icon(const BattleUnit& unit) {
  return Format(UnitIllustLoader::ICON_PATH, unit.Status.UnitId);
}
std::string BattleUnitPictures::SkillIcon(const BattleUnit& unit, SkillIndex index) {
  // The normal attack is sorted out before the lookup, and a skill whose id is 0 counts as an
  // empty slot.
  auto* skill = index == SkillIndex::NORMAL_ATTACK ? nullptr : unit.Status.GetSkillData(index);
  if (!skill || !skill->SkillId) return {};
  // This address needs the unit id alone, so the case stands before the ones that read IconType
  // and IconId.
  if (index == SkillIndex::SKILL_EQUIP) return Format(EquipmentLoader::EXCLUSIVE_PATH, unit.Status.UnitId);
  if (skill->IconType == SkillIconLoader::Unit)
    return Format(SkillIconLoader::UnitSkillAddressFormat, unit.Status.UnitId, skill->IconId);
  if (skill->IconType == SkillIconLoader::Common)
    return Format(SkillIconLoader::CommonSkillAddressFormat, skill->IconId);
  return {};
}
Picture BattleUnitPictures::CampIcon(const BattleUnit& unit) {
  auto hub = Common::Inst();
  if (!hub || unit.Status.Camp == UnitConst::Camp::NONE) return {};
  return hub->AssetCache->Camp.GetSpriteCircle(int(unit.Status.Camp));
}
