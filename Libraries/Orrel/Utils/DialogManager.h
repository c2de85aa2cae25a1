// The one manager of simple dialogs. A second one switches itself off.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Core/Scene.h"

class DialogManager : public Engine::Component {
 public:
  class BaseDialogBehaviour : public Engine::Component {};
  static Engine::Ptr<DialogManager> Inst() { return _inst; }
  static void Init();

 protected:
  void OnCreate() override;
  void OnDestroy() override { _inst = {}; }

 private:
  static inline Engine::Ptr<DialogManager> _inst;
  static inline int _lastDialogID = 0;
};
