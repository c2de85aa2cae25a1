#include "Screens/TheaterRoom/UIComponents/Character/CharacterEpisodeListView.h"

#include "Screens/TheaterRoom/UIComponents/Episode/EpisodePanel.h"
#include "Scripts/Common/Environment.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UI/CheckBoxButton.h"

using namespace Engine;

FIELDS_IN(CharacterEpisodeListView, Component, _objItem, _objEmpty, _verticalList, _selectR18Button)

void CharacterEpisodeListView::Init(std::vector<EpisodeInCharacter> episodeList,
                                    Action<EpisodeInGeneric> onClick) {
  if (!_verticalList->OnShowItem.HasListeners()) Connect();
  _episodeList = std::move(episodeList);
  _onClickEpisode = std::move(onClick);
  // A list without such episodes has nothing to choose.
  _selectR18Button->object()->SetActive(Environment::IsAdult &&
                                        std::ranges::any_of(_episodeList, &EpisodeInCharacter::IsAdult));
  _selectR18Button->Initialize(false);
  SetScroll();
}
void CharacterEpisodeListView::Connect() {
  _verticalList->Init(_objItem, _objEmpty);
  _selectR18Button->OnChangeMode().changed.Add(this, [this](bool) { SetScroll(); });
}
void CharacterEpisodeListView::SetScroll() {
  auto shown = _episodeList;
  if (_selectR18Button->IsOn()) std::erase_if(shown, [](auto& episode) { return !episode.IsAdult; });
  _verticalList->Show(std::move(shown), this, &CharacterEpisodeListView::OnShowItem);
}
void CharacterEpisodeListView::OnShowItem(EpisodePanel& panel, const EpisodeInCharacter& episode) {
  panel.Show(episode, true);
  panel.PlayButton()->OnlyOnClick(this,
                                  [this, detail = episode.ToEpisodeDetail()] { _onClickEpisode(detail); });
}
