/*
 * Switches the marks on an icon off together and blinks the plus of an empty slot.
 */
#include "Scripts/Common/Icon/CommonIconWithPartUI.h"

using namespace Engine;

COMPONENT(CommonIconWithPartUI)
FIELDS_IN(CommonIconWithPartUI, Component, _grayOutObj, _badgeObj, _selectIndicatorObj, _selectedEmptyObj,
          _lockIconObj, _plusBlinkingDuration)

void CommonIconWithPartUI::ResetUI() {
  for (auto& part : {_selectedEmptyObj, _selectIndicatorObj, _lockIconObj, _grayOutObj, _badgeObj})
    part->SetActive(false);
}
void CommonIconWithPartUI::PlayPlusIconAnim(bool isPlay) {
  // The old tween ends first, so two never drive the same alpha.
  _plusIndicatorTweener.Kill();
  if (!isPlay) return;
  auto group = _selectedEmptyObj->GetOrAdd<CanvasGroup>();
  group->alpha = 0;
  _plusIndicatorTweener = Animate(this, 0.f, 1.f, _plusBlinkingDuration, [group](float a) {
    // The group is checked because the tween repeats without end and may find it gone.
    if (group) group->alpha = a;
  });
  _plusIndicatorTweener.SetRepeat(-1, Repeat::BACK_AND_FORTH);
}
