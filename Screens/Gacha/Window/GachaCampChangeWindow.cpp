#include "Screens/Gacha/Window/GachaCampChangeWindow.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Gacha/GachaCamp.h"
#include "Screens/Gacha/Window/GachaCampChangeConfirmationWindow.h"
#include "Screens/GiftPack/ShopNavigation.h"
#include "Screens/Help/InfoWindow.h"
#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstGacha.h"
#include "Scripts/Common/Network/ResultCode.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UI/Countdown.h"
#include "Scripts/Common/UserData/UserGacha.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(GachaCampChangeWindow)
FIELDS_IN(GachaCampChangeWindow, VantorWindow, _camps, _helpButton, _buttonClose, _textLimitTime)

void GachaCampChangeWindow::Init(int currentCampId, Action<int> onChangedCamp, Action<> onChangedDate) {
  _onChangedCamp = std::move(onChangedCamp);
  _onChangedDate = std::move(onChangedDate);
  _lastCampIndex = currentCampId - 1;
  _todayPageID = GachaCamp::TodayPageID();
  _helpButton->OnlyOnClick(this, [] { ShowWindow<InfoWindow>("GachaCampChange"); });
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  ScreenChanger::OnChangeGlobalSceneBegun.Add(this, [this](int, SceneChangeType) { Close(); });
  for (int i = 0; i < GachaCamp::CAMP_NUM; ++i) {
    _camps[i].button->OnlyOnClick(this, [this, i] { OnClickCamp(i); });
    _camps[i].logo->sprite = Common::Inst()->AssetCache->Camp.GetSpriteCircle(i + 1);
    _camps[i].name->text = GachaCamp::Name(i);
  }
  ShowCamps();
}
std::string GachaCampChangeWindow::TimeLeftText(TimeSpan left) {
  return Format("<size=24>あと<size=32><color=#ff8228>{0}</color><size=24>後にリセット",
                TimeSpanExtensions::ToClockString(left));
}
void GachaCampChangeWindow::ShowCamps() {
  for (int i = 0; i < GachaCamp::CAMP_NUM; ++i) {
    const bool isShown = i == _lastCampIndex, isOpen = GachaCamp::FindOpen(GachaCamp::PageID(i)) != nullptr;
    _camps[i].shown->SetActive(isShown);
    _camps[i].open->SetActive(!isShown && isOpen);
    _camps[i].closed->SetActive(!isShown && !isOpen);
  }
  auto camp = GachaCamp::FindOpen(GachaCamp::PageID(_lastCampIndex));
  CountDown(_textLimitTime, camp ? camp->close : ServerTimeKeeper::Inst().Now(), TimeLeftText,
            _onChangedDate);
}

void GachaCampChangeWindow::OnClickCamp(int campIndex) {
  if (campIndex == _lastCampIndex) return;
  GachaCamp::FindOpen(GachaCamp::PageID(campIndex)) ? OnSelectCamp(campIndex)
                                                    : ShowConfirmationDialog(campIndex);
}
void GachaCampChangeWindow::OnSelectCamp(int campIndex) {
  _lastCampIndex = campIndex;
  ShowCamps();
  _onChangedCamp(campIndex);
}
void GachaCampChangeWindow::ShowConfirmationDialog(int campIndex) {
  auto* price = MasterData::Inst().MASTER_GACHA_CAMP_PRICE.Find(&MstGachaCampPrice::page_id,
                                                                GachaCamp::PageID(campIndex));
  if (!price) return;
  const GachaPayment payment{price->payment_item_id, price->price};
  if (!payment.IsAffordable()) return void(ShopNavigation::OfferGemPacks(payment.ItemName()));
  const Action<> open(this, [this, campIndex] { return SetGachaCampOpen(campIndex); });
  ShowWindow<GachaCampChangeConfirmationWindow>(campIndex, payment, open);
}
Task<> GachaCampChangeWindow::SetGachaCampOpen(int campIndex) {
  auto isNewDay = [onChangedDate = _onChangedDate](const NetManager::ResultInfo& result) {
    if (result.Code == ResultCode::OVER_RESET_TIME) onChangedDate();
    return result.Code == ResultCode::OVER_RESET_TIME;
  };
  co_await Server::Change("Gacha", "setGachaCampOpen",
                          {{"open_page_id", GachaCamp::PageID(campIndex)},
                           {"camp_id_before", _lastCampIndex + 1},
                           {"today_page_id", _todayPageID}},
                          {.onError = isNewDay})
      .With(token());
  OnSelectCamp(campIndex);
}
