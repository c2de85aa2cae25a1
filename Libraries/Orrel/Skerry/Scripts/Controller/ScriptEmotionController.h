// The marks that pop up beside a character's head: a heart, a note, a drop of sweat. She shows one at most.
// Marks that are no longer shown are kept for the next time.
#pragma once
#include "Engine/Engine.h"

class ScriptEmotionController : public Engine::Component {
 public:
  using Mark = Engine::Ptr<Engine::SceneObject>;
  // The parent is on a stage or in the interface; `size` counts its units. An unknown type is an error.
  Mark Invoke(const std::string& emotionName, const std::string& type, int sortingOrder,
              Engine::Ptr<Engine::SceneObject> parent, Engine::Vector3 shift, Engine::Vector3 size);
  void Clear();

 private:
  Mark GetInstance(const std::string& type);
  void ReleaseInstance(Mark mark);

  Engine::Map<std::string, Engine::PtrList<Engine::SceneObject>> _instanceCache;  // by type
  Engine::Map<std::string, Mark> _activeEmotions;                                 // by character
};
