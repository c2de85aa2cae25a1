// Chooses the click sound of the button or switch on its object. Without one the sound follows from the
// control's name: ways back sound lower than ways on.
#pragma once
#include "Engine/Engine.h"

class ClickButtonSound : public Engine::Component {
 public:
  FIELDS(_isOKButton, _isReturnButton, _isButton, _se)
  static void Listen();                                           // from now on clicks are heard
  static std::string SoundOf(const Engine::Selectable& control);  // empty: none

 private:
  std::string _se;
  bool _isOKButton = false, _isReturnButton = false, _isButton = false;
};
