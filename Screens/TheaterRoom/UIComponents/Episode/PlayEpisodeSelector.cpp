#include "Screens/TheaterRoom/UIComponents/Episode/PlayEpisodeSelector.h"

#include "Screens/TheaterRoom/UIComponents/Episode/EpisodePanel.h"

using namespace Engine;

COMPONENT(PlayEpisodeSelector)
FIELDS_IN(PlayEpisodeSelector, Component, _panelOrigin, _emptyView)

PlayEpisodeSelector::Panels PlayEpisodeSelector::Prepare(const Episodes& candidates) {
  _buttonInstances.HideAll();
  _emptyView->SetActive(candidates.empty());
  Panels panels;
  for (auto& candidate : candidates)
    panels.emplace_back(_buttonInstances.Next(_panelOrigin))->Show(*candidate, false);
  return panels;
}
