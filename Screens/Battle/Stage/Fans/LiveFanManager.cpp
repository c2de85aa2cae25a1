/*
 * Builds the crowd and hands orders on to it. Init makes the fans and deals them out to the nodes;
 * orders to all then go through FanList, mostly with the stands too, while orders to one line go
 * through the nodes, which know who sits where. Pausing sets the time scales to zero but remembers
 * the one last asked for.
 */
#include "Screens/Battle/Stage/Fans/LiveFanManager.h"

#include "Screens/Battle/UI/BattleMenuUI.h"

using namespace Engine;
COMPONENT(LiveFanManager)

void LiveFanManager::Init(Ptr<Camera>, int fanCount) {
  if (fanCount == -1) {
    object()->SetActive(false);
    return;
  }
  int capacity = 0;
  for (auto& n : _fanNodeList) capacity += n->MaxFanCount();
  // Halved before the limit below, so a count asked for by the caller is cut to the reduced room
  // as well.
  if (BattleMenuUI::IsReduceLiveFan()) capacity /= 2;
  if (fanCount == 0) fanCount = _fanDefaultCount >= 1 ? _fanDefaultCount : capacity;
  const int count = std::min(capacity, fanCount), nodes = int(_fanNodeList.size());
  if (!nodes) return;
  // Rounded up so that no fan is left over: 100 fans in 3 nodes give shares of 34, 34 and 32.
  const int share = (count + nodes - 1) / nodes;
  for (int n = 0; n < nodes; ++n) {
    std::vector<Ptr<StageFanUnit>> part;
    for (int i = n * share; i < std::min(count, (n + 1) * share); ++i) {
      auto fan = SceneObject::Create("Fan", object())->Add<StageFanUnit>();
      fan->sortingOrder = 2;
      fan->Init(this, _fanNodeList[n], Random::Shared().Range(1, 3));
      part.push_back(fan);
      FanList.push_back(fan);
    }
    _fanNodeList[n]->Init(part);
  }
  SetTimeScale(_timeScale);
}
void LiveFanManager::SetTimeScale(float timeScale) {
  _timeScale = timeScale;
  for (auto& f : FanList)
    if (f && !_isPause) f->TimeScale = timeScale;
  for (auto& s : _standList)
    if (s && !_isPause) s->TimeScale = timeScale;
}
void LiveFanManager::Pause() {
  if (std::exchange(_isPause, true)) return;
  for (auto& f : FanList)
    if (f) f->TimeScale = 0;
  for (auto& s : _standList)
    if (s) s->TimeScale = 0;
}
void LiveFanManager::Resume() {
  if (std::exchange(_isPause, false)) SetTimeScale(_timeScale);
}
void LiveFanManager::SetMergeColor(bool useMergeColor, Tint color, float mergeRatio) {
  _useMergeColor = useMergeColor;
  _mergeColor = color;
  _mergeRatio = mergeRatio;
}
// Hue and saturation of the team, brightness of the colour.
Tint LiveFanManager::ApplyMergeColor(Tint color) const {
  const float value = std::max({color.r, color.g, color.b}),
              team = std::max({_mergeColor.r, _mergeColor.g, _mergeColor.b});
  // Scales the team colour to the brightness of the given one: with .5 and a team of {1, .5, 0}, k
  // is .5 and merged {.5, .25, 0}. A black team has no hue, so it gives grey.
  const float k = team > 0 ? value / team : 0;
  Tint merged = team > 0 ? Tint{_mergeColor.r * k, _mergeColor.g * k, _mergeColor.b * k, 1}
                         : Tint{value, value, value, 1};
  return Mix(color, merged, std::clamp(_mergeRatio, 0.f, 1.f));
}
void LiveFanManager::PlayFanAll(StageFanUnit::FanCommand fanCmd, StageFanUnit::PenlightCommand penCmd) {
  for (auto& f : FanList)
    if (f) f->Play(fanCmd, penCmd);
  for (auto& s : _standList)
    if (s) s->Play(penCmd);
}
void LiveFanManager::PlayFanLine(int line, StageFanUnit::FanCommand fanCmd,
                                 StageFanUnit::PenlightCommand penCmd) {
  // The stands have no lines and take no part.
  for (auto& n : _fanNodeList) n->EachOfLine(line, [&](StageFanUnit& f) { f.Play(fanCmd, penCmd); });
}
void LiveFanManager::SetPenlightAll(Tint right, Tint left, float fadeTime) {
  // Merged as the order comes in, so a later SetMergeColor does not touch colours already sent.
  if (_useMergeColor) right = ApplyMergeColor(right), left = ApplyMergeColor(left);
  for (auto& f : FanList)
    if (f) f->SetPenlight(right, left, fadeTime);
  for (auto& s : _standList)
    if (s) s->SetPenlight(right, left, fadeTime);
}
void LiveFanManager::SetPenlightLine(int line, Tint right, Tint left, float fadeTime) {
  if (_useMergeColor) right = ApplyMergeColor(right), left = ApplyMergeColor(left);
  for (auto& n : _fanNodeList)
    n->EachOfLine(line, [&](StageFanUnit& f) { f.SetPenlight(right, left, fadeTime); });
}
void LiveFanManager::PlayEventAll(StageFanUnit::EventCommand evtCmd, float normalizedTransitionDuration) {
  for (auto& f : FanList)
    if (f) f->PlayEvent(evtCmd, normalizedTransitionDuration);
}
