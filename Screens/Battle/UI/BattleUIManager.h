// The head-up display over the live of a running battle: panels of all units, the clock, the menu, numbers
// and banners.
#pragma once
#include "Screens/Battle/Stage/BattleStageShow.h"

class BattleBossFeverUI;
class BattleDamageTextPoolManager;
class BattleLogUI;
class BattleMenuUI;
class BattleTutorialUI;
class BattleUnitUI;

class BattleUIManager : public BattleStageShow {
 public:
  static Engine::Ptr<BattleUIManager> Make(Engine::Ptr<Engine::SceneObject> parent);

  Engine::Task<> LoadForForeground(Engine::Ptr<BattleManager> battle, bool isRestore) override;
  void OnOpen() override;
  void OnReady() override;
  void OnFinishLine(bool isWin) override;
  void OnClose() override;
  void OnVictoryLap() override;
  Engine::Task<> PlayResult(bool isWin) override;

  void PlayExSkill(ExSkillUnitAction& action, std::function<void()> onEnd) override;
  void OnSkill(const BattleUnit& unit, StateEffectConst::TriggerEvent event) override;
  void OnAttackMotion(const BattleUnit& unit, StateEffectConst::TriggerEvent event) override;
  void OnSkillAbort(const BattleUnit& unit) override;
  void OnFever(bool isFever) override;
  void OnDamage(const BattleUnit& from, const BattleUnit& to, const BattleDamageStatus& damage) override;
  void OnHeal(const BattleUnit& from, const BattleUnit& to, const BattleDamageStatus& damage) override;
  void OnEffectIcon(const BattleUnit& unit, const BaseBasicEffect& effect, bool isOn) override;
  void OnStateEffect(const BattleUnit& from, const BattleUnit& to,
                     const StateEffectTemplateSettings& shown) override;
  void OnEffectFlash(const BattleUnit& unit, HitEffectObjectType type) override;
  void OnCc(const BattleUnit& unit, int befId, bool isOn) override;
  int FireBullet(const BattleUnit& from, const BattleUnit& to, const std::string& path,
                 float duration) override;
  void AbortBullet(int bullet) override;

  void IsDisplayBuffUi(bool isOn);
  Engine::Ptr<Engine::SceneObject> Hud() const { return _hud; }
  Engine::Ptr<BattleMenuUI> Menu() const { return _menu; }
  Engine::Ptr<BattleLogUI> Log() const { return _log; }
  Engine::Ptr<Engine::Element> TimeUI() const { return _time->element(); }
  BattleUnitUI* Find(const BattleUnit& unit) const;

 protected:
  void OnUpdate() override;

 private:
  void Build();
  void Log(const BattleUnit& from, const BattleUnit& to, int64_t damage);
  Engine::Task<> Explain(std::string tutorialProcess);
  void Banner(std::string text, Engine::Color color, float seconds);
  Engine::Task<> ExSkill(const BattleUnit* unit, PlayEffectMode mode, std::function<void()> onEnd);
  Engine::Task<> Announce(std::string name, std::string skill, bool isPlayer);

  Engine::Ptr<Engine::SceneObject> _hud, _banner;
  Engine::Ptr<Engine::Label> _time, _title;
  Engine::Ptr<BattleBossFeverUI> _fever;
  Engine::Ptr<BattleMenuUI> _menu;
  Engine::Ptr<BattleLogUI> _log;
  std::map<const BattleUnit*, std::string> _actions;
  Engine::Ptr<BattleTutorialUI> _tutorial;  // only in the first battle
  Engine::Ptr<BattleDamageTextPoolManager> _damageTextPool;
  std::vector<Engine::Ptr<BattleUnitUI>> _units;
  std::vector<Engine::Picture> _effectPictures;
  std::vector<const BattleUnit*> _changed;  // whose icons are to be shown anew
  std::vector<std::pair<int, Engine::Ptr<Engine::SceneObject>>> _bullets;
  int _lastBullet = 0;
  float _bannerTime = 0;
};
