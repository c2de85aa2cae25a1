#include "Screens/Home/PlayerLevelUpWindow.h"

#include "Screens/Global/GlobalCanvasView.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(PlayerLevelUpWindow)
FIELDS_IN(PlayerLevelUpWindow, VantorWindow, _textTitle, _beforeLevel, _currentLevel, _rootIconParent,
          _buttonClose)

void PlayerLevelUpWindow::Create(int prevLv, int currentLv, std::vector<GiftData> gifts, Next onClose) {
  Common::Inst()->WindowManager->Open<PlayerLevelUpWindow>(
      LayerName::MAIN, WindowName::PLAYER_LEVEL_UP,
      [=](Ptr<PlayerLevelUpWindow> w) { w->Initialize(prevLv, currentLv, gifts); },
      [onClose](Ptr<PlayerLevelUpWindow>) -> Task<> {
        if (onClose) onClose();
        co_return;
      });
}
bool PlayerLevelUpWindow::CreateFromSceneParam(Next onClose) {
  auto scenes = Common::Inst()->SceneChanger;
  if (!scenes->GetParam<bool>("isPlayerLevelUp")) return false;
  const int before = scenes->GetParam<int>("prevPlayerLevel"),
            now = scenes->GetParam<int>("currentPlayerLevel");
  auto gifts = scenes->GetParam<std::vector<GiftData>>("levelUpGiftList");
  for (auto* key : {"isPlayerLevelUp", "prevPlayerLevel", "currentPlayerLevel", "levelUpGiftList"})
    scenes->RemoveParamIfNeeded(key, true);
  Create(before, now, std::move(gifts), std::move(onClose));
  return true;
}
void PlayerLevelUpWindow::Initialize(int prevLv, int currentLv, const std::vector<GiftData>& gifts) {
  SoundManager::Inst()->PlayCommonSE("se_sys_player_lvup");
  _textTitle->text = "LEVEL UP!";
  _beforeLevel->text = std::to_string(prevLv);
  _currentLevel->text = std::to_string(currentLv);
  for (auto& gift : gifts) {
    GiftIcon::Create(_rootIconParent)->Init(gift, 1);
    if (gift.Type == GiftData::GiftType::ITEM && gift.ID == int(AppConstData::Item::ItemId::FREE_GEM))
      _gemCount += gift.Amount;
  }
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
}
void PlayerLevelUpWindow::Close() {
  if (auto canvas = Common::Inst()->GlobalReceiveAnimationCanvas; canvas && std::exchange(_gemCount, 0) > 0)
    canvas->MoveRewardEndPoint(int(AppConstData::Item::ItemId::FREE_GEM));
  VantorWindow::Close();
}
