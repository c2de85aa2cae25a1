#include "Screens/Title/TitleMenuWindow.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/SocialConnectUtil.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(TitleMenuWindow)
FIELDS_IN(TitleMenuWindow, VantorWindow, _newsButton, _contactUsButton, _dataCoordinationButton,
          _resourceModifyingButton, _soundSettingButton, _helpButton)

static void OpenWindow(WindowName name) {
  Common::Inst()->WindowManager->Open<VantorWindow>(LayerName::MAIN, name);
}

void TitleMenuWindow::OnCreate() {
  _newsButton->clicked.Add(this, [this] {
    OpenWindow(WindowName::NEWS);
    CloseSilently();
  });
  _contactUsButton->clicked.Add(this, [] { SocialConnectUtil::OpenInquiry(); });
  _dataCoordinationButton->clicked.Add(this, [] { OpenWindow(WindowName::ACCOUNT_LINK_AUTHENTICATION); });
  _resourceModifyingButton->clicked.Add(this, [this] {
    OpenWindow(WindowName::RESOURCE_REPAIR);
    CloseSilently();
  });
  _soundSettingButton->clicked.Add(this, [this] {
    OpenWindow(WindowName::SYSTEM_MENU);
    CloseSilently();
  });
  _helpButton->clicked.Add(this, [] { OpenWindow(WindowName::HELP); });
}
void TitleMenuWindow::CloseSilently() {
  IsPlayCloseSE = false;
  Close();
}
