#include "Scripts/Common/BaseSceneManager.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"

using namespace Engine;

FIELDS_IN(BaseSceneManager, Component, _canvas)

void BaseSceneManager::OnStart() { StartRoutine().Forget(); }
Task<> BaseSceneManager::StartRoutine() {
  co_await Common::Inst()->Fade->In(0);
  co_await Init();
  _isInited = true;
}
