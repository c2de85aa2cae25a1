#include "Screens/Badge/BadgeSelect.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"

using namespace Engine;

COMPONENT(BadgeSelect)
FIELDS_IN(BadgeSelect, Component, _objSelected, _imgBadge, _selectIndex, _btnSelf)

void BadgeSelect::Init(const UserBadge& userBadge, Action<> onClick) {
  _badgeId = userBadge.badge_id;
  object()->SetActive(true);
  _btnSelf->OnlyOnClick(this, onClick);
  ImageAttach::Show(_imgBadge, ImageAttach::Hide::COLOR, [id = _badgeId](Token latest) {
    return Common::Inst()->AssetLoader->Badge.LoadBadgeImageAsync(id, latest);
  }).Forget();
}
void BadgeSelect::ShowPlace(int page, int pageInView) {
  _objSelected->SetActive(page >= 0);
  _selectIndex->text = page == pageInView ? "" : std::to_string(page + 1);
}
