// The head-up display over a live. It builds the views for one battle and passes on what the battle tells;
// nothing here changes the battle but the player's orders.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Battle/Stage/BattleStageShow.h"

class BaseDeckUI;
class BattleBossUI;
class BattleBulletUI;
class BattleDamageTextPoolManager;
class BattleMenuUI;
class BattlePvPUI;
class BattleReadyPopup;
class BattleTimeUI;
class BattleTutorialUI;
class BattleUnitUI;
class BattleVictoryLapUI;
class ExSkillPresentation;
class LoseTransitionView;
class SimpleFade;
class UiActivityController;
class WinTransitionView;

// LoadForForeground, OnOpen, OnVictoryLap, PlayResult, OnFever, OnDamage, OnHeal and OnEffectFlash
// also call the base class's version, and that call must stay when they are changed. The other
// overrides replace it.
class BattleUIManager : public BattleStageShow {
 public:
  HAS_FIELDS
  static Engine::Ptr<BattleUIManager> Make(Engine::Ptr<Engine::SceneObject> parent);

  // The leading :: is needed where a member bears the name of its own class, as the bare name
  // would mean the member inside this class. The views from here to UiFade are also listed by name
  // in FIELDS_IN, so a renamed member has to change there too.
  Engine::Ptr<::BattleTimeUI> BattleTimeUI;
  Engine::Ptr<::BattleMenuUI> BattleMenuUI;
  Engine::Ptr<BaseDeckUI> PlayerDeckUI, EnemyDeckUI;
  Engine::Ptr<UiActivityController> UiActivity;
  Engine::Ptr<BattleDamageTextPoolManager> DamageTextPool;
  Engine::Ptr<::BattleVictoryLapUI> BattleVictoryLapUI;
  Engine::Ptr<::BattleReadyPopup> BattleReadyPopup;
  Engine::Ptr<::WinTransitionView> WinTransitionView;
  Engine::Ptr<::LoseTransitionView> LoseTransitionView;
  Engine::Ptr<Engine::SceneObject> RtfBulletPool, MaskLED;
  Engine::Ptr<BattlePvPUI> PvPUI;
  Engine::Ptr<BattleBossUI> BossUI;
  Engine::Ptr<SimpleFade> UiFade;
  // Created by Init and therefore absent from FIELDS_IN; test it before use.
  Engine::Ptr<BattleTutorialUI> TutorialUI;  // only in the first tutorial

  // Callers have to test the result, as the victory lap view does on a tap.
  Engine::Ptr<BattleManager> Battle() const { return _battle; }  // none once it is closed
  Engine::Ptr<BattleUnitUI> Find(const BattleUnit& unit) const;  // none for a unit without a panel
  std::vector<Engine::Ptr<BattleUnitUI>> UnitUiList() const;
  Engine::Vector2 DeckUICenter() const;
  Engine::Vector2 WorldToUiPoint(Engine::Ptr<Engine::Element> uiRoot, Engine::Vector3 pos) const;
  // The lock has no flag of its own: whether the lock object is active is the state, so the two
  // cannot disagree.
  bool IsUiLocked() const { return _objUiLock->active(); }
  void SetUiLocked(bool isLocked) { _objUiLock->SetActive(isLocked); }
  void SetDisplayBuffUi(bool isOn);
  void ShowFooter(bool isShown);  // at once; only a battle that may go to the background has it
  void PlayAnimation(std::string_view state) { _animator->Play(state); }

  // --- The course of the live
  Engine::Task<> LoadForForeground(Engine::Ptr<BattleManager> battle, bool isRestore) override;
  void OnOpen() override;
  void OnReady() override { OnOpenUI(); }
  void OnBattleStart() override;
  void OnFinishLine(bool isWin) override;
  void OnClose() override { OnCloseUI("CLOSE"); }
  void OnVictoryLap() override;
  Engine::Task<> PlayResult(bool isWin) override;

  // --- What the battle tells
  void PlayExSkill(ExSkillUnitAction& action, std::function<void()> onEnd) override;
  void OnAttackMotion(const BattleUnit& unit, StateEffectConst::TriggerEvent event) override;
  void OnSkillAbort(const BattleUnit& unit) override;
  void OnClean(const BattleUnit& unit) override;
  void OnFever(bool isFever) override;
  void OnDamage(const BattleUnit& from, const BattleUnit& to, const BattleHit& hit) override;
  void OnHeal(const BattleUnit& from, const BattleUnit& to, const BattleDamageStatus& damage) override;
  void OnEffectIcon(const BattleUnit& unit, const BaseBasicEffect& effect, bool isOn) override;
  void OnCc(const BattleUnit& unit, int befId, bool isOn) override;
  void OnStateEffect(const BattleUnit& from, const BattleUnit& to,
                     const StateEffectTemplateSettings& shown) override;
  void OnEffectFlash(const BattleUnit& unit, HitEffectObjectType type) override;
  // The returned number is what AbortBullet takes; 0 means that no bullet was made.
  int FireBullet(const BattleUnit& from, const BattleUnit& to, const std::string& path,
                 float duration) override;
  void AbortBullet(int bullet) override;

 private:
  void Init();
  void InitFieldType();
  Engine::Task<> PreloadEffects();
  bool IsArena() const;
  void OnOpenUI();
  // The state names the animation to play, "CLOSE" or "VICTORY_LAP".
  void OnCloseUI(std::string_view state);
  void PlayResultTransition(bool isWin) override;
  // An empty damage stands for an action without one, such as a heal.
  void Log(const BattleUnit& from, const BattleUnit& to, UnitConst::ActionCode action,
           std::optional<int64_t> damage);

  Engine::Ptr<Engine::Animator> _animator;
  Engine::Ptr<Engine::SceneObject> _objUiLock;
  Engine::Ptr<ExSkillPresentation> _exSkill;
  std::vector<Engine::Picture> _effectPictures;  // held, so that none is painted in mid-battle
  // Keyed by the number FireBullet returned. A bullet may end before its entry is removed, so the
  // pointer has to be tested as well.
  std::map<int, Engine::Ptr<BattleBulletUI>> _bullets;
  // The last number given out; it only rises.
  int _lastBullet = 0;
  // Set by the first load, so that a later return to the foreground keeps the views it has.
  bool _isInited = false;
};
