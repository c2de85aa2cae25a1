// Explains the three skills of a position's lesson: a tap on another icon changes the body.
#pragma once
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Window/VantorWindow.h"

class JobBuffSkillIcon;
class JobBuffSkillInfoPopup;

class JobBuffSkillInfoPopupWindow : public VantorWindow {
 public:
  HAS_FIELDS
  struct WindowData {
    AppConstData::Unit::Job JobId{};
    int FirstSelectIndex = 1;  // a slot, from 1
  };
  void Init(WindowData windowData);

 private:
  void Select(AppConstData::Unit::Job job, int position);

  std::vector<Engine::Ptr<JobBuffSkillIcon>> _skillIcons;
  Engine::Ptr<JobBuffSkillInfoPopup> _skillInfoPopup;
};
