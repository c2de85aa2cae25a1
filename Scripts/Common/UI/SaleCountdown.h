// Counts down to the end of a sale by the server's clock, while it is shown.
#pragma once
#include "Engine/Engine.h"

class SaleCountdown : public Engine::Component {
 public:
  HAS_FIELDS
  static std::string TextOf(Engine::TimeSpan left);

  // Without a time it is hidden. `onOver` runs once.
  void CountTo(Engine::DateTime closeTime, Engine::Action<> onOver = {});
  void Hide() { CountTo({}); }
  bool IsOver() const;
  Engine::Ptr<Engine::Label> Text() const { return _text; }

  std::string (*TextFunction)(Engine::TimeSpan) = TextOf;

 protected:
  void OnUpdate() override;

 private:
  void ShowLeft();

  Engine::Ptr<Engine::Label> _text;

  Engine::DateTime _closeTime;
  std::optional<int64_t> _shownSeconds;
  Engine::Action<> _onOver;
};
