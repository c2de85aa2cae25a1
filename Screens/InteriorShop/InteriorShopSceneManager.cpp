#include "Screens/InteriorShop/InteriorShopSceneManager.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/Hotel/HotelConst.h"
#include "Screens/Hotel/Parts/HotelTotalInteriorPanel.h"
#include "Screens/InteriorShop/InteriorShopCategoryButtons.h"
#include "Screens/InteriorShop/InteriorShopGoodsIcon.h"
#include "Screens/Market/MarketNavigator.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Network/UnlessDropped.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UI/CurrencyViewExtensions.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;
using AppConstData::Item::ItemId;

FIELDS_IN(InteriorShopSceneManager, BaseLoadWaitScreen, _totalInteriorPanel, _categoryButtons, _cachedList,
          _goodsTemplate, _rootNotExistIndicator, _mainResourceView, _subResourceView, _navigator,
          _buttonReturn)
REGISTER ScreenTemplate<InteriorShopSceneManager>(ScreenName::InteriorShop);

static Task<> GoBack() { return ScreenFlows::GoBack(ScreenName::Hotel); }

Task<> InteriorShopSceneManager::Init(SceneParametersPtr) {
  SetPanelTitleView("インテリアショップ", HeaderColorMode::TERRITORY);
  _buttonReturn->OnlyOnClick(this, GoBack);
  _cachedList->Init(_goodsTemplate, _rootNotExistIndicator);
  _categoryButtons->Init({this, &InteriorShopSceneManager::LoadDataIfNeeded});
  ShowStorage(co_await Server::Change("InteriorShop", "index").With(token()));
  _totalInteriorPanel->OverrideOnClickAddBtn({this, &InteriorShopSceneManager::OnClickAddStorage});

  SoundManager::Inst()->PlayCommonSE("se_sys_transition");
  auto menu = Common::Inst()->GlobalMenu();
  menu->SlideOutWithFooter();
  menu->SetHelpButton([] { ShowWindow<InfoWindow>("InteriorShop"); });
}

// ---------------------------------------------------------------- requests
Task<> InteriorShopSceneManager::LoadDataIfNeeded(int subCategoryId) {
  _subCategoryId = subCategoryId;
  if (!_goodsCaches.Find(subCategoryId) && !co_await UnlessDropped(LoadData(subCategoryId), token()))
    _categoryButtons->OfferAgain();
  UpdateView();  // the shelf must not keep the offers of another tab
}
Task<> InteriorShopSceneManager::LoadData(int subCategoryId) {
  const auto reply = co_await Server::Change("InteriorShop", "index", {{"sub_category_id", subCategoryId}});
  _goodsCaches.Set(subCategoryId, InteriorShopGoods::ReadInShownOrder(reply["UserData"]["UserGoods"]));
  if (_naviSelifs.empty()) _naviSelifs = reply["MasterData"]["MstNavi"].Rows<std::string>();
}
Task<> InteriorShopSceneManager::BuyGoods(InteriorShopGoods goods) {
  const int subCategoryId = _subCategoryId;
  if (goods.close < ServerTimeKeeper::Inst().Now()) {
    Tell("販売期間が過ぎたためこのインテリアは購入できません");
    co_await LoadData(subCategoryId).With(token());
    co_return UpdateView();
  }
  const auto reply =
      co_await Server::Change("InteriorShop", "buy", {{"goods_id", goods.goods_id}}).With(token());
  _goodsCaches.Set(subCategoryId, InteriorShopGoods::ReadInShownOrder(reply["UserData"]["UserGoods"]));
  const auto gifts = GrantedBy(reply["GiftList"]);
  ShowRewards(gifts);
  ShowStorage(reply);
  UpdateView();
}
void InteriorShopSceneManager::OnClickAddStorage() {
  HotelConst::OfferInteriorCapUp(_hotel.interior_cap_up_count, {this, [this](const APIResult& reply) {
                                                                  ShowStorage(reply);
                                                                  UpdateView();
                                                                }});
}

// ---------------------------------------------------------------- views
void InteriorShopSceneManager::ShowStorage(const APIResult& reply) {
  _hotel = reply["UserData"]["UserHotel"].As<UserHotel>();
  _totalInteriorPanel->UpdateInteriorAmount(_hotel.max_interior_amount);
}
void InteriorShopSceneManager::UpdateView() {
  _cachedList->Show<InteriorShopGoodsIcon>(_goodsCaches.Get(_subCategoryId), [this](auto& icon, auto& goods) {
    icon.Init(goods, {this, [this, goods] { return BuyGoods(goods); }});
  });
  if (!_goodsCaches.Find(_subCategoryId)) _rootNotExistIndicator->SetActive(false);  // nobody has answered
  CurrencyViewExtensions::SetupByItem(_mainResourceView, ItemId::GOLD);
  CurrencyViewExtensions::SetupByItem(_subResourceView, ItemId::FREE_GEM, CurrencyViewExtensions::OWNED,
                                      [] { ScreenFlows::Open(ScreenName::GiftPack).Forget(); });
  _navigator->ShowSerif(_naviSelifs).Forget();
}
