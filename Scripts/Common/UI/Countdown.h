// Counts down to a time by the server's clock, while it is shown. `CountDown` does it on any label; a
// template that gives the label company has a `Countdown` of its own, which hides with it.
#pragma once
#include "Scripts/Utils/TextExtensions.h"

class Countdown : public Engine::Component {
 public:
  HAS_FIELDS
  using TextOfTimeLeft = std::function<std::string(Engine::TimeSpan)>;  // which is never less than nothing
  static std::string SaleText(Engine::TimeSpan left);
  TextOfTimeLeft TextFunction = SaleText;

  // Without a time it is hidden. `onOver` runs once.
  void CountTo(Engine::DateTime end, Engine::Action<> onOver = {});
  void Hide() { CountTo({}); }
  bool IsOver() const;
  Engine::Ptr<Engine::Label> Text() const { return _text; }

 protected:
  void OnUpdate() override;

 private:
  friend void CountDown(const Engine::Ptr<Engine::Label>& label, Engine::DateTime end, TextOfTimeLeft text,
                        Engine::Action<> onOver);
  void ShowLeft();

  Engine::Ptr<Engine::Label> _text;

  Engine::DateTime _end;
  std::optional<int64_t> _shownSeconds;
  Engine::Action<> _onOver;
};

// In place of what was counted there before. Without an end the label keeps its text.
void CountDown(const Engine::Ptr<Engine::Label>& label, Engine::DateTime end,
               Countdown::TextOfTimeLeft text = TimeSpanExtensions::ToClockString,
               Engine::Action<> onOver = {});
