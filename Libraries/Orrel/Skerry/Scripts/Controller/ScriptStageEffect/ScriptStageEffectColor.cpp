#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffect/ScriptStageEffectColor.h"

#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffectController.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/BaseScriptResourceImage.h"
#include "Libraries/Orrel/Skerry/Scripts/ScriptAlign.h"

using namespace Engine;

static Tint Unseen(Tint color) { return {color.r, color.g, color.b, 0}; }

ScriptStageEffectColor::ScriptStageEffectColor(const Timing& timing, Tint color)
    : BaseScriptStageEffect(timing, {TypeName::color}), _to(color) {}
void ScriptStageEffectColor::Start(Controller& controller) {
  _from = controller.Target<BaseScriptResourceImage>().Color();
}
void ScriptStageEffectColor::Update(Controller& controller, float progress) {
  controller.Target<BaseScriptResourceImage>().SetColor(Mix(_from, _to, Eased(progress)));
}
void ScriptStageEffectColor::End(Controller& controller) {
  controller.Target<BaseScriptResourceImage>().SetColor(_to);
}

ScriptStageEffectFadeIn::ScriptStageEffectFadeIn(const Timing& timing, Tint color,
                                                 const ScriptDestination& destination)
    : ScriptStageEffectColor({}, Unseen(color)) {
  Then<ScriptStageEffectMove>(Timing{}, destination);
  Then<ScriptStageEffectColor>(timing, color);
}

ScriptStageEffectFadeOut::ScriptStageEffectFadeOut(const Timing& timing)
    : ScriptStageEffectColor(timing, {}) {
  Then<ScriptStageEffectAlign>(ScriptAlign::STANDBY, true);
}
void ScriptStageEffectFadeOut::Start(Controller& controller) {
  ScriptStageEffectColor::Start(controller);
  _to = Unseen(_from);
}
