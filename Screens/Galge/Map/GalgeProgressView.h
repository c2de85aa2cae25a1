// Where the player stands: the days before the next live, the day's hint, and the stamina with what an event
// would make of it.
#pragma once
#include "Engine/Engine.h"

class GalgeProgressView : public Engine::Component {
 public:
  HAS_FIELDS
  void SetRewardBattleName(const std::string& name);
  void SetLimitDayText(int limitDay);
  void SetHintMessageText(std::string text) { _messageText->text = std::move(text); }

  void SetCurrentStaminaView(float ratio) { _currentStaminaSlider->fillAmount = ratio; }
  void SetStaminaIcon(float ratio);
  void SetChangedStaminaView(float ratio, bool isHeal);
  void HideChangedStaminaView();
  void SetChangedStaminaLayer(bool isWindowLayer);
  void ShowStaminaGuide(int stamina);  // how much of their strength the idols have
  void HideStaminaGuide() { _staminaGuide->SetActive(false); }

 private:
  Engine::Ptr<Engine::Canvas> _staminaCanvas;
  Engine::Ptr<Engine::Label> _rewardBattleName, _limitDayText, _messageText, _staminaGuideText;
  Engine::Ptr<Engine::Image> _plusStaminaSlider, _minusStaminaSlider, _currentStaminaSlider,
      _staminaStatusImage;
  Engine::Ptr<Engine::SceneObject> _staminaGuide;
  std::vector<Engine::Picture> _staminaStatusIcons;  // from the lowest level
};
