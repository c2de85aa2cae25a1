#include "Screens/TheaterRoom/UIComponents/Episode/EpisodePanel.h"

#include "Screens/TheaterRoom/Model/Episodes.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/Icon/GiftIcon.h"

using namespace Engine;

COMPONENT(EpisodePanel)
FIELDS_IN(EpisodePanel, Component, _normal, _unit, _imgThumbnailUnit, _btnSelf, _objBadge, _objRootGiftIcon,
          _objLock, _giftIcon, _txtLockReason)

void EpisodePanel::Show(const IVisualizeInEpisodeButton& element, bool isTrustEpisode) {
  _btnSelf->interactable = !element.IsLocked;
  _objLock->SetActive(element.IsLocked);
  _txtLockReason->text = element.GetLockReasonText();
  _objBadge->SetActive(element.IsNew());
  ShowLook(element, isTrustEpisode);
  _objRootGiftIcon->SetActive(!element.GiftList.empty());
  if (!element.GiftList.empty()) _giftIcon->Init(element.GiftList.front(), IconSize::MARK);
}
void EpisodePanel::ShowByUnit(const IVisualizeInEpisodeButton& element) {
  Show(element, true);
  if (!element.GiftList.empty()) _giftIcon->SetSelectIndicatorActive(!element.IsLocked && element.WasRead);
}
void EpisodePanel::ShowLook(const IVisualizeInEpisodeButton& element, bool isUnitLook) {
  const Look& shown = isUnitLook ? _unit : _normal;
  _normal.Root->SetActive(!isUnitLook);
  _unit.Root->SetActive(isUnitLook);
  shown.Title->text = element.Title;
  shown.SubTitle->text = element.SubTitle;
  if (!isUnitLook) return;
  ImageAttach::Show(_imgThumbnailUnit, ImageAttach::Hide::COLOR, [&](Token latest) {
    return element.LoadThumbnail(latest);
  }).Forget();
}
