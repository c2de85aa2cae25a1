#include "Screens/Unit/RankUp/RankChangeView.h"

#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UI/ConstUIColor.h"
#include "Scripts/Common/Unit/UnitRarityView.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Utils/UnitStatusCalcUtil.h"

using namespace Engine;
using namespace AppConstData::Unit;

COMPONENT(RankChangeView)
FIELDS_IN(RankChangeView, Component, _before, _after, _power, _maxLevel, _hp, _atk, _def)

static int MaxLevelOf(int rank) { return MaxLevel_RankDict.GetOrDefault(Rank(rank), 0); }

void RankChangeView::Side::Show(int unitId, Stage stage) const {
  icon->Set(unitId, stage.rank, stage.level, false, 0, false, 0, 0, stage.interiorSkillLevel);
  rarity
      ->Show(stage.rank, UnitRarityView::FrameType::LEFT, true, UnitRarityView::SCALE_CONFIRM,
             stage.interiorSkillLevel)
      .Forget();
}
void RankChangeView::Figure::Show(int64_t from, int64_t to, Change change, Color changed,
                                  Color unchanged) const {
  before->text = std::to_string(from);
  after->text = std::to_string(to);
  after->color = (change == Change::RISE ? to > from : to < from) ? changed : unchanged;
}

void RankChangeView::Show(const UserUnit& unit, Stage after, Change change) {
  const Stage before{unit.ReferenceRank(), unit.ReferenceLevel(), unit.interior_skill_level()};
  _before.Show(unit.unit_id, before);
  _after.Show(unit.unit_id, after);

  const Status from = UnitStatusCalcUtil::GetTotalStatus(unit);
  const Status to =
      UnitStatusCalcUtil::GetTotalStatusByLevel(unit, after.rank, after.level, after.potentialLevel);
  const bool isRise = change == Change::RISE;
  _power.Show(from.TotalPower(), to.TotalPower(), change,
              isRise ? ConstUIColor::STRING_COUNT_UP_02 : ConstUIColor::STRING_COUNT_DOWN_02,
              ConstUIColor::STRING_WHITE);
  const Color changed = isRise ? ConstUIColor::STRING_COUNT_UP : ConstUIColor::STRING_COUNT_DOWN;
  _maxLevel.Show(MaxLevelOf(before.rank), MaxLevelOf(after.rank), change, changed,
                 ConstUIColor::STRING_BLACK);
  for (auto [figure, id] : {std::pair(&_hp, StatusId::hp), {&_atk, StatusId::atk}, {&_def, StatusId::def}}) {
    if (auto* description = MasterData::Inst().UnitStatusDescriptionDict.Find(id))
      figure->title->text = description->status;
    figure->Show(Status::BindStatusValueFromId(from, id), Status::BindStatusValueFromId(to, id), change,
                 changed, ConstUIColor::STRING_BLACK);
  }
}
