#include "Screens/Pvp/Shared/PvpRows.h"

#include "Scripts/Common/Icon/ItemIcon.h"

using namespace Engine;

Ptr<ItemIcon> PvpRows::ShowItem(const Ptr<SceneObject>& root, int itemId, int64_t amount, float scale) {
  root->DestroyChildren();
  auto icon = ItemIcon::Create(root, scale);
  icon->Init(itemId, amount);
  icon->SetDescriptionEvent();
  return icon;
}
