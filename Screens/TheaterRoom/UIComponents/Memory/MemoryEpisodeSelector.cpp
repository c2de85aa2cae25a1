#include "Screens/TheaterRoom/UIComponents/Memory/MemoryEpisodeSelector.h"

#include "Screens/TheaterRoom/UIComponents/Episode/EpisodePanelWithThumb.h"
#include "Screens/TheaterRoom/UIComponents/Memory/MemoryEpisodeSeriesView.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"

using namespace Engine;

COMPONENT(MemoryEpisodeSelector)
FIELDS_IN(MemoryEpisodeSelector, Component, _seriesView, _episodePanelTemplate, _emptyView,
          _buttonToUnitMemory)

void MemoryEpisodeSelector::Init(int seriesId) {
  _seriesView->Set(seriesId);
  _buttonToUnitMemory->OnlyOnClick(this, [seriesId] {
    SceneParameters parameters{{"SeriesId", seriesId}};
    parameters.SetValue("SeriesIdList", std::vector<int>{seriesId});
    return ScreenFlows::Open(ScreenName::UnitMemoryDetail, std::move(parameters));
  });
}
void MemoryEpisodeSelector::ShowEpisodes(const std::vector<EpisodeInMemory>& episodes,
                                         Action<size_t> onSelect) {
  _buttonInstances.HideAll();
  _emptyView->SetActive(episodes.empty());
  for (size_t index = 0; index < episodes.size(); ++index) {
    auto panel = _buttonInstances.Next(_episodePanelTemplate);
    panel->Show(episodes[index]);
    panel->PlayButton()->OnlyOnClick(this, [onSelect, index] { onSelect(index); });
  }
}
