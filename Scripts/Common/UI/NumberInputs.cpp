/*
 * Runs small number controls: a counter with plus and minus, buttons that step a slider, a plate
 * with a value, and a move along a curve. In the counter, clicks and held presses both lead to
 * Step, which keeps the value in range, redraws and then raises changed. Init wires the buttons
 * and sets the range, so its parts must exist by then, from Build or from the fields.
 */
#include "Scripts/Common/UI/NumberInputs.h"

#include "Engine/Ui/Make.h"
#include "Scripts/Common/UI/ContentClickListener.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

COMPONENT(RichTextWithUpDownButton)
COMPONENT(SliderViewAndButtonFallRise)
COMPONENT(SliderPanel)
COMPONENT(PanelValueView)
COMPONENT(TextValueReceiver)
COMPONENT(SimpleMoveUI)
FIELDS_IN(RichTextWithUpDownButton, Component, _text, _btnAdd, _btnMinus, _maskBtnAdd, _maskBtnMinus,
          _btnLongPressAdd, _btnLongPressMinus)
FIELDS_IN(PanelValueView, Component, _text, _icon, _imgBg)

// ---------------------------------------------------------------- RichTextWithUpDownButton
void RichTextWithUpDownButton::Build(const std::string&) {
  auto row = object()->GetOrAdd<Flow>();
  row->direction = Direction::ROW;
  row->spacing = {16, 0};
  object()->GetOrAdd<Element>()->across = Place::CENTRE;
  // Makes one side of the counter and fills the members passed in: the button, a pale mask over it
  // for when its limit is reached, and the listener for long presses.
  auto button = [&](const char* name, const char* symbol, Ptr<Button>& to, Ptr<Image>& mask,
                    Ptr<ContentLongPressValueListener>& held) {
    to = Make::Round(name, object(), symbol, 88);
    mask = Make::Box("Mask", to->object(), BoxStyle::Flat({255, 255, 255, 170}, 36));
    mask->Get<Element>()->Fill(8, 8, 8, 8);
    held = to->object()->Add<ContentLongPressValueListener>();
  };
  button("Minus", "remove", _btnMinus, _maskBtnMinus, _btnLongPressMinus);
  auto plate = Make::Box("Value", object(), BoxStyle::Flat(Palette::PAPER, 18), {180, 72});
  plate->Get<Element>()->across = Place::CENTRE;
  _text = Make::Text("Text", plate->object(), "0",
                     {.size = 38, .weight = Weight::BOLD, .color = Palette::DEEP, .align = Align::CENTRE});
  _text->Get<Element>()->Fill(12, 0, 12, 0);
  button("Add", "add", _btnAdd, _maskBtnAdd, _btnLongPressAdd);
}
void RichTextWithUpDownButton::Init(int min, int current, int max) {
  _minValue = min;
  _maxValue = max;
  // Defined even if min lies above max, where std::clamp is not: min 1, max 0 and current 0 give
  // 1.
  _currentValue = current < min ? min : current > max ? max : current;
  auto connect = [&](Ptr<Button> button, Ptr<ContentLongPressValueListener> held, int by) {
    button->OnlyOnClick(this, [this, by] { Step(by); });
    // A held press works the button itself, so it takes the same way as a tap.
    held->LongPressAction = [button] { button->Press(); };
  };
  connect(_btnAdd, _btnLongPressAdd, 1);
  connect(_btnMinus, _btnLongPressMinus, -1);
  UpdateView();
}
void RichTextWithUpDownButton::Step(int by) {
  // Only the limit ahead is applied. With a maximum of 10, a step up from 9 gives 10; the next one
  // changes nothing and returns below without an event.
  int value = by > 0 ? std::min(_currentValue + by, _maxValue) : std::max(_currentValue + by, _minValue);
  if (value == _currentValue) return;
  _currentValue = value;
  UpdateView();
  // Raised last, so a listener that calls GetValue finds the new number.
  changed(value);
}
void RichTextWithUpDownButton::UpdateView() {
  _text->text = std::to_string(_currentValue);
  // If min equals max, both masks show.
  _maskBtnAdd->object()->SetActive(_currentValue >= _maxValue);
  _maskBtnMinus->object()->SetActive(_currentValue <= _minValue);
}

// ---------------------------------------------------------------- sliders
static void Steps(Component* owner, Ptr<Button> button, Ptr<Slider> slider, float by) {
  // A missing button or slider is passed over, so a panel may have just some of them. The slider's
  // value is read at the click, not here.
  if (button && slider) button->clicked.Add(owner, [slider, by] { slider->Set(slider->value() + by); });
}
// Call it once, after the fields are set: Steps adds listeners and removes none, and the step
// sizes are fixed at this moment. With the defaults, .1 times 10 makes the bulk buttons move by 1.
void SliderViewAndButtonFallRise::AddButtonListeners() {
  float bulk = DiffValue * float(_diffMultipleValue);
  Steps(this, ButtonUp, Slider, DiffValue);
  Steps(this, ButtonDown, Slider, -DiffValue);
  Steps(this, ButtonBulkUp, Slider, bulk);
  Steps(this, ButtonBulkDown, Slider, -bulk);
}
void SliderPanel::OnCreate() {
  Steps(this, _buttonUp, _slider, _diffValue);
  Steps(this, _buttonDown, _slider, -_diffValue);
}

// ---------------------------------------------------------------- PanelValueView
void PanelValueView::Build(const std::string&) {
  auto row = object()->GetOrAdd<Flow>();
  row->direction = Direction::ROW;
  row->spacing = {10, 0};
  row->padding = Sides::Of(16, 4);
  object()->GetOrAdd<Element>()->wish.y = 56;
  _imgBg = object()->GetOrAdd<Image>();
  _imgBg->look = BoxStyle::Flat(Palette::PAPER, 14);
  _icon = Make::Box("Icon", object(), BoxStyle::Flat(Color::Clear()), {44, 44});
  _icon->Get<Element>()->across = Place::CENTRE;
  _icon->preserveAspect = true;
  _text = Make::Text("Text", object(), "",
                     {.size = 27, .weight = Weight::BOLD, .color = Palette::DEEP, .align = Align::RIGHT});
  _text->Get<Element>()->grow = 1;
}
// Goes through the rounding format, whereas SetText with an int writes plain digits.
void PanelValueView::SetStatus(int64_t value) { SetText(VantorTextFormat::ToRoundedStatusText(value)); }

// ---------------------------------------------------------------- SimpleMoveUI
void SimpleMoveUI::OnEnable() {
  // Both are reset so that each enabling plays the move afresh and can raise OnFinish again.
  _time = 0;
  _isSentEvent = false;
  Place();
}
void SimpleMoveUI::Place() {
  Vector2 from = IsReverse ? To : From, to = IsReverse ? From : To;
  // The clamp keeps a curve that overshoots between the two points. From 0 to 200, a curve value
  // of .25 gives 50.
  Get<Element>()->position = from + (to - from) * std::clamp(Curve.Evaluate(_time), 0.f, 1.f);
}
void SimpleMoveUI::OnUpdate() {
  _time += World::current->delta;
  Place();
  // The flag is set before OnFinish runs, so later frames past the end do not raise it again.
  if (_time > Curve.length() && !std::exchange(_isSentEvent, true)) OnFinish();
}
