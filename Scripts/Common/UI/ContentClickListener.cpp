#include "Scripts/Common/UI/ContentClickListener.h"

using namespace Engine;

COMPONENT(ContentClickListener)

void ContentClickListener::Perform(std::function<void()> action) {
  if (action) action();
}

void ContentClickListener::OnCreate() {
  began.Add(this, [this] { Perform(LongPressAction); });
}

void ContentClickListener::OnPress(const Pointer& p) {
  holdTime = LongPressAction ? WAIT_TIME : 1e9f;  // without one every press is a tap
  LongPress::OnPress(p);
}

void ContentClickListener::OnClick(const Pointer& p) {
  if (p.finger >= -1) Perform(OnPointerUpAction);
}
