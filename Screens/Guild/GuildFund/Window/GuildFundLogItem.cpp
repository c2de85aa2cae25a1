/*
 * Turns one investment record into a line of text, for the log window and, through the derived
 * class, for the fund's screen.
 */
#include "Screens/Guild/GuildFund/Window/GuildFundLogItem.h"

#include "Screens/Guild/GuildAPI.h"
#include "Screens/Guild/GuildFund/Data/GuildFundRecords.h"
#include "Screens/Guild/Shared/GuildMemberView.h"

using namespace Engine;

COMPONENT(GuildFundLogItem)
COMPONENT(GuildFundLogParts)
FIELDS_IN(GuildFundLogItem, Component, _textName, _textDate, _textTime, _textDetail)

const char* GuildFundLogItem::FormerMemberName() const { return GuildMemberView::FORMER_MEMBER; }
void GuildFundLogItem::Init(const GuildFundLog& log) {
  // Null for someone who is no longer in the group; the virtual FormerMemberName then supplies the
  // wording for the list in question.
  auto* member = GuildAPI::Inst().FindMember(log.user_id);
  _textName->text = member ? Format(GuildMemberView::POLITE_NAME, member->name) : FormerMemberName();
  _textDate->text = Format("{0:MM/dd}", log.create_time);
  _textTime->text = Format("{0:HH:mm}", log.create_time);
  _textDetail->text = Format("支援ポイント{0}を支援しました", log.amount);
}
