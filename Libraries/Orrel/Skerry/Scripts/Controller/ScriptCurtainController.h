// The black or white cover over the stage. A fade always runs the whole way, wherever the curtain stood.
#pragma once
#include "Engine/Engine.h"

class ScriptCurtainController : public Engine::Component {
 public:
  HAS_FIELDS
  void Open(float duration, bool isWhite, bool isAdditive) { Begin(true, duration, isWhite, isAdditive); }
  void Close(float duration, bool isWhite, bool isAdditive) { Begin(false, duration, isWhite, isAdditive); }
  void Opened(bool isWhite, bool isAdditive) { Open(0, isWhite, isAdditive); }
  void Closed(bool isWhite, bool isAdditive) { Close(0, isWhite, isAdditive); }
  bool IsDone() const { return _duration <= 0; }
  float Alpha() const { return _alpha; }  // 1: closed

 protected:
  void OnEnable() override { Begin(_isOpen, 0, false, false); }
  void OnUpdate() override;

 private:
  void Begin(bool isOpen, float duration, bool isWhite, bool isAdditive);
  void SetAlpha(float alpha);

  Engine::Ptr<Engine::Image> _fadeImage;
  bool _isOpen = true, _isWhite = false;
  float _alpha = 0, _duration = 0;
};
