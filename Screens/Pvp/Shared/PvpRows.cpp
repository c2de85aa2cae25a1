#include "Screens/Pvp/Shared/PvpRows.h"

#include "Screens/Bag/ItemDescriptionWindow.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Icon/ItemIcon.h"

using namespace Engine;

static constexpr auto WIN_PATH = "Screen/CommonUI/UI/Texture/cmn_gtxt_win01.png",
                      LOSE_PATH = "Screen/CommonUI/UI/Texture/cmn_gtxt_lose01.png";
static constexpr float TICKET_SCALE = .728f;

Ptr<ItemIcon> PvpRows::ShowItem(const Ptr<SceneObject>& root, int itemId, int64_t amount, float scale) {
  root->DestroyChildren();
  auto icon = ItemIcon::Create(root, scale);
  icon->Init(itemId, amount);
  icon->SetDescriptionEvent();
  return icon;
}
void PvpRows::ShowTicket(const Ptr<SceneObject>& root, int itemId, int owned) {
  auto icon = GiftIcon::Create(root);
  icon->Init({GiftData::GiftType::ITEM, itemId, 1}, TICKET_SCALE);
  icon->SetOnClickEvent([=] { ItemDescriptionWindow::Create(itemId, owned, 0, false); });
}
void PvpRows::ShowOutcome(const Ptr<Image>& image, bool isWin) {
  ImageAttach::Load(image, ImageAttach::Hide::COLOR, isWin ? WIN_PATH : LOSE_PATH);
}
