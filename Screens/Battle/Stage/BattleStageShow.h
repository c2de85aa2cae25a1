// The battle as a concert: builds the stage and its idols when somebody watches, and lets them follow what
// the battle tells. The head-up display stands before it and passes everything on.
#pragma once
#include "Screens/Battle/BattleShow.h"
#include "Screens/Battle/Stage/BattleAssetLoaders.h"

namespace Engine {
class Canvas;
}
class Battle3DManager;
class BattleSimulation;
class BattleSoundManager;
class BattleTeamFormation;
class BattleUnit2D;
class ExSkillCutInPlayer;

class BattleStageShow : public BattleShow {
 public:
  Engine::Ptr<Battle3DManager> Battle3D;
  Engine::Ptr<BattleSoundManager> Sound;
  Engine::Ptr<BattleAssetAdapter> Asset;
  Engine::Ptr<BattleTeamFormation> PlayerFormation, EnemyFormation;
  Engine::Ptr<ExSkillCutInPlayer> CutInPlayer;

  Engine::Task<> LoadForForeground(Engine::Ptr<BattleManager> battle, bool isRestore) override;
  void OnBoot() override;
  void OnOpen() override;
  void OnVictoryLap() override;
  bool IsEndLiveSong() const override;
  void OnPause(bool isPaused) override;
  void OnChangeSpeed() override;
  Engine::Task<> PlayResult(bool isWin) override;

  Engine::Ptr<Engine::SceneObject> BodyEffectRoot(const BattleUnit& unit) const;  // none without a figure

  enum class PlayEffectMode { NONE, SHORT, FULL, FULL_X2 };
  PlayEffectMode ModeOf(const ExSkillUnitAction& action) const;
  // The idol steps into the light and her cut-in plays. The display is away meanwhile.
  Engine::Task<> PlayExSkillEffect(const BattleUnit* unit, PlayEffectMode mode);

  void OnSkill(const BattleUnit& unit, StateEffectConst::TriggerEvent event) override;
  void OnDead(const BattleUnit& unit) override;
  void OnRevive(const BattleUnit& unit) override;
  void OnUpdateStageEffect() override;
  void OnFever(bool isFever) override;
  void PlaySE(int soundLabel) override;
  void PlayVoice(const BattleUnit& unit, UnitSerifConst::SerifType type) override;
  void OnDamage(const BattleUnit& from, const BattleUnit& to, const BattleHit& hit) override;
  void OnHeal(const BattleUnit& from, const BattleUnit& to, const BattleDamageStatus& damage) override;
  void OnEffectFlash(const BattleUnit& unit, HitEffectObjectType type) override;
  void OnEffectSound(const BattleUnit& unit, const BaseBasicEffect& effect) override;

 protected:
  void OnDestroy() override;
  virtual void PlayResultTransition(bool /*isWin*/) {}
  Engine::Ptr<BattleManager> _battle;
  Engine::Ptr<Engine::Canvas> _songEffects;  // where the song's timeline shows pictures over the stage

 private:
  void Build();
  Engine::Ptr<BattleUnit2D> Find2D(const BattleUnit& unit) const;
  Engine::Task<> MakeUnits();
  template <class F>
  void EachUnit(F f) const;
  std::map<int, std::shared_ptr<ExSkillOverlayCutInClip>> _cutIns;  // by unit id
  std::shared_ptr<const BattleSimulation> _shown;  // a closed battle's units stay as long as their figures
};
