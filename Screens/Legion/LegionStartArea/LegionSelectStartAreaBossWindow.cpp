/*
 * Fills a window that introduces one boss. Title and background depend on whether it is the final
 * boss, name and text come from its record, and the illustration, camp and skills are found
 * through boss_id, which serves as a unit id. Init ends with ShowSkills, which gives the icons of
 * a fixed list to the skills in turn and opens a description on a tap.
 */
#include "Screens/Legion/LegionStartArea/LegionSelectStartAreaBossWindow.h"

#include "Screens/Unit/Skill/BossSkillDescriptionWindow.h"
#include "Screens/Unit/Skill/SkillIcon.h"
#include "Scripts/AssetCatalog/Loader/UnitIllustLoader.h"
#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstLegionBoss.h"
#include "Scripts/Common/MasterData/MstSkill.h"
#include "Scripts/Common/MasterData/MstUnit.h"

using namespace Engine;

FIELDS_IN(LegionSelectStartAreaBossWindow, VantorWindow, _textTitle, _textBossName, _textBossDescription,
          _imageBoss, _imageBossBG, _imageBossCamp, _skillIconList)
COMPONENT(LegionSelectStartAreaBossWindow)

void LegionSelectStartAreaBossWindow::Init(const MstLegionBoss& boss, bool isFinalBoss) {
  using namespace ConstLegion;
  const auto type = isFinalBoss ? BattleType::FINAL_BOSS : BattleType::GATE_BOSS;
  _textTitle->text = BossStagePanelTitle.GetOrDefault(type, "");
  _textBossName->text = boss.name;
  _textBossDescription->text = boss.description;
  if (auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(boss.boss_id))
    _imageBossCamp->sprite = Common::Inst()->AssetCache->Camp.GetSpriteCircle(unit->camp_id);
  // If no unit is found, the lookup above sets no sprite, and an image that has none is hidden.
  _imageBossCamp->object()->SetActive(bool(_imageBossCamp->sprite));
  ImageAttach::Load(_imageBoss, ImageAttach::Hide::COLOR,
                    Format(UnitIllustLoader::ILLUST_PATH, boss.boss_id));
  ImageAttach::Load(_imageBossBG, ImageAttach::Hide::COLOR, BossBgPath.GetOrDefault(type, ""));
  ShowSkills(boss.boss_id);
}
void LegionSelectStartAreaBossWindow::ShowSkills(int unitId) {
  auto icon = _skillIconList.begin();
  for (auto& skill : MasterData::Inst().MASTER_SKILL_LIST.All(&MstSkill::unit_id, unitId)) {
    // With four icons, the numbers 1 to 4 pass and 0 or 5 is left out. The iterator moves on only
    // for a skill that is shown, so skills 1 and 3 take the first two icons without a gap.
    if (skill.number < 1 || skill.number > std::ssize(_skillIconList) || icon == _skillIconList.end())
      continue;
    (*icon)->object()->SetActive(true);
    (*icon)->InitShowOnlySkillIcon(skill);
    (*icon++)->OnClick().Add(this, [shown = &skill] { BossSkillDescriptionWindow::Create(shown); });
  }
}
