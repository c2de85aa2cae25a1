#include "Screens/TheaterRoom/Tabs/TheaterMemoryTabEntryPoint.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/TheaterRoom/UIComponents/Memory/EpisodeMemoryCategorySelector.h"
#include "Screens/TheaterRoom/UIComponents/Memory/MemoryEpisodeSelector.h"
#include "Scripts/Common/Network/UnlessDropped.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"

using namespace Engine;

FIELDS_IN(TheaterMemoryTabEntryPoint, Component, _categorySelector, _episodeSelector)

REGISTER ScreenTemplate<TheaterMemoryTabEntryPoint>(ScreenName::TheaterRoom_Memory);

Task<> TheaterMemoryTabEntryPoint::OnSetUp() {
  Run(MainLoopFlow()).Forget();
  co_return;
}
Task<> TheaterMemoryTabEntryPoint::MainLoopFlow() {
  const int seriesId = TakeParameter("SeriesId");
  Categories categories = co_await RequestCaller->GetMemoryCategories(token());
  const auto ordered = std::ranges::find(categories, seriesId, &EpisodeCategoryInMemory::SeriesId);
  const bool isDirect = seriesId > 0 && ordered != categories.end();
  const bool endsWithSeries =
      isDirect && ScreenChanger->GetPeekSceneId() != int(ScreenName::UnitMemoryDetail);

  Choice choice = ordered - categories.begin();
  if (!isDirect) choice = co_await SelectCategory(categories);
  while (choice) {
    co_await InCategoryFlow(categories[*choice].Id);
    if (endsWithSeries) break;
    if (auto fresh = co_await UnlessDropped(RequestCaller->GetMemoryCategories(token()), token()))
      categories = std::move(*fresh);
    choice = co_await SelectCategory(categories);
  }
  co_await LeaveRoom();
}
Task<TheaterMemoryTabEntryPoint::Choice> TheaterMemoryTabEntryPoint::SelectCategory(Categories categories) {
  const auto choice = AskForChoice();
  _episodeSelector->SetActive(false);
  _categorySelector->SetActive(true);
  _categorySelector->Prepare(std::move(categories), {this, [choice](size_t index) { choice.Set(index); }});
  co_return co_await choice;
}
Task<> TheaterMemoryTabEntryPoint::InCategoryFlow(int categoryId) {
  auto series =
      co_await UnlessDropped(RequestCaller->GetMemoryEpisodesInCategory(categoryId, token()), token());
  if (!series) co_return;
  _categorySelector->SetActive(false);
  _episodeSelector->SetActive(true);
  _episodeSelector->Init(series->SeriesId);
  for (;;) {
    const auto choice = AskForChoice();
    _episodeSelector->ShowEpisodes(series->EpisodeList,
                                   {this, [choice](size_t index) { choice.Set(index); }});
    const Choice chosen = co_await choice;
    if (!chosen) co_return;
    auto& episode = series->EpisodeList[*chosen];
    if (co_await UnlessDropped(PlayEpisode(episode.ToEpisodeDetail()), token())) episode.FinishRead();
  }
}
