// The shop's packs: an open box, and out of it look the first things that the pack holds.
#include "Sample/Art/Brushes.h"
#include "Sample/Art/ItemDrawings.h"
#include "Sample/Art/Scene.h"
#include "Sample/Server/Content.h"
#include "Scripts/Common/GiftData.h"

using namespace Engine;
using namespace Brushes;
using Sample::Content;

namespace {
// Paints a pack's picture in three layers on a square of 256: the back of the box, the things and
// the front of the box. ThingsIn reads the pack's gifts from the content tables and gives the
// names of their pictures, at most MOST_THINGS; Pack has those painted by name and puts them into
// places that depend on how many there are. With nothing to show, a present takes the place of the
// box.
constexpr float PACK_SIDE = 256;
constexpr size_t MOST_THINGS = 3;

// None for what has no picture, as points.
std::string PictureOfGift(const Value& gift) {
  using enum GiftData::GiftType;
  const int id = gift["gift_id"].Or(0);
  switch (GiftData::GiftType(gift["gift_type"].Or(0))) {
    case UNIT:
      return Format("unit_icon/unit_icon_{0:D6}.png", id);
    case ITEM:
      return Format("Icon/item/item_{0:D7}.png", id);
    // Here the id names a set to choose from, so the row found for it stands for the whole set and
    // goes through the same switch. A set without a row gives no picture.
    case TYPE_SELECT_BOX: {
      auto* choice = Content::Find("MstGiftSelect", "gift_set_id", id);
      return choice ? PictureOfGift(*choice) : "";
    }
    default:
      return {};
  }
}
std::vector<std::string> ThingsIn(int packId) {
  std::vector<std::string> pictures;
  // The limit counts pictures, not gifts: one without a picture is passed over and takes no place
  // from the next.
  for (auto& gift : Content::Table("GiftPackGift"))
    if (gift["gift_set_id"] == packId && pictures.size() < MOST_THINGS)
      if (auto picture = PictureOfGift(gift); !picture.empty()) pictures.push_back(std::move(picture));
  auto* pack = Content::Find("GiftPack", "gift_pack_id", packId);
  if (pictures.empty() && pack && pack->Get("tab") == "reward")  // a pass lives by its points
    pictures.push_back(Format("Icon/item/item_{0:D7}.png", pack->Get("detail").Or(0)));
  return pictures;
}

Picture BoxBack(const ArtOrder& order, Ink color) {
  Sketch p = order.Sheet(PACK_SIDE, PACK_SIDE);
  p.Fill(Path().Polygon({{34, 172}, {62, 140}, {194, 140}, {222, 172}}), Dark(color, .45f));
  p.Outline(Rgb(84, 52, 96), 2.4f * p.sx);
  return p.Done();
}
Picture BoxFront(const ArtOrder& order, Ink color) {
  Sketch p = order.Sheet(PACK_SIDE, PACK_SIDE);
  p.Fill(Path().Polygon({{34, 170}, {222, 170}, {210, 244}, {46, 244}}),
         Down(Light(color, .35f), 170, Dark(color, .05f), 244));
  p.Fill(Path().Polygon({{34, 170}, {8, 190}, {20, 204}, {42, 186}}), Light(color, .5f));
  p.Fill(Path().Polygon({{222, 170}, {248, 190}, {236, 204}, {214, 186}}), Light(color, .5f));
  p.Fill(Path().Polygon({{114, 170}, {142, 170}, {141, 244}, {115, 244}}), Rgb(255, 244, 210));
  p.Fill(Path().Heart(128, 204, 20), Rgb(255, 92, 138));
  p.Outline(Rgb(84, 52, 96), 2.4f * p.sx);
  return p.Done();
}

Picture Pack(const ArtOrder& order) {
  const auto things = ThingsIn(order.Number(0));
  // From here on there is at least one thing, which things.size() - 1 below relies on.
  if (things.empty()) return PaintArt("present.png", {float(order.width), float(order.height)});
  const Ink color = InkOf(order.Number(0));
  // One row for each number of things, its places listed from back to front. Of two things, the
  // second is painted first at (112, 24), then the first at (2, 20) over it.
  static constexpr Rect PLACES[MOST_THINGS][MOST_THINGS] = {
      {{52, 28, 152, 152}},
      {{112, 24, 140, 140}, {2, 20, 152, 152}},
      {{8, 66, 104, 104}, {144, 66, 104, 104}, {62, 10, 132, 132}}};
  return Overpaint(BoxBack(order, color), PACK_SIDE, [&](Painter& on) {
    for (size_t i = things.size(); i-- > 0;) {  // the first thing stands in front
      const Rect& place = PLACES[things.size() - 1][things.size() - 1 - i];
      on.Show(PaintArt(things[i], {place.w, place.h}), place);
    }
    // Painted last, so it hides what reaches below 170, such as the foot of a single thing, whose
    // place ends at 180.
    on.Show(BoxFront(order, color), {0, 0, PACK_SIDE, PACK_SIDE});
  });
}
REGISTER ArtPainter("shop_paylist", 256, 256, [](const ArtOrder& order) {
  // Behind a guest who greets on a page of her own is the sea that she crossed.
  return order.Has("_gn") ? Scene(order, "seaside").Done() : Pack(order);
});
}  // namespace
