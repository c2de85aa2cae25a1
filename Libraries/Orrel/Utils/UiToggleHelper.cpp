#include "Libraries/Orrel/Utils/UiToggleHelper.h"

using namespace Engine;

COMPONENT(UiToggleHelper)
FIELDS_IN(UiToggleHelper, Component, _toggle, _colorChangingInfoList, _textChangingInfoList, _objOnList,
          _objOffList)

void UiToggleHelper::OnCreate() {
  if (!_toggle) _toggle = Get<Toggle>();
  if (_toggle) _toggle->changed.Add(this, &UiToggleHelper::OnValueChanged);
}
void UiToggleHelper::OnValueChanged(bool on) {
  for (auto& info : _colorChangingInfoList)
    if (info.Graphic) info.Graphic->color = on ? info.ColorOn : info.ColorOff;
  for (auto& info : _textChangingInfoList)
    if (info.TextRichText) info.TextRichText->text = on ? info.TextOn : info.TextOff;
  for (auto& object : _objOnList)
    if (object) object->SetActive(on);
  for (auto& object : _objOffList)
    if (object) object->SetActive(!on);
}
