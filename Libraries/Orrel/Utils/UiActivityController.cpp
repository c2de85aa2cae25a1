/*
 * Fades an image on a canvas of its own and, by sorting order, lifts chosen elements above it
 * until they are cleared. OnCreate settles the orders and colours that the other methods rely on.
 * SetFocusUi records an element with its former sorting, Lift raises it at once or from OnUpdate
 * when it is shown, and ClearFocusUi puts the sorting back. The click checker works apart from
 * this: it listens to a set of buttons and lets go of them all at the first click.
 */
#include "Libraries/Orrel/Utils/UiActivityController.h"

#include "Engine/Motion/Tween.h"
#include "Libraries/Orrel/Utils/ColorSwitchUI.h"

using namespace Engine;

COMPONENT(UiActivityController)
FIELDS_IN(UiActivityController, Component, _rootCanvas, _shiftSortingOrder)

void UiActivityController::OnCreate() {
  int root = _rootCanvas ? _rootCanvas->sortingOrder : 0;
  // One above this canvas: a root at 10 and a shift of 5 put the canvas at 15 and a focused
  // element at 16.
  _focusSortingOrder = root + _shiftSortingOrder + 1;
  _canvas = object()->GetOrAdd<Canvas>();
  _canvas->overrideSorting = true;
  _canvas->sortingOrder = root + _shiftSortingOrder;
  _image = object()->GetOrAdd<Engine::Image>();
  _image->raycastTarget = true;  // takes every touch that nothing above it takes
  _orgColor = _fadeColor = _image->color;
  _clearColor = _orgColor.Alpha(0);
}

Task<> UiActivityController::OpenAsync(float fadeDuration, Action<> onStart, Color fadeColor) {
  object()->SetActive(true);
  onStart();
  _fadeColor = fadeColor == Color{0, 0, 0, 0} ? _orgColor : fadeColor;
  if (fadeDuration > 0) co_await FadeImageAsync(_clearColor, _fadeColor, fadeDuration);
  // Needed for a duration of 0 or less, when no fade has set the colour.
  _image->color = _fadeColor;
}
Task<> UiActivityController::CloseAsync(float fadeDuration, Action<> onEnd) {
  // Starts from the colour that the last opening stored, or the image's own if there was none.
  if (fadeDuration > 0) co_await FadeImageAsync(_fadeColor, _clearColor, fadeDuration);
  _image->color = _clearColor;
  onEnd();
  object()->SetActive(false);
}
Task<> UiActivityController::FadeImageAsync(Color start, Color end, float duration) {
  _image->color = start;
  // Unscaled time keeps the fade running while the game's time is slowed or stopped. The time left
  // is held at 0, so the last step lands on the end colour.
  for (float left = duration; left > 0;) {
    co_await NextFrame(token());
    left = std::max(0.f, left - World::current->unscaledDelta);
    _image->color = Between(end, start, std::min(1.f, left / duration));
  }
}

void UiActivityController::Lift(FocusUiInfo& info) {
  // Keeps OnUpdate from lifting again, which would add to an order that is already raised.
  info.isDone = true;
  int above = _focusSortingOrder + info.deltaSortingOrder;
  // A canvas that sorted itself keeps its own order on top: 3 becomes 19 when the base is 16. Any
  // other gets the base alone.
  info.canvas->sortingOrder = info.overrideSorting ? info.canvas->sortingOrder + above : above;
  info.canvas->overrideSorting = true;
}
void UiActivityController::SetFocusUi(Element element, int deltaSortingOrder, Ptr<SceneObject> arrow,
                                      Vector2 arrowOffset, float arrowAngle) {
  // An element already in the list keeps its record, since a new one would take the lifted order
  // for the original. Such a call changes only the arrow, and a new sorting delta has no effect.
  auto info = std::ranges::find_if(_focused, [&](auto& f) { return f.element == element; });
  if (info == _focused.end()) {
    auto canvas = element->Get<Canvas>();
    if (!canvas) {
      Log::Write(LogType::ERROR, element->object()->name + " needs a canvas to be focused");
      return;
    }
    info = _focused.insert(
        info, {element, canvas, canvas->overrideSorting, canvas->sortingOrder, deltaSortingOrder});
    if (element->object()->activeInTree()) Lift(*info);
  }
  if (!arrow) {
    if (info->arrow) info->arrow->Destroy();
    return;
  }
  // The clone is made once; later calls move it, whichever arrow they pass.
  if (!info->arrow) info->arrow = arrow->Clone(object());
  info->arrow->SetActive(true);
  auto place = info->arrow->Get<Engine::Element>();
  // The world position comes first, as it would overwrite the offset.
  place->SetWorldPosition(element->worldPosition());
  place->position = place->position + arrowOffset;
  place->rotation = arrowAngle;
}
void UiActivityController::OnUpdate() {
  for (auto& info : _focused)
    if (!info.isDone && info.element && info.element->object()->activeInTree()) Lift(info);
}
void UiActivityController::ClearFocusUi(Element element) {
  std::erase_if(_focused, [&](FocusUiInfo& info) {
    // Entries whose element is gone are removed with any call. ClearFocusUiAll relies on this to
    // come to an end when the last entry has lost its element.
    if (info.element && info.element != element) return false;
    if (info.arrow) info.arrow->Destroy();
    if (info.canvas) {
      // Also right for an element that was never lifted, as the saved values are then the ones it
      // had.
      info.canvas->overrideSorting = info.overrideSorting;
      info.canvas->sortingOrder = info.sortingOrder;
    }
    return true;
  });
}
void UiActivityController::ClearFocusUiAll() {
  while (!_focused.empty()) ClearFocusUi(_focused.back().element);
}

void UiActivityController::SetLockButton(Ptr<Button> button, bool isLock, bool isDarkOut) {
  button->interactable = !isLock;
  button->dims = false;  // a lock may look like nothing
  auto colors = button->object()->GetOrAdd<ColorSwitchUI>();
  isDarkOut ? colors->Apply() : colors->Restore();
}
void UiActivityController::SetClickChecker(Buttons buttons, Action<> callback) {
  // Only one set of buttons and one callback are held at a time, so the earlier set is let go
  // first.
  ClearClickChecker();
  _onClickCheckerFunc = std::move(callback);
  for (auto& button : buttons)
    _clickCheckerList.emplace_back(button, button->clicked.Add(this, &UiActivityController::OnClickChecker));
}
void UiActivityController::OnClickChecker() {
  // A copy, because the clearing below empties the member.
  auto callback = _onClickCheckerFunc;
  ClearClickChecker();  // first: the callback may set the next one
  callback();
}
void UiActivityController::ClearClickChecker() {
  // The list is emptied before the listeners are removed, and buttons that are gone are skipped.
  for (auto& [button, listener] : std::exchange(_clickCheckerList, {}))
    if (button) button->clicked.Remove(listener);
  _onClickCheckerFunc = {};
}
