/*
 * Makes icons from templates and handles what the collection icons share: size, rank frame,
 * picture, tap and text fit. `_body` is scaled while the root takes the resulting size, so content
 * keeps its proportions and layouts still see the true measure.
 */
#include "Scripts/Common/Icon/CollectionIcon.h"

#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

FIELDS_IN(CollectionIcon, Component, _body, _button, _imageIcon, _imgRankFrame, _imgRankPlate, _commonPart)

Ptr<SceneObject> NewIcon(std::string_view name, const Ptr<SceneObject>& parent) {
  // Without `Common` there is no cache to ask, so the template comes from `Templates`, as it does
  // when the cache lacks it.
  auto found =
      Common::HasInstance() ? Common::Inst()->AssetCache->Icons.GetTemplate(name) : Ptr<SceneObject>();
  auto icon = (found ? found : Templates::Get(name))->Clone(parent);
  icon->SetActive(true);
  return icon;
}

void CollectionIcon::OnCreate() {
  // Layouts give the icon a size.
  if (auto wish = Get<Element>()->wish; wish.x > 0 && wish.x != SIZE * Scale()) SetScale(wish.x / SIZE);
  _button->clicked.Add(this, [this] {
    // Calling a copy keeps the running function alive if it replaces `_onClick`.
    if (auto action = _onClick) action();  // it may set another one
  });
}
void CollectionIcon::SetScale(float scale) {
  _body->scale = {scale, scale};
  auto root = Get<Element>();
  root->size = root->wish = {SIZE * scale, SIZE * scale};
}
void CollectionIcon::SetFrameAndPlate(int frameIndex, int plateIndex) {
  if (!Common::HasInstance()) return;
  auto& cache = Common::Inst()->AssetCache->RankFrame;
  auto show = [](const Ptr<Image>& image, const Picture& sprite) {
    image->sprite = sprite;
    image->color = {255, 255, 255, uint8_t(sprite ? 255 : 0)};
  };
  show(_imgRankFrame, cache.GetFrameSprite(frameIndex));
  show(_imgRankPlate, cache.GetPlateSprite(plateIndex));
}
void CollectionIcon::SetPicture(Picture sprite) {
  // Clearing comes first, so that a load still under way cannot put its picture over the new one.
  ImageAttach::Clear(_imageIcon, ImageAttach::Hide::COLOR);
  _imageIcon->color = sprite ? Color{} : Color{0, 0, 0, 0};
  _imageIcon->sprite = std::move(sprite);
}
void CollectionIcon::Fit(Ptr<Label> text) {
  static const Curve curve = Curve::Straight(1, .45f);
  VantorTextFormat::ApplyReverseScaleFitText(text, Scale(), 0, &curve);
}
