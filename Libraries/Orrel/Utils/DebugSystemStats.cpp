/*
 * Collects the rate of each frame and writes a summary with the heap's size into the label once
 * per interval. It removes its own object at creation if the device's log is off. The button goes
 * through the modes in a circle: SIMPLE, FULL, NONE.
 */
#include "Libraries/Orrel/Utils/DebugSystemStats.h"

#include <malloc.h>

#include "Libraries/Orrel/Utils/LogForDevice.h"

using namespace Engine;

COMPONENT(DebugSystemStats)
FIELDS_IN(DebugSystemStats, Component, _text, _switchButton, _updateInterval, Mode)

void DebugSystemStats::OnCreate() {
  if (!LogForDevice::Enabled) return object()->Destroy();
  _switchButton->clicked.Add(this, &DebugSystemStats::OnButtonSwitch);
}
void DebugSystemStats::OnButtonSwitch() {
  Mode = Mode == StatsMode::FULL ? StatsMode::NONE : StatsMode(int(Mode) + 1);
  _text->object()->SetActive(Mode != StatsMode::NONE);
  // Makes the next update write the text at once, in the new mode.
  _timeLeft = 0;
}
void DebugSystemStats::OnUpdate() {
  const float delta = World::current->unscaledDelta;
  // No rate can be worked out from a frame without length.
  if (delta <= 0) return _text->text.clear();
  const float rate = 1 / delta;
  _rates = {std::min(_rates.min, rate), std::max(_rates.max, rate), _rates.sum + rate, _rates.frames + 1};
  _timeLeft -= delta;
  if (_timeLeft > 0) return;
  _timeLeft = _updateInterval;
  _text->text = RateText(std::exchange(_rates, {})) + MemoryText();
}
std::string DebugSystemStats::RateText(const Rates& rates) {
  constexpr float DEFAULT_TARGET = 30, GOOD = 0.9f, POOR = 0.5f;
  const int wanted = World::current->targetFrameRate;
  // The mean of the rates, not frames by time: frames of 10 and 20 ms give (100 + 50) / 2 = 75.
  const float mean = rates.sum / float(rates.frames),
              reached = mean / (wanted < 1 ? DEFAULT_TARGET : float(wanted));
  const char* color = "FF0000";
  // With a target of 60, a mean of 57 is green, 45 yellow and 30 red, as exactly half is not above
  // POOR.
  if (reached > POOR) color = reached > GOOD ? "00FF00" : "FFFF00";
  return Format("<color=#{0}>{1:F2} fps ({2:F2}-{3:F2})</color>\n", color, mean, rates.min, rates.max);
}
std::string DebugSystemStats::MemoryText() const {
  constexpr int TO_MEGABYTES = 20;
  const auto heap = mallinfo2();
  // Blocks mapped on their own are not part of the arena, so hblkhd is added to both sums. These
  // are the figures of this process's malloc, not of the device.
  return Format(
      Mode == StatsMode::FULL ? "System Memory : Used {0} MByte / Total {1} MByte" : "{0} / {1} MByte",
      (heap.uordblks + heap.hblkhd) >> TO_MEGABYTES, (heap.arena + heap.hblkhd) >> TO_MEGABYTES);
}
