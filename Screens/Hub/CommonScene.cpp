// Builds the scene "Common": the hub with everything that lies over all scenes.
#include "Engine/Draw/Camera.h"
#include "Engine/Ui/AutoLayout.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Screens/Adv/AdvManager.h"
#include "Screens/Battle/BattleLauncher.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Loading/LoadingPanelController.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/TouchEffectController.h"
#include "Scripts/Common/UI/BackKeyAcceptor.h"
#include "Scripts/Common/Window/WindowConstData.h"
#include "Scripts/Utils/SetField.h"

using namespace Engine;
using Node = Ptr<SceneObject>;

namespace {
Node Surface(std::string name, Node parent, int order) {
  auto object = SceneObject::Create(std::move(name), parent);
  object->Add<Element>()->Fill();
  auto canvas = object->Add<Canvas>();
  canvas->sortingLayer = SortingLayerID::MAIN;
  canvas->sortingOrder = order;
  return object;
}

// It is unseen, and swallows touches while it is active.
Node TouchGuard(Node parent) {
  auto guard = SceneObject::Create("TouchGuard", parent);
  guard->Add<Element>()->Fill();
  guard->Add<Image>()->color.a = 0;
  guard->SetActive(false);
  return guard;
}

void BuildCommon() {
  auto hub = SceneObject::Create("Common");
  hub->SetActive(false);  // until all parts are there
  hub->Add<AssetCatalogManager>();
  hub->Add<SoundManager>();
  auto common = hub->Add<Common>();
  AutoLayout(Surface("FadeCanvas", hub, WindowConstData::CanvasLayer::FADE)->Add<FadeController>());
  AutoLayout(
      Surface("LoadingPanel", hub, WindowConstData::CanvasLayer::LOADING)->Add<LoadingPanelController>());
  hub->Add<BackKeyAcceptor>();
  SceneObject::Create("AdvManager", hub)->Add<AdvManager>();
  SceneObject::Create("BattleLauncher", hub)->Add<BattleLauncher>();

  auto guards = Surface("TouchGuards", hub, WindowConstData::CanvasLayer::CONNECTING);
  SetField(common, "_touchGuard", TouchGuard(guards));
  auto camera = SceneObject::Create("DefaultCamera", hub)->Add<Camera>();
  SetField(common, "_defaultCamera", camera);
  SetField(common, "GlobalCanvasRoot", SceneObject::Create("GlobalCanvasRoot", hub));

  AutoLayout(SceneObject::Create("TouchEffects", hub)->Add<TouchEffectController>());
  hub->SetActive(true);
}
REGISTER Scenes::Entry("Common", BuildCommon);
REGISTER Scenes::Entry("EmptyForUnload", [] {});
REGISTER Scenes::Entry("Main", [] { Kinds::All()["MainSceneHost"](*SceneObject::Create("MainScene")); });
}  // namespace
