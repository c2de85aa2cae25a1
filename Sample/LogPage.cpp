/*
 * Shows the log window and the debug statistics, with sixty messages that take the log types 0 to
 * 3 in turn, fifteen of each.
 */
#include "Engine/Data/Format.h"
#include "Engine/Ui/Make.h"
#include "Libraries/Orrel/Utils/LogForDevice.h"
#include "Sample/Page.h"

using namespace Engine;

REGISTER Page("log", [] {
  LogForDevice::Enabled = true;
  auto window = Templates::Get("LogForDevice")->Clone({})->Get<LogForDevice>();
  window->object()->SetActive(true);
  Templates::Get("DebugSystemStats")->Clone({})->SetActive(true);
  for (int i = 0; i < 60; ++i) Log::Write(LogType(i % 4), Format("Message {0} of the log", i));
  window->OnButtonSwitch();
});
