#include "Scripts/Common/UI/ContentClickListener.h"

using namespace Engine;

COMPONENT(ContentClickListener)
COMPONENT(ContentLongPressValueListener)

static void Perform(std::function<void()> action) {  // a copy: it may set another one
  if (action) action();
}
void ContentClickListener::OnCreate() {
  began.Add(this, [this] { Perform(LongPressAction); });
}
void ContentClickListener::OnPress(const Pointer& p) {
  holdTime = LongPressAction ? WAIT_TIME : 1e9f;  // without one every press is a tap
  LongPress::OnPress(p);
}
void ContentClickListener::OnClick(const Pointer&) { Perform(OnPointerUpAction); }

void ContentLongPressValueListener::OnCreate() {
  holdTime = WAIT_TIME;
  began.Add(this, [this] { Perform(LongPressAction); });
  held.Add(this, [this] { Step(); });
  ended.Add(this, [this] { ResetPress(); });
}
void ContentLongPressValueListener::Step() {
  _passedTime += World::current->delta;
  if (_passedTime <= _waitTime) return;
  Perform(LongPressAction);
  _passedTime = 0;
  _waitTime *= 0.1f;
}
void ContentLongPressValueListener::ResetPress() {
  _waitTime = 1;
  _passedTime = 0;
}
