#include "Screens/Pvp/Extra/Window/PvpExtraQualifyRewardParts.h"

#include "Screens/Pvp/Shared/PvpRows.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/AppConstData.h"

using namespace Engine;

FIELDS_IN(PvpExtraQualifyRewardParts, Component, _title, _textCount, _textCountMax, _textReceive, _gauge,
          _imageRank, _firstItemRoot, _secondItemRoot, _buttonReceive, _iconScale)

using AppConstData::Item::ItemId;

void PvpExtraQualifyRewardParts::InitDaily(const UserPvpExtraDailyReward& reward, const UserPvpExtra& record,
                                           Action<> onReceive) {
  const bool isPlay = reward.condition_type == UserPvpExtraDailyReward::CONDITION_TYPE_PLAY;
  _title->text = Format(isPlay ? "グランプリ予選に{0}回参加する" : "グランプリ予選で{0}回勝利する",
                        reward.condition_count);
  ShowProgress(isPlay ? record.battle_count : record.win_count, reward.condition_count);
  PvpRows::ShowItem(_firstItemRoot, reward.item_id, reward.amount, _iconScale);
  ShowButton(reward.receivable, reward.received, onReceive);
}
void PvpExtraQualifyRewardParts::InitSeason(const UserPvpExtraSeasonReward& reward,
                                            const MstPvpExtraRank& rank, const UserPvpExtra& record,
                                            Action<> onReceive) {
  _title->text = Format("{0}に到達する", rank.rank_name);
  ShowProgress(record.rank_id_max, rank.rank_id);
  PvpRows::ShowItem(_firstItemRoot, ItemId::FREE_GEM, rank.first_reward_gem, _iconScale);
  _secondItemRoot->SetActive(true);
  PvpRows::ShowItem(_secondItemRoot, ItemId::PVP_EXTRA_COIN, rank.first_reward_coin, _iconScale);
  ShowButton(reward.receivable, reward.received, onReceive);
  ImageAttach::Load(_imageRank, ImageAttach::Hide::OBJECT,
                    Format(MstPvpExtraRank::ICON_PATH, reward.rank_id));
}
void PvpExtraQualifyRewardParts::ShowProgress(int count, int countMax) {
  _gauge->fillAmount = countMax > 0 ? std::min(float(count) / float(countMax), 1.f) : 0;
  _textCount->text = std::to_string(count);
  _textCountMax->text = std::to_string(countMax);
}
void PvpExtraQualifyRewardParts::ShowButton(bool isReceivable, bool isReceived, Action<> onReceive) {
  _buttonReceive->interactable = isReceivable;
  _buttonReceive->OnlyOnClick(this, onReceive);
  if (!isReceivable && isReceived) _textReceive->text = "受取済";
}
