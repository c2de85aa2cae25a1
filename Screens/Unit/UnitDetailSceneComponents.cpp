/*
 * Lays out the detail screen in code and keeps the pieces that the modes need in one component on
 * the root object. The idol and its effects stand on a stage at the left, the cards with the
 * figures in a column at the right, and the tools and the back button lie at the left edge. Build
 * only creates and places; filling the views with an idol is left to whoever gets the component.
 */
#include "Screens/Unit/UnitDetailSceneComponents.h"

#include "Engine/Ui/Make.h"
#include "Engine/Ui/TemplateBuilder.h"
#include "Screens/Unit/SampleUnitInfoView.h"
#include "Screens/Unit/Skill/UnitSkillView.h"
#include "Screens/Unit/SwitchUnitControlView.h"
#include "Screens/Unit/UnitLevelUpControlView.h"
#include "Screens/Unit/UnitProfileView.h"
#include "Screens/Unit/UnitStatusView.h"
#include "Screens/Unit/UnitVisualView.h"
#include "Scripts/Common/UI/CongratulationsController.h"
#include "Scripts/Common/UI/UIParticle.h"

using namespace Engine;

FIELDS_IN(UnitDetailSceneComponents, Component, Background, BackButton, VisualView, ProfileView, StatusView,
          SkillView, LevelUpControlView, SwitchUnitControlView, SampleUnitInfoView, LevelUpEffect,
          LevelUpTitle, LevelUpTitleGroup)

static constexpr float PANEL = 760, EDGE = 34;

static Ptr<UIParticle> AddSparks(Ptr<SceneObject> stage) {
  auto node = Make::Node("LevelUpEffect", stage);
  node->Fill(160, 60, 160, 160);
  auto sparks = node->object()->Add<UIParticle>();
  // Neither starts by itself nor repeats: each start by a caller gives one burst.
  sparks->PlayOnAwake = sparks->IsLooping = false;
  sparks->Count = 60;
  sparks->Duration = 1.1f;
  sparks->SparkSize = 64;
  sparks->Rise = 240;
  // The sparks cover much of the stage, so touches must pass through them to what lies below.
  sparks->raycastTarget = false;
  return sparks;
}

Ptr<UnitDetailSceneComponents> UnitDetailSceneComponents::Build(Ptr<SceneObject> root) {
  auto parts = root->Add<UnitDetailSceneComponents>();
  auto background = Make::Node("Background", root);
  background->Fill();
  parts->Background = background->object()->Add<Image>();

  auto stage = Make::Node("Stage", root);
  // Keeps 760 + 34 = 794 free for the panel, whose own offset reaches 794 in from the right edge,
  // so stage and panel meet without overlapping.
  stage->Fill(0, 0, PANEL + EDGE, 0);
  auto tools = Make::Line("Tools", root, Direction::COLUMN, 16);
  parts->VisualView = UnitVisualView::Build(stage->object(), tools->object());
  parts->LevelUpEffect = AddSparks(stage->object());
  auto title = Make::Node("LevelUpTitle", stage->object(), {1100, 200});
  title->SetAnchors(.5f, 0, .5f, 0);
  title->position = {0, 250};
  title->scale = {.85f, .85f};
  parts->LevelUpTitleGroup = title->object()->Add<CanvasGroup>();
  // The title stays in place while it is invisible, and would otherwise take the touches meant for
  // the idol behind it.
  parts->LevelUpTitleGroup->blocksTouches = false;
  parts->LevelUpTitleGroup->alpha = 0;
  parts->LevelUpTitle = title->object()->Add<CongratulationsController>();
  BuildOwnLook(parts->LevelUpTitle, "");
  parts->LevelUpTitle->SetStagingType(CongratulationsController::StagingTypeEnum::LevelUp);
  parts->SwitchUnitControlView = ::SwitchUnitControlView::Build(stage->object());

  auto place = tools->Get<Element>();
  tools->object()->SetAsLastSibling();
  place->SetAnchors(0, 1, 0, 1);
  place->pivot = {0, 1};
  place->position = {38, -128};
  // The size follows the content. With the pivot at the top left, more tools make the column grow
  // down and to the right while its corner stays put.
  place->fitWidth = place->fitHeight = true;
  parts->BackButton = Make::Button("Back", root, "もどる", Make::Face::WHITE, "arrow_back");
  auto back = parts->BackButton->Get<Element>();
  back->SetAnchors(0, 0, 0, 0);
  back->pivot = {0, 0};
  back->position = {34, 30};
  back->size.x = 230;
  parts->SampleUnitInfoView = ::SampleUnitInfoView::Build(stage->object());

  auto panel = Make::Line("Panel", root, Direction::COLUMN, 16);
  panel->along = Place::END;
  auto side = panel->Get<Element>();
  side->SetAnchors(1, 0, 1, 1);
  side->pivot = {1, .5f};
  // The panel spans from 794 to 34 left of the right edge, which makes it 760 wide, and leaves 30
  // at the bottom and 104 at the top.
  side->SetOffsets({-PANEL - EDGE, 30}, {-EDGE, -104});
  parts->ProfileView = UnitProfileView::Build(panel->object());
  parts->StatusView = UnitStatusView::Build(panel->object());
  auto skills = Make::Line("Skills", panel->object(), Direction::COLUMN, 2, {30, 16, 20, 12});
  skills->object()->Add<Image>()->look = Make::ChipLook(255);
  skills->object()->Get<Image>()->look.radius = 30;
  Make::Text("SkillTitle", skills->object(), "スキル", {.size = 24, .weight = Weight::BOLD});
  parts->SkillView = Make::Node("SkillView", skills->object())->object()->Add<UnitSkillView>();
  // The skill view is added bare, without a Build of its own like its neighbours in the panel, so
  // its OnBuilt has to be called here.
  parts->SkillView->OnBuilt();
  parts->LevelUpControlView = UnitLevelUpControlView::Build(panel->object());
  return parts;
}
