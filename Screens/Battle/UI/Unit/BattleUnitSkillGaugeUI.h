// How far one skill has cooled down.
#pragma once
#include "Engine/Engine.h"

class BattleUnitSkillStatus;

class BattleUnitSkillGaugeUI : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const BattleUnitSkillStatus& skillStatus);  // which must be there at every Refresh
  void Refresh(const BattleUnitSkillStatus* chanted);   // the skill that the unit is chanting, or none
  void SetSkillName(const std::string& name) { _txtSkillName->text = name; }
  void SetSkillColor(Engine::Color color);
  void SetStandby(bool isOn) { _imgSkillStandby->SetEnabled(isOn); }
  void SetChanting(bool isOn) { _imgSkillChanting->SetActive(isOn); }

 private:
  Engine::Ptr<Engine::Label> _txtSkillName;
  Engine::Ptr<Engine::Image> _imgSkillBg, _imgSkillGauge, _imgSkillStandby;
  Engine::Ptr<Engine::SceneObject> _imgSkillChanting;
  const BattleUnitSkillStatus* _skillStatus = nullptr;  // none for a passive skill
};
