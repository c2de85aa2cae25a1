#include "Scripts/Common/MaintenanceWindow.h"

#include "Libraries/Orrel/Utils/StringUtil.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SocialConnectUtil.h"

using namespace Engine;

COMPONENT(MaintenanceWindow)
FIELDS_IN(MaintenanceWindow, VantorWindow, _textTitle, _textAnnounceBody, _textTime, _buttonOfficialSite)

void MaintenanceWindow::Init(const NetManager::ResultInfo& info) {
  _textTitle->text = StringUtil::RemoveEndLine(info.Title);
  _textAnnounceBody->text = StringUtil::MultipleLine(info.Body);
  _textTime->text = StringUtil::MultipleLine(info.parsedResult.GetValue("ed", "未定"));
  _buttonOfficialSite->clicked.Add(this, [] { SocialConnectUtil::OpenOfficialSNS(true); });
}
