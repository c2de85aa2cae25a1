#include "Screens/Home/PlayerInfo/PlayerInfoPanel.h"

#include "Engine/Data/Written.h"
#include "Screens/Badge/BadgeBoard.h"
#include "Screens/Badge/BadgeEditWindow.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Home/PlayerInfo/AchievementDetailWindow.h"
#include "Screens/Home/PlayerInfo/FavoriteSettingWindow.h"
#include "Screens/Home/PlayerInfo/MainUnitListWindow.h"
#include "Screens/Home/PlayerInfo/ProfileComment.h"
#include "Screens/Tutorial/PlayerNameWindow.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/Icon/VipIcon.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/UI/PanelValueView.h"
#include "Scripts/Common/UserAccount.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/UserAccountSelectWindow.h"
#include "Scripts/Const/UnitPotentialConst.h"

using namespace Engine;

COMPONENT(PlayerInfoPanel)
FIELDS_IN(PlayerInfoPanel, Component, _favoriteIcon, _textPlayerName, _textLv, _textGuild, _textAreaStage,
          _textID, _textServer, _totalPowerView, _vipIcon, _comment, _charaListIcon, _board,
          _btnChangeFavorite, _btnEditName, _btnEditComment, _btnChangeServer, _buttonEditBadge)

void PlayerInfoPanel::Show(const APIResult& reply, bool isMyProfile, bool canEditMyProfile) {
  const auto profile = reply.GetNestResult("Profile");
  UserStatus status;
  ReadReply(reply, {"UserStatus", status});
  ShowStatus(status, reply);
  _comment->Show(profile);
  isMyProfile ? ShowOwnIdols(profile, canEditMyProfile) : ShowOthersIdols(profile);
  LoadBadge(reply);
  if (canEditMyProfile) BindEditing();
}
void PlayerInfoPanel::ShowStatus(const UserStatus& status, const APIResult& reply) {
  const Written guildName = reply.GetValue("GuildName", "");
  _textGuild->text = guildName.empty() ? "未所属" : guildName;
  _textPlayerName->text = status.name;
  _textLv->text = std::to_string(status.level);
  _textAreaStage->text = reply.GetValue("StringAreaStage", "");
  _textID->text = std::to_string(status.user_id);
  _textServer->text = Common::Inst()->AccountManager->GetServerNameAndPrefix(status.server_id);
  _totalPowerView->SetStatus(status.total_power);
  _vipIcon->SetVipImage(status.vip_level);
  _vipIcon->SetVipWindowAction();
  _favoriteIcon->Init(status.favorite_unit_id, status.favorite_frame_id);
  _favoriteIcon->SetClickEvent(
      [frameId = status.favorite_frame_id, date = reply.GetValue("FrameGetTime", "")] {
        AchievementDetailWindow::Create(GiftData::GiftType::FAVORITE_ICON_FRAME, frameId, date);
      });
}
void PlayerInfoPanel::ShowOwnIdols(const APIResult& profile, bool canEdit) {
  for (int slot = 0; slot < int(_charaListIcon.size()); ++slot)
    ShowOwnIdol(slot, profile.GetValue<int64_t>(Format("user_unit_id_{0}", slot + 1)), canEdit);
}
void PlayerInfoPanel::ShowOwnIdol(size_t slot, int64_t userUnitId, bool canEdit) {
  auto icon = _charaListIcon[slot];
  icon->Set(userUnitId);
  icon->SetPlusIndicator(canEdit && !icon->UserUnit());
  if (canEdit) icon->SetOnClickEvent([this] { OpenMainUnitList(); });
}
void PlayerInfoPanel::ShowOthersIdols(const APIResult& profile) {
  for (int slot = 0; slot < int(_charaListIcon.size()); ++slot) {
    const auto unit = profile.GetNestResult(Format("unit_{0}", slot + 1));
    auto number = [&](const char* key) { return unit.GetValue<int>(key); };
    if (number("unit_id") < 1)
      _charaListIcon[slot]->SetBlank();
    else
      _charaListIcon[slot]->Set(
          number("unit_id"), number("rank"), number("level"), false, 0, false, number("is_exclusive_equip"),
          number("exclusive_equ_level"),
          UnitPotentialConst::GetInterirorSkillLevel(number("unit_id"), number("potential_level")));
  }
}
void PlayerInfoPanel::LoadBadge(APIResult result) {
  _board->Clear();
  for (auto& badge : ReadRecords<UserBadge>(result["Badge"])) {
    if (!_board->HasPage(badge.page_id - 1)) continue;
    _board->Place(badge, badge.page_id - 1, false)->SetClickEvent({this, [badge] {
                                                                     AchievementDetailWindow::Create(
                                                                         GiftData::GiftType::BADGE,
                                                                         badge.badge_id,
                                                                         Format("{0:yyyy/MM/dd HH:mm:ss}",
                                                                                badge.create_time));
                                                                   }});
  }
}

void PlayerInfoPanel::BindEditing() {
  auto offer = [this](Ptr<Button> button, auto action) {
    button->object()->SetActive(true);
    button->OnlyOnClick(this, action);
  };
  auto changeFavorite = [this] {
    FavoriteSettingWindow::Create({this, &PlayerInfoPanel::OnCloseFavoriteSetting});
  };
  _favoriteIcon->SetClickEvent(changeFavorite);
  offer(_btnChangeFavorite, changeFavorite);
  offer(_btnEditName, [this] { OnClickEditName(); });
  offer(_btnEditComment, [this] { _comment->Edit(); });
  offer(_btnChangeServer, [this] { return ChangeServer(); });
  offer(_buttonEditBadge, [onSave = Action<APIResult>(this, &PlayerInfoPanel::LoadBadge)] {
    ShowWindow<BadgeEditWindow>(WindowName::BADGE_EDIT,
                                [onSave](auto window) { window->OnSaveBadge = onSave; });
  });
}
void PlayerInfoPanel::OnClickEditName() {
  const Action<> onSave(this, [this] {
    _textPlayerName->text = UserData::Inst().USER_STATUS->name;
    Common::Inst()->GlobalMenu()->UpdateView();
  });
  PlayerNameWindow::Create(UserData::Inst().USER_STATUS->name, onSave, true);
}
void PlayerInfoPanel::OnCloseFavoriteSetting() {
  auto& status = *UserData::Inst().USER_STATUS;
  _favoriteIcon->Init(status.favorite_unit_id, status.favorite_frame_id, status.extra_frame_id,
                      status.favorite_skin_id);
  Common::Inst()->GlobalMenu()->UpdateView();
}
void PlayerInfoPanel::OpenMainUnitList() {
  std::vector<int64_t> ids;
  for (auto& icon : _charaListIcon)
    if (UserData::Inst().GetUserUnitById(icon->UserUnitId())) ids.push_back(icon->UserUnitId());
  const Action<> onConfirm(this, &PlayerInfoPanel::OnCloseMainUnitList);
  ShowWindow<MainUnitListWindow>(WindowName::MAIN_UNI_LIST,
                                 [=](auto window) { window->Init(ids, onConfirm); });
}
void PlayerInfoPanel::OnCloseMainUnitList() {
  const auto ids = UserData::Inst().USER_PROFILE->GetUserUnitIDList();
  for (size_t slot = 0; slot < _charaListIcon.size(); ++slot) ShowOwnIdol(slot, ids.at(slot), true);
}
Task<> PlayerInfoPanel::ChangeServer() {
  co_await Common::Inst()->AccountManager->LoadData(Common::Inst()->NetManager);
  ShowWindow<UserAccountSelectWindow>(WindowName::ACCOUNT_SERVER_LIST_WINDOW, [](auto window) {
    window->SetMode(UserAccountSelectWindow::Mode::Option);
  });
}
