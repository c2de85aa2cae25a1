/*
 * Turns the records of a stage into short lines of text that begin with their on or off state and
 * their ID, and gives light types their Japanese labels.
 */
#include "Screens/Battle/Stage/StageData.h"

using namespace Engine;

static const char* OnOff(bool isOn) { return isOn ? "[ON]" : "[OFF]"; }
static std::string NameOf(const BgEffectData::Template& t) { return t ? t->name : "(null)"; }

std::string BgEffectData::StageBgImage::ToString() const {
  // The tag is shown only if there is a sprite: an enabled image 3 tagged "night" reads "[ON] 3:
  // night", or "[ON] 3: (null)" without one.
  return Format("{0} {1}: {2}", OnOff(Enabled), ID, Sprite ? Tag : "(null)");
}
std::string BgEffectData::StageLightDataSet::ToString() const {
  return Format("{0} {1}: {2} - {3}", OnOff(Enabled), GroupID,
                *NamesOf(MainStageLightType).Find(int64_t(MainStageLightType)), NameOf(GroupTemplate));
}
std::string BgEffectData::BattleEffectSetting::ToString() const {
  return Format("{0} {1}: Activate[ {2} ] Colors[ {3} ]", OnOff(Enabled), GroupID, IsFixActivate,
                IsFixColors);
}
std::string BgEffectData::BgMonitor::ToString() const {
  return Format("{0} {1}: {2} ({3:0.00}, {4:0.00}, {5:0.00})", OnOff(Enabled), MonitorID,
                NameOf(MonitorTemplate), Position.x, Position.y, Position.z);
}
const char* StageEffectData::StageLightStr(StageLightType type) {
  // In the order of StageLightType, whose value is the index: None gives the first label and Kira
  // the eighth.
  constexpr const char* NAMES[] = {"ステージライト", "パーライト",     "スポットライト", "バックライト",
                                   "レーザーライト", "デザインライト", "花吹雪",         "キラキラ"};
  return NAMES[int(type)];
}
