#include "Screens/Home/PlayerInfo/FavoriteIcon.h"

#include "Engine/Ui/Make.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"

using namespace Engine;

COMPONENT(FavoriteIcon)
FIELDS_IN(FavoriteIcon, Component, _imageIcon, _imageFrame, _button, _objImageIconBg)

void FavoriteIcon::Build(const std::string&) {
  auto e = object()->GetOrAdd<Element>();
  e->size = e->wish = {96, 96};
  e->across = Place::CENTRE;
  object()->GetOrAdd<Image>()->color.a = 0;
  _button = object()->GetOrAdd<Button>();
  auto part = [&](const char* name, const BoxStyle& look, float inset) {
    auto image = Make::Box(name, object(), look);
    image->Get<Element>()->SetAnchors(inset, inset, 1 - inset, 1 - inset);
    image->raycastTarget = false;
    return image;
  };
  _objImageIconBg =
      part("IconBg", {.top = {255, 246, 250}, .bottom = {255, 214, 232}, .radius = 14}, .05f)->object();
  _imageIcon = part("Icon", BoxStyle::Flat(Color::Clear()), .05f);
  _imageIcon->radius = 12;
  _imageFrame = part("Frame", BoxStyle::Flat(Color::Clear()), 0);
  _imageFrame->type = ImageType::SLICED;
}
void FavoriteIcon::Init(int unitID, int frameID, int extraFrameID, int skinID) {
  SetInitInfo(unitID, frameID, extraFrameID, skinID);
  LoadIconAndFrame();
}
void FavoriteIcon::SetInitInfo(int unitID, int frameID, int, int) { _unitID = unitID, _frameID = frameID; }
void FavoriteIcon::LoadIconAndFrame() {
  SetUnitIconWithLoad();
  SetFrameWithLoad();
}
void FavoriteIcon::SetUnitIconWithLoad() {
  bool isKnown = MasterData::Inst().MASTER_UNIT_LIST.Contains(_unitID);
  if (_objImageIconBg) _objImageIconBg->SetActive(isKnown);
  Common::Inst()->AssetLoader->UnitIllust.AttachUnitIcon(_imageIcon, isKnown ? _unitID : -1);
}
void FavoriteIcon::SetFrameWithLoad() {
  if (!_imageFrame) return;
  ImageAttach::Show(_imageFrame, ImageAttach::Hide::COMPONENT, [id = _frameID](Token latest) {
    return Common::Inst()->AssetLoader->FavoriteFrame.LoadFrameImageAsync(id, latest);
  }).Forget();
}
void FavoriteIcon::SetClickEvent(std::function<void()> action) {
  if (!_button) return;
  _button->OnlyOnClick(this, [action = std::move(action)] {
    if (action) action();
  });
}
void FavoriteIcon::SetButtonEnabled(bool isEnabled) {
  if (_button) _button->SetEnabled(isEnabled);
}
