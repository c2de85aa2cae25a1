#include "Screens/Legion/LegionBoss/LegionBossStatusView.h"

#include "Screens/Legion/LegionBoss/LegionBossGauge.h"
#include "Screens/Unit/Skill/BossSkillDescriptionWindow.h"
#include "Screens/Unit/Skill/SkillIcon.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstSkill.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UI/PanelValueView.h"

using namespace Engine;

FIELDS_IN(LegionBossStatusView, Component, ButtonBattle, ButtonInfo, _unitIcon, _gauge, _textName,
          _totalPower, _imageCleared, _skillIcons)
FIELDS_IN(LegionBossVisualView, Component, _image)

void LegionBossStatusView::Set(const LegionEnemyStatus& enemyStatus, const LegionEnemies::Units& units,
                               bool checkOnly) {
  object()->SetActive(true);
  ButtonBattle->object()->SetActive(!checkOnly && !enemyStatus.isDefeated());
  _imageCleared->SetActive(!checkOnly && enemyStatus.isDefeated());
  if (units.empty()) return;
  _gauge->Set(units.front());
  _totalPower->SetStatus(units.front().total_power);
  SetIcon(units.front(), enemyStatus.isDefeated());
  SetSkill(units.front());
}
void LegionBossStatusView::SetIcon(const LegionEnemyUnitStatus& unit, bool isDefeated) {
  _unitIcon->Set(unit.unit_id, int(unit.rank), unit.level);
  _unitIcon->SetBgGrayOut(isDefeated);
  if (auto* master = MasterData::Inst().MASTER_UNIT_LIST.Find(unit.unit_id)) _textName->text = master->name;
}
void LegionBossStatusView::SetSkill(const LegionEnemyUnitStatus& unit) {
  for (int slot = int(UnitConst::SkillIndex::EX_SKILL); auto& icon : _skillIcons) {
    const int skillId = unit.GetSkill(UnitConst::SkillIndex(slot++)).first;
    auto* skill = skillId ? MasterData::Inst().MASTER_SKILL_LIST.Find(&MstSkill::skill_id, skillId) : nullptr;
    icon->object()->SetActive(skill != nullptr);
    if (!skill) continue;
    icon->InitShowOnlySkillIcon(*skill);
    icon->OnClick().Add(this, [skill = *skill] { BossSkillDescriptionWindow::Create(&skill); });
  }
}

void LegionBossVisualView::Set(const LegionEnemyStatus& enemyStatus, const LegionEnemies::Units& units) {
  const auto boss = std::ranges::find_if(units, [](auto& unit) {
    auto* master = MasterData::Inst().MASTER_UNIT_LIST.Find(unit.unit_id);
    return master && master->is_boss > 0;
  });
  object()->SetActive(!enemyStatus.isDefeated() && boss != units.end());
  if (object()->active())
    Common::Inst()->AssetLoader->UnitIllust.AttachUnitImage(_image, boss->unit_id, token());
}
