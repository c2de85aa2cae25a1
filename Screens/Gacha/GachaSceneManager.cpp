#include "Screens/Gacha/GachaSceneManager.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Libraries/Orrel/Utils/Prefs.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Gacha/GachaBanner.h"
#include "Screens/Gacha/GachaCamp.h"
#include "Screens/Gacha/Page/GachaPageBase.h"
#include "Screens/Gacha/Window/GachaHistoryWindow.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Help/InfoWindow.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/AssetCatalog/Loader/OrWithout.h"
#include "Scripts/Common/ErrorWindow.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/Network/ResultCode.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/AppearWhole.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/CostConfirmWindow.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/GachaConst.h"

using namespace Engine;
using enum GachaConst::Category;

FIELDS_IN(GachaSceneManager, BaseLoadWaitScreen, _rootCanvas, _rootPage, _rootUI, _buttonHistory, _scrollTab,
          _templateBanner)
REGISTER ScreenTemplate<GachaSceneManager>(ScreenName::Gacha);

namespace {
constexpr int CHOICE_TICKET = AppConstData::Item::ItemId::STANDARD_CHOICE_GACHATICKET;

GachaConst::Category CategoryOf(int pageID) {
  auto* page = GachaSceneManager::FindPage(pageID);
  return GachaConst::Category(page ? page->category : 0);
}
std::string LastPageKey() { return Format("CurrentGachaPageID_{0}", UserData::Inst().USER_STATUS->user_id); }

// Pages of one priority share a tab; the most important stands first.
std::vector<int> TabPageIDs() {
  std::map<int, int, std::greater<>> byPriority;
  for (auto& page : MasterData::Inst().MASTER_GACHA_PAGE_LIST)
    byPriority.try_emplace(page.priority, page.page_id);
  std::vector<int> ids;
  for (auto [priority, id] : byPriority)
    if (CategoryOf(id) == CATEGORY_CAMP ? !GachaCamp::OpenPageIDs().empty()
                                        : Templates::Exists(GachaPageBase::AddressOf(CategoryOf(id))))
      ids.push_back(id);
  return ids;
}
bool IsInPeriod(int pageID) {
  return std::ranges::any_of(MasterData::Inst().MASTER_GACHA_SCHEDULE, [&](auto& schedule) {
    return schedule.page_id == pageID && ServerTimeKeeper::Inst().IsCheckOpen(schedule.open, schedule.close);
  });
}
auto TellOfEnd() { return Tell("ガチャ期間終了", "このガチャの期間は終了しました。"); }
std::string BannerAddress(const MstGachaPage& page) {
  if (page.category == int(CATEGORY_CAMP)) return Format("Banner/gacha_banner_def02_0{0}.png", page.camp_id);
  if (page.category <= int(CATEGORY_SELECT)) return Format("Banner/gacha_banner_def0{0}.png", page.category);
  return Format("Banner/banner_gacha_{0}.png", page.page_id);
}
}  // namespace

const MstGachaPage* GachaSceneManager::FindPage(int pageID) {
  return MasterData::Inst().MASTER_GACHA_PAGE_LIST.Find(&MstGachaPage::page_id, pageID);
}

Task<> GachaSceneManager::Init(SceneParametersPtr parameters) {
  _initializedTime = ServerTimeKeeper::Inst().Now();
  TouchGuardScope guard;
  SoundManager::Inst()->PlayCommonSE("se_sys_transition");
  SoundManager::Inst()->PlayHomeBGM();
  ShowFrame();
  _standardChoiceGachaTicketAmount = UserItemManager::GetAmount(CHOICE_TICKET, true);
  const auto reply = co_await Server::Change("Gacha", "index").With(token());
  LoadMasterData(reply);
  LoadUserData(reply);
  _buttonHistory->OnlyOnClick(this, &GachaSceneManager::OpenHistory);
  co_await LoadTab();
  const int wanted = parameters->Take(GACHA_SHOW_PAGE_ID, Prefs::Load<int>(LastPageKey()));
  co_await SelectFirstTab(wanted);
  _expiredTicketList = reply["ExpiredGachaTicket"].Rows<GiftData>();
}
void GachaSceneManager::ShowFrame() {
  auto menu = Common::Inst()->GlobalMenu();
  menu->SlideInOverHub(ScreenName::Gacha, "GachaTop");
  menu->ButtonGroupView->HideGlobalRightUIButton();
}
void GachaSceneManager::SetUIActive(bool on) {
  _rootUI->SetActive(on);
  if (_currentGachaPage) _currentGachaPage->SetUIActive(on);
}

void GachaSceneManager::LoadMasterData(const APIResult& result) {
  auto& master = MasterData::Inst();
  auto read = [&]<class T>(Table<T>& table, const char* key) {
    master.Replace(table, result["MasterData"][key].As<Table<T>>());
  };
  read(master.MASTER_GACHA_LIST, "MstGacha");
  read(master.MASTER_GACHA_PAGE_LIST, "MstGachaPage");
  read(master.MASTER_GACHA_CAMP_PRICE, "MstGachaCampPrice");
  read(master.MASTER_GACHA_BONUS, "MstGachaBonus");
  read(master.MASTER_GACHA_BONUS_REWARD, "MstGachaBonusReward");
  read(master.MASTER_GACHA_SCHEDULE, "MstGachaSchedule");
}
void GachaSceneManager::LoadUserData(const APIResult& result) {
  _isOpenExtendRewardMissionSelectGacha = result["IsOpenExtendRewardMissionSelectGacha"].Or(false);
  _selectGachaLockText = result["LockSelectGachaText"].Or("");
  _showContentTutorialInfoName = result["ShowContentTutorial"].Or("");
}

// ---------------------------------------------------------------- tabs and pages
Task<> GachaSceneManager::LoadTab() {
  const auto openCamps = GachaCamp::OpenPageIDs();
  if (!openCamps.empty() && !std::ranges::count(openCamps, *SelectedCampPageID))
    SelectedCampPageID = openCamps[0];
  std::vector<Task<>> pictures;
  for (int pageID : TabPageIDs()) {
    auto banner = _templateBanner->object()->Clone(_scrollTab->content->object())->Get<GachaBanner>();
    banner->Init(pageID, [this, pageID] { SelectTab(pageID).Forget(); });
    banner->ShowLockImage(IsLockPage(pageID));
    _gachaBanners.push_back(banner);
    pictures.push_back(OrWithout(ShowBanner(banner)));
  }
  _scrollTab->SetEnabled(std::ssize(_gachaBanners) > GACHA_BANNER_DISPLAY_MAX);
  co_await WhenAll(std::move(pictures), token());
}
Task<> GachaSceneManager::ShowBanner(Ptr<GachaBanner> banner) {
  auto* page = FindPage(CategoryOf(banner->PageID) == CATEGORY_CAMP ? SelectedCampPageID : banner->PageID);
  if (!page) co_return;
  banner->SetCaption(page->name);
  banner->UpdateSprite(
      co_await AssetCatalogManager::Inst()->LoadAssetAsync<Picture>(BannerAddress(*page), token()));
}
bool GachaSceneManager::IsLockPage(int pageID) const {
  return CategoryOf(pageID) == CATEGORY_SELECT && !_isOpenExtendRewardMissionSelectGacha;
}
// A page that is gone or out of its period gives way to the first tab that is in its own: it would only tell
// that it has ended, again after each reload. One that is locked gives way, once it has told why, to the
// first that is open.
Task<> GachaSceneManager::SelectFirstTab(int wantedPageID) {
  const auto tabs = TabPageIDs();
  auto byChoice = tabs;
  std::ranges::stable_sort(byChoice, std::greater{}, [&](int pageID) {
    return IsInPeriod(pageID) ? 1 + int(pageID == wantedPageID) : 0;
  });
  for (int pageID : byChoice)
    if (pageID == byChoice[0] || (!_currentGachaPage && !IsLockPage(pageID))) co_await SelectTab(pageID);
  if (!_currentGachaPage) throw std::runtime_error("a reply names no open gacha");
  _scrollTab->SetHorizontalNormalizedPosition(std::ranges::find(tabs, _currentPageID) - tabs.begin() < 2 ? 0
                                                                                                         : 1);
}
Task<> GachaSceneManager::SelectTab(int pageID) {
  if (pageID == _currentPageID) co_return;
  if (IsLockPage(pageID)) {
    if (!_selectGachaLockText.empty()) Tell(_selectGachaLockText);
    co_return;
  }
  TouchGuardScope guard;
  co_await LoadPage(pageID);
  _currentPageID = pageID;
  Prefs::Save(LastPageKey(), pageID);
  for (auto& banner : _gachaBanners) banner->UpdateSelectedUI(banner->PageID == pageID);
}
// The new page gets ready behind the old one, which stays until its pictures are there, and when that fails.
Task<> GachaSceneManager::LoadPage(int pageID) {
  auto blueprint = co_await AssetCatalogManager::Inst()->LoadAssetAsync<Ptr<SceneObject>>(
      GachaPageBase::AddressOf(CategoryOf(pageID)), token());
  auto page = blueprint->Clone(_rootPage)->Get<GachaPageBase>();
  page->object()->SetAsFirstSibling();
  auto group = page->object()->GetOrAdd<CanvasGroup>();
  group->alpha = UNSEEN_ALPHA;  // the old one may still be without its backdrop
  Finally removeOther([&page] {
    if (page) page->object()->Destroy();
  });
  co_await page->Init(this, pageID);
  constexpr double LONGEST_WAIT = .25;  // a tap wants its answer
  if (_currentGachaPage) co_await PicturesCome(token(), LONGEST_WAIT);
  group->alpha = 1;
  std::swap(page, _currentGachaPage);
}
Task<> GachaSceneManager::ReloadPageFromCamp() {
  TouchGuardScope guard;
  co_await LoadPage(_currentPageID);
  for (auto banner : _gachaBanners)
    if (CategoryOf(banner->PageID) == CATEGORY_CAMP) co_await OrWithout(ShowBanner(banner));
}
Task<> GachaSceneManager::OpenHistory() {
  const auto reply = co_await Server::Ask("Gacha", "getHistory", {}, token());
  ShowWindow<GachaHistoryWindow>(reply["UserGachaHistory"].Rows<UserGachaHistory>());
}

// ---------------------------------------------------------------- notices
Task<> GachaSceneManager::ShowNotices() {
  for (auto& ticket : std::exchange(_expiredTicketList, {})) co_await ShowExpiredTicket(ticket);
  if (std::ranges::none_of(TabPageIDs(), [this](int id) { return IsInPeriod(id) && !IsLockPage(id); })) {
    TellOfEnd().Then([] { ScreenFlows::GoBack(ScreenName::Home).Forget(); });  // loading again is no use
    co_return;
  }
  if (OpenReloadDialogIfNeeded(_currentPageID)) co_return;
  co_await BattleLauncher::Inst()->TryOpenResultAsBackground().With(token());
  if (!_showContentTutorialInfoName.empty())
    ShowWindow<InfoWindow>(std::exchange(_showContentTutorialInfoName, ""));
}
Task<> GachaSceneManager::ShowExpiredTicket(GiftData ticket) {
  auto& icons = Common::Inst()->AssetLoader->Item;
  _standardChoiceGachaTicketAmount += ticket.Amount;
  CostConfirmWindow::WindowData notice{
      .Message = "使用期限の終了した限定アイテムを\nゴールドルセナに変換しました",
      .HeaderText = "アイテム変換",
      .NoButtonText = "",
      .BeforeAmountText = std::to_string(ticket.Amount),
      .AfterAmountText = std::to_string(_standardChoiceGachaTicketAmount),
      .AmountCaption = GiftData::GetGiftName(ticket.Type, ticket.ID)};
  notice.UseIconSprite = co_await OrWithout(icons.LoadNoframeIconAsync(ticket.ID, {}, token()));
  notice.AfterIconSprite = co_await OrWithout(icons.LoadNoframeIconAsync(CHOICE_TICKET, {}, token()));
  co_await ShowWindow<CostConfirmWindow, &CostConfirmWindow::SetView>(notice).With(token());
}

bool GachaSceneManager::OpenReloadDialogIfNeeded(int pageID) {
  const bool isOpen = IsInPeriod(pageID);
  if (isOpen && (_isLockCheckUpdateTime || _initializedTime >= ServerTimeKeeper::Inst().Today()))
    return false;
  if (isOpen || CategoryOf(pageID) == CATEGORY_CAMP)
    OpenDateChangeDialog();
  else
    TellOfEnd().Then(ReloadScene);
  return true;
}
void GachaSceneManager::OpenDateChangeDialog() { Tell("日付変更", "日付が変わりました。").Then(ReloadScene); }
void GachaSceneManager::ReloadScene() { ScreenFlows::Reopen(ScreenName::Gacha).Forget(); }
bool GachaSceneManager::OnError(const NetManager::ResultInfo& error) {
  const bool isOutOfDate = error.Code == ResultCode::GACHA_NOT_OPEN ||
                           error.Code == ResultCode::GACHA_CAMP_NOT_OPEN ||
                           error.Code == ResultCode::GACHA_OVER_RESET_TIME;
  if (!isOutOfDate || error.Dialog != ErrorWindow::OK_ONLY) return false;
  ErrorWindow::OpenErrorWindow(error.Title, WithLineBreaks(error.Body), error.Dialog,
                               [](ErrorWindow::Result) { ReloadScene(); });
  return true;
}
