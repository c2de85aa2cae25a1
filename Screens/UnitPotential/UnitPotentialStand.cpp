/*
 * Shows one step of a unit's potential as a stand with a gold or blue root, an icon, a lock and
 * effects. Init fills it from the step's record and has to come first, because it settles whether
 * the stand can be tapped, and ShowUnlocked uses that answer each time it sets the default effect.
 * PlayLevelUpEffect later takes a locked stand to its unlocked look.
 */
#include "Screens/UnitPotential/UnitPotentialStand.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstHotel.h"
#include "Scripts/Common/MasterData/MstUnitPotential.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/UIParticle.h"
#include "Scripts/Const/UnitPotentialConst.h"

using namespace Engine;

COMPONENT(UnitPotentialStand)
FIELDS_IN(UnitPotentialStand, Component, _button, _rootGold, _rootBlue, _rootLock, _rootNext, _defaultEffect,
          _imgSkillIcon, _iconList, _levelUpEffect)

static constexpr double GATHER_SECONDS = .8, BLOOM_SECONDS = 1.2;

static const MstSkill* InteriorSkillOf(int unitId) {
  auto& master = MasterData::Inst();
  auto* interior = master.MASTER_HOTEL_INTERIOR_SKILL_LIST.Find(&MstHotelInteriorSkill::unit_id, unitId);
  return interior ? master.MASTER_SKILL_LIST.Find(interior->skill_id) : nullptr;
}

void UnitPotentialStand::Init(int unitID, const MstUnitPotential& step, bool isUnlocked, Action<> onClick) {
  const bool isGold =
      UnitPotentialConst::GetStandType(step.potential_level) == UnitPotentialConst::StarType::Gold;
  _rootGold->SetActive(isGold);
  _rootBlue->SetActive(!isGold);
  // Must be read before the callback is moved away two lines below, and before ShowUnlocked, which
  // depends on it.
  _isOnField = bool(onClick);
  _button->SetEnabled(_isOnField);
  _button->OnlyOnClick(this, std::move(onClick));
  ShowIcon(unitID, step.icon_id);
  ShowUnlocked(isUnlocked);
}
void UnitPotentialStand::ShowIcon(int unitID, int iconID) {
  // Icon id 2 shows the third entry and hides the others. An id below 0 matches no entry, so the
  // skill's picture is shown instead, if the unit has such a skill.
  for (int i = 0; auto& icon : _iconList) icon->SetActive(i++ == iconID);
  auto* skill = iconID < 0 ? InteriorSkillOf(unitID) : nullptr;
  _imgSkillIcon->object()->SetActive(skill != nullptr);
  if (skill) Common::Inst()->AssetLoader->Skill.AttachIcon(_imgSkillIcon, *skill);
}
void UnitPotentialStand::ShowUnlocked(bool isUnlocked) {
  _rootLock->SetActive(!isUnlocked);
  _defaultEffect->SetActive(isUnlocked && _isOnField);
}
Task<> UnitPotentialStand::PlayLevelUpEffect() {
  _levelUpEffect->Play();
  // Unscaled time keeps the whole sequence at 2 seconds even when game time is slowed or paused.
  // The lock stays for the first 0.8, and the default effect waits for the end.
  co_await Seconds(GATHER_SECONDS, Clock::UNSCALED, token());
  SoundManager::Inst()->PlayCommonSE("se_potential_rank_up");
  _rootLock->SetActive(false);
  _levelUpEffect->Play();
  co_await Seconds(BLOOM_SECONDS, Clock::UNSCALED, token());
  ShowUnlocked(true);
}
