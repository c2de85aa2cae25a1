#include "Screens/Legion/LegionRanking/LegionRankingWindow.h"

#include "Screens/Help/InfoWindow.h"
#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionRanking/LegionRankingItem.h"
#include "Screens/Legion/LegionRanking/LegionRankingRewardWindow.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(LegionRankingWindow)
FIELDS_IN(LegionRankingWindow, VantorWindow, _verticalList, _itemTemplate, _textMyRank, _textMyMemberCount,
          _textMyCycle, _textMyTotalDamage, _objNoMyRanking, _objNoRanking, _buttonReward, _buttonHelp)

Task<> LegionRankingWindow::Prepare(Token token) {
  const APIResult reply = co_await LegionAPI::Inst()->LoadRankingDataAsync().With(token);
  _verticalList->Init(_itemTemplate->object(), _objNoRanking);
  _verticalList->Show<LegionRankingItem>(
      SortedBy(reply["LegionDamageRanking"].Rows<LegionDamageRanking>(), &LegionDamageRanking::rank));

  const auto mine = reply["MyLegionDamageRanking"].As<LegionDamageRanking>();
  SetMyLegionData(mine);
  _buttonReward->OnlyOnClick(
      this, [reply, rank = mine.rank] { ShowWindow<LegionRankingRewardWindow>(reply, rank); });
  _buttonHelp->OnlyOnClick(this, [] { ShowWindow<InfoWindow>("LegionRanking"); });
}
void LegionRankingWindow::SetMyLegionData(const LegionDamageRanking& mine) {
  const Legion community = LegionAPI::Inst()->LegionData.value_or(Legion());
  const bool isRanked = mine.rank != 0;
  _objNoMyRanking->SetActive(!isRanked);
  _textMyRank->text = isRanked ? std::to_string(mine.rank) : "";
  _textMyMemberCount->text = std::to_string(community.member_count);
  _textMyTotalDamage->text = std::to_string(isRanked ? mine.total_damage : 0);
  _textMyCycle->text = std::to_string(isRanked ? community.cycle : 0);
}
