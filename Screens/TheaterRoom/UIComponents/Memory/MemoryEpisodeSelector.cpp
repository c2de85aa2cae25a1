#include "Screens/TheaterRoom/UIComponents/Memory/MemoryEpisodeSelector.h"

#include "Screens/TheaterRoom/UIComponents/Episode/EpisodePanelWithThumb.h"
#include "Screens/TheaterRoom/UIComponents/Memory/MemoryEpisodeSeriesView.h"
#include "Scripts/Common/Environment.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/UI/CheckBoxButton.h"

using namespace Engine;

COMPONENT(MemoryEpisodeSelector)
FIELDS_IN(MemoryEpisodeSelector, Component, _seriesView, _episodePanelTemplate, _emptyView, _selectR18Button,
          _buttonToUnitMemory)

void MemoryEpisodeSelector::OnCreate() {
  _selectR18Button->OnChangeMode().changed.Add(this, [this](bool) { RefreshEpisodeList(); });
}
void MemoryEpisodeSelector::Init(int seriesId) {
  _seriesView->Set(seriesId);
  _selectR18Button->object()->SetActive(false);
  _selectR18Button->Initialize(false);
  _buttonToUnitMemory->OnlyOnClick(this, [seriesId] {
    SceneParameters parameters{{"SeriesId", seriesId}};
    parameters.SetValue("SeriesIdList", std::vector<int>{seriesId});
    return ScreenFlows::Open(ScreenName::UnitMemoryDetail, std::move(parameters));
  });
}
void MemoryEpisodeSelector::ShowEpisodes(std::vector<EpisodeInMemory> episodes, Action<size_t> onSelect) {
  _episodeDetails = std::move(episodes);
  _onSelect = std::move(onSelect);
  // A series without such episodes has nothing to choose.
  _selectR18Button->object()->SetActive(Environment::IsAdult &&
                                        std::ranges::any_of(_episodeDetails, &EpisodeInMemory::IsAdult));
  RefreshEpisodeList();
}

bool MemoryEpisodeSelector::PassesFilter(const EpisodeInMemory& episode) const {
  if (!Environment::IsAdult) return !episode.IsAdult;
  return episode.IsAdult || !_selectR18Button->IsOn();
}
void MemoryEpisodeSelector::RefreshEpisodeList() {
  _buttonInstances.HideAll();
  _emptyView->SetActive(true);
  for (size_t index = 0; index < _episodeDetails.size(); ++index) {
    if (!PassesFilter(_episodeDetails[index])) continue;
    _emptyView->SetActive(false);
    auto panel = _buttonInstances.Next(_episodePanelTemplate);
    panel->Show(_episodeDetails[index]);
    panel->PlayButton()->OnlyOnClick(this, [this, index] { _onSelect(index); });
  }
}
