#include "Screens/EventTop/PanelMission/EventPanelMissionPanelItem.h"

#include "Screens/Badge/Badge.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/Reward/RewardListView.h"

using namespace Engine;
using PanelStatus = EventPanelMissionAPI::PanelStatus;

COMPONENT(EventPanelMissionPanelItem)
FIELDS_IN(EventPanelMissionPanelItem, Component, _panel, _buttonPanel, _imagePiece, _iconMissionType,
          _imageGauge, _spriteHighlight, _panelInfo, _otherFace, _badgeView, _imageSelect, _imageMask,
          _textProgress, _rewards, _flashDuration, _minAlpha, _maxAlpha)

static constexpr const char *PIECE_PATH = "EventScreen/PanelMission/panel_{0}/event_bingo_01_panel{1}.png",
                            *TYPE_ICON_PATH = "Screen/CommonUI/UI/Texture/{0}.png";
static constexpr float MISSION_REWARD_ICON_RATIO = .5455f, SPIN_SECONDS = .5f, SPIN_TURNS = 5;
static constexpr size_t MOST_REWARDS = 2;

void EventPanelMissionPanelItem::Init(const EventPanelMissionAPI& eventAPI,
                                      const MstEventPanelMission& mission, Action<> onClick) {
  auto rewards = eventAPI.RewardsOf(mission.mission_id);
  rewards.resize(std::min(rewards.size(), MOST_REWARDS));
  _rewards->Init(rewards, MISSION_REWARD_ICON_RATIO);
  ImageAttach::Load(_imagePiece, ImageAttach::Hide::NONE,
                    Format(PIECE_PATH, mission.event_id, mission.mission_id));
  ImageAttach::Load(_iconMissionType, ImageAttach::Hide::NONE,
                    mission.mission_icon.empty() ? "" : Format(TYPE_ICON_PATH, mission.mission_icon));
  const int64_t count = eventAPI.CountOf(mission.mission_id);
  _imageGauge->fillAmount = mission.clear_condition > 0 ? float(count) / float(mission.clear_condition) : 0;
  _textProgress->text = Format("{0}/{1}", count, mission.clear_condition);
  _buttonPanel->OnlyOnClick(this, [onClick] { onClick(); });
  _otherFace->SetActive(mission.mission_id % 2 == 0);

  const PanelStatus status = eventAPI.StatusOf(mission.mission_id);
  SetSelect(false);
  SetPanelOpen(status == PanelStatus::End);
  SetBadge(status == PanelStatus::Badge);
  _imageMask->SetActive(status == PanelStatus::Default && eventAPI.Info().IsEndChallenge());
}
void EventPanelMissionPanelItem::SetPanelOpen(bool isOpen) {
  _imagePiece->object()->SetActive(isOpen);
  _panelInfo->SetActive(!isOpen);
}
void EventPanelMissionPanelItem::SetBadge(bool isOn) {
  _badgeView->SetActive(isOn);
  _spriteHighlight->object()->SetActive(isOn);
  _flash.Kill();
  if (!isOn) return;
  _flash = Animate(this, _minAlpha, _maxAlpha, _flashDuration,
                   [this](float alpha) { _spriteHighlight->color.a = uint8_t(255 * alpha); });
  _flash.SetEase(Ease::IN_CUBIC).SetRepeat(-1, Repeat::BACK_AND_FORTH).SetClock(Clock::UNSCALED);
}
// About its upright axis, which a flat picture shows as its width.
Task<> EventPanelMissionPanelItem::Spin() {
  auto turn = [this](float turns) { _panel->scale.x = std::abs(std::cos(turns * TURN)); };
  co_await Animate(this, 0.f, SPIN_TURNS, SPIN_SECONDS, turn).SetEase(Ease::LINEAR).With(token());
  _panel->scale.x = 1;
}
