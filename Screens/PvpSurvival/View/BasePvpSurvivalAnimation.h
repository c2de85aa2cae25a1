// Base of the presentations of a holder's idol, which are the more lavish the better the area is.
#pragma once
#include "Engine/Engine.h"

class SimpleUiSkeletonView;

class BasePvpSurvivalAnimation : public Engine::Component {
 public:
  // In place of whatever is shown.
  void ShowUnit(int unitId);
  virtual void HideAll();

 protected:
  virtual Engine::Task<> Play(int unitId, Engine::Token shown) = 0;
  // `addressFormat` takes the idol's camp.
  static void ShowBg(const Engine::Ptr<Engine::Image>& image, const char* addressFormat, int unitId);
  static void Hide(const Engine::Ptr<Engine::Image>& image);
  // She waits or is happy, as chance has it.
  static Engine::Task<> ShowFigure(Engine::Ptr<SimpleUiSkeletonView> figure, int unitId, float scale);

 private:
  Engine::CancelSource _showCancellation;
};
