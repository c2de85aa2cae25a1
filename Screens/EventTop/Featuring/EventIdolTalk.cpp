#include "Screens/EventTop/Featuring/EventIdolTalk.h"

#include "Libraries/Orrel/Skerry/Scripts/Puppet/PuppetController.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Puppet/PuppetImage.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

COMPONENT(EventIdolTalk)
FIELDS_IN(EventIdolTalk, Component, _puppetImage, _textSerif, _puppetScale, _puppetOffset)

static constexpr float EXPRESSION_FADE = .1f;

void EventIdolTalk::SetUnitView(Table<MstUnitSerif> serifs) {
  _serifs = std::move(serifs);
  _currentSerif.reset();
  object()->SetActive(!_serifs.empty());
  if (_serifs.empty()) return;
  _puppetImage->Cleanup();
  SayAnotherLine();
  ShowPuppet(_serifs[size_t(*_currentSerif)].unit_id, _puppetLoad.Renew(token())).Forget();
}
Task<> EventIdolTalk::ShowPuppet(int unitId, Token latest) {
  auto puppet = co_await Common::Inst()->AssetLoader->UnitPuppet.LoadPuppetAsync(unitId, latest);
  _puppetImage->SetScale(_puppetScale);
  _puppetImage->SetModelPositionOffset(_puppetOffset.x, _puppetOffset.y, 0);
  _puppetImage->Show(puppet);
  ShowExpression();
  _puppetImageEventHandler.Construct(_puppetImage);
  _puppetImageEventHandler.OnTouchUnitImageEvent = [this](auto) { SayAnotherLine(); };
  SetPuppetActive(true);
}
void EventIdolTalk::SetPuppetActive(bool active) {
  if (active) {
    if (_puppetImage->TargetObject()) _puppetImageEventHandler.StartTouchUnitImageEvent();
    return;
  }
  _voiceLoad.Cancel();
  if (auto sound = SoundManager::Inst()) sound->StopVoice();
  _puppetImageEventHandler.DisposeUnitTouchEvent();
}
void EventIdolTalk::OnDisable() {
  _puppetLoad.Cancel();
  SetPuppetActive(false);
  if (_puppetImage) _puppetImage->Cleanup();
}

// Never the same line twice in a row, unless it is her only one.
void EventIdolTalk::SayAnotherLine() {
  const int count = int(_serifs.size());
  _currentSerif =
      (_currentSerif ? *_currentSerif + Random::Shared().Range(1, count) : Random::Shared().Range(0, count)) %
      count;
  const MstUnitSerif& serif = _serifs[size_t(*_currentSerif)];
  _textSerif->text = serif.serif;
  ShowExpression();
  PlayVoice(serif, _voiceLoad.Renew(token())).Forget();
}
void EventIdolTalk::ShowExpression() {
  if (!_puppetImage->Controllers.empty())
    _puppetImage->Controllers.front()->SetExpression(_serifs[size_t(*_currentSerif)].expression,
                                                     EXPRESSION_FADE);
}
Task<> EventIdolTalk::PlayVoice(MstUnitSerif serif, Token latest) {
  auto sound = SoundManager::Inst();
  sound->StopVoice();
  const std::string path = serif.VoiceFilePath();
  if (path.empty()) co_return;
  co_await sound->PreloadVoice(path).With(latest);
  sound->PlayVoice(serif.unit_id, path);
}
