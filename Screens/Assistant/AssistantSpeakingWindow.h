// Base of the assistant's windows: she falls silent when one closes.
#pragma once
#include "Scripts/Common/Sound/Voice/UtilSystemVoice.h"
#include "Scripts/Common/Window/VantorWindow.h"

class AssistantSpeakingWindow : public VantorWindow {
 public:
  void Close() override;

 protected:
  void Speak(const UtilSystemVoice::Array& voices) {
    UtilSystemVoice::PlayRandomVoiceInArray(voices, token());
  }
};
