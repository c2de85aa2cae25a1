#include "Engine/Ui/Button.h"

#include <cmath>

#include "Engine/Ui/Canvas.h"
#include "Engine/Ui/Clicks.h"
#include "Engine/Ui/Interface.h"
#include "Engine/Ui/Make.h"
#include "Engine/Ui/ScrollView.h"

namespace Engine {
FIELDS_IN(Selectable, Component, interactable, dims, pressedScale)
FIELDS_IN(LongPress, Component, holdTime)
FIELDS_IN(Toggle, Selectable, group, mark, _on)
FIELDS_IN(ToggleGroup, Component, allowSwitchOff)
FIELDS_IN(Slider, Selectable, min, max, wholeNumbers, fill, handle, _value)
FIELDS_IN(Dropdown, Selectable, options, caption, row, _value)

// ---------------------------------------------------------------- Selectable
static Ptr<SceneObject>& Selected() {
  static Ptr<SceneObject> selected;
  return selected;
}
Ptr<SceneObject> Selectable::selected() { return Selected(); }
void Selectable::Select(Ptr<SceneObject> o) { Selected() = o; }
bool Selectable::IsInteractable() const {
  if (!interactable) return false;
  for (auto o = object(); o; o = o->parent())
    if (auto group = o->Get<CanvasGroup>(); group && group->enabled()) {
      if (!group->interactable) return false;
      if (group->ignoreParentGroups) break;
    }
  return true;
}
void Selectable::OnPress(const Pointer&) { _pressed = IsInteractable(); }
void Selectable::OnRelease(const Pointer&) { _pressed = false; }
void Selectable::OnDisable() {
  _pressed = false;
  _give = 0;
}
bool Selectable::Give() {
  bool grey = dims && !interactable, other = std::exchange(_grey, grey) != grey;
  float to = _pressed ? 1.f : 0.f;
  if (_give == to || pressedScale == 1) return other;
  float step = World::current->unscaledDelta / .07f;
  _give = to > _give ? std::min(to, _give + step) : std::max(to, _give - step);
  return true;
}

// ---------------------------------------------------------------- Button
void Button::OnClick(const Pointer& p) {
  if (p.finger < -1 || !IsInteractable()) return;
  Ptr<Selectable> me(this);
  clicked();
  if (me && heardClick) heardClick(me);
}
void LongPress::OnPress(const Pointer& p) {
  auto s = Get<Selectable>();
  if (p.finger < -1 || (s && !s->IsInteractable())) return;
  _since = World::current->now[int(Clock::UNSCALED)];
  _long = false;
  if (holdTime <= 0) OnUpdate();  // a quick tap is over before the next frame
}
void LongPress::OnRelease(const Pointer&) { Stop(); }
void LongPress::OnDisable() { Stop(); }
void LongPress::Stop() {
  _since = -1;
  if (std::exchange(_long, false)) ended();
}
void LongPress::OnUpdate() {
  if (_since < 0 || World::current->now[int(Clock::UNSCALED)] - _since < holdTime) return;
  if (!std::exchange(_long, true)) {
    Input::CancelClick(object());
    began();
  }
  if (_since >= 0) held();
}

// ---------------------------------------------------------------- Toggle
void Toggle::OnClick(const Pointer& p) {
  if (p.finger < -1 || !IsInteractable()) return;
  Ptr<Selectable> me(this);
  Set(!_on);
  if (me && heardClick) heardClick(me);
}
void Toggle::OnEnable() { Show(); }
void Toggle::Show() {
  if (mark) mark->SetActive(_on);
}
void Toggle::SetSilently(bool on) {
  _on = on;
  Show();
  if (!on || !group) return;
  for (auto& t : group->Toggles())
    if (t != Ptr<Toggle>(this) && t->_on) t->Set(false);
}
void Toggle::Set(bool on) {
  if (on == _on) return;
  if (!on && group && !group->allowSwitchOff && group->Active() == Ptr<Toggle>(this))
    return;  // one of them stays on
  SetSilently(on);
  changed(on);
}
std::vector<Ptr<Toggle>> ToggleGroup::Toggles() const {
  std::vector<Ptr<Toggle>> all;
  for (auto& t : World::current->All<Toggle>())
    if (t->group == Ptr<ToggleGroup>(const_cast<ToggleGroup*>(this))) all.push_back(t);
  return all;
}
Ptr<Toggle> ToggleGroup::Active() const {
  Ptr<Toggle> only;
  for (auto& t : Toggles())
    if (t->isOn()) {
      if (only) return {};  // changing over from one to the other
      only = t;
    }
  return only;
}

// ---------------------------------------------------------------- Slider
void Slider::Show() {
  float part = max > min ? std::clamp((_value - min) / (max - min), 0.f, 1.f) : 0;
  if (fill) fill->anchorMin.x = 0, fill->anchorMax.x = part;
  if (handle) handle->anchorMin.x = handle->anchorMax.x = part;
}
void Slider::OnEnable() { Show(); }
void Slider::SetSilently(float v) {
  if (wholeNumbers) v = std::nearbyint(v);
  _value = std::clamp(v, std::min(min, max), std::max(min, max));
  Show();
}
void Slider::Set(float v) {
  float old = _value;
  SetSilently(v);
  if (_value != old) changed(_value);
}
void Slider::SetRange(float least, float most) {
  min = least;
  max = most;
  Set(_value);
}
void Slider::OnPress(const Pointer& p) {
  Selectable::OnPress(p);
  if (pressed()) OnDrag(p);
}
void Slider::OnDrag(const Pointer& p) {
  if (!IsInteractable()) return;
  auto track = handle && handle->parent() ? handle->parent()
               : fill && fill->parent()   ? fill->parent()
                                          : Get<Element>();
  float w = track->width(), x = track->ToLocal(p.position).x + track->pivot.x * w;
  if (w > 0) Set(min + (max - min) * std::clamp(x / w, 0.f, 1.f));
}

// ---------------------------------------------------------------- Dropdown
void Dropdown::SetSilently(int index) {
  _value = options.empty() ? 0 : std::clamp(index, 0, int(options.size()) - 1);
  if (caption) caption->text = options.empty() ? "" : options[size_t(_value)];
}
void Dropdown::Set(int index) {
  int old = _value;
  SetSilently(index);
  if (_value != old) changed(_value);
}
void Dropdown::ClearOptions() {
  options.clear();
  SetSilently(0);
}
void Dropdown::AddOptions(const std::vector<std::string>& more) {
  options.insert(options.end(), more.begin(), more.end());
  SetSilently(_value);
}
void Dropdown::OnClick(const Pointer&) {
  if (IsInteractable()) isOpen() ? Close() : Open();
}
void Dropdown::OnDisable() {
  Selectable::OnDisable();
  Close();
}
void Dropdown::Close() {
  if (_list) _list->Destroy();
}
void Dropdown::FillRow(Ptr<SceneObject> o, int index) {
  if (auto label = o->GetInChildren<Label>(true)) label->text = options[size_t(index)];
}
void Dropdown::Open() {
  if (isOpen() || options.empty() || !row) return;
  // The list lies above everything; a tap beside it closes it.
  // In a row of a scrolling list it would be cut off, so there it hangs on the canvas.
  auto own = object()->GetInParents<Canvas>();
  _list = SceneObject::Create("List", own && object()->GetInParents<RectMask>() ? own->object() : object());
  auto canvas = _list->Add<Canvas>();
  canvas->overrideSorting = true;
  canvas->sortingLayer = own ? own->sortingLayer : 0;
  canvas->sortingOrder = (own ? own->sortingOrder : 0) + 500;
  auto cover = _list->Add<Element>();
  auto catcher = _list->Add<Image>();
  catcher->color.a = 0;
  _list->Add<TouchEvents>()->pressed.Add(this, [this](Pointer) { Close(); });

  float width = Get<Element>()->width(), high = row->Get<Element>()->height();
  int count = int(options.size());
  auto panel = SceneObject::Create("Panel", _list)->Add<Element>();
  auto look = panel->object()->Add<Image>();
  look->look = {.top = Palette::WHITE,
                .bottom = Palette::WHITE,
                .radius = 22,
                .border = 2,
                .line = Palette::LINE,
                .shadow = 18,
                .drop = 6,
                .shade = {60, 30, 90, 110}};
  auto corners = Get<Element>()->WorldCorners();
  float free = std::max(corners[0].y, Interface::HEIGHT - corners[1].y) - 20;
  int shown = std::clamp(int((std::min(620.f, free) - 20) / high), 1, count);
  float room = float(shown) * high + 20;
  panel->SetSize({width, room});
  auto scroll = Make::Scroll("Scroll", panel->object(), Direction::COLUMN, 0);
  scroll->Get<Element>()->Fill(10, 10, shown < count ? 22 : 10, 10);  // room for the bar
  auto content = scroll->content;
  content->Get<Flow>()->padding = {};
  for (int i = 0; i < count; ++i) {
    auto o = row->Clone(content->object());
    o->name = "Option" + std::to_string(i);
    o->SetActive(true);
    FillRow(o, i);
    o->GetOrAdd<Button>()->clicked.Add(this, [this, i] {
      Close();
      Set(i);
    });
    if (i == _value)
      if (auto image = o->Get<Image>()) image->look = BoxStyle::Flat(Palette::MINT, 14);
  }
  // Covers the screen from wherever the drop-down stands; the panel hangs below it, or above if there is no
  // room.
  cover->SetSize({Interface::WIDTH * 2, Interface::HEIGHT * 2});
  bool up = corners[0].y - 20 < room;
  panel->pivot = {.5f, up ? 0.f : 1.f};
  Vector2 at = up ? corners[1] : corners[0];
  panel->SetWorldPosition({(at.x + corners[up ? 2 : 3].x) / 2, at.y + (up ? 8.f : -8.f)});
  scroll->ScrollTo(content->object()->child(_value)->Get<Element>(), .5f);
}
}  // namespace Engine
