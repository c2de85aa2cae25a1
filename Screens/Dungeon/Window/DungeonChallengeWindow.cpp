/*
 * Fills one window for two uses, chosen by IsPlayDungeon, and wires the caller's actions to its
 * buttons. The dungeon data and rewards go to the info view; only the texts differ between the
 * uses.
 */
#include "Screens/Dungeon/Window/DungeonChallengeWindow.h"

#include "Screens/Dungeon/EventTop/DungeonInfoView.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Scripts/Common/Window/VantorWindow.h"

using namespace Engine;

COMPONENT(DungeonChallengeWindow)
COMPONENT(EventChronicleChallengeWindow)
FIELDS_IN(DungeonChallengeWindow, VantorWindow, _infoView, _buttonYes, _buttonNo, _textTitle, _textButtonYes,
          _textButtonNo)

void DungeonChallengeWindow::Init(const WindowParam& param) {
  SetDungeonInfoView(param);
  SetButtonEvent(param.OnResultYes, param.OnResultNo);
}
void DungeonChallengeWindow::SetDungeonInfoView(const WindowParam& param) {
  DungeonInfoView::DataParam data{
      .MstDungeon = param.MstDungeon, .IsPlaying = param.IsPlayDungeon, .EventID = param.EventID};
  data.SetRewards(param.Rewards);
  _infoView->SetView(data);
  _textTitle->text = param.IsPlayDungeon ? "メニュー" : "挑戦確認";
  // The no button changes its meaning too: it cancels before a visit but resets a dungeon in
  // progress.
  _textButtonNo->text = param.IsPlayDungeon ? "リセット" : "やめる";
  _textButtonYes->text = param.IsPlayDungeon ? "続ける" : "挑戦する";
}
void DungeonChallengeWindow::SetButtonEvent(Action<> onResultYes, Action<> onResultNo) {
  // Leaves the window open, so the caller's action decides what happens to it.
  _buttonNo->OnlyOnClick(this, onResultNo);
  // The action is copied into the handler, since it must outlive this call, and it runs before the
  // window closes.
  _buttonYes->OnlyOnClick(this, [this, onResultYes] {
    onResultYes();
    Close();
  });
}
