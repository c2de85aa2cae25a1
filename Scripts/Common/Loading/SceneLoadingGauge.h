// The loading panel's gauge: a bar with a marker that rides on it, and the percentage.
#pragma once
#include "Scripts/Common/Loading/BaseLoadingGauge.h"

class SceneLoadingGauge : public BaseLoadingGauge {
 public:
  HAS_FIELDS

 protected:
  void OnProgress(float progress) override;

 private:
  Engine::Ptr<Engine::Image> _imgGauge;
  Engine::Ptr<Engine::Label> _txtGauge;
  Engine::Ptr<Engine::Element> _rootLine;
  Engine::Vector2 _startRootLine, _endRootLine;
};
