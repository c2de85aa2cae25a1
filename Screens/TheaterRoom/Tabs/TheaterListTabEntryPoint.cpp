#include "Screens/TheaterRoom/Tabs/TheaterListTabEntryPoint.h"

#include "Screens/TheaterRoom/UIComponents/Category/EpisodeCategoryDetailView.h"
#include "Screens/TheaterRoom/UIComponents/Category/EpisodeCategorySelectButton.h"
#include "Screens/TheaterRoom/UIComponents/Category/EpisodeCategorySelector.h"
#include "Screens/TheaterRoom/UIComponents/Episode/EpisodePanel.h"
#include "Screens/TheaterRoom/UIComponents/Episode/PlayEpisodeSelector.h"
#include "Scripts/Common/Network/UnlessDropped.h"

using namespace Engine;

void TheaterListTabEntryPoint::OnConstruct() {
  _categorySelector = object()->GetInChildren<IEpisodeCategorySelector>(true);
  _episodeSelector = object()->GetInChildren<IPlayEpisodeSelector>(true);
  _categoryDetailView = object()->GetInChildren<EpisodeCategoryDetailView>(true);
}
Task<> TheaterListTabEntryPoint::OnSetUp() {
  Run(MainLoopFlow()).Forget();
  co_return;
}

Task<> TheaterListTabEntryPoint::MainLoopFlow() {
  Categories categories = co_await GetCategories();
  while (co_await OpenOrderedCategory(categories)) {
    const Choice choice = co_await SelectCategoryFlow(categories);
    if (!choice) break;
    co_await InCategoryFlow(categories[*choice]);
    if (auto fresh = co_await UnlessDropped(GetCategories(), token())) categories = std::move(*fresh);
  }
  co_await LeaveRoom();
}
Task<> TheaterListTabEntryPoint::InCategoryFlow(EpisodeCategory category) {
  auto episodes = co_await UnlessDropped(GetEpisodes(category.Id), token());
  if (!episodes) co_return;
  _categoryDetailView->Show(category);
  while (const Choice choice = co_await SelectEpisodeFlow(*episodes)) {
    if (!co_await UnlessDropped(PlayEpisode((*episodes)[*choice]->ToEpisodeDetail()), token())) continue;
    if (auto fresh = co_await UnlessDropped(GetEpisodes(category.Id), token())) episodes = std::move(fresh);
  }
}

Task<TheaterListTabEntryPoint::Choice> TheaterListTabEntryPoint::SelectCategoryFlow(Categories categories) {
  const auto choice = AskForChoice();
  OnCategoryListShown(true);
  _episodeSelector->SetActive(false);
  _categorySelector->SetActive(true);
  for (size_t index = 0; auto& button : _categorySelector->Prepare(categories))
    button->Button()->OnlyOnClick(this, [choice, chosen = index++] { choice.Set(chosen); });
  co_return co_await choice;
}
Task<TheaterListTabEntryPoint::Choice> TheaterListTabEntryPoint::SelectEpisodeFlow(Episodes episodes) {
  const auto choice = AskForChoice();
  OnCategoryListShown(false);
  _categorySelector->SetActive(false);
  _episodeSelector->SetActive(true);
  for (size_t index = 0; auto& panel : _episodeSelector->Prepare(episodes))
    panel->PlayButton()->OnlyOnClick(this, [choice, chosen = index++] { choice.Set(chosen); });
  co_return co_await choice;
}
