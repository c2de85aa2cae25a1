#include "Screens/Legion/LegionRanking/LegionRankingWindow.h"

#include "Screens/Help/InfoWindow.h"
#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionRanking/LegionRankingItem.h"
#include "Screens/Legion/LegionRanking/LegionRankingRewardWindow.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(LegionRankingWindow)
FIELDS_IN(LegionRankingWindow, VantorWindow, _verticalList, _itemTemplate, _textMyRank, _textMyMemberCount,
          _textMyCycle, _textMyTotalDamage, _objNoMyRanking, _objNoRanking, _buttonReward, _buttonHelp)

Task<> LegionRankingWindow::Prepare(Token token) {
  const APIResult reply = co_await LegionAPI::Inst()->LoadRankingDataAsync().With(token);
  _ranking =
      SortedBy(ReadRecords<LegionDamageRanking>(reply["LegionDamageRanking"]), &LegionDamageRanking::rank);
  _objNoRanking->SetActive(_ranking.empty());
  _verticalList->Init(_itemTemplate->object());
  _verticalList->OnShowItem.Add(
      this, [this](Ptr<Element> row, int index) { row->Get<LegionRankingItem>()->Init(_ranking[index]); });
  _verticalList->SetItemCount(int(_ranking.size()));

  const auto mine = FromReply<LegionDamageRanking>(reply["MyLegionDamageRanking"]);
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
