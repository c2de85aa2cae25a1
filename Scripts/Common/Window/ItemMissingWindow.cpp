#include "Scripts/Common/Window/ItemMissingWindow.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstContentRelease.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/UserData/UserAreaStage.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/MiniMessageWindow.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Const/FadeHandler.h"

using namespace Engine;
using AppConstData::Item::ItemId;
namespace ContentID = AppConstData::ContentRelease::ContentID;

COMPONENT(ItemMissingWindow)
FIELDS_IN(ItemMissingWindow, VantorWindow, _title, _rootItemIcon, _message, _goodsExchangeRoomButton,
          _shopButton, _quickBattleButton)

void ItemMissingWindow::Init(const std::vector<int>& itemIds, std::function<void()>) {
  PrepareView(itemIds);
  _goodsExchangeRoomButton->clicked.Add(
      this, [this] { return Goto(ContentID::CONTENT_ID_SHOP, ScreenName::Market, false); });
  _shopButton->clicked.Add(
      this, [this] { return Goto(ContentID::CONTENT_ID_GIFT_PACK, ScreenName::GiftPack, true); });
  // The quick collection brings its own window; it closes this one when it has brought something.
  _quickBattleButton->clicked.Add(this, [] {
    Common::Inst()->WindowManager->Open<VantorWindow>(LayerName::MAIN, WindowName::QUICK_BATTLE_WINDOW);
  });
}
uint32_t ItemMissingWindow::PrepareView(const std::vector<int>& itemIds) {
  uint32_t missing = 0;
  std::string names;
  for (int id : itemIds) {
    uint32_t bit = id == int(ItemId::GOLD)              ? MISSING_GOLD
                   : id == int(ItemId::UNIT_EXPERIENCE) ? MISSING_EXP
                   : id == int(ItemId::UNIT_ESSENCE)    ? MISSING_ESSENCE
                                                        : 0;
    if (bit) {
      missing |= bit;
      auto icon = ItemIcon::Create(_rootItemIcon, 1);
      icon->Init(id, 0);
      icon->SetDescriptionEvent();
    }
    auto* item = MasterData::Inst().MASTER_ITEM_LIST.Find(id);
    if (!item) continue;
    names += (names.empty() ? "" : "、") + item->name;
  }
  if (!names.empty()) _message->text = names + "が\n不足しています";
  return missing;
}
Task<> ItemMissingWindow::Goto(int contentId, ScreenName screen, bool keepsWayBack) {
  auto* release = MasterData::Inst().MASTER_CONTENT_RELEASE_LIST.Find(contentId);
  int area = release ? release->trigger_value_1 : 0, stage = release ? release->trigger_value_2 : 0;
  if (release && !UserData::Inst().USER_AREA_STAGE->IsStageClear(area, stage)) {
    MiniMessageWindow::Create(Format("ステージ{0}-{1}をクリアすると\n解放されます", area, stage));
    Close();
    co_return;
  }
  auto changer = ScreenChanger::Current();
  if (!changer) co_return;
  co_await FadeHandler::SetupFadeOutAndSetFadeImage(screen);
  if (changer) changer->Execute(screen, {}, keepsWayBack ? LoadSceneMode::Stack : LoadSceneMode::Single);
  Close();
}
