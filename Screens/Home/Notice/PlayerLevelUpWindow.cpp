#include "Screens/Home/Notice/PlayerLevelUpWindow.h"

#include "Screens/Global/GlobalReceiveAnimationCanvas.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Sound/Voice/UtilSystemVoice.h"
#include "Scripts/Common/UI/CongratulationsController.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;

COMPONENT(PlayerLevelUpWindow)
FIELDS_IN(PlayerLevelUpWindow, VantorWindow, _congratulations, _beforeLevel, _currentLevel, _rootIconParent,
          _canvasGroup, _buttonClose)

static constexpr int FREE_GEM = AppConstData::Item::ItemId::FREE_GEM;

bool PlayerLevelUpWindow::IsInSceneParam() {
  return Common::Inst()->SceneChanger->GetParam<bool>("isPlayerLevelUp");
}
void PlayerLevelUpWindow::SetSceneParam(const APIResult& reply) {
  const auto gifts = reply["LevelUpRewardList"].Rows<GiftData>();
  if (gifts.empty()) return;
  auto scenes = Common::Inst()->SceneChanger;
  if (!IsInSceneParam()) scenes->SetParam("prevPlayerLevel", reply["PrevLevel"].Or(0));
  auto all = scenes->GetParam<std::vector<GiftData>>("levelUpGiftList");
  all.insert(all.end(), gifts.begin(), gifts.end());
  scenes->SetParam("levelUpGiftList", all);
  scenes->SetParam("currentPlayerLevel", reply["CurrentLevel"].Or(0));
  scenes->SetParam("isPlayerLevelUp", true);
}
Task<> PlayerLevelUpWindow::ShowFromSceneParam(Token token) {
  if (!IsInSceneParam()) co_return;
  auto scenes = Common::Inst()->SceneChanger;
  auto shown = ShowWindow<PlayerLevelUpWindow>(scenes->GetParam<int>("prevPlayerLevel"),
                                               scenes->GetParam<int>("currentPlayerLevel"),
                                               scenes->GetParam<std::vector<GiftData>>("levelUpGiftList"));
  for (auto* key : {"isPlayerLevelUp", "prevPlayerLevel", "currentPlayerLevel", "levelUpGiftList"})
    scenes->RemoveParamIfNeeded(key, true);
  co_await shown.With(token);
}

void PlayerLevelUpWindow::Init(int prevLv, int currentLv, const std::vector<GiftData>& giftList) {
  UtilSystemVoice::PlayVoiceCongratulationsByUnitId(UserData::Inst().USER_STATUS->favorite_unit_id, token());
  SoundManager::Inst()->PlayCommonSE("se_sys_player_lvup");
  _beforeLevel->text = std::to_string(prevLv);
  _currentLevel->text = std::to_string(currentLv);
  _buttonClose->interactable = false;
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  for (auto& gift : giftList) {
    auto icon = GiftIcon::Create(_rootIconParent);
    icon->Init(gift, 1);
    if (gift.Type == GiftData::GiftType::ITEM && gift.ID == FREE_GEM)
      _gemCount += gift.Amount;
    else
      _rectIconList.push_back(icon->RectTrf());
  }
}
void PlayerLevelUpWindow::OnOpenCompleted() {
  _congratulations->AnimationEndEvent.Add(this, [this] { _buttonClose->interactable = true; });
  _congratulations->SetStagingType(CongratulationsController::StagingTypeEnum::LevelUp);
  _congratulations->Reveal(_canvasGroup).Forget();
}
void PlayerLevelUpWindow::Close() {
  if (auto flights = Common::Inst()->GlobalReceiveAnimationCanvas; flights && !IsCloseCalled()) {
    if (!_rectIconList.empty()) flights->MoveRewardIconListToEndPoint(_rectIconList);
    if (_gemCount > 0) flights->MoveRewardEndPoint(FREE_GEM);
  }
  VantorWindow::Close();
}
