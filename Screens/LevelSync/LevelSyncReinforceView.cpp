#include "Screens/LevelSync/LevelSyncReinforceView.h"

#include "Screens/LevelSync/LevelSyncRules.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

COMPONENT(LevelSyncReinforceView)
FIELDS_IN(LevelSyncReinforceView, Component, _switchInterval, _fadeDuration, _canvasGroupUnitsFront,
          _unitImageFrontArray, _unitImageBackArray)

void LevelSyncReinforceView::SetView() {
  _displayedUnitIdOriginalList = ChooseUnitIds();
  if (_displayedUnitIdOriginalList.empty()) return;
  LoadNext(_unitImageFrontArray);
  LoadNext(_unitImageBackArray);
  Rotate().Forget();
}
std::vector<int> LevelSyncReinforceView::ChooseUnitIds() {
  auto units = LevelSyncRules::SlottedUnits();
  if (int(units.size()) < DISPLAY_UNIT_LIST_COUNT_DEFAULT) units = UserData::Inst().USER_UNIT_LIST.Records();
  Random::Shared().Shuffle(units);
  units.resize(
      size_t(AdjustDisplayUnitEvenCount(std::min(int(units.size()), DISPLAY_UNIT_LIST_COUNT_DEFAULT))));
  std::vector<int> ids;
  for (auto& unit : units) ids.push_back(unit->unit_id);
  return ids;
}
void LevelSyncReinforceView::LoadNext(const Pair& pair) {
  for (auto& image : pair) {
    Common::Inst()->AssetLoader->UnitIllust.AttachUnitImage(image, _displayedUnitIdOriginalList[_next]);
    _next = (_next + 1) % _displayedUnitIdOriginalList.size();
  }
}
Task<> LevelSyncReinforceView::Rotate() {
  co_await Seconds(_switchInterval, token());
  for (float from = 1;; from = 1 - from) {
    Seconds nextSwitch(_switchInterval, token());
    co_await Animate(this, from, 1 - from, _fadeDuration,
                     [this](float alpha) { _canvasGroupUnitsFront->alpha = alpha; })
        .SetEase(Ease::LINEAR)
        .With(token());
    co_await NextFrame(token());
    LoadNext(from > 0 ? _unitImageFrontArray : _unitImageBackArray);
    co_await nextSwitch;
  }
}
