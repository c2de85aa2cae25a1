/*
 * Sets up the canvas of the frame on creation: its name, its place in the drawing order, and the
 * tap area.
 */
#include "Screens/Global/GlobalCanvasView.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Scripts/Common/Window/WindowConstData.h"

using namespace Engine;

COMPONENT(GlobalCanvasView)
FIELDS_IN(GlobalCanvasView, Component, _canvas, _menu, _globalTapAreaButton)
REGISTER TemplateAddress("Screen/Global/Template/GlobalCanvas.template", "GlobalCanvasView");

void GlobalCanvasView::OnCreate() {
  object()->name = "GlobalCanvas(Clone)";  // the tutorial finds the frame's buttons by their paths
  _canvas->sortingOrder = WindowConstData::CanvasLayer::GLOBAL;
  // The tap is passed on as an event, so listeners need not know the button.
  _globalTapAreaButton->clicked.Add(this, [this] { OnClickGlobalTapArea(); });
}
