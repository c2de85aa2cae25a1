/*
 * Shows a weapon core's job, level and skills, with a button that opens its full status. Set fills
 * everything, leaving the icons to SetSkills, while LevelUpEffect builds a separate animation for
 * the job picture.
 */
#include "Screens/Legion/LegionWeapon/LegionWeaponDetailView.h"

#include "Screens/Legion/LegionWeapon/LegionWeaponSkillInfoPopupWindow.h"
#include "Screens/Unit/Status/UnitStatusDetailWindow.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstLegionWeapon.h"
#include "Scripts/Common/MasterData/MstSkill.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/UserLegionWeapon.h"

using namespace Engine;

FIELDS_IN(LegionWeaponDetailView, Component, _imageJobIcon, _textLevel, _textJobName, _skillIconList,
          _buttonStatusDetail, _objEffect)

void LegionWeaponDetailView::Set(const UserLegionWeaponCore& core, const MstLegionWeaponCore& master) {
  // A job that isn't in the master data gets an empty name.
  auto* job = MasterData::Inst().MASTER_UNIT_JOB_DICT.Find(int(core.job_id));
  _textJobName->text = job ? job->name : "";
  _textLevel->text = std::to_string(core.level);
  ImageAttach::Load(_imageJobIcon, ImageAttach::Hide::COLOR, Format(JOB_IMAGE_PATH, int(core.job_id)));
  // The core is captured by value, so the button doesn't depend on the caller's record.
  _buttonStatusDetail->OnlyOnClick(this, [core] { ShowWindow<UnitStatusDetailWindow>(core.GetStatus()); });
  SetSkills(core, master);
}
void LegionWeaponDetailView::SetSkills(const UserLegionWeaponCore& core, const MstLegionWeaponCore& master) {
  std::vector<LegionWeaponSkill> skills;
  // Slots count from 1 in the order of the master's skill ids, so the third id asks for the unlock
  // state of slot 3.
  for (int slot = 1; int id : master.SkillIDList()) {
    skills.push_back({MasterData::Inst().MASTER_SKILL_LIST.Find(id), core.GetSkillUnlockLevel(slot),
                      core.isSkillUnlocked(slot)});
    ++slot;
  }
  // All skills are gathered first because each tap hands the popup the whole list and the index to
  // start from.
  for (size_t i = 0; i < skills.size(); ++i)
    _skillIconList[i]->SetSkill(
        skills[i], {this, [skills, i] { ShowWindow<LegionWeaponSkillInfoPopupWindow>(skills, i); }});
}
Tween LegionWeaponDetailView::LevelUpEffect() {
  constexpr float SWELL = 1.3f, TIME = .9f;
  auto settle = [picture = _imageJobIcon->element()](float scale) { picture->scale = {scale, scale}; };
  // The picture jumps to 1.3 times its size and shrinks to 1 within 0.9 seconds; OUT_BACK takes it
  // slightly below 1 before it settles.
  return Animate(this, SWELL, 1.f, TIME, settle).SetEase(Ease::OUT_BACK).OnStart([this] {
    _objEffect->SetActive(true);
    SoundManager::Inst()->PlayCommonSE("se_sys_gauge_up");
  });
}
