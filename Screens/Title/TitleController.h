// The title: logs the player in, waits for a tap, and loads everything that the game needs on the way to its first
// screen.
#pragma once
#include "Engine/Engine.h"

class TitleController : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr float WaitSecondOfStartSE = 2;  // the start sound is heard out

 protected:
  void OnStart() override;

 private:
  Engine::Task<> Flow();
  Engine::Task<> SetupAccount();
  void SetupTitleUI();
  Engine::Task<> StartLoadingProcWithProgressBar();
  Engine::Task<> Blink();

  Engine::Ptr<Engine::Image> _titleLogo;
  Engine::Ptr<Engine::Button> _btnStart;
  Engine::Ptr<Engine::Label> _txtStart, _textVersion, _textServerName;
};
