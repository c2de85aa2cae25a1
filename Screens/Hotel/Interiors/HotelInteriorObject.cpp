/*
 * Puts one interior into the scene as an object on its cell, with a child that carries the
 * picture. Create sets up the data and the child but neither places it nor loads a picture;
 * MoveLayout does both and has to follow. Each move chooses a picture variant, mirrors it if
 * needed and centres it on the footprint, while loading runs on by itself.
 */
#include "Screens/Hotel/Interiors/HotelInteriorObject.h"

#include "Screens/Hotel/HotelConst.h"
#include "Screens/Hotel/Interiors/InteriorInstallationParticleSystem.h"
#include "Screens/Hotel/Rooms/HotelIsometry.h"
#include "Screens/Hotel/Rooms/HotelPicture.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;
using namespace HotelIsometry;

Ptr<HotelInteriorObject> HotelInteriorObject::Create(const MstHotelInterior& master,
                                                     HotelInteriorLayoutData layout, int64_t layoutId,
                                                     Ptr<SceneObject> parent) {
  using enum HotelConst::RoomObjectSortingOrder;
  constexpr float BEHIND_ALL = 1;  // what stands on the floor gets its depth from the room
  auto interior = NewObject(master.name, parent)->Add<HotelInteriorObject>();
  interior->object()->position.z = BEHIND_ALL;
  interior->_master = master;
  interior->_layout = layout;
  interior->_layoutId = layoutId;
  interior->_spriteRenderer = HotelPicture::Create("Picture", interior->object(),
                                                   int(interior->IsRug() ? INTERIOR_RUG : INTERIOR_BASE));
  interior->_spriteRenderer->pixelsPerUnit = INTERIOR_PIXELS_PER_UNIT;
  return interior;
}
HotelInteriorLayer HotelInteriorObject::Layer() const {
  auto* subCategory = _master.SubCategory();
  // A piece without a sub-category counts as standing on the floor.
  return subCategory ? subCategory->Layer() : HotelInteriorLayer::Floor;
}
bool HotelInteriorObject::IsRug() const {
  return _master.sub_category_id == HotelConst::INTERIOR_SUB_CATEGORY_RUG;
}
bool HotelInteriorObject::IsFlipX() const { return _spriteRenderer->flipX; }
bool HotelInteriorObject::Covers(Vector2 worldPoint) const { return _spriteRenderer->Covers(worldPoint); }
std::optional<HotelDepthSorter::Thing> HotelInteriorObject::Bounds() const {
  if (_layout.IsOnWall() || IsRug()) return std::nullopt;
  // A cell reaches half a unit around its centre. At (5, 2) with an extent of 2 by 3 the nearest
  // corner is (5.5, 1.5), and the corners passed on are (3.5, 1.5) and (5.5, 4.5).
  const Vector2 nearest = _layout.Position.Place() + Vector2{.5f, -.5f};
  const Vector2 extent = _layout.Extent(_master).Place();
  return HotelDepthSorter::Thing{object().get(), nearest - Vector2{extent.x, 0},
                                 nearest + Vector2{0, extent.y}};
}

void HotelInteriorObject::MoveLayout(HotelInteriorLayoutData layout, Vector2 cellPoint) {
  _layout = layout;
  object()->position = {cellPoint.x, cellPoint.y, object()->position.z};
  const int variant = layout.Direction == HotelLayoutDirection::None
                          ? 0
                          : _master.GetSpriteDiffNumberFromDirection(int(layout.Direction));
  // Just picture 0 is mirrored for Right and Left; another variant is shown as it is drawn.
  _spriteRenderer->flipX = variant == 0 && HotelLayoutDirectionExtension::IsNeedSpriteFlip(layout.Direction);
  AdjustSpriteRendererPosition();
  // The picture is loaded again only if the variant differs. The field starts at -1, so variant 0
  // is loaded on the first move, too.
  if (std::exchange(_spriteDiffNumber, variant) != variant) LoadPicture().Forget();
}
// To the middle of the footprint.
void HotelInteriorObject::AdjustSpriteRendererPosition() {
  const HotelGridPosition extent = _layout.Extent(_master);
  // For an extent of 2 by 3, back is -0.5 and forth is 1: from cell (5, 2) that is (4.5, 3), the
  // middle of x 4 to 5 and y 2 to 4. On a wall forth counts rows upward instead.
  const float back = float(1 - extent.x) / 2, forth = float(extent.y - 1) / 2;
  const Vector2 middle = _layout.Space == HotelLayoutSpace::LeftWall    ? Offset(0, back, forth)
                         : _layout.Space == HotelLayoutSpace::RightWall ? Offset(back, 0, forth)
                                                                        : Offset(back, forth);
  _spriteRenderer->object()->position = {middle.x, middle.y, 0};
}
Task<> HotelInteriorObject::LoadPicture() {
  co_await _spriteRenderer->ShowInterior(_master.interior_id, _spriteDiffNumber);
  // The sprite's height is needed below, so this has to wait for the load; wall pieces keep their
  // pivot.
  if (_layout.IsOnWall() || !_spriteRenderer->sprite) co_return;
  // The height of the footprint's middle above the picture's lower edge. Adding both sizes makes
  // it the same for a turned piece. The next line makes it a fraction of the sprite's height.
  const float middle = INTERIOR_MARGIN + float(_master.size_x + _master.size_y) * CELL_Y / 2;
  _spriteRenderer->pivot.y = middle * INTERIOR_PIXELS_PER_UNIT / float(_spriteRenderer->sprite.height());
}

void HotelInteriorObject::SetHeld(bool isHeld) { _spriteRenderer->color.a = isHeld ? 205 : 255; }
void HotelInteriorObject::ShowEffect() {
  // The effect hangs on the picture's object, which lies in the middle of the footprint, and its
  // size follows the longer side.
  if (HotelConst::IsFloorItemInterior(_master))
    InteriorInstallationParticleSystem::Show(_spriteRenderer->object(),
                                             std::max(_master.size_x, _master.size_y));
}
void HotelInteriorObject::PlaySE() const {
  if (!HotelConst::IsStaticInterior(_master)) SoundManager::Inst()->PlaySE("se_adv_single_hit_small");
}
