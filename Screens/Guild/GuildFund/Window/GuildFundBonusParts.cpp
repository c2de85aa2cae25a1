/*
 * Fills one row of the bonus tiers. Both flags come from the caller, so the row never compares the
 * count with the tier's requirement, and a passed tier is simply one whose mask is on.
 */
#include "Screens/Guild/GuildFund/Window/GuildFundBonusParts.h"

#include "Screens/Guild/GuildFund/Data/GuildFundRecords.h"

using namespace Engine;

COMPONENT(GuildFundBonusParts)
FIELDS_IN(GuildFundBonusParts, Component, _objOn, _imgDisableMask, _textBonus, _textCount, _textCountLimit)

void GuildFundBonusParts::Init(const MstGuildFundBonus& bonus, int purchasedMemberCount, bool isBgActive,
                               bool isActive) {
  _imgDisableMask->SetActive(!isBgActive);
  _objOn->SetActive(isActive);
  _textBonus->text = bonus.detail;
  _textCount->text = std::to_string(purchasedMemberCount);
  _textCountLimit->text = Format("/{0}", bonus.purchase_member_count);
}
