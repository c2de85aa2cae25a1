#include "Scripts/Common/Window/WindowOpenAnimation.h"

using namespace Engine;

COMPONENT(WindowOpenAnimation)

void WindowOpenAnimation::OnCreate() {
  auto grow = [rect = Get<Element>()](float scale) { rect->scale = {scale, scale}; };
  grow(0);
  AnimatePart(this, DURATION, grow).SetEase(Ease::IN_SINE);
}
