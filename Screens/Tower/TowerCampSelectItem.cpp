#include "Screens/Tower/TowerCampSelectItem.h"

#include "Screens/Tower/TowerAPI.h"
#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstContentRelease.h"
#include "Scripts/Common/UI/CommonUIButton.h"

using namespace Engine;

FIELDS_IN(TowerCampSelectItem, Component, _selectButton, _notSelectButton, _selectButtonIconImage,
          _notSelectButtonIconImage, _dayLockObject, _contentLockObject, _dayLockText, _contentLockText)

void TowerCampSelectItem::Init(const UserTower& userTower) {
  _selectButtonIconImage->sprite = _notSelectButtonIconImage->sprite =
      Common::Inst()->AssetCache->Camp.GetSpriteCircle(userTower.camp_id);
  SetDayLockText(userTower);
  SetContentLockText(userTower);
  for (auto& look : {_selectButton, _notSelectButton}) {
    look->Text()->text = Format("ステージ{0}", userTower.next_floor_id);
    look->Button()->OnlyOnClick(this, [this] { OnClick(); });
  }
}
void TowerCampSelectItem::SetSelectedView(bool isSelect) {
  _selectButton->object()->SetActive(isSelect);
  _notSelectButton->object()->SetActive(!isSelect);
}
void TowerCampSelectItem::SetDayLockText(const UserTower& userTower) {
  _dayLockText->text = userTower.open_day_text;
  _dayLockObject->SetActive(userTower.camp_id != TowerAPI::MAIN_ROAD && userTower.IsUnlock() &&
                            !userTower.IsOpenDay());
}
void TowerCampSelectItem::SetContentLockText(const UserTower& userTower) {
  _contentLockObject->SetActive(!userTower.IsUnlock());
  if (auto* release = MasterData::Inst().MASTER_CONTENT_RELEASE_LIST.Find(userTower.content_id))
    _contentLockText->text =
        Format("ストーリー{0}-{1}\nクリアで開放", release->trigger_value_1, release->trigger_value_2);
}
