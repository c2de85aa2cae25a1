#include "Screens/Unit/Memory/UnitMemorySceneManager.h"

#include "Screens/Global/GlobalMenu.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/Unit/Memory/MemorySeriesStatusView.h"
#include "Screens/Unit/Memory/UnitMemorySeriesItem.h"
#include "Scripts/Common/MasterData/MstMemory.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UI/CharacterFilter.h"
#include "Scripts/Common/UserData/MemoryDataModel.h"

using namespace Engine;

FIELDS_IN(UnitMemorySceneManager, Component, _statusParamView, _textHasCount, _textReleaseCount,
          _characterFilter, _verticalList, _gridLayout, _objEmpty)
REGISTER ScreenTemplate<UnitMemorySceneManager>(ScreenName::UnitMemory);

void UnitMemorySceneManager::Construct(Ptr<ScreenInstance>, SceneParametersPtr) {
  _originalMemorySeriesList = MemoryDataModel().GetMstMemorySeriesListOpen();
  ShowTotals();
  _verticalList->Init(*_gridLayout, _objEmpty);
  _characterFilter->OnChangeChara = [this] { SetScroll(); };
  _characterFilter->SetCharaFilter();
  SetScroll();
  Common::Inst()->GlobalMenu()->SetHelpButton([] { ShowWindow<InfoWindow>("UnitMemory"); });
}
void UnitMemorySceneManager::ShowTotals() {
  using enum StatusParamViewItem::ValueColor;
  const MemoryDataModel model;
  const int complete = model.GetCompleteSeriesCount();
  _statusParamView->SetStatusView(model.GetTotalSeriesStatus(), complete > 0 ? Up : Default);
  _textHasCount->text = std::to_string(complete);
  _textReleaseCount->text = std::to_string(_originalMemorySeriesList.size());
}

void UnitMemorySceneManager::SetScroll() {
  _filteredMemorySeriesList = _originalMemorySeriesList;
  if (!_characterFilter->IsAllSelected())
    std::erase_if(_filteredMemorySeriesList, [id = _characterFilter->SelectedCharaId()](auto* series) {
      return !std::ranges::count(MemoryDataModel().GetCharacterIdList(series->series_id), id);
    });
  _verticalList->Show(_filteredMemorySeriesList, this, &UnitMemorySceneManager::OnShowItem);
}
void UnitMemorySceneManager::OnShowItem(UnitMemorySeriesItem& item, const MstMemorySeries* series) {
  item.Set(*series);
  item.BtnDetail()->OnlyOnClick(this, [this, id = series->series_id] { return ChangeSceneToDetail(id); });
}
Task<> UnitMemorySceneManager::ChangeSceneToDetail(int seriesId) {
  SoundManager::Inst()->PlayButtonSE();
  std::vector<int> seriesIds;
  for (auto* series : _filteredMemorySeriesList) seriesIds.push_back(series->series_id);
  SceneParameters parameters{{"SeriesId", seriesId}};
  parameters.SetValue("SeriesIdList", std::move(seriesIds));
  return ScreenFlows::Open(ScreenName::UnitMemoryDetail, std::move(parameters));
}
