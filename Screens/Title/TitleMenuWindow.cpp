#include "Screens/Title/TitleMenuWindow.h"

#include "Screens/AccountLink/AccountLinkAuthenticationWindow.h"
#include "Screens/Help/HelpWindow.h"
#include "Screens/News/NewsWindow.h"
#include "Screens/SystemMenu/ResourceRepairWindow.h"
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
    ShowWindow<NewsWindow>();
    CloseSilently();
  });
  _contactUsButton->clicked.Add(this, [] { SocialConnectUtil::OpenInquiry(); });
  _dataCoordinationButton->clicked.Add(this, [] { ShowWindow<AccountLinkAuthenticationWindow>(); });
  _resourceModifyingButton->clicked.Add(this, [this] {
    ShowWindow<ResourceRepairWindow>();
    CloseSilently();
  });
  _soundSettingButton->clicked.Add(this, [this] {
    ShowWindow<SystemMenuWindow>();
    CloseSilently();
  });
  _helpButton->clicked.Add(this, [] { ShowWindow<HelpWindow>(); });
}
void TitleMenuWindow::CloseSilently() {
  IsPlayCloseSE = false;
  Close();
}
