// A combatant's skills, on one page for each of its six slots.
#pragma once
#include "Screens/Battle/Popup/BattleMenuTabSkillItemUI.h"

class ToggleTab;

class BattleMenuTabSkillUI : public Engine::Component {
 public:
  HAS_FIELDS
  void Init();
  void Set(const BattleUnit& unit);  // the page stays that was open, if this unit has a skill there

 private:
  void OnChangeTab(int index);
  BattleMenuTabSkillItemUI& GetItem(int tabIndex);

  std::vector<BattleMenuTabSkillItemUI::SkillTabSettings> _skillTabSettingsList;
  Engine::Ptr<ToggleTab> _skillTab;
  Engine::Ptr<BattleMenuTabSkillItemUI> _orgSkillItem;
  Engine::Ptr<Engine::SceneObject> _rtfContent;
  std::map<int, Engine::Ptr<BattleMenuTabSkillItemUI>> _itemDic;
  int _lastTabIndex = 0;
};
