/*
 * Fills one row of the log list with a message and passes a tap on to LogForDevice with the row's
 * own copy of it.
 */
#include "Libraries/Orrel/Utils/LogForDeviceLogItem.h"

using namespace Engine;

COMPONENT(LogForDeviceLogItem)
FIELDS_IN(LogForDeviceLogItem, Component, _timeText, _typeText, _messageText)

void LogForDeviceLogItem::ShowType(Label& label, LogType type) {
  // Indexed by the number of the LogType, so the order must match that enum.
  static constexpr const char* NAMES[] = {"<color=white>Log</color>", "<color=yellow>Warning</color>",
                                          "<color=red>Error</color>", "<color=magenta>Exception</color>"};
  label.text = NAMES[int(type)];
}
void LogForDeviceLogItem::OnCreate() { Get<Button>()->clicked.Add(this, &LogForDeviceLogItem::OnButton); }
void LogForDeviceLogItem::Set(const LogForDevice::LogInfo& info) {
  // A copy, because the entry may be trimmed from the log while the row still shows it.
  _info = info;
  _timeText->text = Format("{0:HH:mm:ss}", info.Time);
  ShowType(*_typeText, info.Type);
  // Line feeds become spaces in the row only; _info keeps them for the detail pane.
  _messageText->text = Replace(info.Log, "\n", " ");
}
void LogForDeviceLogItem::Clear() {
  _info.reset();
  _messageText->text.clear();
}
void LogForDeviceLogItem::OnButton() {
  // A cleared row holds no message, so tapping it does nothing.
  if (_info) LogForDevice::Inst()->ShowDetail(*_info);
}
