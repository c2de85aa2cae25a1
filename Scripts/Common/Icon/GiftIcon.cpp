#include "Scripts/Common/Icon/GiftIcon.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/ArtifactIcon.h"
#include "Scripts/Common/Icon/EquipmentIcon.h"
#include "Scripts/Common/Icon/GiftDetail.h"
#include "Scripts/Common/Icon/InteriorIcon.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/Icon/LegionEnergyIcon.h"
#include "Scripts/Common/Icon/MusicIcon.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/MasterData/MstProfile.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UI/ConstUIColor.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/WindowName.h"

using namespace Engine;

COMPONENT(GiftIcon)
FIELDS_IN(GiftIcon, Component, _itemIcon, _artifactIcon, _equipmentIcon, _interiorIcon, _charaListIcon,
          _musicIcon, _legionEnergyIcon)

Ptr<GiftIcon> GiftIcon::Create(Ptr<SceneObject> parent) {
  return NewIcon("GiftIcon", parent)->Get<GiftIcon>();
}

// The icon of a kind is made when it is first needed.
template <class Icon>
Icon& GiftIcon::Use(Ptr<Icon>& icon, float scale) {
  if (!icon) icon = Icon::Create(object(), scale);
  icon->object()->SetActive(true);
  auto own = RectTrf(), its = icon->template Get<Element>();
  own->size = own->wish = its->wish;
  return *icon;
}
std::vector<Ptr<CollectionIcon>> GiftIcon::Icons() const {
  std::vector<Ptr<CollectionIcon>> all;
  auto add = [&](Ptr<CollectionIcon> icon) {
    if (icon) all.push_back(icon);
  };
  add(_itemIcon), add(_equipmentIcon), add(_interiorIcon), add(_charaListIcon), add(_artifactIcon),
      add(_musicIcon);
  return all;
}
void GiftIcon::InactiveAll() {
  for (auto& icon : Icons()) icon->object()->SetActive(false);
  if (_legionEnergyIcon) _legionEnergyIcon->object()->SetActive(false);
}

// ---------------------------------------------------------------- what it shows
void GiftIcon::Init(const GiftData& data, float scale) {
  InactiveAll();
  auto& loader = *Common::Inst()->AssetLoader;
  auto plain = [&](std::string amount) -> ItemIcon& {  // an item's icon for things that are no items
    auto& icon = Use(_itemIcon, scale);
    icon.Init(0, 0);
    icon.SetTextAmount(std::move(amount));
    return icon;
  };
  std::string several = data.Amount > 1 ? std::to_string(data.Amount) : "";
  switch (data.Type) {
    case GiftType::UNIT:
      return InitUnit(data, scale, false);
    case GiftType::EQUIP: {
      auto& icon = Use(_equipmentIcon, scale);
      icon.CommonPart()->ResetUI();
      icon.Set(data.ID, data.Amount, data.DetailID2, 0, data.DetailID1);
      icon.SetDescriptionEvent();
      if (data.IsRewardUp) icon.SetTextTmpOffsetData(ConstUIColor::HighlightRichTextOffset);
      return;
    }
    case GiftType::ITEM:
      return InitItem(data, Use(_itemIcon, scale));
    case GiftType::ARTIFACT: {
      auto& icon = Use(_artifactIcon, scale);
      icon.CommonPart()->ResetUI();
      icon.Set(data.ID);
      icon.SetOnClickEvent([data] { GiftDetail::Show(data); });
      return;
    }
    case GiftType::FAVORITE_ICON_FRAME:
      return InitFrame(data.ID, plain(""));
    case GiftType::BADGE:
      return InitBadge(data.ID, plain(several));
    case GiftType::VIP_POINT: {
      auto& icon = plain(std::to_string(data.Amount));
      ImageAttach::Show(icon.ImageIcon(), ImageAttach::Hide::COLOR, [&loader](Token latest) {
        return loader.Item.LoadVipIcon(latest);
      }).Forget();
      icon.SetFrameImageFromRank(GiftData::VIP_IMAGE_RANK);
      icon.SetButtonEnabled(true);
      icon.SetOnClickEvent([] { ShowWindowNamed(WindowName::VIP); });
      return;
    }
    case GiftType::INTERIOR: {
      auto& icon = Use(_interiorIcon, scale);
      icon.CommonPart()->ResetUI();
      icon.SetMstInterior(data.ID);
      icon.SetAmount(data.Amount > 1 ? int(std::min<int64_t>(data.Amount, INT32_MAX)) : 0);
      icon.ShowFrame(true);
      return;
    }
    case GiftType::ACHIEVEMENT_POINT:
      ImageAttach::Load(plain(several.empty() ? "" : "<align=\"center\">" + several).ImageIcon(),
                        ImageAttach::Hide::COLOR, "Screen/Home/Profile/Texture/icon_point_profile.png");
      return;
    case GiftType::SUGOROKU: {
      auto& icon = plain(std::to_string(data.Amount));
      ImageAttach::Load(icon.ImageIcon(), ImageAttach::Hide::COLOR,
                        "Screen/Sugoroku/Texture/fanmeet_icon_dice01.png");
      icon.SetFrameImageFromRank(1);
      icon.SetButtonEnabled(true);
      icon.SetOnClickEvent([] { Tell("サイコロ", "ファンミーティングで先に進むためのサイコロ"); });
      return;
    }
    case GiftType::MUSIC: {
      auto& icon = Use(_musicIcon, scale);
      icon.Init(data.ID);
      icon.SetDescriptionEvent();
      return;
    }
    case GiftType::DREAM_TOUR_ENERGY:
      return Use(_legionEnergyIcon, scale).Set(data.Amount);
    default:  // the other kinds have no icon
      return;
  }
}
void GiftIcon::InitSpecifyUnitDetailRankAndLevel(const GiftData& data, float scale) {
  if (data.Type != GiftType::UNIT) return Init(data, scale);
  InactiveAll();
  InitUnit(data, scale, true);
}
void GiftIcon::InitUnit(const GiftData& data, float scale, bool isOwnRank) {
  using namespace AppConstData::Unit;
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(data.ID);
  auto* lowest = unit ? BaseRank_Grade.Find(unit->grade) : nullptr;
  auto* highest = unit ? MaxRank_Grade.Find(unit->grade) : nullptr;
  int rank = lowest && highest ? std::clamp(data.DetailID1, int(*lowest), int(*highest)) : data.DetailID1;
  int level = std::max(1, data.DetailID2);
  auto& icon = Use(_charaListIcon, scale);
  icon.Set(data.ID, rank, level);
  // An idol of a low grade has no stats at the usual rank of a preview.
  const int previewRank = std::min(int(Rank::ELITE), int(highest ? *highest : Rank::ELITE));
  const GiftData shown(GiftType::UNIT, data.ID, 1, isOwnRank ? rank : previewRank, isOwnRank ? level : 1);
  icon.RegisterOnClickAction([shown] { GiftDetail::Show(shown); });
}
void GiftIcon::InitItem(const GiftData& data, ItemIcon& icon) {
  auto* item = MasterData::Inst().MASTER_ITEM_LIST.Find(data.ID);
  bool isRankUpItem = item && item->type == int(AppConstData::Item::ItemType::RANK_UP_ITEM);
  icon.Init(data.ID, data.Amount, {}, false, false, isRankUpItem);
  icon.SetItemLimitedDateVisible(!isRankUpItem);
  if (data.IsRewardUp) icon.SetTextTmpOffsetData(ConstUIColor::HighlightRichTextOffset);
  icon.SetDescriptionEvent();
}
void GiftIcon::InitFrame(int frameId, ItemIcon& icon) {
  auto* frame = MasterData::Inst().MASTER_FAVORITE_ICON_FRAME_LIST.Find(frameId);
  if (!frame) return;
  ImageAttach::Show(icon.ImageIcon(), ImageAttach::Hide::COLOR, [frameId](Token latest) {
    return Common::Inst()->AssetLoader->FavoriteFrame.LoadFrameImageAsync(frameId, latest);
  }).Forget();
  icon.SetOnClickEvent([frameId] { GiftDetail::Show({GiftType::FAVORITE_ICON_FRAME, frameId, 1}); });
}
void GiftIcon::InitBadge(int badgeId, ItemIcon& icon) {
  auto* badge = MasterData::Inst().MASTER_EVENT_BADGE_LIST.Find(badgeId);
  if (!badge) return;
  ImageAttach::Show(icon.ImageIcon(), ImageAttach::Hide::COLOR, [badgeId](Token latest) {
    return Common::Inst()->AssetLoader->Badge.LoadBadgeImageAsync(badgeId, latest);
  }).Forget();
  icon.SetOnClickEvent([badgeId] { GiftDetail::Show({GiftType::BADGE, badgeId, 1}); });
}

// ---------------------------------------------------------------- the icon that shows
template <class Icon>
static Ptr<Icon> IfShown(const Ptr<Icon>& icon) {
  return icon && icon->object()->active() ? icon : Ptr<Icon>();
}
Ptr<UnitListIcon> GiftIcon::GetCharaListIcon() const { return IfShown(_charaListIcon); }
Ptr<EquipmentIcon> GiftIcon::GetEquipmentIcon() const { return IfShown(_equipmentIcon); }
Ptr<ItemIcon> GiftIcon::GetItemIcon() const { return IfShown(_itemIcon); }
Ptr<InteriorIcon> GiftIcon::GetInteriorIcon() const { return IfShown(_interiorIcon); }

void GiftIcon::SetButtonEnabled(bool isEnabled) {
  for (auto& icon : {Ptr<CollectionIcon>(_itemIcon), Ptr<CollectionIcon>(_artifactIcon),
                     Ptr<CollectionIcon>(_equipmentIcon), Ptr<CollectionIcon>(_charaListIcon)})
    if (icon) icon->SetButtonEnabled(isEnabled);
}
void GiftIcon::SetOnClickEvent(std::function<void()> action) {
  for (auto& icon : {Ptr<CollectionIcon>(_itemIcon), Ptr<CollectionIcon>(_artifactIcon),
                     Ptr<CollectionIcon>(_equipmentIcon)})
    if (icon) icon->SetOnClickEvent(action);
  if (_charaListIcon) _charaListIcon->RegisterOnClickAction(action);
}
void GiftIcon::ShowGrayoutView(bool isView) {
  for (auto& icon : Icons())
    if (IfShown(icon)) return icon->ShowGrayoutView(isView);
}
void GiftIcon::SetSelectIndicatorActive(bool isActive) {
  for (auto& icon : Icons())
    if (IfShown(icon)) return icon->SetSelectIndicatorActive(isActive);
}
