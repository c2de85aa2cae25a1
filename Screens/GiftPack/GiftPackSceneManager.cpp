#include "Screens/GiftPack/GiftPackSceneManager.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/GiftPack/Card/GiftPackConfirmWindow.h"
#include "Screens/GiftPack/Card/GiftPackContent.h"
#include "Screens/GiftPack/GiftPackHeaderView.h"
#include "Screens/GiftPack/GiftPackPage.h"
#include "Screens/GiftPack/Roulette/GiftPackDailyPaymentBonusWindow.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/Market/MarketSceneManager.h"
#include "Screens/Unit/TabMenuButton.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/AppearWhole.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;
using enum GiftPackConst::MenuEnum;

FIELDS_IN(GiftPackSceneManager, BaseLoadWaitScreen, _tabButtons, _pageRoots, _header, _notExistDefault,
          _notExistNormal, _buttonReturn)
REGISTER ScreenTemplate<GiftPackSceneManager>(ScreenName::GiftPack);

Task<> GiftPackSceneManager::Init(SceneParametersPtr parameters) {
  _parameters = parameters;
  auto menu = Common::Inst()->GlobalMenu();
  menu->SlideOutWithFooter();
  SoundManager::Inst()->PlayCommonSE("se_sys_transition");
  SoundManager::Inst()->PlayHomeBGM();
  ConnectParts();
  ReadParameters();

  const APIResult reply = co_await Server::Change("GiftPack", "index").With(token());
  RefreshApiResult(reply);
  menu->SetHelpButton([] { ShowWindow<InfoWindow>("GiftPack"); });
  SetPanelTitleView("プレミアムショップ", HeaderColorMode::HOME);
  if (const std::string tutorial = reply["ShowContentTutorial"].Or(""); !tutorial.empty())
    ShowWindow<InfoWindow>(tutorial);
  menu->TouchGaurd(false);
}

Ptr<GiftPackPage> GiftPackSceneManager::PageOf(Menu menu) const {
  return size_t(menu) < _pageRoots.size() ? _pageRoots[size_t(menu)]->Get<GiftPackPage>() : nullptr;
}

void GiftPackSceneManager::ConnectParts() {
  for (int i = 0; i < int(_tabButtons.size()); ++i) {
    if (auto page = PageOf(Menu(i))) page->Construct(this);
    _tabButtons[i]->Construct();
    _tabButtons[i]->Button()->OnlyOnClick(this, [this, menu = Menu(i)] {
      if (menu != _menu) SwitchScreen(menu);
    });
  }
  const Action<> showGemPacks(this, [this] {
    PageOf(INDEX_NORMAL)->Preselect(int(GiftPackConst::NormalMenuEnum::INDEX_GEM));
    SwitchScreen(INDEX_NORMAL);
  });
  _header->Construct(showGemPacks, {this, &GiftPackSceneManager::OpenRoulette});
  _buttonReturn->OnlyOnClick(this, [] { return ScreenFlows::GoBack(ScreenName::Home); });
}

void GiftPackSceneManager::ReadParameters() {
  _menu = Menu(_parameters->GetValue(GiftPackConst::SelectMenuKey, 0));
  const char* key =
      _menu == INDEX_EVENT ? GiftPackConst::SelectSubMenuEventKey : GiftPackConst::SelectSubMenuKey;
  if (auto page = PageOf(_menu); page && _parameters->ContainsKey(key))
    page->Preselect(_parameters->GetValue(key, 0));
  _parameters->Remove(key);
  if (_menu == INDEX_NORMAL) Common::Inst()->SceneChanger->RemoveParamIfNeeded(key);
}

// ---------------------------------------------------------------- tabs and pages
void GiftPackSceneManager::RefreshApiResult(const APIResult& result) {
  _catalog.Update(result);
  _header->Show(_catalog, result);
  SetTabButtons();
  SwitchScreen(_catalog.ShownOrFallback(_menu));
}

void GiftPackSceneManager::SetTabButtons() {
  for (int i = 0; i < int(_tabButtons.size()); ++i) {
    _tabButtons[i]->object()->SetActive(_catalog.IsShown(Menu(i)));
    _tabButtons[i]->SetBadge(_catalog.HasBadge(Menu(i)));
  }
  MarketSceneManager::SetDisplayBadge(_catalog.HasBadge(INDEX_REWARD) || _catalog.HasBadge(INDEX_NORMAL));
}

void GiftPackSceneManager::SwitchScreen(Menu menu) {
  _menu = menu;
  _parameters->SetValue(GiftPackConst::SelectMenuKey, int(menu));
  for (int i = 0; i < int(_tabButtons.size()); ++i) {
    _tabButtons[i]->SetOn(Menu(i) == menu);
    _pageRoots[i]->SetActive(Menu(i) == menu);
  }
  SwitchNotExistPack(EmptyNotice::NONE);
  // Who has looked at the reward passes finds the packs at their beginning again.
  if (menu == INDEX_REWARD)
    PageOf(INDEX_NORMAL)->Preselect(int(GiftPackConst::NormalMenuEnum::INDEX_DAILY_PREMIUM));
  PageOf(menu)->Init();
  auto page = _pageRoots[size_t(menu)];
  if (!page->Get<CanvasGroup>()) AppearWhole(page).Forget();  // later its pictures are at hand
}

void GiftPackSceneManager::SwitchNotExistPack(EmptyNotice notice) {
  _notExistDefault->SetActive(notice == EmptyNotice::DEFAULT);
  _notExistNormal->SetActive(notice == EmptyNotice::NORMAL);
}

Action<GiftPackSceneManager::Choices> GiftPackSceneManager::PurchaseOf(const MstGiftPack& mstGiftPack) {
  return {this,
          [this, mstGiftPack](const Choices& choices) { return RequestPurchase(mstGiftPack, choices); }};
}

Ptr<GiftPackContent> GiftPackSceneManager::CreateScrollContent(const MstGiftPack& mstGiftPack,
                                                               Ptr<SceneObject> parent) {
  auto card = GiftPackContent::Create(parent);
  card->Init(mstGiftPack, {this, [this, pack = mstGiftPack] {
                             GiftPackConfirmWindow::ConfirmUnlessFree(
                                 pack, pack.can_purchase && pack.IsEnoughPrice(), PurchaseOf(pack));
                           }});
  return card;
}

void GiftPackSceneManager::OpenRoulette() {
  ShowWindow<GiftPackDailyPaymentBonusWindow>(
      _catalog.Roulette, _catalog.RouletteLots,
      Action<APIResult>(this, &GiftPackSceneManager::RefreshApiResult));
}

Task<> GiftPackSceneManager::Reopen(SceneParameters parameters, ScreenFlows::How how) {
  co_await Common::Inst()->WindowManager->CloseAllWindow();
  co_await ScreenFlows::Open(ScreenName::GiftPack, std::move(parameters), how);
}
