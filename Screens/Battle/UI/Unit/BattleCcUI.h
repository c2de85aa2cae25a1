// What holds a unit back, above its head: one sign for each kind of control.
#pragma once
#include "Engine/Engine.h"

class BattleCcItemUI;

class BattleCcUI : public Engine::Component {
 public:
  HAS_FIELDS
  ENUM_IN_CLASS(CcType, FLINCH = 1, STUN, NO_SKILL, FEAR, STONE, ICE, BIND, FASCINATION = 11, TEMPTATION,
                FORCE_TARGET, AWAY = 100)
  static std::optional<CcType> TypeOf(int befId);  // of an effect kind

  void Init(Engine::Ptr<Engine::Element> rtfUnitHead) { _trfUnitHead = rtfUnitHead; }
  // Nothing for a kind that the template has no sign for.
  void UpStack(CcType type);
  void DownStack(CcType type);

 protected:
  void OnLateUpdate() override;

 private:
  std::vector<Engine::Ptr<BattleCcItemUI>> _ccInfoList;
  Engine::Ptr<Engine::Element> _trfUnitHead;
};

class BattleCcItemUI : public Engine::Component {  // shown while at least one effect of its kind holds
 public:
  FIELDS(Type, _isRotationControl, _rotationControlBaseY, _rotationControlRatio)
  BattleCcUI::CcType Type{};
  void UpStack() { object()->SetActive(++_stack > 0); }
  void DownStack() { object()->SetActive(--_stack > 0); }
  void UpdateRotationControl();  // tips it over by its height on the screen

 protected:
  void OnStart() override { UpdateRotationControl(); }

 private:
  bool _isRotationControl = false;
  float _rotationControlBaseY = 400, _rotationControlRatio = -.5f;  // degrees for each unit above that height
  int _stack = 0;
};
