// A keep slot: the idol in it, and how far she is from her reward.
#pragma once
#include "Engine/Engine.h"

class KeepGachaIdolIcon;
class UIParticle;

class KeepGachaKeepUnitIcon : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(int unitID, int exp);
  void SetExpUpText(int upExp);  // below 1: none
  void SetActiveArrow(bool isActive) { _objArrow->SetActive(isActive); }
  void PlayExpAnimation(int nextExp);
  void SetOnClickEvent(std::function<void()> action) { _buttonIcon->OnlyOnClick(this, std::move(action)); }
  int UnitID() const { return _unitID; }
  float DurationExpAnim() const { return _durationExpAnim; }
  int ResultIndex = 0;  // of the result that was placed here and is not confirmed yet

 private:
  void ShowExp(float exp);

  Engine::Ptr<Engine::SceneObject> _imageEmpty, _objArrow;
  Engine::Ptr<Engine::Button> _buttonIcon;
  Engine::Ptr<KeepGachaIdolIcon> _rootCharaIcon;
  Engine::Ptr<Engine::Image> _imageGauge;
  Engine::Ptr<Engine::Label> _textExp, _textExpUp;
  Engine::Ptr<UIParticle> _particleGauge;
  float _durationExpAnim = .5f;
  int _unitID = 0, _exp = 0;
  Engine::Tween _growth;
};
