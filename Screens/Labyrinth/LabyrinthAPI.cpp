#include "Screens/Labyrinth/LabyrinthAPI.h"

#include "Screens/Global/ContentLock.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Common/Window/YesNoWindow.h"

using namespace Engine;

Task<bool> LabyrinthAPI::ShowAlertBackGroundPlayingConfirmWindow(Token token) {
  if (!HasInstance()) co_return false;
  auto init = [](Ptr<YesNoWindow> window) {
    window->Init("確認", "動画撮影の自動進行を終了します。\nよろしいですか？", "ライブ開始", "キャンセル");
  };
  auto window = co_await Common::Inst()->WindowManager->OpenAsync<YesNoWindow>(
      LayerName::MAIN, WindowName::YES_NO, init, {}, true, token);
  const bool isYes = window && co_await window->WhenAnyButtonPushed(token);
  if (isYes && HasInstance()) Inst()->CleanForce();
  co_return HasInstance() && Inst()->IsPlayBackGround;
}

Task<bool> LabyrinthAPI::MayStartBattle(Token token) {
  if (!HasInstance() || !Inst()->IsPlayBackGround) co_return true;
  Common::Inst()->Fade->SetTouchGuardArea(false, FadeController::FLAG_TOUCH_GUARD_SELF);
  co_return !co_await ShowAlertBackGroundPlayingConfirmWindow(token);
}

void LabyrinthAPI::CleanForce() {
  IsPlayBackGround = false;
  object()->Destroy();
}
void LabyrinthAPI::SetAPIResult(const APIResult& reply) {
  IsUpdateDate = reply.GetNestResult("Labyrinth").GetValue<bool>("IsUpdateDate") &&
                 ContentLock::IsOpen(AppConstData::ContentRelease::ContentID::CONTENT_ID_LABYRINTH);
}
