#include "Screens/TheaterRoom/UIComponents/Category/EpisodeCategorySelector.h"

#include "Screens/TheaterRoom/UIComponents/Category/EpisodeCategorySelectButton.h"

using namespace Engine;

COMPONENT(EpisodeCategorySelector)
FIELDS_IN(EpisodeCategorySelector, Component, _buttonOrigin, _emptyView)

EpisodeCategorySelector::Buttons EpisodeCategorySelector::Prepare(
    const std::vector<EpisodeCategory>& candidates) {
  _buttonInstances.HideAll();
  _emptyView->SetActive(candidates.empty());
  Buttons buttons;
  for (auto& candidate : candidates)
    buttons.emplace_back(_buttonInstances.Next(_buttonOrigin))->Show(candidate);
  return buttons;
}
