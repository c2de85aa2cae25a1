/*
 * Fills one supporter's row, with the invested amount grouped in thousands, so that 12500 reads
 * 12,500 and nothing invested reads 0.
 */
#include "Screens/Guild/GuildFund/Window/GuildFundMemberInvestedItem.h"

#include "Screens/Guild/GuildFund/Data/GuildFundRecords.h"
#include "Screens/Guild/Shared/GuildMemberView.h"

using namespace Engine;

COMPONENT(GuildFundMemberInvestedItem)
FIELDS_IN(GuildFundMemberInvestedItem, Component, _member, _textAmount)

void GuildFundMemberInvestedItem::Init(const GuildFundMemberInvested& invested) {
  _member->Show(invested.user_id, GuildMemberView::POLITE_NAME);
  _textAmount->text = Format("{0:#,0}", invested.amount);
}
