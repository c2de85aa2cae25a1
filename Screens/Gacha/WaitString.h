// Reveals the text of its own label character by character. A tap shows all of it.
#pragma once
#include "Engine/Engine.h"

class WaitString : public Engine::Component {
 public:
  FIELDS(StringTimeSpan)
  float StringTimeSpan = 0.1f;  // seconds for each character; a blank is such a pause and is not shown
  Engine::Ptr<Engine::Label> Text() const { return Get<Engine::Label>(); }
  void Play(std::string target, std::function<void()> onEnd = {});

 protected:
  void OnUpdate() override;

 private:
  void ShowUpTo(size_t end);
  void SkipToEnd();

  std::string _originText;
  size_t _currentStringIndex = 0;
  float _timeSpan = 0;
  bool _isPlaying = false;
  std::function<void()> _onEnd;
};
