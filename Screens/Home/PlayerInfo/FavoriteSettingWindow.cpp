#include "Screens/Home/PlayerInfo/FavoriteSettingWindow.h"

#include "Screens/Home/PlayerInfo/AchievementDetailWindow.h"
#include "Screens/Home/PlayerInfo/FrameSelect.h"
#include "Screens/Home/PlayerInfo/OwnedIdolGrid.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(FavoriteSettingWindow)
FIELDS_IN(FavoriteSettingWindow, VantorWindow, _favoriteIcon, _toggleTab, _grid, _verticalListFrame,
          _favoriteIconTemplate, _btnOK, _btnCancel)

static std::vector<int> ReadIds(const std::string& text) {
  std::vector<int> ids;
  for (auto& piece : Split(text, ","))
    if (int id = 0; Value(piece).Convert(id) == Conversion::OK) ids.push_back(id);
  return ids;
}

Task<> FavoriteSettingWindow::Prepare(Token token) {
  _btnCancel->OnlyOnClick(this, [this] { Close(); });
  _toggleTab->SetContents({_grid->object(), _verticalListFrame->object()});
  auto reply = co_await Server::Ask("Home", "getFrameData", {}, token);
  const auto frameIds = ReadIds(reply["FavoriteIconFrame"].Or(""));
  _btnOK->OnlyOnClick(this, &FavoriteSettingWindow::SaveFavoriteInfo);
  SetUnitScroll();
  _verticalListFrame->Init(_favoriteIconTemplate->object());
  _toggleTab->OnChangeTab = [this, frameIds](int) {
    _verticalListFrame->Show(frameIds, this, &FavoriteSettingWindow::OnShowItemFrame);
  };
  auto& status = *UserData::Inst().USER_STATUS;
  Choose(status.favorite_unit_id, status.favorite_frame_id);
}
void FavoriteSettingWindow::SetUnitScroll() {
  _grid->Init(FILTER_KEY,
              {this, [this](Ptr<UnitListIcon> icon) {
                 icon->TxtUnitLevel()->text = "";
                 icon->SetSelectIndicatorActive(icon->UnitId() == _favoriteUnitId);
                 icon->SetOnClickEvent([this, unitId = icon->UnitId()] { Choose(unitId, _favoriteFrameId); });
               }});
}
void FavoriteSettingWindow::OnShowItemFrame(FrameSelect& cell, int frameId) {
  cell.SetFrame(frameId);
  cell.SetSelectUI(frameId == _favoriteFrameId);
  cell.SetupIcon({this, [this, frameId] { Choose(_favoriteUnitId, frameId); }},
                 {this, [frameId] {
                    ShowWindow<AchievementDetailWindow>(GiftData::GiftType::FAVORITE_ICON_FRAME, frameId);
                  }});
}
void FavoriteSettingWindow::Choose(int unitId, int frameId) {
  _favoriteUnitId = unitId;
  _favoriteFrameId = frameId;
  _favoriteIcon->Init(unitId, frameId);
  _grid->DressAgain();
  _verticalListFrame->ForEach<FrameSelect>(
      [frameId](auto cell) { cell->SetSelectUI(cell->FrameId() == frameId); });
}
Task<> FavoriteSettingWindow::SaveFavoriteInfo() {
  co_await Server::Change("Home", "setFavoriteUnit",
                          {{"unit_id", _favoriteUnitId}, {"frame_id", _favoriteFrameId}})
      .With(token());
  _onOKAction();
  Close();
}
