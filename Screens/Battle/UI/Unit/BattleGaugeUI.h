// A bar for HP, SP or a shield: one part jumps to a new level at once, the other follows after a moment in a
// colour that tells a rise from a fall.
#pragma once
#include "Engine/Engine.h"

class BattleGaugeUI : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(double value, double max);  // without a trail
  void Set(double value, double max);
  double Value() const { return _val; }
  double Max() const { return _max; }
  bool IsMax() const { return _val == _max; }
  void SetDisplayEffectGauge(bool isOn);  // it pulses over the bar
  void Clean(bool isRefresh);

 protected:
  void OnUpdate() override;

 private:
  void Pulse(float dt);
  void Refresh();
  void Trace(float dt);
  void Show();

  Engine::Ptr<Engine::Image> _imgVisualGauge, _imgColorGauge, _imgEffectGauge;  // the last may be left out
  Engine::Color _downColor{255, 0, 0}, _upColor{0, 255, 0};
  float _traceDuration = .5f, _traceDelay = .5f;
  double _val = 0, _max = 1;
  float _ratio = 0, _traceRatio = 0, _traceSpeed = 1, _traceDelayTimeLeft = 0, _effectCycleTime = 0;
  bool _isRefresh = false;
};
