#include "Screens/Guild/Window/GuildDetailWindow.h"

#include "Screens/Guild/GuildAPI.h"
#include "Screens/Guild/GuildSceneManager.h"
#include "Screens/Guild/Window/GuildCommentWindow.h"
#include "Screens/Guild/Window/GuildEmblemSettingWindow.h"
#include "Screens/Guild/Window/GuildNameWindow.h"
#include "Screens/Guild/Window/GuildSearchWindow.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Network/UnlessDropped.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/VantorTextFormat.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/GuildConst.h"

using namespace Engine;
using namespace GuildRules;
using Move = GuildMemberParts::Move;

COMPONENT(GuildDetailWindow)
FIELDS_IN(GuildDetailWindow, VantorWindow, _imageEmblem, _textName, _textLevel, _textLevelGuildID,
          _textActivityValue, _textMemberCount, _textMinUserLevel, _textJoinCondition, _textJoinDescription,
          _dropdownMinUserLevel, _dropdownJoinCondition, _buttonChangeEmblem, _buttonEditName,
          _buttonEditJoinDescription, _buttonResign, _buttonSearch, _buttonJoin, _buttonClose, _forManagers,
          _forOthers, _toggleTab, _verticalList, _rowTemplate, _badgeAccept, _rootNotExist)

static constexpr double JOIN_LIST_LIFE = 15;  // seconds

void GuildDetailWindow::Init(int64_t guildId) { _guild.guild_id = guildId; }
bool GuildDetailWindow::IsOwnGuild() const {
  auto& own = GuildAPI::Inst().Guild;
  return GuildSceneManager::Inst() && own && own->guild_id == _guild.guild_id;
}
GuildMemberParts::Viewer GuildDetailWindow::Viewer() const {
  using enum GuildMemberParts::Viewer;
  if (!IsOwnGuild()) return STRANGER;
  return GuildAPI::Inst().IsLeader() ? LEADER : GuildAPI::Inst().IsSubleader() ? SUB_LEADER : MEMBER;
}
Task<> GuildDetailWindow::Prepare(Token token) {
  InitButtons();
  InitSettings();
  if (!IsOwnGuild()) co_await LoadData(token);
  Refresh();
  GuildAPI::UpdateEvent.Add(this, &GuildDetailWindow::Refresh);
}
Task<> GuildDetailWindow::LoadData(Token token) {
  const APIResult reply =
      co_await Server::Change("Guild", "getGuildData", {{"guild_id", _guild.guild_id}}).With(token);
  ReadReply(reply["GuildData"], {{"Guild", _guild}, {"Member", _guildMemberList}});
  ReadReply(reply["MasterData"], {"MstGuildLevel", _mstGuildLevel});
}
void GuildDetailWindow::InitButtons() {
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  _buttonJoin->OnlyOnClick(this, [this] { OnClickJoin(); });
  _buttonResign->OnlyOnClick(this, [this] { OnClickResign(); });
  _buttonSearch->OnlyOnClick(this, [this] {
    ShowWindow<GuildSearchWindow>(true);
    Close();
  });
  _verticalList->Init(_rowTemplate);
  _toggleTab->OnChangeTab = [this](int tab) {
    _isMemberView = tab == MEMBERS;
    _isMemberView ? ShowList() : LoadJoinList().Forget();
  };
}

// ---------------------------------------------------------------- drawing
void GuildDetailWindow::Refresh() {
  if (IsOwnGuild()) {
    _guild = *GuildAPI::Inst().Guild;
    _guildMemberList = GuildAPI::Inst().GuildMember;
    _mstGuildLevel = GuildSceneManager::Inst()->Levels();
  }
  const bool canManage = Viewer() >= GuildMemberParts::Viewer::SUB_LEADER;
  for (auto& part : _forManagers) part->SetActive(canManage);
  for (auto& part : _forOthers) part->SetActive(!canManage);
  _buttonResign->object()->SetActive(IsOwnGuild());
  _buttonSearch->object()->SetActive(IsOwnGuild());
  _buttonJoin->object()->SetActive(!UserData::Inst().USER_STATUS->IsInGuild());
  _badgeAccept->SetActive(canManage && GuildAPI::Inst().IsJoinBadge());
  _isMemberView |= !canManage;
  ShowGuild();
  ShowList();
}
void GuildDetailWindow::ShowGuild() {
  LoadEmblem(_imageEmblem, _guild.emblem_id);
  _textName->text = _guild.name;
  _textJoinDescription->text = _guild.join_description;
  _textLevel->text = std::to_string(_guild.level);
  _textLevelGuildID->text = std::to_string(_guild.guild_id);
  _textActivityValue->text = VantorTextFormat::ToRoundedItemAmountText(_guild.activity_value);
  _textMemberCount->text = Format("{0}/<color=#6e647dbf>{1}</color>", _guild.member_count,
                                  MemberLimitText(_guild, _mstGuildLevel));
  _dropdownMinUserLevel->SetSilently(IndexOfJoinLevel(_guild.join_level));
  _dropdownJoinCondition->SetSilently(IndexOfJoinType(_guild.join_type));
  _textMinUserLevel->text = std::to_string(_guild.join_level);
  _textJoinCondition->text = _dropdownJoinCondition->options[IndexOfJoinType(_guild.join_type)];
}
void GuildDetailWindow::ShowList() {
  _verticalList->Show(_isMemberView ? _guildMemberList : _joinMemberList, this,
                      &GuildDetailWindow::OnShowItem);
  _rootNotExist->SetActive(!_isMemberView && _lastGetJoinListTime && _joinMemberList.empty());
}
void GuildDetailWindow::OnShowItem(GuildMemberParts& row, const GuildMember& player) {
  const int64_t userId = player.user_id;
  if (_isMemberView)
    row.InitMember(player, _guild, Viewer(), {this, [=, this](Move move) { AskToMove(userId, move); }});
  else
    row.InitRequest(player, {this, [=, this](bool isAccepted) { return AnswerRequest(userId, isAccepted); }});
}

// ---------------------------------------------------------------- coming and going
void GuildDetailWindow::OnClickJoin() {
  AskYesNo({.Title = "加入確認", .Message = "加入申請をします\nよろしいですか？"})
      .IfYes(this, &GuildDetailWindow::Join);
}
Task<> GuildDetailWindow::Join() {
  const APIResult reply =
      co_await Server::Change("Guild", "joinGuild", {{"guild_id", _guild.guild_id}}).With(token());
  if (!GuildAPI::Confirm(reply, "確認")) co_return;
  if (_guild.join_type == int(GuildConst::JoinType::FREE))
    co_return Common::Inst()->WindowManager->CloseAllWindow().Forget();
  Close();
  Tell("確認", "加入申請をしました");
}
void GuildDetailWindow::OnClickResign() {
  constexpr auto TITLE = "脱退確認";
  const bool isLeader = GuildAPI::Inst().IsLeader();
  if (isLeader && _guild.member_count > 1) return void(Tell(TITLE, "リーダーは脱退できません"));
  auto resign = [this] { GuildSceneManager::Inst()->Resign({this, &GuildDetailWindow::Close}).Forget(); };
  AskYesNo({.Title = TITLE,
            .Message = Format("グループを{0}しますか？\n1時間以内はグループ加入または結成ができなくなります",
                              isLeader ? "解散" : "脱退")})
      .IfYes(this, resign);
}
Task<> GuildDetailWindow::LoadJoinList() {
  ShowList();
  auto now = [] { return World::current->now[int(Clock::REAL)]; };
  if (_lastGetJoinListTime && now() - *_lastGetJoinListTime <= JOIN_LIST_LIFE) co_return;
  const auto reply = co_await UnlessDropped(Server::Change("Guild", "getJoinList"), token());
  if (!reply) co_return _toggleTab->OfferAgain();
  _joinMemberList = (*reply)["Join"].Rows<GuildMember>();
  _lastGetJoinListTime = now();
  GuildAPI::Inst().SetAPIResult(*reply);
}
Task<> GuildDetailWindow::AnswerRequest(int64_t userId, bool isAccepted) {
  co_await GuildSceneManager::Inst()->AnswerRequest(userId, isAccepted).With(token());
  std::erase_if(_joinMemberList, [&](auto& applicant) { return applicant.user_id == userId; });
  ShowList();
}
void GuildDetailWindow::AskToMove(int64_t userId, Move move) {
  static constexpr const char* QUESTIONS[] = {"サブリーダーに任命します", "サブリーダーを解除します",
                                              "グループリーダーに任命します", "グループから除名します"};
  auto yes = [this, userId, move] {
    auto home = GuildSceneManager::Inst();
    if (move == Move::KICK) return home->Expulsion(userId, {this, &GuildDetailWindow::Close});
    if (move == Move::APPOINT_LEADER) return home->AppointmentLeader(userId);
    return move == Move::APPOINT_SUB_LEADER ? home->AppointmentSubLeader(userId)
                                            : home->ReleaseSubLeader(userId);
  };
  AskYesNo({.Title = "確認", .Message = Format("{0}\nよろしいですか？", QUESTIONS[int(move)])})
      .IfYes(this, yes);
}

// ---------------------------------------------------------------- settings
// The window goes on showing the old value until the server has accepted the new one.
template <class T>
void GuildDetailWindow::Change(T Guild::* setting, std::type_identity_t<T> value) {
  if (_guild.*setting == value) return;
  Guild wanted = _guild;
  wanted.*setting = std::move(value);
  ShowGuild();
  GuildSceneManager::Inst()->UpdateGuildData(std::move(wanted)).Forget();
}
void GuildDetailWindow::InitSettings() {
  FillJoinLevels(*_dropdownMinUserLevel);
  FillJoinTypes(*_dropdownJoinCondition, true);
  _dropdownMinUserLevel->changed.Add(this,
                                     [this](int index) { Change(&Guild::join_level, JoinLevelAt(index)); });
  _dropdownJoinCondition->changed.Add(this,
                                      [this](int index) { Change(&Guild::join_type, JoinTypeAt(index)); });
  _buttonChangeEmblem->OnlyOnClick(this, [this] {
    ShowWindow<GuildEmblemSettingWindow>(_guild.emblem_id,
                                         {this, [this](int id) { Change(&Guild::emblem_id, id); }});
  });
  _buttonEditName->OnlyOnClick(this, [this] {
    ShowWindow<GuildNameWindow>(_guild.name, GUILDNAME_MIN_LENGTH, GUILDNAME_MAX_LENGTH,
                                {this, [this](std::string name) { Change(&Guild::name, Trim(name)); }});
  });
  _buttonEditJoinDescription->OnlyOnClick(this, [this] {
    GuildCommentWindow::CreateGuildEditJoinDescriptionWindow(
        _guild.join_description,
        {this, [this](std::string text) { Change(&Guild::join_description, text); }});
  });
}
