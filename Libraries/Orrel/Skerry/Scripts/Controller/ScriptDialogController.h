// A panel of the story's own interface. The story pauses as long as any of them is open.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Engine.h"

class ScriptEngineCore;

class ScriptDialogController : public Engine::Component {
 public:
  HAS_FIELDS
  void Open();
  void Close();
  bool IsOpen() const { return _isOpen; }

 protected:
  void OnStart() override;
  void OnDestroy() override;

 private:
  void SetOpen(bool isOpen);

  Engine::Ptr<ScriptEngineCore> _engine;
  Engine::Ptr<Engine::Button> _buttonOpen, _buttonClose;  // may be none
  Engine::Ptr<Engine::SceneObject> _panelOpen, _panelClose;
  Engine::PtrList<ScriptDialogController> _justCloseDialogList;  // close when this one opens
  Engine::PtrList<ScriptDialogController> _syncCloseDialogList;  // close with this one
  bool _isOpen = false;
};
