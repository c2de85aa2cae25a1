#include "Scripts/Common/Icon/ItemIcon.h"

#include "Engine/Ui/Make.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/VantorTextFormat.h"
#include "Scripts/Common/Window/ItemDescriptionWindow.h"
#include "Scripts/Const/IconConst.h"

using namespace Engine;

COMPONENT(ItemIcon)
FIELDS_IN(ItemIcon, Component, _button, _imageIcon, _imgRankFrame, _textAmount, _cover, _select, _badge,
          _imgRankPlusIcon, _imgLimitedDate)

Ptr<ItemIcon> ItemIcon::Create(Ptr<SceneObject> parent, float scale) {
  auto icon = Templates::Create<ItemIcon>("ItemIcon", parent);
  icon->Get<Element>()->wish = Vector2{150, 150} * scale;
  icon->Get<Element>()->size = Vector2{150, 150} * scale;
  return icon;
}
void ItemIcon::Build(const std::string&) {
  auto e = object()->GetOrAdd<Element>();
  e->size = e->wish = {128, 128};
  e->across = Place::CENTRE;
  _imgRankFrame = object()->Add<Image>();
  _button = object()->Add<Button>();
  auto picture = Make::Box("ImageIcon", object(), BoxStyle::Flat({255, 255, 255, 0}));
  _imageIcon = picture;
  picture->Get<Element>()->SetAnchors(.12f, .12f, .88f, .88f);
  picture->preserveAspect = true;
  picture->raycastTarget = false;
  _textAmount = Make::Text(
      "TextAmount", object(), "",
      {.size = 25, .weight = Weight::EXTRA, .color = Palette::WHITE, .align = Align::RIGHT, .outline = 2.5f});
  auto text = _textAmount->Get<Element>();
  text->SetAnchors(0, 0, 1, 0);
  text->pivot = {.5f, 0};
  text->size = {-18, 34};
  text->position = {0, 4};
  auto mark = [&](const char* name, const char* symbol, Color color, Vector2 corner) {
    auto icon = Make::Icon(name, object(), symbol, 34, color);
    icon->outlineWidth = 2;
    icon->outlineColor = Palette::WHITE;
    auto k = icon->Get<Element>();
    k->anchorMin = k->anchorMax = corner;
    k->position = {(.5f - corner.x) * 36, (.5f - corner.y) * 36};
    icon->object()->SetActive(false);
    return icon->object();
  };
  _imgRankPlusIcon = mark("ImgRankPlusIcon", "add_circle", {255, 150, 40}, {0, 1});
  _imgLimitedDate = mark("ImgLimitedDate", "schedule", {255, 75, 120}, {1, 1});
  auto cover = [&](const char* name, BoxStyle look) {
    auto box = Make::Box(name, object(), look);
    box->Get<Element>()->Fill();
    box->raycastTarget = false;
    box->object()->SetActive(false);
    return box->object();
  };
  _cover = cover("GrayOut", BoxStyle::Flat({45, 40, 50, 140}, 18));
  _select = cover("Select", {.top = {45, 40, 50, 110},
                             .bottom = {45, 40, 50, 110},
                             .radius = 18,
                             .border = 6,
                             .line = Palette::PINK});
  Make::Icon("Check", _select, "check_circle", 64, Palette::WHITE);
  _badge = Make::Dot(object());
  _badge->SetActive(false);
  SetFrameImageFromRank(0);
}
void ItemIcon::OnCreate() {
  _button->clicked.Add(this, [this] {
    if (auto tell = _onClick) tell();
  });
}

void ItemIcon::Init(int itemID, int64_t amount, Action onClick, bool, bool isViewByContainOneValue, bool) {
  _itemID = itemID;
  auto* item = MasterData::Inst().MASTER_ITEM_LIST.Find(itemID);
  SetItemIcon(itemID);
  _textAmount->color = Palette::WHITE;
  SetTextAmount(amount >= 2 || (amount == 1 && isViewByContainOneValue)
                    ? VantorTextFormat::ToRoundedItemAmountText(amount)
                    : "");
  _onClick = std::move(onClick);
  _isItemLimitedDateVisible = false;
  for (auto& part : {_cover, _select, _badge, _imgRankPlusIcon, _imgLimitedDate}) part->SetActive(false);
  int rank = item ? item->rank : 0;
  bool rankUp = item && item->type == int(AppConstData::Item::ItemType::RANK_UP_ITEM);
  SetFrameImageFromRank(rankUp ? IconConst::GetItemRankFrameIndex(rank) : rank);
  if (rankUp) SetRankPlusIcon(rank);
}
void ItemIcon::SetItemIcon(int itemId) {
  Common::Inst()->AssetLoader->Item.AttachNoframeIcon(_imageIcon, itemId);
}
void ItemIcon::SetItemIcon(Picture sprite) {
  ImageAttach::Clear(_imageIcon, ImageAttach::Hide::COLOR);  // a load under way comes too late
  _imageIcon->color.a = sprite ? 255 : 0;
  _imageIcon->sprite = std::move(sprite);
}
void ItemIcon::SetFrameImageFromRank(int index) {
  static constexpr Color lines[] = {{200, 192, 212}, {170, 168, 180}, {112, 190, 120}, {84, 160, 240},
                                    {172, 108, 232}, {248, 176, 44},  {246, 88, 92},   {255, 106, 190}};
  Color line = lines[std::clamp(index, 0, 7)];
  auto soft = [](int v) { return uint8_t((v + 510) / 3); };
  _imgRankFrame->look = {.top = Palette::WHITE,
                         .bottom = {soft(line.r), soft(line.g), soft(line.b)},
                         .radius = 18,
                         .border = 6,
                         .line = line,
                         .shadow = 5,
                         .drop = 2,
                         .shade = {80, 50, 110, 70}};
}
void ItemIcon::SetRankPlusIcon(int rank) {
  _imgRankPlusIcon->SetActive(rank == 4 || rank == 6 || rank == 8 || rank == 10);
}
void ItemIcon::SetTextAmount(std::string text) { _textAmount->text = std::move(text); }
void ItemIcon::SetTextNeedAmount(int64_t possess, int64_t need, const std::string& missingColorCode) {
  SetTextAmount(!missingColorCode.empty() && possess < need
                    ? Format("<color=#{0}>{1}</color>/{2}", missingColorCode, possess, need)
                    : Format("{0}/{1}", possess, need));
}
void ItemIcon::SetDescriptionEvent() {
  _onClick = [this] { OpenDescriptionWindow(); };
}
void ItemIcon::OpenDescriptionWindow() {
  ItemDescriptionWindow::Create(_itemID, UserItemManager::GetAmount(_itemID, true), 0,
                                _isItemLimitedDateVisible);
}
