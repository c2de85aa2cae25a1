#include "Screens/Home/Notice/ClearMissionMessage.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

COMPONENT(ClearMissionMessage)
FIELDS_IN(ClearMissionMessage, Component, _trfClearMessage, _canvasGroup, _imgBg, _textMission,
          _beginnerBgColor, _beginnerTextColor)

static constexpr float SLIDE_DISTANCE = 120, SLIDE_SECONDS = .2f, STAY_SECONDS = 3;

Task<> ClearMissionMessage::ShowMsg(ClearMissionMessageData data) {
  _canvasGroup->alpha = 0;
  co_await Until([] { return Common::Inst()->ClearMissionInfo.CanDisplay; }, token());
  _textMission->text = WithLineBreaks(data.Text);
  if (data.Type == int(ClearMissionMessageData::BannerType::Beginner)) {
    _imgBg->color = _beginnerBgColor;
    _textMission->color = _beginnerTextColor;
  }
  _canvasGroup->alpha = 1;
  co_await Seconds(SLIDE_SECONDS, token());
  SoundManager::Inst()->PlayCommonSE("se_sys_mission_complete");
  Slide(-SLIDE_DISTANCE);
  co_await Seconds(STAY_SECONDS, token());
  Slide(SLIDE_DISTANCE);
  co_await Seconds(SLIDE_SECONDS, token());
  object()->Destroy();
}
void ClearMissionMessage::Slide(float distance) {
  const float from = _trfClearMessage->position.y;
  Animate(this, from, from + distance, SLIDE_SECONDS, [this](float y) { _trfClearMessage->position.y = y; });
}
