#include "Scripts/Common/Icon/GiftIcon.h"

#include "Engine/Ui/Make.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

COMPONENT(GiftIcon)

Ptr<GiftIcon> GiftIcon::Create(Ptr<SceneObject> parent) {
  return Templates::Create<GiftIcon>("GiftIcon", parent);
}
void GiftIcon::Build(const std::string&) {
  auto row = object()->GetOrAdd<Flow>();
  row->direction = Direction::STACK;
  object()->GetOrAdd<Element>()->across = Place::CENTRE;
  _itemIcon = SceneObject::Create("ItemIcon", object())->Add<ItemIcon>();
  _itemIcon->Build("");
}

// Kinds whose own icons come with their screens are shown by their picture in the same frame.
void GiftIcon::Init(const GiftData& data, float iconScale) {
  using Type = GiftData::GiftType;
  auto icon = _itemIcon;
  icon->Get<Element>()->wish = Vector2{150, 150} * iconScale;
  auto& loader = *Common::Inst()->AssetLoader;
  if (data.Type == Type::ITEM) {
    icon->Init(data.ID, data.Amount);
    icon->SetItemLimitedDateVisible(true);
    icon->SetDescriptionEvent();
    if (data.IsRewardUp) icon->SetColorAmount({215, 255, 245});
    return;
  }
  icon->Init(0, 0);
  auto image = icon->ImageIcon();
  switch (data.Type) {
    case Type::UNIT:
      loader.UnitIllust.AttachUnitIcon(image, data.ID);
      icon->SetFrameImageFromRank(std::clamp(data.DetailID1, 1, 7));
      if (data.DetailID2 > 1) icon->SetTextAmount("Lv" + std::to_string(data.DetailID2));
      return;
    case Type::EQUIP:
      if (auto* equipment = MasterData::Inst().MASTER_EQUIPMENT_LIST.Find(data.ID)) {
        loader.Equipment.AttachEquipmentIcon(image, equipment->image_id);
        icon->SetFrameImageFromRank(equipment->rank);
      }
      break;
    case Type::ARTIFACT:
      loader.Artifact.AttachImageIcon(image, data.ID);
      break;
    case Type::FAVORITE_ICON_FRAME:
      ImageAttach::Show(image, ImageAttach::Hide::COLOR, [id = data.ID](Token token) {
        return Common::Inst()->AssetLoader->FavoriteFrame.LoadFrameImageAsync(id, token);
      }).Forget();
      return;
    case Type::BADGE:
      ImageAttach::Show(image, ImageAttach::Hide::COLOR, [id = data.ID](Token token) {
        return Common::Inst()->AssetLoader->Badge.LoadBadgeImageAsync(id, token);
      }).Forget();
      break;
    case Type::VIP_POINT:
      ImageAttach::Show(image, ImageAttach::Hide::COLOR, [](Token token) {
        return Common::Inst()->AssetLoader->Item.LoadVipIcon(token);
      }).Forget();
      icon->SetFrameImageFromRank(GiftData::VIP_IMAGE_RANK);
      icon->SetTextAmount(data.Amount);
      return;
    case Type::INTERIOR:
      ImageAttach::Show(image, ImageAttach::Hide::COLOR, [id = data.ID](Token token) {
        return Common::Inst()->AssetLoader->Interior.LoadIcon(id, token);
      }).Forget();
      break;
    case Type::MUSIC:
      loader.Music.AttachNoframeIcon(image, data.ID);
      return;
    default:
      break;
  }
  icon->SetTextAmount(data.Amount > 1 ? VantorTextFormat::ToRoundedItemAmountText(data.Amount) : "");
}
