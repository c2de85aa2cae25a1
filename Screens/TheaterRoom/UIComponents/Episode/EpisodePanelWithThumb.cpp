#include "Screens/TheaterRoom/UIComponents/Episode/EpisodePanelWithThumb.h"

#include "Screens/TheaterRoom/Model/Episodes.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"

using namespace Engine;

COMPONENT(EpisodePanelWithThumb)
FIELDS_IN(EpisodePanelWithThumb, Component, _btnSelf, _txtTitle, _txtSubTitle, _txtLockReason,
          _imgBgThumbnail, _objNew, _objLock)

void EpisodePanelWithThumb::Show(const IVisualizeInEpisodeButton& element) {
  _txtTitle->text = element.Title;
  _txtSubTitle->text = element.SubTitle;
  ImageAttach::Show(_imgBgThumbnail, ImageAttach::Hide::OBJECT, [&](Token latest) {
    return element.LoadThumbnail(latest);
  }).Forget();
  _btnSelf->interactable = !element.IsLocked;
  _objLock->SetActive(element.IsLocked);
  _txtLockReason->text = element.GetLockReasonText();
  _objNew->SetActive(element.IsNew());
}
