// The page of one skill slot: the skill's name, its costs, and what each of its levels adds.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Battle/Data/UnitParams.h"

class BattleUnit;
struct MstSkill;

class BattleMenuTabSkillLevelInfoUI : public Engine::Component {  // greyed until the unit has that level
 public:
  HAS_FIELDS
  void Set(const std::string& skillLevelLabel, const std::string& skillDesc, bool isGrayout);

 private:
  Engine::Ptr<Engine::Label> _txtSkillLevel, _txtSkillDesc;
  Engine::Ptr<Engine::SceneObject> _objGrayout;
};

class BattleMenuTabSkillItemUI : public Engine::Component {
 public:
  HAS_FIELDS
  struct SkillTabSettings {  // the parts of the page's tab; the cover takes its taps
    Engine::Ptr<Engine::Image> ImgIcon;
    Engine::Ptr<Engine::SceneObject> ImgGrayout;
    FIELDS(ImgIcon, ImgGrayout)
  };
  void Init(const SkillTabSettings& settings) { _settings = settings; }
  void Set(const BattleUnit& unit, UnitConst::SkillIndex skillIndex, int skillLevel);
  bool IsValid() const { return _isValid; }  // the slot has a skill

 private:
  void ShowFigures(const MstSkill& skill, UnitConst::SkillIndex skillIndex);
  void ShowLevels(const MstSkill& skill, UnitConst::SkillIndex skillIndex, int skillLevel);

  Engine::Ptr<Engine::Label> _txtSkillName, _txtNeedSp, _txtCostSp, _txtFirstCoolTime, _txtCoolTime;
  Engine::Ptr<Engine::SceneObject> _objExSkillInfo, _objActiveSkillInfo, _objPassiveSkillInfo,
      _objNonSkillnfo, _rtfBody;
  Engine::Ptr<BattleMenuTabSkillLevelInfoUI> _orgSkillLevelInfo;
  SkillTabSettings _settings;
  bool _isValid = false;
};
