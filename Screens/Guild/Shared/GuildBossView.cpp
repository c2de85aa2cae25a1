#include "Screens/Guild/Shared/GuildBossView.h"

#include "Screens/Guild/Shared/GuildBossSkillIcon.h"
#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstGuild.h"
#include "Scripts/Common/MasterData/MstSkill.h"
#include "Scripts/Common/MasterData/MstUnit.h"

using namespace Engine;

COMPONENT(GuildBossView)
FIELDS_IN(GuildBossView, Component, _textBossName, _textBossDescription, _imageBossCamp, _btn_skills)

void GuildBossView::Show(const MstGuildBoss& boss, LastIcon lastIcon) {
  _textBossName->text = boss.name;
  _textBossDescription->text = boss.description;
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(boss.boss_id);
  _imageBossCamp->object()->SetActive(unit != nullptr);
  if (unit) _imageBossCamp->sprite = Common::Inst()->AssetCache->Camp.GetSpriteCircle(unit->camp_id);
  ShowSkills(boss.boss_id, lastIcon);
}
void GuildBossView::ShowSkills(int bossId, LastIcon lastIcon) {
  const auto skills = MasterData::Inst().MASTER_SKILL_LIST.All(&MstSkill::unit_id, bossId);
  auto skill = skills.begin();
  if (skill != skills.end()) ++skill;  // the first is her normal attack
  for (auto& icon : _btn_skills) {
    const bool isPassive = lastIcon == LastIcon::PASSIVE_SKILL && icon == _btn_skills.back();
    icon->object()->SetActive(isPassive || skill != skills.end());
    if (isPassive)
      icon->SetPassiveSkill();
    else if (skill != skills.end())
      icon->Set(*skill++);
  }
}
