#include "Screens/Hotel/Parts/HotelMySetScrollContent.h"

#include "Screens/Hotel/UserData/UserHotelData.h"
#include "Screens/Hotel/Window/HotelMySetLayout.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/InteriorIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstHotel.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;

COMPONENT(HotelMySetScrollContent)
FIELDS_IN(HotelMySetInteriorIcon, Component, _icon, _textAmount)
FIELDS_IN(HotelMySetScrollContent, Component, ButtonSave, ButtonLoad, ButtonReset, _imageThumb, _textName,
          _rootEmpty, _rootIcons, _imageMaskReset, _iconOrigin)

void HotelMySetInteriorIcon::Init(int interiorId, int amount) {
  _icon->SetMstInterior(interiorId);
  _icon->ShowFrame(true);
  _textAmount->text = Format("×{0}", amount);
}

void HotelMySetScrollContent::Show(int setId, const UserHotelMyset* myset) {
  _download.Renew(token());
  _textName->text = Format("マイセット{0}", setId);
  _rootEmpty->SetActive(!myset);
  _imageMaskReset->SetActive(!myset);
  ButtonLoad->interactable = myset;
  _rootIcons->DestroyChildren();
  if (!myset) return _imageThumb->object()->SetActive(false);
  SetIcon(*myset);
  LoadScreenShot(setId);
}
void HotelMySetScrollContent::SetIcon(const UserHotelMyset& myset) {
  Map<int, int> amounts;
  for (auto& entry : HotelMySetLayout::Parse(myset.interior_info).Entries) ++amounts[entry.interior_id];
  for (int skin : {myset.floor, myset.wall, myset.background}) ++amounts[skin];
  for (auto& [id, amount] : amounts)
    if (MasterData::Inst().MASTER_HOTEL_INTERIOR.Contains(id))
      CopyView(_iconOrigin, _rootIcons)->Init(id, amount);
}
void HotelMySetScrollContent::LoadScreenShot(int setId) {
  const Action<Picture> show(this, [this, download = _download.token()](Picture picture) {
    if (download.cancelled()) return;
    _imageThumb->sprite = std::move(picture);
    _imageThumb->object()->SetActive(true);
  });
  const auto name = Format("{0}myset{1}.png", UserData::Inst().USER_STATUS->user_id, setId);
  Common::Inst()->NetManager->LoadTexture(name, show).Forget();
}
