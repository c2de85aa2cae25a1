/*
 * Plays a toast from start to end and then destroys it. ShowMsg is the whole timeline: it stays
 * transparent until toasts are allowed and the screen has settled, picks its place, slides down,
 * rests, slides back and removes its object. ChoosePlace must come after the settling, because it
 * judges by what is on the screen at that moment.
 */
#include "Screens/Home/Notice/ClearMissionMessage.h"

#include "Screens/Global/GlobalMenu.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

COMPONENT(ClearMissionMessage)
FIELDS_IN(ClearMissionMessage, Component, _trfClearMessage, _canvasGroup, _imgBg, _textMission,
          _beginnerBgColor, _beginnerTextColor)

static constexpr float SLIDE_DISTANCE = 120, SLIDE_SECONDS = .2f, STAY_SECONDS = 3;

static bool IsAtTopLeft(const Component& view) {
  const Rect place = view.Get<Element>()->OnScreen();
  // A view that has slid out to the left does not count: x = -300 with a width of 300 has its
  // right edge at 0.
  return view.running() && place.x + place.w > 0;
}
// It covers the head of the page that it lies over.
static bool IsResultOnTop() {
  const ScreenName front = ScreenFlows::Front();
  return front == ScreenName::BattleResultWin || front == ScreenName::BattleResultLose;
}
// In the middle of a page's head; a result has its headline there, and at the left at most tabs, further
// down.
void ClearMissionMessage::ChoosePlace() {
  const auto menu = Common::Inst()->GlobalMenu();
  if (!menu) return;
  if (!IsResultOnTop() && (IsAtTopLeft(*menu->panelTitleView) || IsAtTopLeft(*menu->UserInfoView))) return;
  constexpr float LEFT = 16;
  _trfClearMessage->SetAnchors(0, 1, 0, 1);
  // Only x changes; the vertical place is left to Slide.
  _trfClearMessage->pivot.x = 0;
  _trfClearMessage->position.x = LEFT;
}
Task<> ClearMissionMessage::ShowMsg(ClearMissionMessageData data) {
  _canvasGroup->alpha = 0;
  co_await Until([] { return Common::Inst()->ClearMissionInfo.CanDisplay; }, token());
  _textMission->text = WithLineBreaks(data.Text);
  // Other types keep the colours that the toast was laid out with.
  if (data.Type == int(ClearMissionMessageData::BannerType::Beginner)) {
    _imgBg->color = _beginnerBgColor;
    _textMission->color = _beginnerTextColor;
  }
  co_await Seconds(SLIDE_SECONDS, token());
  co_await ScreenFlows::Settled(token());
  ChoosePlace();
  _canvasGroup->alpha = 1;
  SoundManager::Inst()->PlayCommonSE("se_sys_mission_complete");
  // Slide does not wait for its end, so the stay of 3 seconds includes the .2 of the way down.
  Slide(-SLIDE_DISTANCE);
  co_await Seconds(STAY_SECONDS, token());
  Slide(SLIDE_DISTANCE);
  // Without this wait the toast would vanish before it has slid out.
  co_await Seconds(SLIDE_SECONDS, token());
  object()->Destroy();
}
void ClearMissionMessage::Slide(float distance) {
  // Starts from the current place: from 0 it goes to -120, and the second call brings it back to
  // 0.
  const float from = _trfClearMessage->position.y;
  Animate(this, from, from + distance, SLIDE_SECONDS, [this](float y) { _trfClearMessage->position.y = y; });
}
