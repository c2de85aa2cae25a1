// The crowd before the stage: fans in blocks of seats, with penlights that follow the song.
#pragma once
#include "Screens/Battle/Stage/Fans/StageFanNode.h"
#include "Screens/Battle/Stage/Fans/StageFanStands.h"

class LiveFanManager : public Engine::Component {
 public:
  FIELDS(_fanNodeList, _standList, _fanDefaultCount)
  std::vector<Engine::Ptr<StageFanNode>> _fanNodeList;
  // Not counted in the capacity that Init works out from the nodes.
  std::vector<Engine::Ptr<StageFanStands>> _standList;
  // Taken when Init gets 0; below 1 the capacity is taken instead.
  int _fanDefaultCount = 0;
  // Filled by Init. Each fan also walks it to keep its distance from the others, so it must hold
  // the fans of all nodes.
  std::vector<Engine::Ptr<StageFanUnit>> FanList;
  bool IsPause() const { return _isPause; }

  void Init(Engine::Ptr<Engine::Camera> camera, int fanCount);  // -1: no crowd; 0: as many as usual
  void SetTimeScale(float timeScale);
  void Pause(), Resume();
  void SetMergeColor(bool useMergeColor, Engine::Tint color, float mergeRatio);
  void PlayFanAll(StageFanUnit::FanCommand fanCmd, StageFanUnit::PenlightCommand penCmd);
  void PlayFanLine(int line, StageFanUnit::FanCommand fanCmd, StageFanUnit::PenlightCommand penCmd);
  void SetPenlightAll(Engine::Tint right, Engine::Tint left, float fadeTime);
  void SetPenlightLine(int line, Engine::Tint right, Engine::Tint left, float fadeTime);
  void PlayEventAll(StageFanUnit::EventCommand evtCmd, float normalizedTransitionDuration);
  Engine::Tint ApplyMergeColor(Engine::Tint color) const;

 private:
  bool _useMergeColor = false, _isPause = false;
  Engine::Tint _mergeColor;
  // The ratio is clamped to 0 to 1 on use. _timeScale keeps the last scale asked for, even during
  // a pause, for Resume.
  float _mergeRatio = .5f, _timeScale = 1;
};
