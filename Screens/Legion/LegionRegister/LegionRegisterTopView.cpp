#include "Screens/Legion/LegionRegister/LegionRegisterTopView.h"

#include "Screens/Global/GlobalMenu.h"
#include "Screens/Guild/Window/GuildSearchWindow.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionRanking/LegionRankingWindow.h"
#include "Screens/Legion/LegionRegister/LegionRegisterConditionWindow.h"
#include "Screens/Legion/LegionRegister/LegionRegisterTicket.h"
#include "Screens/Legion/LegionRegister/LegionRegisterWindow.h"
#include "Screens/Legion/LegionTradeShop/LegionShopTradeWindow.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/UI/AwaitedClick.h"
#include "Scripts/Common/UI/Countdown.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;
using ConstLegion::EntryType;
using ConstLegion::ScheduleState;

COMPONENT(LegionRegisterTopView)
FIELDS_IN(LegionRegisterTopView, Component, _btnBack, _btnCancel, _btnRegistrationInfo, _btnRanking, _btnShop,
          _objRootHeader, _objHoldingEventStamp, _objShopTradeBadge, _objRootReentryClosedText,
          _objClosedText, _notOpenText, _txtSeasonNumber, _txtSeasonTitle, _txtTimerLabel, _txtNextEntry,
          _hardTicket, _easyTicket, _timer)

static EntryType PlayersEntry() {
  auto store = LegionAPI::Inst();
  return store->UserLegionStatus ? store->UserLegionStatus->entry_type : store->UserLegionEntry.entry_type;
}

void LegionRegisterTopView::OnCreate() {
  OnAwaitedClick(_hardTicket->RegisterButton(), this,
                 [this] { return OnRegisterActionAsync(EntryType::SERIOUS); });
  OnAwaitedClick(_easyTicket->RegisterButton(), this,
                 [this] { return OnRegisterActionAsync(EntryType::CASUAL); });
  OnAwaitedClick(_btnCancel, this, &LegionRegisterTopView::OnCancel);
  _btnRegistrationInfo->OnlyOnClick(this, [] { ShowWindow<LegionRegisterConditionWindow>(); });
  _btnRanking->OnlyOnClick(this, [] { ShowWindow<LegionRankingWindow>(); });
  _btnShop->OnlyOnClick(this, [] { ShowWindow<LegionShopTradeWindow>(); });
  _btnBack->OnlyOnClick(this, [] { return ScreenFlows::GoBack(ScreenName::Field); });
  if (LegionAPI::HasInstance()) LegionShopTradeWindow::BindBadge(_objShopTradeBadge);
}
void LegionRegisterTopView::Init() {
  object()->SetActive(true);
  _shown.Renew(token());
  _headerCounters.ShowOnly({AppConstData::Item::ItemId::FREE_GEM});
  Common::Inst()->GlobalMenu()->SetHelpButton([] { ShowWindow<InfoWindow>("LegionRegister"); });
  SetView();
}
void LegionRegisterTopView::Hide() {
  if (object()->active()) _headerCounters.Hide();
  object()->SetActive(false);
  _shown.Cancel();
}
Task<> LegionRegisterTopView::OnRegisterComplete() { co_await _onRegisterComplete.Once(_shown.token()); }

// ---------------------------------------------------------------- what it shows
void LegionRegisterTopView::SetView() {
  auto store = LegionAPI::Inst();
  const MstLegion season = store->MstLegion.value_or(MstLegion());
  const ScheduleState state = store->CurrentScheduleState;
  const EntryType entry = PlayersEntry();
  _txtSeasonNumber->text = Format("第{0}回 voverav", season.legion_season_id);
  _txtSeasonTitle->text = season.name;
  _txtNextEntry->text = Format("次のツアーの申請は{0:M月d日}以降です", season.close);
  _easyTicket->Init(season, EntryType::CASUAL);
  _hardTicket->Init(season, EntryType::SERIOUS);
  for (auto& ticket : {_easyTicket, _hardTicket}) ticket->UpdateView(entry, state);
  _btnCancel->object()->SetActive(state == ScheduleState::ENTRY && entry != EntryType::NONE);
  _btnCancel->interactable = entry == EntryType::CASUAL;
  ShowPartsOf(state);
  SetTimerView(state);
}
void LegionRegisterTopView::ShowPartsOf(ScheduleState state) {
  using enum ScheduleState;
  const bool isInSeason = state >= ENTRY && state <= REENTRY_CLOSE;
  for (auto& part : {_objRootHeader, _easyTicket->object(), _hardTicket->object()})
    part->SetActive(isInSeason);
  _btnRegistrationInfo->interactable = isInSeason;
  _objHoldingEventStamp->SetActive(state == MATCHING || state == OPEN);
  _objRootReentryClosedText->SetActive(state == REENTRY_CLOSE);
  _btnRanking->object()->SetActive(state == REENTRY_CLOSE || state == CLOSE);
  _objClosedText->SetActive(state == CLOSE);
  _notOpenText->SetActive(state == NONE);
}
void LegionRegisterTopView::SetTimerView(ScheduleState state) {
  struct Target {
    ScheduleState state;
    DateTime MstLegion::* time;
    const char* label;
  };
  static constexpr Target TARGETS[] = {
      {ScheduleState::ENTRY, &MstLegion::entry_close, "マッチング開始まで"},
      {ScheduleState::MATCHING, &MstLegion::map_open, "voverav開始まで"},
      {ScheduleState::OPEN, &MstLegion::reentry_close, "再登録期間終了まで"}};
  auto& season = LegionAPI::Inst()->MstLegion;
  auto target = std::ranges::find(TARGETS, state, &Target::state);
  if (!season || target == std::end(TARGETS)) return _timer->Hide();
  _txtTimerLabel->text = target->label;
  _timer->TextFunction = TimerText;
  _timer->CountTo((*season).*target->time);
}
std::string LegionRegisterTopView::TimerText(TimeSpan left) {
  return TimeSpanExtensions::ToDaysAndClock(left, "{0:D2}日 ");
}

// ---------------------------------------------------------------- entering
Task<> LegionRegisterTopView::OnRegisterActionAsync(EntryType ticketType) {
  if (LegionAPI::Inst()->UserLegionEntry.entry_type == EntryType::NONE &&
      !UserData::Inst().USER_STATUS->IsInGuild())
    co_return co_await LeadToGuilds();
  if (!co_await LegionRegisterWindow::Ask(ticketType).With(token())) co_return;
  SetView();
  _onRegisterComplete();
}
Task<> LegionRegisterTopView::LeadToGuilds() {
  const bool wantsToGo = co_await AskYesNo({.Title = "グループ未所属",
                                            .Message = "voveravに参加するためにはグループに所属する必要があり"
                                                       "ます。\nグループ加入画面へ向かいますか？",
                                            .YesButtonText = "向かう"})
                             .With(token());
  if (!wantsToGo || !ContentLock::Admit(AppConstData::ContentRelease::ContentID::CONTENT_ID_GUILD)) co_return;
  co_await ScreenFlows::Open(ScreenName::Territory);
  ShowWindow<GuildSearchWindow>(false);
}
Task<> LegionRegisterTopView::OnCancel() {
  if (LegionAPI::Inst()->UserLegionEntry.entry_type != EntryType::CASUAL) co_return;
  co_await LegionAPI::Inst()->RegisterLegionAsync(EntryType::NONE).With(token());
  Tell("予約をキャンセルしました");
  SetView();
}
