// What is seen between the order of an ex-skill and its effect, while the battle stands still: the cut-in,
// then the unit and its targets in the dark, and what flies between them.
#pragma once
#include "Engine/Engine.h"

class BattleUIManager;
class ExSkillUnitAction;

class ExSkillPresentation : public Engine::Component {
 public:
  // However it ends, `onEnd` lets the battle go on.
  Engine::Task<> Play(Engine::Ptr<BattleUIManager> ui, ExSkillUnitAction* action,
                      std::function<void()> onEnd);

 private:
  Engine::Task<> Perform();
  Engine::Task<> PlayOnPanels(float fadeTime);
  void FocusTargets();
  void FireBullets();
  Engine::Task<> Explain(std::string tutorialProcess, bool pausesBattle);
  Engine::Task<> Wait(double seconds);  // ends as cancelled when the battle is closed meanwhile

  Engine::Ptr<BattleUIManager> _ui;
  ExSkillUnitAction* _action = nullptr;
};
