#include "Screens/KeepGacha/KeepGachaResultIcon.h"

#include "Screens/KeepGacha/KeepGachaIdolIcon.h"

using namespace Engine;

COMPONENT(KeepGachaResultIcon)
FIELDS_IN(KeepGachaResultIcon, Component, _objSelectFrame, _imageKeep, _buttonIcon, _canvasGroup,
          _rootCharaIcon, _textCompound)

void KeepGachaResultIcon::Init(int unitID, bool isCompound) {
  _rootCharaIcon->Show(unitID, isCompound);
  _textCompound->text = isCompound ? "合成済み" : "";
  _buttonIcon->interactable = unitID != 0 && !isCompound;
  SetSlotIndex(0);
  SetActiveSelectFrame(false);
}
void KeepGachaResultIcon::FadeIcon(float time, float toAlpha, float endAlpha) {
  _canvasGroup->alpha = toAlpha;
  if (time > 0) Animate(this, toAlpha, endAlpha, time, [this](float alpha) { _canvasGroup->alpha = alpha; });
}
