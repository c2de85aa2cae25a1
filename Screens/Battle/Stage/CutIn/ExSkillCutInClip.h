// The short scenes that announce an ex-skill: a large figure and the timeline that moves her.

#pragma once
#include "Libraries/Orrel/EventTimeline/EventTimeline.h"

struct ExSkillMonitorCutInClip {  // on a screen of the stage
  std::string PuppetModel;        // the address of the figure's template
  EventTimeline UseTimeline;
  FIELDS(PuppetModel, UseTimeline)
};
struct ExSkillOverlayCutInClip : ExSkillMonitorCutInClip {  // over the whole screen
  bool IsPlayIntro = true;
  FIELDS_OF(ExSkillMonitorCutInClip, IsPlayIntro)
};
