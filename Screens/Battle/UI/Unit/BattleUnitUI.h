// The panel of one combatant: portrait, HP, SP and shield, its effects, and how it acts and falls. It reads
// the unit and never changes it. A tap orders the ex-skill, or in the pause opens the unit's details.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Battle/StateEffect/StateEffectConst.h"

// Declared by name only, since the header merely points or refers to them; the .cpp includes their
// definitions.
class AppealTypeUI;
class BaseBasicEffect;
class BattleBuffUI;
class BattleBulletUI;
class BattleCcUI;
class BattleEffectAttackUI;
class BattleGaugeUI;
class BattleSkillNameUI;
class BattleUIButton;
class BattleUIManager;
class BattleUnit;
class BattleUnitSkillGaugeUI;
class BattleUnitSkillTargetUI;
class ColorSwitchUI;
class StateEffectObjectPool;
class StateEffectOneShotObjectPool;
struct StateEffectTemplateSettings;

class BattleUnitUI : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr float ATTACK_MOTION_COOLTIME = 0.3f;

  // Comes before everything else. The unit is borrowed and must outlive the panel.
  void Init(Engine::Ptr<BattleUIManager> battleUi, const BattleUnit& unit);
  // Does nothing without isRestore. With it, the view jumps to the unit's present state and drops
  // bullets in flight; it needs a panel that has been through Init.
  void LoadForForeground(bool isRestore);
  // Valid only after Init, as it follows the pointer unchecked.
  const BattleUnit& Unit() const { return *_unit; }
  bool IsPlayer() const { return _isPlayer; }

  void PlayAttackMotion(StateEffectConst::TriggerEvent triggerEvent);
  void PlayDamageMotion();
  void ShowStateEffect(const StateEffectTemplateSettings& shown);
  // Only raises a flag; the search waits for the next OnLateUpdate, so several calls in one frame
  // cost one search.
  void OnEffectsChanged() { _areEffectsChanged = true; }
  void AddBullet(Engine::Ptr<BattleBulletUI> bullet);
  void Clean();  // what it has fired never arrives

  void SetDisplayBuffUi(bool isOn);
  void SetDisplayEffectAndCc(bool isOn);
  void SetExSkillActive(bool isOn) { EffExSkillActivate->SetActive(isOn); }
  // Stays up until HideSkillTarget; a second call replaces name and color.
  void ShowSkillTarget(const BattleUnit& fireUnit);  // the ex-skill of that unit is aimed at this one
  void HideSkillTarget();
  void SetAlpha(float alpha) { _canvasGroup->alpha = alpha; }

  Engine::Ptr<BattleGaugeUI> ShieldGaugeUI, HPGaugeUI, SPGaugeUI;
  Engine::Ptr<BattleBuffUI> BuffUI;
  Engine::Ptr<BattleCcUI> CcUI;
  Engine::Ptr<BattleSkillNameUI> SkillNameUI;
  Engine::Ptr<BattleEffectAttackUI> EffectAttackUI;
  Engine::Ptr<Engine::Element> DamageMarker, ForwardMarker, ExForwardMarker;
  Engine::Ptr<Engine::SceneObject> EffectBackRoot, EffectRoot, EffExSkillActivate;
  // Both pools are created by Init.
  Engine::Ptr<StateEffectObjectPool> ObjectPool;
  Engine::Ptr<StateEffectOneShotObjectPool> OneShotObjectPool;

 protected:
  void OnUpdate() override;
  void OnLateUpdate() override;

 private:
  bool HasBattle() const;
  void InitPortrait();
  Engine::Task<> LoadFanIcon();
  void InitGauges();
  void InitSkillGauges();
  void InitEffectPools();
  void OnClick();
  void MoveToRank();
  void UpdateGauges();
  void UpdateSkillGauges();
  void UpdateState();
  void UpdateEffectIcons();
  void ShowEffectIcon(const BaseBasicEffect& effect, bool isOn);
  void SetDead(bool isDead);

  // Height of one rank. Init makes it negative for the player's side, so the sign tells which way
  // the panel moves.
  float _targetPriorityRankPositionHeight = 20;
  Engine::Ptr<Engine::SceneObject> _objPlayerDown, _objEnemyDown, _objIdol, _objFan;
  // _orgStateEffect is the pattern that ShowStateEffect clones for each picture.
  Engine::Ptr<Engine::Image> _imgIdolIllust, _imgFan, _imgFanUchiwa, _imgFanUchiwaIllust, _imgCampIcon,
      _imgFrame, _orgStateEffect;
  // CcUI is tied to one of these in Init, according to the layout in use.
  Engine::Ptr<Engine::Element> _rtfIdolHead, _rtfFanHead;
  Engine::Ptr<Engine::Label> _txtName, _txtDownMessage;
  // Looked up by camp, wrapped around at the end of the list, for this unit as well as for one
  // that aims at it.
  std::vector<Engine::Color> _campColors;
  std::vector<std::string> _fanDownMessages;
  Engine::Ptr<AppealTypeUI> _appealType;
  std::vector<Engine::Ptr<BattleUnitSkillGaugeUI>> _skillGauges;  // of skills 2 to 4
  Engine::Ptr<BattleUnitSkillTargetUI> _skillTarget;
  Engine::Ptr<ColorSwitchUI> _colorSwitchUI;
  Engine::Ptr<BattleUIButton> _button;
  Engine::Ptr<Engine::Animator> _animator;
  Engine::Ptr<Engine::CanvasGroup> _canvasGroup;

  Engine::Ptr<BattleUIManager> _battleUi;
  const BattleUnit* _unit = nullptr;
  // Each entry stands for icons that were raised once and still have to be lowered once.
  std::vector<const BaseBasicEffect*> _shownEffects;  // they live as long as the battle
  // May hold empty pointers of bullets that are gone, so check before use.
  std::vector<Engine::Ptr<BattleBulletUI>> _bulletList;
  // Time left in which normal attacks are not animated; OnUpdate runs it down.
  float _attackMotionCoolTime = 0;
  // What the view showed last, for telling changes apart, except _isPlayer, which Init fixes.
  bool _isPlayer = false, _isDead = false, _isSPFull = false, _isChanting = false, _areEffectsChanged = true;
};
