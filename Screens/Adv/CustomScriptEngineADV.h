// Reads a story to the player: places, idols, speakers and their lines, and points at parts of the game. For
// now it knows only the commands that tell a tale; effects, choices, voices and the log are still to come.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Adv/AdvObjectReferenceBase.h"

class CustomScriptEngineADV : public Engine::Component {
 public:
  using Args = AdvObjectReferenceBase::Args;
  using ScriptEventCallBack = std::function<void(Engine::Ptr<CustomScriptEngineADV>, const Args&)>;
  static Engine::Ptr<CustomScriptEngineADV> Create(Engine::Ptr<Engine::SceneObject> parent);

  Engine::Task<> Play(std::string script, bool isShowMenu);
  void Stop() { _run.Cancel(); }  // whoever awaits the story ends as cancelled
  void SetEventCallBack(std::string name, ScriptEventCallBack callBack) {
    _events[std::move(name)] = std::move(callBack);
  }
  std::function<void()> onWaitGameProcess;  // ends with ClearWaitProcess
  void ClearWaitProcess() { _waitsForProcess = false; }
  AdvObjectReferenceBase::Lookup Lookup;
  Engine::Ptr<Engine::SceneObject> ObjUIPanel() const { return _panel; }

 private:
  using Words = std::vector<std::string>;
  void Build();
  void OnTap();
  void AskToSkip();
  Engine::Task<> ReadLine(std::string line);
  Engine::Task<> Say(std::string text);
  Engine::Task<> Do(std::string command);
  void Load(const std::string& type, const Args& args);
  void Place(const Words& words, const Args& args);
  void Focus(const std::string& name, const Args& args);
  Engine::Task<> WaitFor(std::string what);
  Engine::Task<> ShowScreen(int id);
  Engine::Task<> PointAt(Args args);
  void StopPointing();
  void MoveWindow(bool isUp);

  Engine::CancelSource _run{token()};
  std::map<std::string, ScriptEventCallBack> _events;
  std::map<std::string, Engine::Ptr<Engine::Image>> _pictures;  // places and idols by name
  Engine::Ptr<Engine::SceneObject> _panel, _stage, _touch, _window, _ownerPlate, _waitMark, _menu, _pointer;
  Engine::Ptr<Engine::Label> _text, _owner;
  bool _tapped = false, _skips = false, _waitsForProcess = false, _waitsForClick = false;
};
