#include "Screens/Global/GlobalCanvasView.h"

#include "Engine/Ui/Make.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetType.h"
#include "Scripts/Common/Window/WindowConstData.h"

using namespace Engine;

static const MadeTemplate canvas("Screen/Global/Template/GlobalCanvas.template", [](Ptr<SceneObject> root) {
  root->Add<Element>()->Fill();
  root->Add<Canvas>()->sortingOrder = WindowConstData::CanvasLayer::GLOBAL;
  root->Add<GlobalCanvasView>();
});

void GlobalCanvasView::OnCreate() {
  object()->name = "GlobalCanvas(Clone)";  // the tutorial finds the frame's buttons by their paths
  auto container = Make::Node("Container", object());
  container->Fill();
  _menu = GlobalMenu::Build(container->object());
  auto area = Make::Node("GlobalTapArea", object());
  area->Fill();
  area->object()->Add<Image>()->color = {0, 0, 0, 0};
  _globalTapAreaButton = area->object()->Add<Button>();
  _globalTapAreaButton->clicked.Add(this, [this] { OnClickGlobalTapArea(); });
  area->object()->SetActive(false);
}
