// What a turn shows once the figure has stopped.
#include "Screens/Sugoroku/Board/SugorokuBoard.h"
#include "Screens/Sugoroku/Board/SugorokuSpace.h"
#include "Screens/Sugoroku/SugorokuSceneManager.h"
#include "Screens/Sugoroku/SugorokuSimpleItemGetUI.h"
#include "Screens/Sugoroku/SugorokuTurn.h"
#include "Screens/Sugoroku/Window/SugorokuLevelUpWindow.h"
#include "Screens/Sugoroku/Window/SugorokuPresentBoxWindow.h"
#include "Screens/Sugoroku/Window/SugorokuRewardAroundWindow.h"
#include "Screens/Sugoroku/Window/SugorokuSlotWindow.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/NumberList.h"
#include "Scripts/Common/Sound/SoundData.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/ViewPool.h"

using namespace Engine;
using namespace Sugoroku;
using AppConstData::Item::ItemId;

Task<SugorokuTurn::End> SugorokuTurn::PlayOutcomes() {
  using enum EventType;
  if (auto* here = Data().FindSpace(_currentSpaceID); here && here->space_type == SpaceType::NORMAL)
    _board->SetSprite(_currentSpaceID, SpaceType::NORMAL);
  if (!_roll.Has(Merch)) _screen->UpdateUI();  // the counters must not tell where the reels will stop
  _board->StandStill();

  co_await PlayItems();
  if (_roll.levelUp > 0) co_await PlayLevelUp();
  if (_roll.Has(BreakSpace)) co_await _board->BreakSpace(Player().space_id);
  if (_roll.Has(Captured)) co_await _screen->SelectOnCaptured();
  if (_roll.Has(Reroll)) {
    co_await UseUpSpace("リロール", "サイコロを減らさずにもう一度振れます");
    co_return End::REROLL;
  }
  if (_roll.Has(Assistant))
    co_await UseUpSpace("サイコロ6", "次のサイコロが6になり、\nアイテムを取りながら進めます");
  if (_roll.Has(Merch)) co_await PlaySlotAndOpenRecieveWindow();
  if (_roll.Has(PresentBox)) co_await PlayPresentBox();
  co_await PlaySurprise();
  if (_roll.Has(Quiz)) co_await _screen->AnswerQuiz(_roll.FirstMap(Quiz).As<SugorokuQuiz>());
  if (_roll.Has(MinusGem)) co_await PlayLostReward();
  if (!_screen->IsAuto()) co_await DrawNewTickets();
  co_return End::DONE;
}
// On a visit nothing is paid before the lap is complete.
std::string SugorokuTurn::RewardTitle(std::string atHome) const {
  return Player().IsOnOwnMap() ? atHome : SugorokuSceneManager::StringRewardKeep;
}

// ---------------------------------------------------------------- items
Task<> SugorokuTurn::PlayItems() {
  for (auto& reward : _roll.rewardList)
    if (reward.event_type == EventType::Random) co_await PlayRandomEvent(reward);
  if (_roll.Has(EventType::Gather)) co_await GatherItem();

  const bool isStart =
      Player().IsOnOwnMap() &&
      std::ranges::count(_roll.rewardList, UserSugorokuMap::START_SPACE_ID, &SugorokuReward::space_id) > 0;
  if (const Gifts giftList = _roll.GiftsOf(EventType::GetItem); !giftList.empty())
    co_await (isStart ? SugorokuRewardAroundWindow::Create(giftList, token()) : ShowItems(giftList));
  if (isStart && _roll.levelUp < 1) co_await _board->SetAllSpaceSprite();
}
Task<> SugorokuTurn::PlayRandomEvent(SugorokuReward event) {
  const auto parts = Split(event.detail, "#");  // kind, title, message
  if (parts.size() < 3) co_return;
  co_await _screen->CreateMessageWindow(std::string(parts[1]), std::string(parts[2]));
  const auto kind = RandomEvent(ToLong(parts[0]));
  if (kind == RandomEvent::JumpToStart || kind == RandomEvent::JumpToMiniLive)
    co_await _board->JumpToPlayer();
}
Task<> SugorokuTurn::GatherItem() {
  co_await _screen->CreateMessageWindow("全回収", "マップ上の経験値をすべて回収できます");
  const auto gathered = std::ranges::find(_roll.rewardList, SpaceType::GATHER, &SugorokuReward::space_type);
  if (gathered == _roll.rewardList.end() || gathered->detail.empty())
    co_return co_await _screen->CreateMessageWindow("確認", "回収できるアイテムがありませんでした");
  co_await _board->FlyToPlayer(NumbersOf(gathered->detail),
                               _last.IsSurprised() ? SpaceType::GEM : SpaceType::EXP);
  if (gathered->item_id && gathered->amount) co_await _screen->OpenReceiveWindow({gathered->Gift()}, "");
}
Task<> SugorokuTurn::ShowItems(Gifts giftList) {
  if (auto space = _board->Space(_currentSpaceID);
      _roll.rewardList.size() <= 1 && space && space->HasSimpleGetEffect()) {
    _board->PlayGetEffect(_currentSpaceID, giftList[0].ID == ItemId::SUGOROKU_COIN).Forget();
    OpenSimpleItemGetUI(giftList[0].ID, giftList[0].Amount);
  } else {
    co_await _screen->OpenReceiveWindow(giftList, RewardTitle("報酬獲得"));
  }
  SoundManager::Inst()->PlaySE(SoundData::SE::SE_COMMON_EQUIPMENT_LEVEL_UP);
}
void SugorokuTurn::OpenSimpleItemGetUI(int itemID, int64_t amount) {
  CopyView(_templateSimpleItemGetUI, _rootSimpleUI)
      ->Play(itemID, amount, _screen->IsAuto() ? .5f : 1)
      .Forget();
}

// ---------------------------------------------------------------- events
Task<> SugorokuTurn::PlayLevelUp() {
  _board->ShowPlayer(false);
  co_await SugorokuLevelUpWindow::Create(_roll.levelUp - 1, _roll.levelUp, token());
  co_await _board->Rebuild();
}
Task<> SugorokuTurn::UseUpSpace(std::string title, std::string message) {
  co_await _screen->CreateMessageWindow(title, message);
  _board->SetSprite(Player().space_id, SpaceType::NORMAL);
}
Task<> SugorokuTurn::PlaySlotAndOpenRecieveWindow() {
  const auto slot = SugorokuSlotResult::Parse(_roll.First(EventType::Merch)->detail);
  if (slot) co_await SugorokuSlotWindow::Create(*slot, {_screen, &SugorokuSceneManager::UpdateUI}, token());
  _screen->UpdateUI();  // also when it was closed before its reels had stopped
  if (slot) co_await _screen->OpenReceiveWindow(slot->gifts, RewardTitle("物販コーナー売上"), "", false);
}
Task<> SugorokuTurn::PlayPresentBox() {
  co_await SugorokuPresentBoxWindow::Create(token());
  co_await _screen->OpenReceiveWindow(_roll.GiftsOf(EventType::PresentBox),
                                      RewardTitle("特別プレゼントボックス"));
}
Task<> SugorokuTurn::PlaySurprise() {
  const bool begins = _roll.Has(EventType::Surprise);
  if (begins)
    co_await _screen->CreateMessageWindow(
        "サプライズプレゼント",
        "ファンからのプレゼント！\n3回サイコロを振る間、\nアイドル経験値がジェムになります");
  if (!begins && _last.IsSurprised() == Player().IsSurprised()) co_return;
  for (auto& space : Data().UserSugorokuMapList)
    if (space.space_type == SpaceType::EXP) _board->SetSprite(space.space_id, SpaceType::EXP);
}
Task<> SugorokuTurn::PlayLostReward() {
  const APIResult loss = _roll.FirstMap(EventType::MinusGem);
  auto* mstItem = MasterData::Inst().MASTER_ITEM_LIST.Find(loss["item_id"].Or(0));
  if (!mstItem) co_return;
  const int rest = loss["rest"].Or(0);
  co_await _screen->OpenReceiveWindow(
      {GiftData(GiftData::GiftType::ITEM, ItemId::FREE_GEM, rest)}, "警備員に見つかった！",
      Format("報酬の{0}が\n{1}減りました", mstItem->name, loss["amount"].Or(0)));
  if (rest > 0) co_return _board->RemoveImageHuman(Player().space_id);
  co_await _screen->CreateMessageWindow("確認", "報酬がなくなったため\n元のマップにもどります");
  if (_roll.result.ContainsKey("AddGift")) co_await _screen->ShowVisitRewards(_roll.result);
  co_await _screen->ReturnSelfMap();
}
Task<> SugorokuTurn::DrawNewTickets() {
  if (Player().IsOnOwnMap() && Player().visit_other_count > _last.visit_other_count)
    co_await _screen->LotOtherMap(false);
  if (Player().IsOnOwnMap() && Player().visit_other_revenge_count > _last.visit_other_revenge_count)
    co_await _screen->LotOtherMap(true);
}
