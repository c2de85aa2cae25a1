#include "Screens/Dungeon/EventTop/DungeonInfoView.h"

#include "Screens/Dungeon/DungeonResourceLoader.h"
#include "Screens/Dungeon/DungeonRewardLists.h"
#include "Screens/Dungeon/EventTop/RewardProgressView.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Screens/Dungeon/Window/DungeonRewardDialogWindow.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/UI/CommonUIButton.h"

using namespace Engine;

FIELDS_IN(DungeonInfoView, Component, _imgBg, _textDetail, _imageCompletionObj, _trfRootPickUpReward,
          _rewardProgress, _rewardProgressRare, _btnDetail, _btnReset, _btnPlay)

void DungeonInfoView::DataParam::SetRewards(const DungeonRewardLists& rewards) {
  const int dungeonId = MstDungeon.dungeon_id;
  Reward = rewards.GetProgress(dungeonId, false);
  RewardRare = rewards.GetProgress(dungeonId, true);
  PickUpRewardList.clear();
  for (auto& gift : rewards.GetGifts(dungeonId))
    if (gift.IsPickUp && PickUpRewardList.size() < MAX_PICK_UP_REWARD_NUM) PickUpRewardList.push_back(gift);
  OnClickOpenRewardWindow = {nullptr,
                             [dungeonId, rewards] { DungeonRewardDialogWindow::Create(dungeonId, rewards); }};
}

void DungeonInfoView::SetView(const DataParam& dataParam) {
  LoadBanner(dataParam);
  _textDetail->text = dataParam.MstDungeon.GetDescription();
  _imageCompletionObj->SetActive(dataParam.IsCompleteReward());
  _rewardProgress->SetView(dataParam.Reward);
  _rewardProgressRare->SetView(dataParam.RewardRare);
  SetPickUpReward(dataParam);
  _btnDetail->OnlyOnClick(this, dataParam.OnClickOpenRewardWindow);
  if (_btnPlay) SetPlayButtons(dataParam);
}
void DungeonInfoView::LoadBanner(const DataParam& data) {
  auto load = [dungeonId = data.MstDungeon.dungeon_id,
               eventId = data.MstDungeon.IsScenario() ? data.EventID : 0](Token token) {
    if (eventId > 0)
      return TryLoadSprite(Format("EventScreen/Chronicle/event_top_img_{0:D5}.png", eventId), token);
    return DungeonResourceLoader::LoadDungeonBannerTop(dungeonId, token);
  };
  ImageAttach::Show(_imgBg, ImageAttach::Hide::IF_NONE, load).Forget();
}
void DungeonInfoView::SetPickUpReward(const DataParam& data) {
  _trfRootPickUpReward->DestroyChildren();
  for (auto& gift : data.PickUpRewardList) {
    const auto icon = GiftIcon::Create(_trfRootPickUpReward);
    icon->Init(gift.Data, IconSize::GOODS);
    icon->SetSelectIndicatorActive(gift.IsReceived);
  }
}
void DungeonInfoView::SetPlayButtons(const DataParam& data) {
  _btnPlay->Text()->text = data.IsPlaying ? "続ける" : "挑戦する";
  _btnPlay->Button()->OnlyOnClick(this, data.OnClickPlay);
  _btnReset->object()->SetActive(data.IsPlaying);
  _btnReset->OnlyOnClick(this, data.OnClickReset);
}
