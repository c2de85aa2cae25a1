#include "Screens/GiftPack/GiftPackPage.h"

#include "Screens/GiftPack/GiftPackSceneManager.h"
#include "Scripts/Common/Window/MessageWindow.h"

using namespace Engine;

void GiftPackPage::ShowSubMenu(int subMenu) {
  Preselect(subMenu);
  Init();
}

Action<> GiftPackPage::RenewalNotice(SceneParameters parameters) {
  return {this, [this, parameters] {
            MessageWindow::Create("通知", "更新時間になりました",
                                  Action<>(this, [this, parameters] { return _shop->Reopen(parameters); }));
          }};
}
