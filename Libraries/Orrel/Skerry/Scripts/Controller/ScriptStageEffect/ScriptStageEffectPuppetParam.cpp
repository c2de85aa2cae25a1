#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffect/ScriptStageEffectPuppetParam.h"

#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffectController.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourcePuppetChara.h"

static Engine::Ptr<PuppetController> ModelOf(ScriptStageEffectController& controller) {
  return controller.Target<ScriptResourcePuppetChara>().Model();
}

void ScriptStageEffectPuppetParamBlend::Blend(Controller& controller, float weight) {
  if (auto model = ModelOf(controller)) model->BlendParameter(_parameterName, _mode, _value, weight);
}

void ScriptStageEffectPuppetParamUnset::Update(Controller& controller, float progress) {
  if (auto model = ModelOf(controller)) model->SetWeightBlendParameter(_parameterName, 1 - Eased(progress));
}
void ScriptStageEffectPuppetParamUnset::End(Controller& controller) {
  if (auto model = ModelOf(controller)) model->UnsetParameter(_parameterName);
}
