#include "Scripts/Common/UI/ContentLongPressValueListener.h"

#include "Scripts/Common/UI/ContentClickListener.h"

using namespace Engine;

COMPONENT(ContentLongPressValueListener)

void ContentLongPressValueListener::OnCreate() {
  ContentClickListener::OnCreate();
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
