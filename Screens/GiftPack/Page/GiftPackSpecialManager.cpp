/*
 * Presents a single pack, the first of its menu, on a full page with its idol, background and
 * purchase button. Init sets the texts and buttons directly, while LoadBg brings the background in
 * on its own time. Without a pack Init leaves the page as it was.
 */
#include "Screens/GiftPack/Page/GiftPackSpecialManager.h"

#include "Libraries/Orrel/Utils/StringUtil.h"
#include "Screens/Bag/UnitDetailWindow.h"
#include "Screens/GiftPack/GiftPackGifts.h"
#include "Screens/GiftPack/GiftPackSceneManager.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;

COMPONENT(GiftPackSpecialManager)
FIELDS_IN(GiftPackSpecialManager, GiftPackPage, imgBg, _imageUnit, _textName, _textDescription, btnReceive,
          btnUnitInfo)

void GiftPackSpecialManager::Init() {
  const auto packs = _shop->Catalog().PacksOf(GiftPackConst::MenuEnum::INDEX_SPECIAL);
  if (packs.empty()) return;
  const MstGiftPack& pack = packs.front();
  _textName->text = pack.name;
  _textDescription->text = StringUtil::ReplaceEndLine(pack.description);
  ShowIdol(pack);
  LoadBg(pack.image_id).Forget();
  btnReceive->interactable = pack.can_purchase;
  // The handler holds a copy of pack, because the list it refers to is gone once Init returns.
  btnReceive->OnlyOnClick(this, [this, pack] { return _shop->RequestPurchase(pack); });
}

void GiftPackSpecialManager::ShowIdol(const MstGiftPack& pack) {
  auto& sets = pack.GetGiftSetList();
  const auto set = std::ranges::find(sets, int(GiftData::GiftType::UNIT), &MstGiftPackGiftSet::gift_type);
  // Null when the pack has no unit or the unit has no master record; the picture and its info
  // button are then both hidden.
  auto* unit = set != sets.end() ? MasterData::Inst().MASTER_UNIT_LIST.Find(set->gift_id) : nullptr;
  btnUnitInfo->object()->SetActive(unit);
  _imageUnit->object()->SetActive(unit);
  if (!unit) return;
  Common::Inst()->AssetLoader->UnitIllust.AttachUnitImage(_imageUnit, unit->unit_id, token());
  // Rank and level are worked out now and stored by value, so a later click doesn't need the
  // pack's gift list.
  btnUnitInfo->OnlyOnClick(
      this, [unit, rank = GiftPackGifts::RankWithinGrade(*unit, set->detail_id_1), level = set->detail_id_2] {
        UnitDetailWindow::Create(unit->unit_id, rank, level);
      });
}

Task<> GiftPackSpecialManager::LoadBg(int imageId) {
  imgBg->sprite = co_await Common::Inst()->AssetLoader->GiftPack.LoadSpecialGiftPackBgAsync(imageId, token());
  // Without a picture the image is switched off, and a later successful load switches it on again.
  imgBg->SetEnabled(bool(imgBg->sprite));
}
