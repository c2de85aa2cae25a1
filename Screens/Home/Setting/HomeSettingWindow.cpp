/*
 * Loads the player's saved home setting, lets it be edited on one page per distance, and passes
 * the result to `_onSave`. `Prepare` fetches the data and `InitPageView` spreads it over the
 * pages; after that the pages themselves hold the chosen idols, while `_settingBgId` holds the
 * background and the tab holds the distance. The sub-windows report back through `SetUnit` and
 * `SetBg`. Nothing is sent from here: `OnDecide` gathers the three parts for the opener.
 */
#include "Screens/Home/Setting/HomeSettingWindow.h"

#include "Screens/Home/Setting/HomeBgSettingWindow.h"
#include "Screens/Home/Setting/HomeUnitSettingPage.h"
#include "Screens/Home/Setting/HomeUnitSettingWindow.h"
#include "Screens/SystemMenu/SystemMenuWindow.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/AppData.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Const/RenderingConst.h"

using namespace Engine;

COMPONENT(HomeSettingWindow)
FIELDS_IN(HomeSettingWindow, VantorWindow, _tab, _unitSettingPages, _graphicsConfigButton,
          _homeBgSettingButton, _onDecideButton, _onCancelButton, _bgImage)

static constexpr int SUPER_LONG = int(ConstHomeSetting::DistanceMode::SUPER_LONG);

static void WarnOfLoad() {
  AskYesNo({.Title = "警告",
            .Message = "ホームに呼ぶアイドルを4人以上にすると\n"
                       "「ホーム画面」および「ホーム設定画面」にて\n"
                       "大きな負荷がかかります。ご注意ください\n\n"
                       "動作が不安定になった場合は\n"
                       "「ホーム設定」でアイドルの人数を減らすか\n"
                       "「システム」にてパフォーマンス設定を変更してください",
            .UseResultNoButton = false});
}

// The buttons are wired before the request is awaited, so cancelling does not depend on the reply.
// The tables must be filled before `InitPageView`, which reads the saved setting.
Task<> HomeSettingWindow::Prepare(Token token) {
  _onDecideButton->OnlyOnClick(this, [this] { OnDecide(); });
  _onCancelButton->OnlyOnClick(this, [this] { Close(); });
  _graphicsConfigButton->OnlyOnClick(this, [this] { OpenGraphicsSetting(); });
  _homeBgSettingButton->OnlyOnClick(this, [this] { ChooseBg(); });

  const auto reply = co_await Server::Ask("Home", "getHomeEditData", {}, token);
  _userHomeSettingData = FromReply<UserHomeSetting>(reply["UserHomeSetting"]);
  _userHomeBgList = Table<UserHomeBg>(reply["UserHomeBgList"]);
  _mstHomeBgList = Table<MstHomeBg>(reply["MstHomeBgList"]);
  SetBg(_userHomeSettingData.home_bg_id, _userHomeSettingData.bg_path);
  InitPageView();
}
void HomeSettingWindow::InitPageView() {
  // Locks come first: a locked card ignores `SetUnit`, so it stays empty and starts no image load.
  UpdateLock();
  for (int slotIndex = 0; int unitId : _userHomeSettingData.GetHomeUnitIds()) SetUnit(slotIndex++, unitId);
  for (auto& page : _unitSettingPages) page->OnSelectChangeUnit.Add(this, &HomeSettingWindow::ChooseUnit);
  _tab->SetCurrentTabIndex(_userHomeSettingData.distance_mode);
  _tab->Initialize(true);
  // The handler is attached only after the tab is initialised, so the first page is shown by the
  // direct call below.
  _tab->OnChangeTab = [this](int distanceMode) { SetPageView(distanceMode); };
  SetPageView(_tab->CurrentTabIndex());
}
void HomeSettingWindow::SetPageView(int distanceMode) {
  // The warning is skipped for a player whose saved setting already uses this distance. Otherwise
  // it appears at each change to it, since the saved value stays as loaded.
  if (distanceMode == SUPER_LONG && _userHomeSettingData.distance_mode != SUPER_LONG) WarnOfLoad();
  // A page's position in the list is its distance mode, so exactly the page with the matching
  // index is active.
  for (int mode = 0; auto& page : _unitSettingPages) page->object()->SetActive(mode++ == distanceMode);
}
HomeUnitSettingPage& HomeSettingWindow::ShownPage() const {
  // `at` throws when the tab index has no page, so there must be a page for every tab.
  return *_unitSettingPages.at(size_t(_tab->CurrentTabIndex()));
}

// ---------------------------------------------------------------- the choices
void HomeSettingWindow::SetUnit(int slotIndex, int unitId) {
  // All pages get the choice, hidden ones too, so that an idol picked at one distance is still
  // there after a change of tab.
  for (auto& page : _unitSettingPages) page->SetUnit(slotIndex, unitId);
}
void HomeSettingWindow::ChooseUnit(int slotIndex, int unitId) {
  // The ids passed along include the place being edited; the window itself takes that idol's
  // character out of the blocked ones.
  ShowWindow<HomeUnitSettingWindow>(
      unitId, ShownPage().UnitIds(),
      Action<int>(this, [this, slotIndex](int chosenUnitId) { SetUnit(slotIndex, chosenUnitId); }));
}
void HomeSettingWindow::ChooseBg() {
  ShowWindow<HomeBgSettingWindow>(
      _settingBgId, _mstHomeBgList, _userHomeBgList,
      Action<MstHomeBg>(this, [this](const MstHomeBg& bg) { SetBg(bg.home_bg_id, bg.bg_name); }));
}
void HomeSettingWindow::SetBg(int bgId, std::string address) {
  // The id is what `OnDecide` will hand over; the image below is only the preview behind the
  // window.
  _settingBgId = bgId;
  ImageAttach::Load(_bgImage, ImageAttach::Hide::NONE, std::move(address));
}
void HomeSettingWindow::OpenGraphicsSetting() {
  // The quality may have been changed in that menu, so the locks are worked out again afterwards.
  ShowWindow<SystemMenuWindow>(ConstSettingPanel::GRAPHICS_SETTING_PAGE_INDEX)
      .Then(this, &HomeSettingWindow::UpdateLock);
}
void HomeSettingWindow::UpdateLock() {
  auto* settings = Common::Inst()->AppData();
  // Any quality other than HIGH locks the extra places; without settings nothing is locked.
  // Locking also empties a place, and a later return to HIGH opens it without bringing the idol
  // back.
  const bool isLock = settings && settings->ImageQuality != RenderingConst::Quality::HIGH;
  for (auto& page : _unitSettingPages) page->SetLockUnitParts(isLock);
}
void HomeSettingWindow::OnDecide() {
  SoundManager::Inst()->PlayCommonSE("se_sys_button_go_light");
  // Only the visible page's ids are handed over, so places that exist solely at other distances
  // are left out.
  _onSave({ShownPage().UnitIds(), _tab->CurrentTabIndex(), _settingBgId}, this);
}
