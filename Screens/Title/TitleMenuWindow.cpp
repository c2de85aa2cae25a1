#include "Screens/Title/TitleMenuWindow.h"

#include "Screens/Help/HelpWindow.h"
#include "Screens/News/NewsWindow.h"
#include "Screens/SystemMenu/SystemMenuWindow.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SocialConnectUtil.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(TitleMenuWindow)
FIELDS_IN(TitleMenuWindow, VantorWindow, _newsButton, _contactUsButton, _dataCoordinationButton,
          _resourceModifyingButton, _soundSettingButton, _helpButton)

void TitleMenuWindow::OnCreate() {
  _newsButton->clicked.Add(this, [this] {
    NewsWindow::Create();
    CloseSilently();
  });
  _contactUsButton->clicked.Add(this, [] { SocialConnectUtil::OpenInquiry(); });
  _dataCoordinationButton->clicked.Add(this, [] { ShowWindowNamed(WindowName::ACCOUNT_LINK_AUTHENTICATION); });
  _resourceModifyingButton->clicked.Add(this, [this] {
    ShowWindowNamed(WindowName::RESOURCE_REPAIR);
    CloseSilently();
  });
  _soundSettingButton->clicked.Add(this, [this] {
    SystemMenuWindow::Create();
    CloseSilently();
  });
  _helpButton->clicked.Add(this, [] { HelpWindow::Create(); });
}
void TitleMenuWindow::CloseSilently() {
  IsPlayCloseSE = false;
  Close();
}
