// The events with which the story of a tutorial step hands over to the game. Most of them prepare a wait:
// their work begins at the script's next "wait process", and the script goes on when it is done.
#pragma once
#include "Screens/Adv/AdvManager.h"
#include "Screens/Adv/AdvObjectReferenceBase.h"

class HomeLessonWindowView;

class TutorialScriptHooks : public Engine::Component {
 public:
  AdvManager::EventCallBacks ForStep(int progress);

 private:
  struct Call {
    Engine::Ptr<ScriptEngineADV> Story;
    AdvObjectReferenceBase::Args Args;
    Engine::Ptr<Engine::SceneObject> Target() const;  // what the event's parameters point at
    bool IsButtonOn() const;
  };
  using Hook = ScriptEngineCore::ScriptEventCallBack;
  using Work = Engine::Task<> (TutorialScriptHooks::*)(Call);
  Hook Waiting(Work work);
  static Hook Immediate(std::function<void(const Call&)> work);
  Engine::Task<> HoldStory(Work work, Call call);

  Engine::Task<> WaitLoadPartyEdit(Call);
  Engine::Task<> ClickUnitIcon(Call call);
  Engine::Task<> ChangeUnits(Call call);
  Engine::Task<> WaitFinishReinforce(Call);
  Engine::Task<> WaitFinishEquip(Call);
  Engine::Task<> WaitLoadEquipView(Call call);
  Engine::Task<> HighlightLesson(Call call);
  void HideLesson();
  void HighlightButton(Engine::Ptr<Engine::SceneObject> mark);
  Engine::Task<> WaitLoadWindow(Call);
  Engine::Task<> WaitFinishLevelUp(Call);
  Engine::Task<> CloseLevelUp(Call);
  Engine::Task<> WaitFinishGacha(Call call);
  Engine::Task<> Poll(bool (*isDone)(), float timeOut, float effectSeconds);

  Engine::Ptr<HomeLessonWindowView> _lesson;  // while it is in the story's picture
};
