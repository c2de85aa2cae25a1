// For plus and minus: repeats its action faster and faster while it is held. The single step is the button's
// own.
#pragma once
#include "Scripts/Common/UI/ContentClickListener.h"

class ContentLongPressValueListener : public ContentClickListener {
 public:
  void ResetPress();

 protected:
  void OnCreate() override;

 private:
  void Step();
  float _waitTime = 0.6f, _passedTime = 0;
};
