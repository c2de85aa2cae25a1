// A small moving figure of an idol inside the interface.
#pragma once
#include "Scripts/Common/SDCharacter/GenericSDModelUiController.h"

class SimpleUiSkeletonView : public Engine::Component {
 public:
  static const std::string SD_MOTION_CLEAR, SD_MOTION_WAIT, SD_MOTION_STEP_S, SD_MOTION_EX_A;
  static constexpr float VIEW_HEIGHT = 100;   // so far below the view's middle she stands
  static constexpr float FIGURE_UNIT = .28f;  // pixels at a scale of 1: she is 120 high

  void Construct(Engine::Vector3 offsetPos = {}, float modelScale = 2.5f);
  // The same idol again is only shown. `oneShotMotionName` plays before the loop.
  Engine::Task<> Show(int unitId, std::string loopMotionName, std::string oneShotMotionName = "");
  void ChangeFirstAndLoopMotion(const std::string& loopMotionName, const std::string& oneShotMotionName = "");
  void Show() { SetEnable(true); }
  void Hide() { SetEnable(false); }
  void SetEnable(bool isEnabled);
  void SetShadowActive(bool isActive);
  virtual void SetColor(Engine::Color color);
  void SetFlip(bool flip);
  void SetFacialUp(const std::string& name, float mixDuration = 0.1f, int priority = 0, bool force = false);
  void SetFacialLow(const std::string& name, float mixDuration = 0.1f, int priority = 0, bool force = false);
  SDAnimationControl::PlayMode GetCurrentPlayMode() const;
  static int GetDanceType(int unitId);
  void DestroyCacheSkeletonObj();
  int UnitId() const { return _unitId; }
  Engine::Ptr<SDModelUi> SDModel() const { return _sdModel; }

 protected:
  virtual Engine::Task<> SetUp(SkeletonDataAsset skeleton, int danceType);
  virtual void OnSetUp() { SetFlip(true); }
  void OnUpdate() override;
  Engine::Ptr<GenericSDModelUiController> _sdController;
  Engine::Ptr<SDModelUi> _sdModel;

 private:
  int _unitId = 0;
  Engine::Vector3 _offsetPos;
  float _modelScale = 2.5f;
  Engine::CancelSource _latest;
};
