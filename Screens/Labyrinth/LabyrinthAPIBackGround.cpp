// The progress that the server makes while the player is elsewhere.
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Global/GlobalFooter.h"
#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MstLabyrinth.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

static constexpr float WATCH_INTERVAL = .5f;

Task<> LabyrinthAPI::PlayBackGroundSequence() {
  if (!CanPlayBackGround) co_return;
  const Token playing = _playBackGroundCancellationToken.Renew(token());
  IsPlayBackGround = true;
  Common::Inst()->GlobalFooter()->CanvasSetting().SetCanvasSorting(0, 0, true);
  UpdateAutoProgressNotice(NoticeMode::PLAYING);
  Common::Inst()->WindowManager->CloseAllWindow(nullptr, token()).Forget();
  try {
    co_await Step("startBackGroundAutoProgress",
                  {{"auto_progress_mode", int(SelectAutoProgressMode.value())}})
        .With(playing);
  } catch (const Cancelled&) {
    CanPlayBackGround = false;
    DisposeBackGroundSequence();
    UpdateAutoProgressNotice(NoticeMode::NONE);
  }
}
void LabyrinthAPI::DisposeBackGroundSequence() {
  IsPlayBackGround = false;
  _playBackGroundCancellationToken.Cancel();
}

void LabyrinthAPI::AbsorbBackGroundData(const APIResult& data) {
  if (ReadReply(data, {"LeftTimeSecond", BackGroundLeftTime}))
    CheckBackGroundLeftTime(BackGroundLeftTime).Forget();
  if (std::vector<BackGroundResultGiftData> gifts; ReadReply(data, {"BackGroundResultGiftDatas", gifts})) {
    BackGroundResultGiftDatas.clear();
    for (auto& gift : gifts) BackGroundResultGiftDatas.push_back(gift.GetGiftData());
    IsViewedBackGroundResult = false;
  }
  if (RecordList<UserUnit> units; ReadReply(data, {"BackGroundResultUnitDatas", units})) {
    BackGroundResultUnitDatas = units.Records();
    IsViewedBackGroundResult = false;
  }
}
Task<> LabyrinthAPI::CheckBackGroundLeftTime(int leftTime) {
  const Token watching = _waitFinishBackGroundCancellationToken.Renew(token());
  if (leftTime >= 1) {
    UpdateAutoProgressNotice(NoticeMode::PLAYING);
    auto& clock = ServerTimeKeeper::Inst();
    const DateTime finish = clock.Now().AddSeconds(leftTime);
    while (clock.Now() < finish) co_await Seconds(WATCH_INTERVAL, watching);
  }
  UpdateAutoProgressNotice(NoticeMode::FINISH);
}

void LabyrinthAPI::AddAutoProgressNotice(const std::string& useKey,
                                         Ptr<AutoProgressBackgroundNotice> notice) {
  _autoProgressNoticeDict[useKey] = notice;
}
void LabyrinthAPI::UpdateAutoProgressNotice(NoticeMode mode) {
  for (auto& [key, notice] : _autoProgressNoticeDict)
    if (notice) notice->ShowAutoProgressAnim(mode);
}

Task<bool> LabyrinthAPI::ShowAlertBackGroundPlayingConfirmWindow(Token token) {
  if (!HasInstance()) co_return false;
  const bool isYes = co_await AskYesNo({.Title = "確認",
                                        .Message = "動画撮影の自動進行を終了します。\nよろしいですか？",
                                        .YesButtonText = "ライブ開始"})
                         .With(token);
  if (isYes && HasInstance()) Inst()->CleanForce();
  co_return HasInstance() && Inst()->IsPlayBackGround;
}
Task<bool> LabyrinthAPI::MayStartBattle(Token token) {
  if (!HasInstance() || !Inst()->IsPlayBackGround) co_return true;
  Common::Inst()->Fade->SetTouchGuardArea(false, FadeController::FLAG_TOUCH_GUARD_SELF);
  co_return !co_await ShowAlertBackGroundPlayingConfirmWindow(token);
}
