// An endless commercial: the cut-in of the idol's ex skill with her signature, then her portrait with her
// small figure.
#pragma once
#include "Screens/PvpSurvival/View/BasePvpSurvivalAnimation.h"

class PuppetController;
class PuppetImage;
class SimpleUiSkeletonView;

class PvpSurvivalAnimationRankA : public BasePvpSurvivalAnimation {
 public:
  HAS_FIELDS
  void HideAll() override;

 protected:
  // Without a cut-in the portrait stays.
  Engine::Task<> Play(int unitId, Engine::Token shown) override;

 private:
  Engine::Task<> LoadUnitIllustPuppet(int unitId, Engine::Token shown);
  Engine::Task<> LoadExSkill(int unitId, Engine::Token shown);
  void ShowByHead(const Engine::Ptr<PuppetImage>& image, Engine::Ptr<Engine::SceneObject> puppet, int unitId);
  Engine::Task<> PlayExSkill(Engine::Ptr<PuppetController> cutIn, Engine::Token shown);

  Engine::Ptr<PuppetImage> _imgUnit, _imagePuppetOrigin;
  Engine::Ptr<SimpleUiSkeletonView> _skeletonView;
  Engine::Ptr<Engine::Image> _imgUnitSign, _imgBg;
  Engine::Ptr<Engine::CanvasGroup> _canvasGroupExSkill, _portraitGroup;
  float _showUnitDuration = 5, _showUnitSignTime = 1.5f, _showUnitSignFadeDuration = .15f,
        _exSkillFadeOutDuration = .15f;  // seconds
  float _animationSlowNormalizedTime = .9f, _animationSlowSpeed = .15f;
  float _puppetScale = 1, _puppetAdjustHeight = 0, _figureScale = 1;
};
