#include "Screens/GiftPack/Card/GiftPackSelectUnitWindow.h"

#include "Screens/Bag/UnitDetailWindow.h"
#include "Screens/GiftPack/Card/GiftPackSelectGiftIcon.h"
#include "Screens/GiftPack/GiftPackGifts.h"
#include "Screens/Unit/UnitProfileView.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Unit/UnitFilterManager.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;
using AppConstData::Unit::Camp;

COMPONENT(GiftPackSelectUnitWindow)
FIELDS_IN(GiftPackSelectUnitWindow, GiftPackSelectWindowBase, _filterManager, _profileView, _imageUnit,
          _textInfo, _buttonDetail, _ownedColor, _notOwnedColor)

static const MstUnit* UnitOf(const MstGiftSelect& choice) {
  return MasterData::Inst().MASTER_UNIT_LIST.Find(choice.gift_id);
}

static int CampOf(const MstGiftSelect& choice) { return UnitOf(choice) ? UnitOf(choice)->camp_id : 0; }

static void ShowUnitDetail(const MstGiftSelect& choice) {
  if (auto* unit = UnitOf(choice)) UnitDetailWindow::Create(UnitDetailWindow::WindowParam::AtBest(*unit));
}

void GiftPackSelectUnitWindow::OnChoicesListed() {
  for (auto& [record, icon] : _choices) icon->SetLongPressAction([record] { ShowUnitDetail(*record); });

  _filterManager->SetFilter(FILTER_KEY, {this, &GiftPackSelectUnitWindow::ShowFiltered});
  for (int camp = 1; camp <= UnitFilterManager::CAMP_TYPE_COUNT; ++camp)
    _filterManager->SetActiveCampFilter(Camp(camp), std::ranges::any_of(_choices, [camp](auto& choice) {
                                          return CampOf(*choice.record) == camp;
                                        }));
}

void GiftPackSelectUnitWindow::ShowFiltered() {
  auto& filter = _filterManager->Filter();
  const auto admitted = filter.GetMstUnitListAfterFiltering();
  for (auto& [record, icon] : _choices)
    icon->object()->SetActive(!filter.UseFilter() || std::ranges::count(admitted, UnitOf(*record)));
}

void GiftPackSelectUnitWindow::UpdateUI(const MstGiftSelect& chosen) {
  const MstUnit* unit = UnitOf(chosen);
  if (!unit) return;
  auto owned = UserData::Inst().USER_UNIT_LIST.Find(&UserUnit::unit_id, unit->unit_id);
  if (owned)
    _profileView->Show(*unit, owned);
  else
    _profileView->Show(*unit, GiftPackGifts::RankWithinGrade(*unit, chosen.detail_id_1),
                       std::max(chosen.detail_id_2, 1));
  _profileView->object()->GetInChildren<UnitListIcon>()->ShowGrayoutView(!owned);
  _textInfo->text = owned ? "所持アイドル" : "未所持";
  _textInfo->color = owned ? _ownedColor : _notOwnedColor;
  Common::Inst()->AssetLoader->UnitIllust.AttachUnitImage(_imageUnit, unit->unit_id, token());
  _buttonDetail->OnlyOnClick(this, [&chosen] { ShowUnitDetail(chosen); });
}
