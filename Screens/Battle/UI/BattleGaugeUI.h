// A bar for HP, SP or a shield: one part jumps to a new level at once, the other follows after a moment in a
// colour that tells a rise from a fall.
#pragma once
#include "Engine/Engine.h"

class BattleGaugeUI : public Engine::Component {
 public:
  Engine::Color downColor{255, 80, 80}, upColor{110, 230, 120};
  float traceDuration = 0.5f, traceDelay = 0.5f;

  static Engine::Ptr<BattleGaugeUI> Make(std::string name, Engine::Ptr<Engine::SceneObject> parent,
                                         Engine::Color color, Engine::Vector2 size);
  void Init(double value, double max);
  void Value(double value) { Set(_value, value); }
  void Max(double max) { Set(_max, max); }
  double Value() const { return _value; }
  double Max() const { return _max; }
  bool IsMax() const { return _value == _max; }
  void Clean(bool isRefresh);
  float TraceRatio() const { return _traceRatio; }
  float Ratio() const { return _ratio; }

 protected:
  void OnUpdate() override;

 private:
  void Set(double& field, double value);
  void Refresh();
  void Show();
  Engine::Ptr<Engine::Image> _visual, _color;  // the bar itself above the trail
  double _value = 0, _max = 1;
  float _ratio = 0, _traceRatio = 0, _traceSpeed = 1, _traceDelayTimeLeft = 0;
  bool _isRefresh = false;
};
