// Plays stories, each on an engine of its own: behind a fade, or over the present screen. While any of them
// runs, the back key is off and a battle in the background stands still.
#pragma once
#include "Libraries/Orrel/AssetCatalog/Scripts/ILoadAssetOperation.h"
#include "Libraries/Orrel/Skerry/Scripts/ScriptEngineADV.h"

class CustomScriptEngineADV;

class AdvManager : public Engine::Component {
 public:
  using EventCallBacks = std::map<std::string, ScriptEngineCore::ScriptEventCallBack>;
  using Action = std::function<void()>;
  enum class UseHighSpeedStatus { NONE, USE_TO_THE_END, USE_HALFWAY };

  Engine::Task<> InitializeAsync();

  Engine::Task<> PlayAdvAsync(std::string script, bool isShowMenuButton = true);
  void PlayAdv(std::string script, Action onEnd = {});
  // A story that follows another one hides the screen: it would flash up while the story loads.
  void PlayAdvOverlay(std::string script, bool isShowMenuButton, Action onEnd = {}, bool hidesScreen = false);
  // The script's "event" commands reach the callbacks, and the lookup finds what it points at.
  Engine::Task<> PlayTutorialAdvOverlay(std::string script, bool isShowSkip, Action onEnd = {},
                                        EventCallBacks events = {},
                                        ScriptEngineADV::ObjectLookup lookup = {});
  // Work that the next tutorial awaits after it has closed.
  void SetEventOnEndTutorial(std::function<Engine::Task<>()> work) { _onEndTutorial = std::move(work); }
  bool IsAnyAdvRunning() const { return object()->childCount() > 0; }
  void CleanTmpEngine();  // gives up all that is playing: who awaits it ends as cancelled

  static void ApplyAdvOptions(ScriptEngineADV& engine);
  static void ApplyAdvOptions(ScriptEngineADV& engine, int speedSetting, int delaySetting);

  // How the last full story was read.
  UseHighSpeedStatus GetUseHighSpeedStatus() const;
  void PostAdvLog(int advId);

 private:
  struct Play {
    std::string Script;
    bool IsShowMenuButton;
    bool IsFull = false, HidesScreen = false;
    EventCallBacks Events;
    ScriptEngineADV::ObjectLookup Lookup;
  };
  struct Usage {
    bool UseSkip = false, UseAuto = false, UseHighSpeedSkip = false, OnceUseHighSpeedSkip = false;
  };
  Engine::Task<> RunEngine(Play play);  // until it has closed
  void EndPlay(Engine::Ptr<Engine::SceneObject> container);
  Engine::Task<> TrackUsage(Engine::Ptr<CustomScriptEngineADV> engine);
  Engine::Task<> RunThen(Engine::Task<> play, Action onEnd);

  LoadAssetOperation<Engine::Ptr<Engine::SceneObject>> _loadAdvSystemTemplateOperation;
  Engine::CancelSource _plays{token()};
  std::function<Engine::Task<>()> _onEndTutorial;
  Usage _usage;
};
