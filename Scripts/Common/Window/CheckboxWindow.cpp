#include "Scripts/Common/Window/CheckboxWindow.h"

#include "Libraries/Orrel/Utils/Prefs.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/DayMark.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(CheckboxWindow)
FIELDS_IN(CheckboxWindow, VantorWindow, _title, _message, _checkBoxButton, _okButton, _okButtonText)

void CheckboxWindow::Create(std::string prefsKey, LayerName layerName,
                            std::function<void(const InitMember&)> onInit, std::function<void()> onAction) {
  if (DayMark::IsToday(prefsKey)) {
    if (onAction) onAction();
    return;
  }
  ShowWindow<CheckboxWindow>.In(layerName)(prefsKey, onInit, onAction);
}
void CheckboxWindow::Init(std::string prefsKey, std::function<void(const InitMember&)> onInit,
                          std::function<void()> onAction) {
  _prefsKey = prefsKey;
  Initialize(onInit, onAction);
}
void CheckboxWindow::Initialize(std::function<void(const InitMember&)> onInit,
                                std::function<void()> onAction) {
  _checkBoxButton->Initialize(false);
  _checkBoxButton->OnChangeMode().Watch(this, [this](bool value) { OnClickDayCheck(value); });
  _okButton->clicked.Add(this, [this, onAction] {
    if (onAction) onAction();
    Close();
  });
  if (onInit) onInit({_title, _message, _checkBoxButton->Message(), _okButtonText, this});
}
void CheckboxWindow::OnClickDayCheck(bool value) {
  value ? DayMark::Set(_prefsKey) : Prefs::DeleteKey(_prefsKey);
}
