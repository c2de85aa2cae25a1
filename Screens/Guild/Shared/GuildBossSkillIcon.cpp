#include "Screens/Guild/Shared/GuildBossSkillIcon.h"

#include "Screens/Guild/GuildHunt/GuildHuntAPI.h"
#include "Screens/Unit/Skill/BossSkillDescriptionWindow.h"
#include "Scripts/AssetCatalog/Loader/SkillIconLoader.h"

using namespace Engine;

COMPONENT(GuildBossSkillIcon)
FIELDS_IN(GuildBossSkillIcon, Component, _img_icon, _btn)

void GuildBossSkillIcon::Set(const MstSkill& skill) {
  SkillIconLoader().AttachIcon(_img_icon, skill);
  SetOnClickEvent({this, [skill] { BossSkillDescriptionWindow::Create(&skill); }});
}
void GuildBossSkillIcon::SetPassiveSkill() { Set(GuildHuntAPI::Inst()->MASTER_GUILD_BOSS_PASSIVE_SKILL); }
