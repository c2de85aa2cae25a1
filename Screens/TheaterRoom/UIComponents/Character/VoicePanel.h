// One line of a character, to be listened to.
#pragma once
#include "Engine/Engine.h"

struct EpisodeVoiceData;

class VoicePanel : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(const EpisodeVoiceData& data, Engine::Action<> onPlay);

 private:
  Engine::Ptr<Engine::Label> _textVoiceName, _textLockMessage;
  Engine::Ptr<Engine::SceneObject> _objLock;
  Engine::Ptr<Engine::Button> _btnPlayVoice;
};
