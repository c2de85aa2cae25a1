// The choices of a script: gathered one by one, shown as buttons in the order of their indexes, and
// forgotten when one is taken.
#pragma once
#include "Engine/Engine.h"

class ScriptEngineCore;

class ScriptLinkController : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr int NO_INDEX = -1, DEFAULT_AUTO_SELECT_ID = 1;
  void Init(Engine::Ptr<ScriptEngineCore> engine) { _engine = engine; }
  bool HasLink() const { return !_linkDict.empty(); }
  void Add(int index, std::string label, std::string text);  // in place of one with the same index
  void Prepare();
  void Clear() { object()->DestroyChildren(); }  // only the buttons
  void Refresh();
  void OnLinkTrigger(int index);
  void OnAutoSelect();

 private:
  struct ScriptLink {
    std::string Text, Label;
  };
  Engine::Ptr<Engine::SceneObject> _templateButtonLink;
  Engine::Ptr<ScriptEngineCore> _engine;
  std::map<int, ScriptLink> _linkDict;
};
