// Counts down to the end of an open period, then to the end of the time in which rewards can still be
// received.
#pragma once
#include "Screens/Market/MarketCategories.h"
#include "Scripts/Utils/IntervalEvent.h"

class EventLimitTimer : public Engine::Component {
 public:
  HAS_FIELDS
  enum class TimerState { None = 0, OpenTime = 10, ExtensionTime = 20, Close = 99 };

  void Init(Engine::DateTime openLimitTime, Engine::DateTime extensionLimitTime);
  void SetOverrideTextTitle(std::string openText, std::string receiveText, std::string closeText);
  void ResetTextTitle();
  void SetText(std::string text);  // in place of the countdown
  TimerState GetCurrentState() const;
  void Dispose();
  void SetupIntervalEvent(std::unique_ptr<IntervalEvent> intervalEvent);  // it is not started

 private:
  struct Titles {
    std::string open = "期限", extension = "受取期限", close = "受取期限";
  };
  void Refresh();
  void StopTick();

  Engine::Ptr<Engine::Label> _textTitle, _textLimitTime;
  Engine::DateTime _openLimitTime, _extensionLimitTime;
  std::unique_ptr<IntervalEvent> _intervalEvent;
  Titles _titleTexts;
};
