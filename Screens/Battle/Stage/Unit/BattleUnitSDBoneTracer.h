// Keeps its object on a bone of the figure.
#pragma once
#include "Engine/Figure/FigureView.h"

class BattleUnitSDBoneTracer : public Engine::Component {
 public:
  FIELDS(_boneName)
  void Init(Engine::Ptr<Engine::FigureRenderer> skeletonAnimation);

 protected:
  void OnLateUpdate() override;

 private:
  std::string _boneName = "hair_front_C";
  Engine::Ptr<Engine::FigureRenderer> _skeletonAnimation;
  bool _hasBone = false;
};
