#include "Scripts/Common/UI/BlurImage.h"

#include "Scripts/Common/UI/Blur.h"

using namespace Engine;

COMPONENT(BlurImage)

void BlurImage::OnEnable() {
  auto image = Get<Image>();
  auto raw = Get<RawImage>();
  _baseTexture = image ? image->sprite : raw ? raw->texture : Picture();
  if (image && !_baseTexture && !image->address.empty()) _baseTexture = LoadPicture(image->address);
  if (!_baseTexture) return SetEnabled(false);
  _currentStrength = -1;
  Show();
}

void BlurImage::OnDisable() {
  if (!_baseTexture) return;
  if (auto image = Get<Image>()) image->overrideSprite = {};
  if (auto raw = Get<RawImage>()) raw->texture = _baseTexture;
}

void BlurImage::OnUpdate() { Show(); }

void BlurImage::Show() {
  if (_currentStrength == Strength && _currentBase == RenderBaseSprite) return;
  _currentStrength = Strength;
  _currentBase = RenderBaseSprite;
  auto blurred = Blurred(_baseTexture, Strength, RenderBaseSprite);
  if (auto image = Get<Image>()) image->overrideSprite = blurred;
  if (auto raw = Get<RawImage>()) raw->texture = blurred;
}
