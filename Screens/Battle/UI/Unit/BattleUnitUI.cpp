/*
 * Keeps a combatant's panel in step with the unit by polling it. Init binds the unit, builds the
 * portrait, gauges and effect pools, and hooks up the taps. After that OnUpdate moves the panel,
 * and OnLateUpdate copies gauges, chanting, death and effects into the view. The last shown states
 * are kept in flags, so that the animator and the sound react to changes and not to every frame.
 * Attack motions, messages and bullets are pushed in from outside through the public methods.
 */
#include "Screens/Battle/UI/Unit/BattleUnitUI.h"

#include "Libraries/Orrel/Utils/ColorSwitchUI.h"
#include "Screens/Battle/Action/BaseUnitAction.h"
#include "Screens/Battle/BattleManager.h"
#include "Screens/Battle/Popup/BattleMenuPopup.h"
#include "Screens/Battle/Stage/BattleSoundManager.h"
#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicEffect.h"
#include "Screens/Battle/StateEffect/StateEffect.h"
#include "Screens/Battle/StateEffect/StateEffectMaster.h"
#include "Screens/Battle/UI/BattleBulletUI.h"
#include "Screens/Battle/UI/BattleMenuUI.h"
#include "Screens/Battle/UI/BattleUIButton.h"
#include "Screens/Battle/UI/BattleUIManager.h"
#include "Screens/Battle/UI/StateEffectObjectPool.h"
#include "Screens/Battle/UI/Unit/AppealTypeUI.h"
#include "Screens/Battle/UI/Unit/BattleBuffUI.h"
#include "Screens/Battle/UI/Unit/BattleCcUI.h"
#include "Screens/Battle/UI/Unit/BattleEffectAttackUI.h"
#include "Screens/Battle/UI/Unit/BattleGaugeUI.h"
#include "Screens/Battle/UI/Unit/BattleSkillNameUI.h"
#include "Screens/Battle/UI/Unit/BattleUnitPictures.h"
#include "Screens/Battle/UI/Unit/BattleUnitSkillGaugeUI.h"
#include "Screens/Battle/UI/Unit/BattleUnitSkillTargetUI.h"
#include "Screens/Battle/Unit/BattleUnit.h"

using namespace Engine;
using StateEffectConst::TriggerEvent;
using UnitConst::SkillIndex;
using UnitConst::UnitCategory;

COMPONENT(BattleUnitUI)
FIELDS_IN(BattleUnitUI, Component, ShieldGaugeUI, HPGaugeUI, SPGaugeUI, BuffUI, CcUI, SkillNameUI,
          EffectAttackUI, DamageMarker, ForwardMarker, ExForwardMarker, EffectBackRoot, EffectRoot,
          EffExSkillActivate, _targetPriorityRankPositionHeight, _objPlayerDown, _objEnemyDown, _objIdol,
          _objFan, _imgIdolIllust, _imgFan, _imgFanUchiwa, _imgFanUchiwaIllust, _imgCampIcon, _imgFrame,
          _orgStateEffect, _rtfIdolHead, _rtfFanHead, _txtName, _txtDownMessage, _campColors,
          _fanDownMessages, _appealType, _skillGauges, _skillTarget, _colorSwitchUI, _button, _animator,
          _canvasGroup)

constexpr float BOSS_SCALE = 1.1f;
constexpr int LOWEST_RANK = 5;

// False before Init and while the manager has no battle, which keeps updates and taps idle until
// there is something to read.
bool BattleUnitUI::HasBattle() const { return _battleUi && _battleUi->Battle(); }

// ---------------------------------------------------------------- building
void BattleUnitUI::Init(Ptr<BattleUIManager> battleUi, const BattleUnit& unit) {
  _battleUi = battleUi;
  _unit = &unit;
  _isPlayer = unit.Status.Team == UnitConst::TeamType::PLAYER;
  // Turns the sign in place, so Init is to run once for a panel. With a step of 20 the player's
  // panels move by -20 for each rank and the rivals' by +20.
  if (_isPlayer) _targetPriorityRankPositionHeight = -_targetPriorityRankPositionHeight;
  InitPortrait();
  InitGauges();
  InitSkillGauges();
  InitEffectPools();
  BuffUI->Init();
  _button->OnlyOnClick(this, &BattleUnitUI::OnClick);
  BuffUI->OnClickItem.Add(this, [this](Ptr<BattleBuffUIBuffIconItem> item) {
    auto popup = _battleUi->BattleMenuUI->BattleMenuPopup;
    // Where the menu does not take the tap, a tap on an icon counts as one on the panel, so the
    // icons do not block the ex-skill order.
    popup->CanUiControl() ? popup->OnButtonBuff(item, *this) : OnClick();
  });
}

void BattleUnitUI::InitPortrait() {
  auto& status = _unit->Status;
  // An enemy that is no idol still gets the idol layout; the fan layout is for non-idols that are
  // not enemies.
  const bool isSupporter = status.UnitCategory != UnitCategory::IDOL && !status.Data.IsEnemy;
  // The remainder keeps the index in range: camp 5 with four colors takes color 1. The list must
  // hold at least one color.
  const Color camp = _campColors.at(size_t(status.Camp) % _campColors.size());
  _txtName->text = status.Data.Name;
  _imgFrame->color = _imgFanUchiwa->color = camp;
  _imgCampIcon->sprite = BattleUnitPictures::CampIcon(*_unit);
  _appealType->SetValue(status.AttackType);
  _objIdol->SetActive(!isSupporter);
  _objFan->SetActive(isSupporter);
  (isSupporter ? _imgFanUchiwaIllust : _imgIdolIllust)->address = BattleUnitPictures::Icon(*_unit);
  CcUI->Init(isSupporter ? _rtfFanHead : _rtfIdolHead);
  // Not waited for: the rest of the panel is set up while the icon is still loading.
  if (isSupporter) LoadFanIcon().Forget();
  if (status.Data.IsBoss) _imgIdolIllust->element()->scale = {BOSS_SCALE, BOSS_SCALE};
}
Task<> BattleUnitUI::LoadFanIcon() {
  _imgFan->sprite =
      co_await _battleUi->Asset->IconLoader.GetFanAssetAsync(_unit->Status.Data.FanIconId).With(token());
}

// A fan's gauge fills up once at the start.
void BattleUnitUI::InitGauges() {
  auto& status = _unit->Status;
  const bool isIdol = status.UnitCategory == UnitCategory::IDOL;
  const double hp = double(status.Hp()), maxHp = double(status.MaxHp.Value());
  // At 1000 of 1000 HP a non-idol starts at 1000 - 1000 = 0, and the first UpdateGauges then sets
  // 1000, which makes the gauge fill.
  HPGaugeUI->Init(isIdol ? hp : maxHp - hp, maxHp);
  HPGaugeUI->object()->SetActive(isIdol || !status.IsImmortal);
  SPGaugeUI->Init(status.Sp(), status.MaxSp);
  ShieldGaugeUI->Init(0, maxHp);
  // Hidden until UpdateGauges finds a shield above 0.
  ShieldGaugeUI->object()->SetActive(false);
}

void BattleUnitUI::InitSkillGauges() {
  constexpr size_t SKILL_2_PLACE = 2;
  // The gauges take the entries 2, 3, 4 in turn, so their order in _skillGauges decides which
  // skill each one shows.
  for (size_t place = SKILL_2_PLACE; auto& gauge : _skillGauges) {
    auto& skill = _unit->Status.SkillStatusDic.at(place++);
    gauge->Init(skill);
    gauge->object()->SetActive(skill.IsValid && skill.SkillMode != UnitConst::SkillMode::PASSIVE);
  }
}

void BattleUnitUI::InitEffectPools() {
  auto& config = _unit->Battle.Config;
  // The pools are made here and are not among the component's listed fields, so nothing may use
  // them before Init.
  ObjectPool = object()->Add<StateEffectObjectPool>();
  ObjectPool->IsOffHitEffect = BattleMenuUI::IsOffHitEffect();
  ObjectPool->Init(*_unit, config.StateEffectObject);
  ObjectPool->AttachBuffPool(EffectRoot, _battleUi->BodyEffectRoot(*_unit));
  OneShotObjectPool = object()->Add<StateEffectOneShotObjectPool>();
  OneShotObjectPool->Init(*_unit, config.StateEffectOneShotObject, EffectRoot, EffectBackRoot);
}

void BattleUnitUI::LoadForForeground(bool isRestore) {
  if (!isRestore) return;
  // Init with the real HP, also for a fan, so the opening fill-up is not prepared again.
  HPGaugeUI->Init(double(_unit->Status.Hp()), double(_unit->Status.MaxHp.Value()));
  _isSPFull = _unit->Status.IsSPFull && !_unit->Status.IsDead();  // it has sounded before
  // Has to be set here: with _isSPFull already up to date, UpdateState sees no change and would
  // leave the animator as it is.
  _animator->SetBool("SP_MAX", _isSPFull);
  OnEffectsChanged();
  Clean();
}

void BattleUnitUI::OnClick() {
  if (!HasBattle()) return;
  auto popup = _battleUi->BattleMenuUI->BattleMenuPopup;
  // The menu has the first claim on a tap, for units of both sides. Otherwise only a player's unit
  // reacts, and only while the UI is not locked.
  if (popup->CanUiControl())
    popup->OnButtonUnitUI(this);
  else if (_isPlayer && !_battleUi->IsUiLocked())
    _battleUi->Battle()->ReserveExSkill(*_unit);
}

// ---------------------------------------------------------------- what happens to it
void BattleUnitUI::PlayAttackMotion(TriggerEvent triggerEvent) {
  const auto index = SkillIndex(StateEffectConst::GetActionCodeFromTriggerEvent(triggerEvent));
  if (index == SkillIndex::NORMAL_ATTACK) {
    // A normal attack is not animated within 0.3 of a skill's motion, so it cannot cut that motion
    // short. It does not start this pause itself.
    if (_attackMotionCoolTime <= 0) _animator->Play("ACTION_ATTACK");
    return;
  }
  auto* skill = _unit->Status.GetSkillData(index);
  SkillNameUI->Set(index, skill ? skill->Name : "");
  EffectAttackUI->Show(_unit->Status.Team, index);
  _animator->Play(index == SkillIndex::EX_SKILL ? "ACTION_ATTACK_EX_SKILL" : "ACTION_ATTACK_SKILL");
  _attackMotionCoolTime = ATTACK_MOTION_COOLTIME;
}
void BattleUnitUI::PlayDamageMotion() { _animator->SetTrigger("DAMAGE"); }

void BattleUnitUI::ShowStateEffect(const StateEffectTemplateSettings& shown) {
  // The message has no skill of its own and borrows the index of skill 2 for the plate. A template
  // may bring a message, a picture, both or neither.
  if (!shown.Message.empty()) SkillNameUI->Set(SkillIndex::SKILL_2, shown.Message);
  if (shown.TemplatePath.empty()) return;
  auto effect = _orgStateEffect->object()->Clone(EffectRoot);
  auto image = effect->Get<Image>();
  image->address = shown.TemplatePath;
  image->SetNativeSize();
  const float scale = shown.UseBuffScale ? _unit->Status.EffectScale : 1;
  // A life time of 0 or less becomes 1, which also keeps the division below valid.
  const float lifeTime = shown.LifeTime > 0 ? shown.LifeTime : 1;
  image->element()->position = {shown.Offset.x, shown.Offset.y};
  image->element()->scale = {shown.Scale.x * scale, shown.Scale.y * scale};
  // Fits the animation to the life time: at 2 the speed is 0.5, so a clip of length 1 ends just as
  // the clone is destroyed.
  effect->Get<Animator>()->speed = 1 / lifeTime;
  // Switched on last, when picture, place, scale and speed are all set.
  effect->SetActive(true);
  effect->Destroy(lifeTime);
}

void BattleUnitUI::AddBullet(Ptr<BattleBulletUI> bullet) {
  // Bullets that are gone leave empty pointers behind; dropping them at each shot keeps the list
  // from growing through the battle.
  std::erase_if(_bulletList, [](auto& arrived) { return !arrived; });
  _bulletList.push_back(bullet);
}
void BattleUnitUI::Clean() {
  // The list is emptied before the loop, so a bullet that calls back into the panel while it is
  // cleaned cannot disturb the walk.
  for (auto& bullet : std::exchange(_bulletList, {}))
    if (bullet) bullet->Clean();
}

void BattleUnitUI::ShowSkillTarget(const BattleUnit& fireUnit) {
  _skillTarget->SetSkillName(fireUnit.Status.Data.ExSkill.Name);
  _skillTarget->SetSkillColor(_campColors.at(size_t(fireUnit.Status.Camp) % _campColors.size()));
  _skillTarget->object()->SetActive(true);
}
void BattleUnitUI::HideSkillTarget() { _skillTarget->object()->SetActive(false); }

void BattleUnitUI::SetDisplayBuffUi(bool isOn) { BuffUI->object()->SetActive(isOn); }
void BattleUnitUI::SetDisplayEffectAndCc(bool isOn) {
  // Fades instead of deactivating, so the objects stay active while unseen; true becomes alpha 1
  // and false 0.
  for (auto& shown : {EffectRoot, CcUI->object()}) shown->Get<CanvasGroup>()->alpha = isOn;
}

// ---------------------------------------------------------------- following the unit
void BattleUnitUI::OnUpdate() {
  if (!HasBattle()) return;
  if (_attackMotionCoolTime > 0) _attackMotionCoolTime -= World::current->delta;
  MoveToRank();
}
// Units that draw more attention stand nearer to the other side. Upwards they glide, downwards they jump.
void BattleUnitUI::MoveToRank() {
  constexpr float NEAR = .1f, FRAMES = 5;
  const int rank = _unit->Status.TargetPriorityRank;
  // A rank outside 1 to 5 leaves the panel where it is, even when the unit has fallen.
  if (rank < 1 || rank > LOWEST_RANK) return;
  // With a step of 20, rank 2 stands at 20 * (5 - 2) = 60 and rank 5 at 0. A fallen unit goes back
  // to 0 as well.
  const float target =
      _unit->Status.IsAlive() ? _targetPriorityRankPositionHeight * float(LOWEST_RANK - rank) : 0;
  float& y = Get<Element>()->position.y;
  // Covers a fifth of the way each frame: from 0 towards 60 it goes to 12, then 21.6. Once no more
  // than 0.1 is left, or the target lies below, it lands on the target at once.
  y = target - y > NEAR ? y + (target - y) / FRAMES : target;
}

void BattleUnitUI::OnLateUpdate() {
  if (!HasBattle()) return;
  UpdateGauges();
  UpdateSkillGauges();
  UpdateState();
  UpdateEffectIcons();
}

void BattleUnitUI::UpdateGauges() {
  auto& status = _unit->Status;
  const double maxHp = double(status.MaxHp.Value()),
               shield = double(_unit->StateEffect.Shield.LastTotalShieldHp);
  // Cleans the gauge once, as the shield runs out. This must come before the next line, which
  // hides the gauge and so ends the condition.
  if (shield <= 0 && ShieldGaugeUI->object()->active()) ShieldGaugeUI->Clean(false);
  ShieldGaugeUI->object()->SetActive(shield > 0);
  if (shield > 0) ShieldGaugeUI->Set(shield, maxHp);
  HPGaugeUI->Set(double(status.Hp()), maxHp);
  HPGaugeUI->SetDisplayEffectGauge(_unit->StateEffect.IsNoDamage());
  SPGaugeUI->Set(status.Sp(), status.MaxSp);
}

void BattleUnitUI::UpdateSkillGauges() {
  auto* action = _unit->ChantingAction();
  // The gauges compare this pointer with their own status, so null marks none of them as chanting.
  auto* chanted = action && action->ChantingStatus.IsEnabled ? &action->SkillStatus : nullptr;
  for (auto& gauge : _skillGauges) gauge->Refresh(chanted);
}

void BattleUnitUI::UpdateState() {
  auto& status = _unit->Status;
  // Comes first because the SP state below reads _isDead: a fallen unit never counts as full.
  if (status.IsDead() != _isDead) SetDead(status.IsDead());
  auto* action = _unit->ChantingAction();
  const bool isChanting = action && action->ChantingStatus.IsEnabled, isSPFull = status.IsSPFull && !_isDead;
  // The exchange stores the new state and hands back the old one, so the animator is called on a
  // change only.
  if (std::exchange(_isChanting, isChanting) != isChanting) _animator->SetBool("CHANTING", isChanting);
  if (std::exchange(_isSPFull, isSPFull) == isSPFull) return;
  _animator->SetBool("SP_MAX", isSPFull);
  // Reached only when the state has changed, so the sound plays once for each filling, and for the
  // player's side alone.
  if (isSPFull && _isPlayer) _battleUi->Sound->PlaySE(BattleSoundManager::SoundLabel::SE_FULL_SP);
}
// Also called with false when the unit is revived. A message is drawn anew at each fall of a
// non-idol, so _fanDownMessages must not be empty.
void BattleUnitUI::SetDead(bool isDead) {
  _isDead = isDead;
  _colorSwitchUI->SetIsOn(isDead);
  const bool isIdol = _unit->Status.UnitCategory == UnitCategory::IDOL;
  (isIdol ? _objPlayerDown : _objEnemyDown)->SetActive(isDead);
  if (isDead && !isIdol)
    _txtDownMessage->text =
        _fanDownMessages.at(size_t(Random::Shared().Range(0, int(_fanDownMessages.size()))));
}

// The icons follow the unit's effects themselves, so that they are right after a skip or the background, too.
void BattleUnitUI::UpdateEffectIcons() {
  // Ended effects are looked for every frame, without waiting for OnEffectsChanged, and lose their
  // icon before new ones gain theirs.
  std::erase_if(_shownEffects, [this](auto* effect) {
    if (!effect->IsActive) ShowEffectIcon(*effect, false);
    return !effect->IsActive;
  });
  // The costlier search for new effects runs only after a change was reported. The flag starts out
  // true, so effects that are active from the start are found as well.
  if (!std::exchange(_areEffectsChanged, false)) return;
  for (auto* stateEffect : _unit->StateEffect.ActiveStateEffects())
    for (auto* effect : stateEffect->BasicEffectList) {
      // An effect that is already listed is passed over; otherwise its stack would be raised twice
      // and lowered once.
      if (!effect->IsActive || std::ranges::count(_shownEffects, effect)) continue;
      _shownEffects.push_back(effect);
      ShowEffectIcon(*effect, true);
    }
}
void BattleUnitUI::ShowEffectIcon(const BaseBasicEffect& effect, bool isOn) {
  // An effect of a known CC type is counted in CcUI and can have a buff icon besides; the two do
  // not exclude each other.
  if (auto type = BattleCcUI::TypeOf(effect.Settings->BefID()))
    isOn ? CcUI->UpStack(*type) : CcUI->DownStack(*type);
  // IsShowingIcon is asked only on the way up, so BuffUI must put up with a DownStack for an
  // effect it never got.
  if (!isOn)
    BuffUI->DownStack(effect);
  else if (effect.IsShowingIcon())
    BuffUI->UpStack(effect);
}
