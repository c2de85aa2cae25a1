#include "Screens/Gacha/GachaSceneManager.h"

#include "Engine/Ui/Make.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Libraries/Orrel/Utils/Prefs.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Gacha/GachaPageNormal.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Scripts/Common/ErrorWindow.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserGacha.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/MessageWindow.h"
#include "Scripts/Common/Window/MiniMessageWindow.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Const/FadeHandler.h"
#include "Scripts/Const/GachaConst.h"

using namespace Engine;
FIELDS_IN(GachaSceneManager, BaseLoadWaitScreen, _rootCanvas, _rootPage, _rootUI, _rootBanner, _buttonHistory,
          _scrollTab)
static const ScreenTemplate<GachaSceneManager> gacha(ScreenName::Gacha);
using Category = GachaConst::Category;

static bool IsCampPage(int pageID) {
  auto& pages = MasterData::Inst().MASTER_GACHA_PAGE_LIST;
  auto page = std::ranges::find(pages, pageID, &MstGachaPage::page_id);
  return page != pages.end() && page->category == int(Category::CATEGORY_CAMP);
}
static const MstGachaPage* PageOf(int pageID) {
  for (auto& page : MasterData::Inst().MASTER_GACHA_PAGE_LIST)
    if (page.page_id == pageID) return &page;
  return nullptr;
}
// One for each tab: pages of one priority share it. The most important first.
static std::vector<const MstGachaPage*> Tabs() {
  std::vector<const MstGachaPage*> tabs;
  for (auto& page : MasterData::Inst().MASTER_GACHA_PAGE_LIST)
    if (std::ranges::none_of(tabs, [&](auto* tab) { return tab->priority == page.priority; }))
      tabs.push_back(&page);
  std::ranges::stable_sort(tabs, std::greater(), &MstGachaPage::priority);
  return tabs;
}
std::string GachaSceneManager::LastPageKey() {
  return Format("CurrentGachaPageID_{0}", UserData::Inst().USER_STATUS->user_id);
}

void GachaSceneManager::ShowFrame() {
  auto menu = Common::Inst()->GlobalMenu();
  menu->SlideInUI();
  menu->globalFooter->SlideInUI(ScreenName::Gacha);
  menu->ButtonGroupView->HideGlobalLeftUIButton();
  menu->ButtonGroupView->HideGlobalRightUIButton();
}
Task<> GachaSceneManager::Init(SceneParametersPtr parameters) {
  _initializedTime = ServerTimeKeeper::Inst().Now();
  TouchGuardScope guard;
  SoundManager::Inst()->PlayCommonSE("se_sys_transition");
  SoundManager::Inst()->PlayHomeBGM();
  ShowFrame();
  APIResult reply = co_await Common::Inst()->NetManager->LoadAsync("Gacha", "index", {}, token());
  LoadMasterData(reply);
  UserData::Inst().UpdateData(reply.Map());
  LoadUserData(reply);
  _buttonHistory->clicked.Add(this, [] {
    Common::Inst()->WindowManager->Open<VantorWindow>(LayerName::MAIN, WindowName::GACHA_HISTORY_WINDOW);
  });
  co_await LoadTab();
  auto tabs = Tabs();
  if (tabs.empty()) throw std::runtime_error("no gacha is open");
  _scrollTab->SetEnabled(int(tabs.size()) > GACHA_BANNER_DISPLAY_MAX);
  int first = Prefs::Load<int>(LastPageKey(), 0);
  first = parameters->GetValue(GACHA_SHOW_PAGE_ID, first);
  if (std::ranges::none_of(tabs,
                           [&](auto* tab) { return tab->page_id == first && !IsLockPage(first).first; }))
    first = tabs[0]->page_id;
  co_await SelectTab(first);
}
void GachaSceneManager::LoadMasterData(const APIResult& result) {
  auto& master = MasterData::Inst();
  const Value& tables = result["MasterData"];
  auto read = [&]<class T>(Table<T>& table, const char* key) {
    master.Replace(table, MasterData::GetObjList<T>(tables, key));
  };
  read(master.MASTER_GACHA_LIST, "MstGacha");
  read(master.MASTER_GACHA_PAGE_LIST, "MstGachaPage");
  read(master.MASTER_GACHA_CAMP_PRICE, "MstGachaCampPrice");
  read(master.MASTER_GACHA_BONUS, "MstGachaBonus");
  read(master.MASTER_GACHA_BONUS_REWARD, "MstGachaBonusReward");
  read(master.MASTER_GACHA_SCHEDULE, "MstGachaSchedule");
}
void GachaSceneManager::LoadUserData(const APIResult& result) {
  _isOpenExtendRewardMissionSelectGacha = result.GetValue("IsOpenExtendRewardMissionSelectGacha", false);
  _selectGachaLockText = result.GetValue("LockSelectGachaText", "");
}

// ---------------------------------------------------------------- tabs and pages
Task<> GachaSceneManager::LoadTab() {
  for (int i = _rootBanner->childCount(); i-- > 0;) _rootBanner->child(i)->Destroy();
  _gachaBanners.clear();
  for (auto* page : Tabs()) {
    Picture sprite = co_await GetBannerSprite(page->page_id);
    auto banner = GachaBanner::Build(_rootBanner);
    banner->Init(sprite, page->name, page->page_id, [this, id = page->page_id] { SelectTab(id).Forget(); });
    banner->ShowLockImage(IsLockPage(page->page_id).first);
    _gachaBanners.push_back(banner);
  }
}
Task<Picture> GachaSceneManager::GetBannerSprite(int pageID) {
  auto* page = PageOf(pageID);
  const int category = page ? page->category : 0;
  std::string address = Format("Banner/banner_gacha_{0}.png", pageID);
  if (category == int(Category::CATEGORY_CAMP))
    address = Format("Banner/gacha_banner_def02_0{0}.png", page->camp_id);
  else if (category >= 1 && category <= 4)
    address = Format("Banner/gacha_banner_def0{0}.png", category);
  return Common::Inst()->AssetCatalog->LoadAssetAsync<Picture>(address, token());
}
std::pair<bool, std::string> GachaSceneManager::IsLockPage(int pageId) const {
  auto* page = PageOf(pageId);
  const bool isLocked =
      page && page->category == int(Category::CATEGORY_SELECT) && !_isOpenExtendRewardMissionSelectGacha;
  return {isLocked, isLocked ? _selectGachaLockText : ""};
}
Task<> GachaSceneManager::SelectTab(int pageID) {
  if (pageID == _currentPageID) co_return;
  if (auto [isLocked, text] = IsLockPage(pageID); isLocked) {
    if (!text.empty()) MiniMessageWindow::Create(text);
    co_return;
  }
  TouchGuardScope guard;
  _currentPageID = pageID;
  Prefs::Save(LastPageKey(), pageID);
  for (auto& banner : _gachaBanners) banner->UpdateSelectedUI(banner->PageID == pageID);
  co_await LoadPage(pageID);
}
Task<> GachaSceneManager::LoadPage(int pageID) {
  auto* record = PageOf(pageID);
  auto page = record && record->category == int(Category::CATEGORY_FRIEND)
                  ? GachaPageFriendPoint::Build(_rootPage).As<GachaPageBase>()
                  : GachaPageNormal::Build(_rootPage).As<GachaPageBase>();
  page->object()->SetSiblingIndex(0);  // behind the old one until it is ready
  auto old = std::exchange(_currentGachaPage, page);
  co_await page->Init(this, pageID);
  if (!old) co_return;
  old->Dispose();
  old->object()->Destroy();
}
void GachaSceneManager::SetUIActive(bool on) {
  _rootUI->SetActive(on);
  if (_currentGachaPage) _currentGachaPage->SetUIActive(on);
}

// ---------------------------------------------------------------- days and errors
void GachaSceneManager::OnLoaded() {
  if (OpenReloadDialogIfNeeded(_currentPageID)) return;
  if (auto launcher = BattleLauncher::Inst()) launcher->TryOpenResultAsBackground().Forget();
}
bool GachaSceneManager::OpenReloadDialogIfNeeded(int pageID) {
  const DateTime now = ServerTimeKeeper::Inst().Now();
  for (auto& schedule : MasterData::Inst().MASTER_GACHA_SCHEDULE) {
    if (schedule.page_id != pageID || now < schedule.open || now >= schedule.close) continue;
    if (_isLockCheckUpdateTime || _initializedTime >= ServerTimeKeeper::Inst().Today()) return false;
    OpenDateChangeDialog();
    return true;
  }
  if (IsCampPage(pageID))
    OpenDateChangeDialog();
  else
    MessageWindow::Create("ガチャ期間終了", "このガチャの期間は終了しました。", [this] { ReloadScene(); });
  return true;
}
void GachaSceneManager::OpenDateChangeDialog() {
  MessageWindow::Create("日付変更", "日付が変わりました。", [this] { ReloadScene(); });
}
void GachaSceneManager::ReloadScene() {
  Start(Common::Inst().get(), []() -> Task<> {
    co_await Common::Inst()->WindowManager->CloseAllWindow();
    co_await FadeHandler::SetupFadeOutAndSetFadeImage(ScreenName::Gacha);
    if (auto changer = ScreenChanger::Current())
      changer->Execute(ScreenName::Gacha, {}, LoadSceneMode::Single);
  }).Forget();
}
bool GachaSceneManager::OnError(const NetManager::ResultInfo& error) {
  const int code = int(error.Code);
  if ((code != 601 && code != 604 && code != 605) || int(error.Dialog) != ErrorWindow::OK_ONLY) return false;
  ErrorWindow::OpenErrorWindow(error.Title, WithLineBreaks(error.Body), int(error.Dialog),
                               [screen = Ptr(this)](ErrorWindow::Result) {
                                 if (screen) screen->ReloadScene();
                               });
  return true;
}
void GachaSceneManager::OnDestroy() {
  if (auto hub = Common::Inst(); hub && hub->GlobalMenu())
    hub->GlobalMenu()->ResourcesView->ResetResourceView();
}

void GachaSceneManager::Build(Ptr<GachaSceneManager> screen) {
  auto root = Make::Node("RootCanvas", screen->object());
  root->Fill();
  screen->_rootCanvas = root->object();
  auto page = Make::Node("RootPage", root->object());
  page->Fill();
  screen->_rootPage = page->object();
  auto ui = Make::Node("RootUI", root->object());
  ui->Fill();
  screen->_rootUI = ui->object();
  screen->_scrollTab = Make::Scroll("ScrollTab", ui->object(), Direction::ROW, 12);
  auto strip = screen->_scrollTab->Get<Element>();
  strip->SetAnchors(0, 0, 1, 0);
  strip->SetOffsets({28, 128}, {-28, 254});
  screen->_rootBanner = screen->_scrollTab->content->object();
  screen->_buttonHistory = Make::Button("ButtonHistory", ui->object(), "履歴", Make::Face::WHITE, "history");
  auto history = screen->_buttonHistory->Get<Element>();
  history->SetAnchors(1, 1, 1, 1);
  history->pivot = {1, 1};
  history->position = {-28, -104};
  history->size = {220, 76};
}
