// The look of lava: molten, cracked by ice, or cold.
#pragma once
#include "Engine/Engine.h"

class TP_Lava : public Engine::Component {
 public:
  FIELDS(_sprite)
  enum class ObjectState { LAVA_STATE, ICE_CRACK_STATE, LAVA_COLD_STATE };
  ObjectState State() const { return _state; }
  void ChangeState(ObjectState state, bool isFaded);

 private:
  std::vector<Engine::Ptr<Engine::CanvasGroup>> _sprite;  // by state
  ObjectState _state = ObjectState::LAVA_STATE;
};
