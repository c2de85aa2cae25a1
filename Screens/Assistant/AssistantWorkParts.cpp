#include "Screens/Assistant/AssistantWorkParts.h"

#include "Screens/Assistant/AssistantDesk.h"
#include "Scripts/Common/UI/CheckBoxButton.h"

using namespace Engine;

COMPONENT(AssistantWorkParts)
FIELDS_IN(AssistantWorkParts, Component, _textTitle, _textDetail, _releaseText, _checkBoxButton, _lockIcon)

void AssistantWorkParts::Init(const MstAssistant& chore) {
  _textTitle->text = chore.contents_name;
  _textDetail->text = WithLineBreaks(chore.contents_detail);
  _lockIcon->SetActive(!chore.IsUnlocked());
  _releaseText->text = chore.IsUnlocked() ? "" : chore.UnlockText();
}
void AssistantWorkParts::ShowSwitch(bool isOn, std::function<void(bool)> onChange) {
  _checkBoxButton->object()->SetActive(true);
  _checkBoxButton->Initialize(isOn);
  _checkBoxButton->OnChangeMode().changed.Add(this, std::move(onChange));
}
