/*
 * Decides who may be placed on a cell and shows the condition as text or as an icon. Qualifies is
 * the rule itself, and WhoIsAskedFor and ShowCondition follow the same order: a particular unit
 * comes first, and the camp counts only when no unit is named. All work on the cell and rank they
 * are given and keep no state.
 */
#include "Screens/Legion/LegionPlacement.h"

#include "Screens/Bag/UnitDetailWindow.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/MasterData/MstLegionMap.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;
using AppConstData::Unit::Camp;

bool LegionPlacement::Qualifies(const UserUnit& idol, const LegionCell& cell, int lowerRank) {
  // The rank is tested before all else, so even the very unit that is asked for fails when it is
  // below lowerRank.
  if (idol.ReferenceRank() < lowerRank) return false;
  if (cell.iu > 0) return idol.unit_id == cell.iu;
  // This value stands for a group of camps, so the idol's camp is looked up in the group's list. A
  // count of 0 turns into false, a higher one into true.
  if (Camp(cell.ic) == Camp::SPECIAL_3_CAMP)
    return std::ranges::count(AppConstData::Unit::Special3Camp, idol.CampId());
  return cell.ic == 0 || idol.CampId() == Camp(cell.ic);
}
static std::string WhoIsAskedFor(const LegionCell& cell) {
  if (cell.iu > 0) {
    auto* idol = MasterData::Inst().MASTER_UNIT_LIST.Find(cell.iu);
    return idol ? idol->name : "";
  }
  if (cell.ic == 0) return "全レーベル";
  if (Camp(cell.ic) != Camp::SPECIAL_3_CAMP) return MstCamp::GetCampName(cell.ic);
  std::string names;
  // The separator goes in front of each name but the first, so A, B and C become A・B・C.
  for (auto camp : AppConstData::Unit::Special3Camp)
    names += (names.empty() ? "" : "・") + MstCamp::GetCampName(int(camp));
  return names;
}
std::string LegionPlacement::ConditionText(const LegionCell& cell, int lowerRank) {
  using namespace AppConstData::Unit;
  // A rank that the dictionary lacks leaves its place empty, while the rest of the text stays.
  return Format("{0}以上\n{1}", RankTextDict.GetOrDefault(Rank(lowerRank), ""), WhoIsAskedFor(cell));
}
void LegionPlacement::ShowCondition(UnitListIcon& icon, const LegionCell& cell, int lowerRank) {
  // A named unit gets its own icon with a click to its details, and the return keeps the camp
  // steps below from overwriting it.
  if (cell.iu > 0) {
    icon.Set(cell.iu, lowerRank, 0);
    return icon.RegisterOnClickAction(
        [unitId = cell.iu, lowerRank] { UnitDetailWindow::Create(unitId, lowerRank, 1); });
  }
  icon.SetBlank();
  icon.SetRankStageFrame(lowerRank);
  icon.SetCampIcon(Camp(cell.ic));
  icon.ImgCamp()->object()->SetActive(true);
}
void LegionPlacement::ShowYieldLevel(Ptr<Image> image, const MstLegionObject& object) {
  auto* rank = ConstLegion::WeaponLevelRankDict.Find(object.yield_item_level);
  // The image is hidden for a yield level without a rank and switched on again for one that has
  // it, so it can be reused.
  image->object()->SetActive(rank != nullptr);
  if (rank)
    Common::Inst()->AssetLoader->RankWord.AttachRankWordImage(image, int(*rank),
                                                              RankWordLoader::FrameType::LEFT);
}
