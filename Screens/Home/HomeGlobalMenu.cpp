#include "Screens/Home/HomeGlobalMenu.h"

#include "Engine/Data/Text.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Window/MessageWindow.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(HomeGlobalMenu)

FIELDS_IN(HomeGlobalMenu, Component, uiChangeModeButton, objHomeGlobalMenu)

std::string HomeSettingData::GetHomeUnitIdToString(const std::vector<int>& ids) {
  std::vector<std::string> texts;
  for (int id : ids) texts.push_back(std::to_string(id));
  return Join(",", texts);
}
void HomeGlobalMenu::StartSubscribe() {
  uiChangeModeButton->OnlyOnClick(this, [this] { SwitchUIViewMode(); });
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
void HomeGlobalMenu::ShowHomeEditWindow() {
  Common::Inst()->WindowManager->Open<VantorWindow>(
      LayerName::MAIN, WindowName::HOME_SETTING_WINDOW, [this](Ptr<VantorWindow>) { OnOpenHomeSetting(); },
      [me = Ptr(this)](Ptr<VantorWindow>) -> Task<> {
        if (me) me->OnCloseHomeSettingWindow();
        co_return;
      });
}
Task<> HomeGlobalMenu::SaveHomeSetting(HomeSettingData data) {
  auto isNobodyChosen = [](const NetManager::ResultInfo& result) {
    if (int(result.Code) != 206) return false;
    MessageWindow::Create(
        "アイドルを選択してください",
        "ホームに配置するアイドルが設定されていません\n最低1人以上のアイドルを設定してください");
    return true;
  };
  auto reply = co_await Common::Inst()->NetManager->LoadAsync(
      "Home", "updateHomeSetting",
      {{"home_unitIds", HomeSettingData::GetHomeUnitIdToString(data.UnitIds)},
       {"distance_mode", data.DistanceMode},
       {"bg_id", data.BgId}},
      token(), isNobodyChosen);
  UserHomeSetting setting;
  Fill(setting, reply["UserHomeSetting"]);
  OnChangeHomeSettingData(setting, reply);
}
