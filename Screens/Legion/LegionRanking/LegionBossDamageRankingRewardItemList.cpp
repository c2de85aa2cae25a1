#include "Screens/Legion/LegionRanking/LegionBossDamageRankingRewardItemList.h"

#include "Screens/GiftPack/GiftPackGifts.h"
#include "Screens/Guild/GuildRules.h"

using namespace Engine;
using Item = LegionBossDamageRankingRewardItem;
using ItemList = LegionBossDamageRankingRewardItemList;

FIELDS_IN(LegionBossDamageRankingRewardItem, Component, _textRankingNumber, _rootReward, _objGrayout,
          _imageGuildEmblem, _imageHeader, _imageBody, _headerColor, _bodyColor, _headerHighlightColor,
          _bodyHighlightColor)
COMPONENT(LegionBossDamageRankingRewardItemList)
FIELDS_IN(LegionBossDamageRankingRewardItemList, Component, _itemTemplate, _rootMemberCount, _textUnavailable,
          _textCurrentCount, _textNeedCount, _textRegisterCondition)

LegionRankingRewards::LegionRankingRewards(const APIResult& reply)
    : bands(reply["MstLegionBossDamageRanking"].Rows<MstLegionBossDamageRanking>()),
      gifts(reply["MstLegionBossDamageRankingReward"].Rows<MstLegionBossDamageRankingReward>()),
      memberCountBorder(reply["RankingRewardBorderGuildMemberCount"].Or(0)) {}

std::vector<GiftData> LegionRankingRewards::GiftsOf(const MstLegionBossDamageRanking& band) const {
  std::vector<GiftData> ofBand;
  for (auto& gift : gifts)
    if (gift.reward_set_id == band.legion_reward_set_id)
      ofBand.emplace_back(GiftData::GiftType(gift.gift_type), gift.gift_id, gift.amount, gift.detail_id_1,
                          gift.detail_id_2);
  return ofBand;
}

// ---------------------------------------------------------------- a band
void Item::InitGiftIcon(int rankingNumber, const std::vector<GiftData>& gifts, bool isHighlighted) {
  _textRankingNumber->text = std::to_string(rankingNumber);
  SetActiveHighlight(isHighlighted);
  GiftPackGifts::ShowIn(_rootReward, gifts, IconSize::GOODS);
}
void Item::InitGuildIcon(int rankingNumber, int emblemId, bool isHighlighted, bool isGrayout) {
  _textRankingNumber->text = std::to_string(rankingNumber);
  SetActiveHighlight(isHighlighted && !isGrayout);
  _objGrayout->SetActive(isGrayout);
  _imageGuildEmblem->object()->SetActive(true);
  GuildRules::LoadEmblem(_imageGuildEmblem, emblemId);
}
void Item::SetActiveHighlight(bool isOn) {
  _imageHeader->color = isOn ? _headerHighlightColor : _headerColor;
  _imageBody->color = isOn ? _bodyHighlightColor : _bodyColor;
}

// ---------------------------------------------------------------- the list
static bool Holds(const MstLegionBossDamageRanking& band, int rank) {
  return band.ranking_upper <= rank && rank <= band.ranking_lower;
}

void ItemList::InitGiftIconReward(const LegionRankingRewards& rewards, int myRank) {
  for (auto& band : rewards.bands)
    CopyView(_itemTemplate)->InitGiftIcon(band.ranking_lower, rewards.GiftsOf(band), Holds(band, myRank));
}
void ItemList::InitGuildBands(const LegionRankingRewards& rewards, int myRank, bool isGrayout) {
  for (auto& band : rewards.bands)
    CopyView(_itemTemplate)
        ->InitGuildIcon(band.ranking_lower, band.guild_emblem_id, Holds(band, myRank), isGrayout);
}
void ItemList::InitGuildIconReward(const LegionRankingRewards& rewards, int memberCount, int myRank,
                                   bool isGrayout) {
  InitGuildBands(rewards, myRank, isGrayout);
  if (isGrayout)
    _textUnavailable->text =
        Format("voveravに参加しているグループの人数が\n{0}人に達していない為、報酬が獲得出来ません",
               rewards.memberCountBorder);
  _rootMemberCount->SetActive(true);
  _textCurrentCount->text = std::to_string(memberCount);
  _textNeedCount->text = Format("/{0}", rewards.memberCountBorder);
}
void ItemList::InitGuildIconRewardForRegister(const LegionRankingRewards& rewards) {
  InitGuildBands(rewards, NOT_RANKED, false);
  _textRegisterCondition->text =
      Format("ツアー参加しているグループの人数が{0}人以上必要", rewards.memberCountBorder);
}
