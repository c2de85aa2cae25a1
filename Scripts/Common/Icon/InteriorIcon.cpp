#include "Scripts/Common/Icon/InteriorIcon.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstHotel.h"
#include "Scripts/Common/Window/InteriorDescriptionWindow.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(InteriorIcon)
FIELDS_IN(InteriorIcon, CollectionIcon, _textAmount)

Ptr<InteriorIcon> InteriorIcon::Create(Ptr<SceneObject> parent, float scale) {
  return CreateIcon<InteriorIcon>(parent, scale);
}
void InteriorIcon::SetMstInterior(int interiorID) {
  if (MasterData::Inst().MASTER_HOTEL_INTERIOR.Find(interiorID)) {
    _interiorId = interiorID;
    ImageAttach::Show(_imageIcon, ImageAttach::Hide::COLOR, [interiorID](Token latest) {
      return Common::Inst()->AssetLoader->Interior.LoadIcon(interiorID, latest);
    }).Forget();
  }
  _button->OnlyOnClick(this, [this] { ShowWindow<InteriorDescriptionWindow>(_interiorId); });
}
void InteriorIcon::ShowFrame(bool isShow) {
  _imgRankFrame->object()->SetActive(isShow);
  _imgRankPlate->object()->SetActive(isShow);
  bool isRare = MasterData::Inst().MASTER_HOTEL_INTERIOR_BONUS_LIST.Find(&MstHotelInteriorBonus::interior_id,
                                                                         _interiorId);
  SetFrameImageFromRank(isRare ? RARE_RANK_INDEX : NORMAL_RANK_INDEX);
}
void InteriorIcon::SetAmount(int amount) {
  _textAmount->text = amount >= 1 ? std::to_string(amount) : "";
  Fit(_textAmount);
}
