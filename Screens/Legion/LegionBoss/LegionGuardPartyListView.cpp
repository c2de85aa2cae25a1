#include "Screens/Legion/LegionBoss/LegionGuardPartyListView.h"

#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionBattle/LegionEnemies.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UI/PanelValueView.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;

COMPONENT(LegionGuardPartyItemView)
FIELDS_IN(LegionGuardPartyItemView, Component, _unitIcons, _totalPower, _buttonBattle, _objLocked,
          _imageCleared, _favoriteIcon)
FIELDS_IN(LegionGuardPartyListView, Component, _itemTemplate, _list)

static int64_t PlayerId() { return UserData::Inst().USER_STATUS->user_id; }

void LegionGuardPartyItemView::Set(const LegionEnemyStatus& guard, bool checkOnly, Action<> onBattle) {
  const bool isLocked = guard.IsLockedByAnother(PlayerId());
  auto* fighter = isLocked ? LegionAPI::Inst()->LegionMemberDict.Find(guard.user_id) : nullptr;
  object()->name = Format("Guard{0}", guard.enemy_index);
  _buttonBattle->object()->SetActive(!checkOnly && guard.CanBattle(PlayerId()));
  _buttonBattle->OnlyOnClick(this, std::move(onBattle));
  _imageCleared->SetActive(guard.isDefeated());
  _objLocked->SetActive(isLocked);
  _favoriteIcon->object()->SetActive(fighter != nullptr);
  if (fighter)
    _favoriteIcon->Init(fighter->favorite_unit_id, fighter->favorite_frame_id, fighter->extra_frame_id,
                        fighter->favorite_skin_id);

  const auto units = LegionEnemies::UnitsOf(guard.enemy_index);
  _totalPower->SetStatus(LegionEnemies::TotalPowerOf(units));
  for (int position = 1; auto& icon : _unitIcons) {
    const auto unit = std::ranges::find(units, position++, &LegionEnemyUnitStatus::position);
    icon->object()->SetActive(unit != units.end() && unit->unit_id > 0);
    if (icon->object()->active()) icon->Set(*unit);
  }
}

std::vector<LegionEnemyStatus> LegionGuardPartyListView::GuardsAmong(std::vector<LegionEnemyStatus> enemies,
                                                                     int64_t playerId) {
  std::erase_if(enemies, std::not_fn(&LegionEnemyStatus::IsGuard));
  SortBy(enemies, &LegionEnemyStatus::isDefeated,
         [playerId](auto& guard) { return guard.IsLockedByAnother(playerId); });
  return enemies;
}
void LegionGuardPartyListView::Set(const std::vector<LegionEnemyStatus>& enemies, bool checkOnly,
                                   Action<LegionEnemyStatus> onBattle) {
  _list->Init(_itemTemplate);
  _list->Show<LegionGuardPartyItemView>(
      GuardsAmong(enemies, PlayerId()), [=, this](auto& row, const LegionEnemyStatus& guard) {
        row.Set(guard, checkOnly, {this, [onBattle, guard] { onBattle(guard); }});
      });
}
