#include "Screens/Legion/LegionBattle/LegionBattleIdols.h"

#include "Screens/Legion/LegionStore.h"
#include "Screens/Legion/LegionUnitListIcon.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/UI/ContentClickListener.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

bool LegionBattleIdols::IsEnoughStamina(const LegionStore& store, int64_t userUnitId) const {
  auto* slot = store.UserLegionSlotDictByUserUnitId.Find(userUnitId);
  return slot && slot->stamina >= cost;
}
bool LegionBattleIdols::IsUsedUnit(const LegionStore& store, int64_t userUnitId) const {
  auto* used = store.UserLegionUsedUnitDict.Find(venueKey);
  return used && used->Contains(userUnitId);
}
bool LegionBattleIdols::CanFight(const LegionStore& store, const UserUnit& idol) const {
  return IsEnoughStamina(store, idol.user_unit_id) && !IsUsedUnit(store, idol.user_unit_id);
}
std::vector<LegionBattleIdols::Idol> LegionBattleIdols::GetActivePlayerUserUnitList(
    const LegionStore& store, std::vector<Idol> candidates) const {
  using enum AppConstData::Unit::UnitRefType;
  for (auto& idol : candidates)
    idol->UserUnitRefType =
        int(store.TutorialData.IsInTutorialProgress() ? LEGION_TUTORIAL_UNIT : LEGION_UNIT);
  std::ranges::stable_partition(candidates, [&](auto& idol) { return CanFight(store, *idol); });
  return candidates;
}
void LegionBattleIdols::SetLegionStatus(const LegionStore& store, Ptr<Element> item,
                                        const UserUnit& idol) const {
  const auto icon = item->Get<LegionUnitListIcon>();
  if (!icon) return;
  icon->SetStamina(store.UserLegionSlotDictByUserUnitId.Find(idol.user_unit_id));
  icon->SetRefusal("");
  if (CanFight(store, idol)) return icon->UnitListIcon()->SetLockIndicatorActive(false);

  const bool isTired = !IsEnoughStamina(store, idol.user_unit_id);
  const char* refusal = isTired ? "エネルギーが足りません" : "既にライブをしたアイドルは\n編成できません";
  icon->SetRefusal(isTired ? "エネ不足" : "出演済み");
  icon->SetGrayOut(true);
  icon->Btn()->object()->GetOrAdd<ContentClickListener>()->OnPointerUpAction = [refusal] {
    Tell("確認", refusal);
  };
}
