// One panel: closed it shows its mission, achieved it flashes, open it shows its piece of the event's
// picture.
#pragma once
#include "Screens/EventTop/PanelMission/EventPanelMissionAPI.h"
#include "Scripts/Common/MasterData/MstEventPanelMission.h"

class RewardListView;

class EventPanelMissionPanelItem : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const EventPanelMissionAPI& eventAPI, const MstEventPanelMission& mission,
            Engine::Action<> onClick);
  void SetPanelOpen(bool isOpen);
  void SetBadge(bool isOn);
  void SetSelect(bool isOn) { _imageSelect->SetActive(isOn); }
  Engine::Task<> Spin();

 private:
  Engine::Ptr<Engine::Element> _panel;
  Engine::Ptr<Engine::Button> _buttonPanel;
  Engine::Ptr<Engine::Image> _imagePiece, _iconMissionType, _imageGauge, _spriteHighlight;
  Engine::Ptr<Engine::SceneObject> _panelInfo, _otherFace, _badgeView, _imageSelect, _imageMask;
  Engine::Ptr<Engine::Label> _textProgress;
  Engine::Ptr<RewardListView> _rewards;
  float _flashDuration = 10, _minAlpha = 0, _maxAlpha = 1;
  Engine::Tween _flash;
};
