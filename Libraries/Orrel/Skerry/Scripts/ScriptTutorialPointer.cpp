#include "Libraries/Orrel/Skerry/Scripts/ScriptTutorialPointer.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptHighlightCopy.h"
#include "Libraries/Orrel/Skerry/Scripts/Controller/TutorialArrowAnim.h"

using namespace Engine;

FIELDS_IN(ScriptTutorialPointer, Component, _panelCircleFade, _blockPanels)

// ---------------------------------------------------------------- highlights
Ptr<SceneObject> ScriptTutorialPointer::HighlightTarget(Object target) {
  _hiding.Cancel();
  _panelCircleFade->SetActive(true);
  auto copy = ScriptHighlightCopy::Create(target, _panelCircleFade);
  _highlightedObjectList.Add(copy);
  return copy;
}
Task<> ScriptTutorialPointer::AddArrow(Object root, float offsetX, float angle) {
  auto arrow = co_await AssetCatalogManager::Inst()->LoadAssetAsync<Object>(TutorialArrowPath, root->token());
  arrow->Clone(root)->Get<TutorialArrowAnim>()->SetPosAndAngle(offsetX, angle);
}
void ScriptTutorialPointer::ClearHighlightedObject() {
  for (auto& copy : _highlightedObjectList) copy->Destroy();
}
void ScriptTutorialPointer::HideHighlight() {
  ClearHighlightedObject();
  HideDimmer(_hiding.Renew(token())).Forget();
}
// Mostly the next step dims the screen again at once, or as soon as a window has opened: between the two it
// would flash up.
Task<> ScriptTutorialPointer::HideDimmer(Token latest) {
  constexpr int LONGEST_GAP = 6;  // a window takes four
  for (int frames = 0; frames < LONGEST_GAP; ++frames) co_await NextFrame(latest);
  _panelCircleFade->SetActive(false);
}

// ---------------------------------------------------------------- waiting for clicks
void ScriptTutorialPointer::WaitForButton(Ptr<Button> button, int clickCount) {
  _waitClickTargetButton = button;
  _listener = button->clicked.Add(this, &ScriptTutorialPointer::OnClickClearWaitFlag);
  _currentClickCount = 0;
  _needClickCount = clickCount;
}
void ScriptTutorialPointer::WaitForToggle(Ptr<Toggle> toggle) {
  HighlightTarget(toggle->object());
  BlockClicksOutsideOfTargetRect(*toggle->Get<Element>());
  if (auto parent = toggle->object()->parent())
    for (auto& button : parent->GetAll<Button>())
      if (std::exchange(button->interactable, false)) _lockedButtons.Add(button);
  _waitClickTargetToggle = toggle;
  _listener = toggle->changed.Add(this, [this](bool isOn) {
    if (isOn) OnClickClearWaitFlag();
  });
  _currentClickCount = 0;
  _needClickCount = 1;
}
void ScriptTutorialPointer::OnClickClearWaitFlag() {
  if (++_currentClickCount < _needClickCount) return;
  ResetWaitTarget();
  UnblockClicks();
  HideHighlight();
  OnClicked();
}
void ScriptTutorialPointer::ResetWaitTarget() {
  ClearHighlightedObject();
  if (auto button = std::exchange(_waitClickTargetButton, nullptr)) button->clicked.Remove(_listener);
  if (auto toggle = std::exchange(_waitClickTargetToggle, nullptr)) toggle->changed.Remove(_listener);
  for (auto& button : std::exchange(_lockedButtons, {})) button->interactable = true;
}

// ---------------------------------------------------------------- blocking
void ScriptTutorialPointer::SetBlockedEdges(Sides edges) {
  auto& [top, bottom, left, right] = _blockPanels;
  top->SetHeight(edges.top);
  bottom->SetHeight(edges.bottom);
  left->SetWidth(edges.left);
  right->SetWidth(edges.right);
}
void ScriptTutorialPointer::BlockClicks() { SetBlockedEdges({.top = Interface::HEIGHT}); }
void ScriptTutorialPointer::BlockClicksOutsideOfTargetRect(const Element& target) {
  Rect open = target.OnScreen();
  for (auto& child : target.object()->children())
    if (auto image = child->Get<Image>(); image && image->raycastTarget)
      open = open.Around(image->element()->OnScreen());
  SetBlockedEdges({.left = open.x,
                   .top = open.y,
                   .right = Interface::WIDTH - (open.x + open.w),
                   .bottom = Interface::HEIGHT - (open.y + open.h)});
}
