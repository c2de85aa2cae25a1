#include "Screens/Home/HomeGlobalMenu.h"

#include "Screens/Global/GlobalCanvasView.h"
#include "Screens/Home/Banner/GlobalEventBannerView.h"
#include "Screens/Home/Setting/HomeSettingWindow.h"
#include "Screens/Home/Side/HomeEventBeginnerInfo.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(HomeGlobalMenu)
FIELDS_IN(HomeGlobalMenu, Component, EventBannerView, _uiChangeModeButton, _objHomeGlobalMenu,
          _homeEventBeginnerInfo)

static bool ClaimNobodyChosen(const NetManager::ResultInfo& result) {
  constexpr int NO_IDOL_IN_SETTING = 206;
  if (int(result.Code) != NO_IDOL_IN_SETTING) return false;
  Tell("アイドルを選択してください",
       "ホームに配置するアイドルが設定されていません\n最低1人以上のアイドルを設定してください");
  return true;
}

void HomeGlobalMenu::StartSubscribe() {
  _uiChangeModeButton->OnlyOnClick(this, [this] { SwitchUIViewMode(); });
  auto& tap = Common::Inst()->GlobalCanvasView->OnClickGlobalTapArea;
  tap.Remove(_onClickGlobalTapArea);
  _onClickGlobalTapArea = tap.Add(this, [this] { SwitchUIViewMode(); });
}
void HomeGlobalMenu::SwitchUIViewMode() {
  const bool isShown = !OnChangeUIMode.value();
  OnChangeUIMode.Set(isShown);
  auto canvas = Common::Inst()->GlobalCanvasView;
  canvas->ShowGlobalTapAreaButton(!isShown);
  canvas->ShowGlobalView(isShown);
}
void HomeGlobalMenu::UpdateEventBeginnerInfo(const APIResult& reply) {
  if (_objHomeGlobalMenu->activeInTree()) _homeEventBeginnerInfo->Init(reply["EventBeginnerInfo"]);
}

void HomeGlobalMenu::ShowHomeEditWindow() {
  OnOpenHomeSetting();
  ShowWindow<HomeSettingWindow>({this, &HomeGlobalMenu::SaveHomeSetting}).Then(this, [this] {
    OnCloseHomeSettingWindow();
  });
}
// When the request is dropped, the window stays open for a correction.
Task<> HomeGlobalMenu::SaveHomeSetting(HomeSettingData data, Ptr<HomeSettingWindow> window) {
  const auto reply =
      co_await Server::Change("Home", "updateHomeSetting",
                              {{"home_unitIds", HomeSettingData::GetHomeUnitIdToString(data.UnitIds)},
                               {"distance_mode", data.DistanceMode},
                               {"bg_id", data.BgId}},
                              {.onError = ClaimNobodyChosen})
          .With(token());
  UserHomeSetting setting;
  if (ReadReply(reply, {"UserHomeSetting", setting})) OnChangeHomeSettingData(setting, reply);
  if (window) window->Close();
}
