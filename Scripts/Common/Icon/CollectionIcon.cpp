#include "Scripts/Common/Icon/CollectionIcon.h"

#include "Engine/Ui/Make.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

FIELDS_IN(CollectionIcon, Component, _body, _button, _imageIcon, _imgRankFrame, _imgRankPlate, _commonPart)

Ptr<SceneObject> NewIcon(std::string_view name, const Ptr<SceneObject>& parent) {
  auto found =
      Common::HasInstance() ? Common::Inst()->AssetCache->Icons.GetTemplate(name) : Ptr<SceneObject>();
  auto icon = (found ? found : Templates::Get(name))->Clone(parent);
  icon->SetActive(true);
  return icon;
}

// ---------------------------------------------------------------- the look
void CollectionIcon::Build(const std::string&) {
  auto root = object()->GetOrAdd<Element>();
  root->across = Place::CENTRE;
  object()->GetOrAdd<Image>()->color.a = 0;  // catches the touches
  _button = object()->Add<Button>();
  _body = Make::Node("Body", object(), {SIZE, SIZE});
  _body->loose = true;
  SetScale(.73f);
  _imgRankPlate = AddImage("RankPlate");
  _imageIcon = AddImage("Icon", 18);
  _imageIcon->preserveAspect = true;
  _imgRankFrame = AddImage("RankFrame");
  BuildMarks();
  _commonPart = SceneObject::Create("CommonPart", _body->object())->Add<CommonIconWithPartUI>();
  _commonPart->object()->GetOrAdd<Element>()->Fill();
  _commonPart->Build("");
}
Ptr<Image> CollectionIcon::AddImage(const char* name, float inset) {
  auto image = Make::Box(name, _body->object(), BoxStyle::Flat({}));
  image->Get<Element>()->Fill(inset, inset, inset, inset);
  image->color = {255, 255, 255, 0};
  image->type = ImageType::SLICED;
  image->raycastTarget = false;
  return image;
}
static void Hang(Ptr<Element> e, bool right, bool top, float size, float by) {
  e->anchorMin = e->anchorMax = {right ? 1.f : 0.f, top ? 1.f : 0.f};
  e->size = {size, size};
  e->position = {right ? by - size / 2 : size / 2 - by, top ? by - size / 2 : size / 2 - by};
}
Ptr<Image> CollectionIcon::AddMark(const char* name, Corner corner, float size, bool isShown) {
  auto image = AddImage(name);
  image->type = ImageType::SIMPLE;
  image->preserveAspect = true;
  Hang(image->Get<Element>(), corner == Corner::TOP_RIGHT || corner == Corner::BOTTOM_RIGHT,
       corner == Corner::TOP_LEFT || corner == Corner::TOP_RIGHT, size, 5);
  image->object()->SetActive(isShown);
  return image;
}
Ptr<Image> CollectionIcon::AddSign(const char* name, Corner corner, const char* symbol, Color top,
                                   Color bottom) {
  auto image = AddMark(name, corner, 50);
  image->color = {};
  image->look = {.top = top, .bottom = bottom, .radius = 25, .border = 4, .line = Palette::WHITE};
  Make::Icon("Symbol", image->object(), symbol, 34, Palette::WHITE);
  return image;
}
Ptr<Label> CollectionIcon::AddAmount(const char* name) {
  auto label = Make::Text(name, _body->object(), "",
                          {.size = 32,
                           .weight = Weight::EXTRA,
                           .color = Palette::WHITE,
                           .align = Align::RIGHT,
                           .lineSpacing = 1.1f,
                           .outline = 3.5f,
                           .outlineColor = {74, 54, 104}});
  label->overflow = Overflow::SHOW;
  label->raycastTarget = false;
  auto e = label->Get<Element>();
  e->SetAnchors(0, 0, 1, 0);
  e->pivot = {1, 0};
  e->size = {-24, 42};
  e->position = {-12, 7};
  return label;
}
std::vector<Ptr<Image>> CollectionIcon::AddPips(const char* name, int count, bool isFilled) {
  std::vector<Ptr<Image>> pips;
  for (int i = 0; i < count; ++i) {
    auto pip = Make::Box(name + std::to_string(i), _body->object(),
                         isFilled ? BoxStyle{.top = {255, 236, 130},
                                             .bottom = {255, 168, 30},
                                             .radius = 10,
                                             .border = 3,
                                             .line = {140, 70, 20}}
                                  : BoxStyle{.top = {90, 76, 116, 200},
                                             .bottom = {90, 76, 116, 200},
                                             .radius = 10,
                                             .border = 3,
                                             .line = {255, 255, 255, 200}},
                         {20, 20});
    auto e = pip->Get<Element>();
    e->anchorMin = e->anchorMax = {.5f, 0};
    e->position = {(float(i) - float(count - 1) / 2) * 23, 22};
    pip->raycastTarget = false;
    pip->object()->SetActive(false);
    pips.push_back(pip);
  }
  return pips;
}

// ---------------------------------------------------------------- use
void CollectionIcon::OnCreate() {
  // Layouts give the icon a size.
  if (auto wish = Get<Element>()->wish; wish.x > 0 && wish.x != SIZE * Scale()) SetScale(wish.x / SIZE);
  _button->clicked.Add(this, [this] {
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
  ImageAttach::Clear(_imageIcon, ImageAttach::Hide::COLOR);
  _imageIcon->color = sprite ? Color{} : Color{0, 0, 0, 0};
  _imageIcon->sprite = std::move(sprite);
}
void CollectionIcon::Fit(Ptr<Label> text) {
  static const Curve curve = Curve::Straight(1, .45f);
  VantorTextFormat::ApplyReverseScaleFitText(text, Scale(), 0, &curve);
}
