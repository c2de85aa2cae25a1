#include "Screens/TheaterRoom/UIComponents/Episode/EpisodePanelWithThumb.h"

#include "Screens/TheaterRoom/Model/Episodes.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"

using namespace Engine;

COMPONENT(EpisodePanelWithThumb)
FIELDS_IN(EpisodePanelWithThumb, Component, _btnSelf, _txtTitle, _txtSubTitle, _txtLockReason, _imgBg,
          _imgBgThumbnail, _objNew, _objLock, _objH, _objAnime)

void EpisodePanelWithThumb::Show(const IVisualizeInEpisodeButton& element) {
  _txtTitle->text = element.Title;
  _txtSubTitle->text = element.SubTitle;
  ImageAttach::Show(_imgBgThumbnail, ImageAttach::Hide::OBJECT, [&](Token latest) {
    return element.LoadThumbnail(latest);
  }).Forget();
  _imgBg->color = element.IsAdult ? COLOR_R18_BG : COLOR_ALL_AGE_BG;
  _objH->SetActive(element.IsAdult);
  _objAnime->SetActive(element.IsAdult);
  _btnSelf->interactable = !element.IsLocked;
  _objLock->SetActive(element.IsLocked);
  _txtLockReason->text = element.GetLockReasonText();
  _objNew->SetActive(element.IsNew());
}
