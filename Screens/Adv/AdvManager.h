// Plays the stories, each in an engine of its own.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Adv/AdvObjectReferenceBase.h"
#include "Screens/Adv/CustomScriptEngineADV.h"

class AdvManager : public Engine::Component {
 public:
  using EventCallBacks = std::map<std::string, CustomScriptEngineADV::ScriptEventCallBack>;
  Engine::Task<> InitializeAsync() { co_return; }
  void CleanTmpEngine();  // gives up what is playing

  // Over the present screen; ends when the story has closed. The menu lets the player skip it.
  Engine::Task<> PlayTutorialAdvOverlay(std::string script, bool isShowSkip, std::function<void()> onEnd = {},
                                        EventCallBacks events = {},
                                        AdvObjectReferenceBase::Lookup lookup = {});
  // Awaited once, when the next tutorial story ends.
  void SetEventOnEndTutorial(std::function<Engine::Task<>()> onEnd) { onEndTutorial = std::move(onEnd); }
  bool IsAnyAdvRunning() const { return bool(_engine); }

 private:
  std::function<Engine::Task<>()> onEndTutorial;
  Engine::Ptr<CustomScriptEngineADV> _engine;
};
