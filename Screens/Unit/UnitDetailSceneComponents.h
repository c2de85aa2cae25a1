// The parts of the idol detail screen, for the modes that fill it.
#pragma once
#include "Engine/Engine.h"

// Only declared here, so a file that calls into one of these parts must include its header, too.
class CongratulationsController;
class SampleUnitInfoView;
class SwitchUnitControlView;
class UIParticle;
class UnitLevelUpControlView;
class UnitProfileView;
class UnitSkillView;
class UnitStatusView;
class UnitVisualView;

// Sits on the screen's root object, where the modes find it with Get.
class UnitDetailSceneComponents : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Ptr<Engine::Image> Background;
  Engine::Ptr<Engine::Button> BackButton;
  Engine::Ptr<UnitVisualView> VisualView;
  Engine::Ptr<UnitProfileView> ProfileView;
  Engine::Ptr<UnitStatusView> StatusView;
  Engine::Ptr<UnitSkillView> SkillView;
  Engine::Ptr<UnitLevelUpControlView> LevelUpControlView;
  // The leading :: names the class, which the member of the same name hides in this scope.
  Engine::Ptr<::SwitchUnitControlView> SwitchUnitControlView;
  Engine::Ptr<::SampleUnitInfoView> SampleUnitInfoView;
  Engine::Ptr<UIParticle> LevelUpEffect;
  Engine::Ptr<CongratulationsController> LevelUpTitle;
  // Built with alpha 0: the title shows only after someone raises it.
  Engine::Ptr<Engine::CanvasGroup> LevelUpTitleGroup;
  static Engine::Ptr<UnitDetailSceneComponents> Build(Engine::Ptr<Engine::SceneObject> root);
};
