/*
 * Turns curves and enum flags into their stored form and back, and reports text that cannot be
 * decoded.
 */
#include "Libraries/Orrel/EventTimeline/EventParameters.h"

using namespace Engine;

CurveParam::CurveParam(const Curve& curve) : keys() {
  for (auto& k : curve.keys) keys.push_back({k.time, k.value, k.in, k.out});
}
Curve CurveParam::ToAnimationCurve() const {
  Curve c;
  for (auto& k : keys) c.keys.push_back({k.x, k.y, k.z, k.w});
  return c;
}
// With a range of 1 to 5, a value of 9 gives 5, and 0 gives 1.
TrackParameter TrackParameter::Ranged(std::string name, float min, float max, float value) {
  // A default of 0 counts as none.
  return {std::move(name), {}, std::array{min, max, value < min || value == 0 ? min : std::min(value, max)}};
}
std::string EventParameters::EncodeFlags(int64_t value, const EnumTable& names) {
  if (auto* name = names.Find(value)) return *name;
  std::string text;
  // Takes the lowest set bit each round: 6 gives 2, then 4. One bit without a name turns the whole
  // value into a number, so no bit is lost.
  for (uint64_t rest = uint64_t(value); rest; rest &= rest - 1) {
    auto* name = names.Find(int64_t(rest & -rest));
    if (!name) return std::to_string(value);
    text += (text.empty() ? "" : ", ") + *name;
  }
  return text.empty() ? "0" : text;
}
int64_t EventParameters::DecodeFlags(const std::string& text, const EnumTable& names) {
  int64_t all = 0;
  // Parts are combined with OR, so their order and repeats don't matter.
  for (auto& name : Split(text, ",")) all |= names.Parse(Trim(name));
  return all;
}
void EventParameters::Report(const std::string& text, const std::string& type) {
  Log::Write(LogType::ERROR, "EventParameters: parameters deserialize error. <" + text + "(" + type + ")>");
}
