#include "Screens/GiftPack/GiftPackPage.h"

#include "Screens/GiftPack/GiftPackSceneManager.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

void GiftPackPage::ShowSubMenu(int subMenu) {
  Preselect(subMenu);
  Init();
}

Action<> GiftPackPage::RenewalNotice(SceneParameters parameters) {
  return {this, [this, parameters] {
            Tell("通知", "更新時間になりました").Then(this, [this, parameters] {
              return _shop->Reopen(parameters);
            });
          }};
}
