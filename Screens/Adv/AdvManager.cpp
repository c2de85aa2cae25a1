#include "Screens/Adv/AdvManager.h"

#include "Scripts/Common/UI/BackKeyAcceptor.h"

using namespace Engine;

void AdvManager::CleanTmpEngine() {
  if (!_engine) return;
  auto engine = std::exchange(_engine, nullptr);
  engine->Stop();
  engine->object()->Destroy();
  BackKeyAcceptor::SetEnabled(true);
}
Task<> AdvManager::PlayTutorialAdvOverlay(std::string script, bool isShowSkip, std::function<void()> onEnd,
                                          EventCallBacks events, AdvObjectReferenceBase::Lookup lookup) {
  CleanTmpEngine();
  auto engine = _engine = CustomScriptEngineADV::Create(object());
  for (auto& [name, callBack] : events) engine->SetEventCallBack(name, callBack);
  engine->Lookup = std::move(lookup);
  BackKeyAcceptor::SetEnabled(false);
  co_await engine->Play(std::move(script), isShowSkip);
  if (auto hook = std::exchange(onEndTutorial, {})) co_await hook();
  if (_engine == engine) CleanTmpEngine();
  if (onEnd) onEnd();
}
