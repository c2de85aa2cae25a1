#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffect/ScriptStageEffectAudio.h"

#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffectController.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceAudio.h"

void ScriptStageEffectAudioVolume::Start(Controller& controller) {
  _from = controller.Target<ScriptResourceAudio>().Volume();
}
void ScriptStageEffectAudioVolume::Update(Controller& controller, float progress) {
  controller.Target<ScriptResourceAudio>().SetVolume(Engine::Between(_from, _to, Eased(progress)));
}
void ScriptStageEffectAudioVolume::End(Controller& controller) {
  controller.Target<ScriptResourceAudio>().SetVolume(_to);
}

void ScriptStageEffectAudioFadeIn::Start(Controller& controller) {
  controller.EndOtherRunningEffects(*this);  // the fade-out of the clip before would stop this one
  auto& audio = controller.Target<ScriptResourceAudio>();
  audio.SetVolume(0);
  audio.Play(_title, _overrideLoop);
}

void ScriptStageEffectAudioFadeOut::Start(Controller& controller) {
  auto& audio = controller.Target<ScriptResourceAudio>();
  _from = audio.FadingVolume().value_or(audio.Volume());
}
void ScriptStageEffectAudioFadeOut::Update(Controller& controller, float progress) {
  controller.Target<ScriptResourceAudio>().SetFadingVolume(_from * (1 - Eased(progress)));
}
void ScriptStageEffectAudioFadeOut::End(Controller& controller) {
  auto& audio = controller.Target<ScriptResourceAudio>();
  audio.Stop();
  audio.SetFadingVolume({});
}
