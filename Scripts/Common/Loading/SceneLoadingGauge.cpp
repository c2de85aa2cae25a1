#include "Scripts/Common/Loading/SceneLoadingGauge.h"

using namespace Engine;

FIELDS_IN(SceneLoadingGauge, BaseLoadingGauge, _imgGauge, _txtGauge, _rootLine, _startRootLine, _endRootLine)

void SceneLoadingGauge::OnProgress(float progress) {
  _imgGauge->fillAmount = progress;
  _txtGauge->text = std::to_string(int(progress * 100)) + "%";
  _rootLine->SetLocalPosition(_startRootLine + (_endRootLine - _startRootLine) * progress);
}
