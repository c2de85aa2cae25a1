#include "Screens/GiftPack/GiftPackPage.h"

#include "Screens/GiftPack/GiftPackSceneManager.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

void GiftPackPage::ShowSubMenu(int subMenu) {
  Preselect(subMenu);
  Init();
}

Action<> GiftPackPage::RenewalNotice(SceneParameters parameters, ScreenFlows::How how) {
  return {this, [this, parameters, how] {
            Tell("通知", "更新時間になりました").Then(this, [this, parameters, how] {
              return _shop->Reopen(parameters, how);
            });
          }};
}
