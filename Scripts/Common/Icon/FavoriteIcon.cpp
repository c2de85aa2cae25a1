#include "Scripts/Common/Icon/FavoriteIcon.h"

#include "Engine/Ui/Templates.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"

using namespace Engine;

COMPONENT(FavoriteIcon)
FIELDS_IN(FavoriteIcon, Component, _imageIcon, _imageFrame, _button, _objImageIconBg)

Ptr<FavoriteIcon> FavoriteIcon::Create(Ptr<SceneObject> parent) {
  return Templates::Create<FavoriteIcon>("Screen/Common/Icon/FavoriteIcon.template", parent);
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
