#include "Screens/TheaterRoom/UIComponents/Character/CharacterEpisodeListView.h"

#include "Screens/TheaterRoom/UIComponents/Episode/EpisodePanel.h"
#include "Scripts/Common/UI/CachedVerticalList.h"

using namespace Engine;

FIELDS_IN(CharacterEpisodeListView, Component, _objItem, _objEmpty, _verticalList)

void CharacterEpisodeListView::Init(std::vector<EpisodeInCharacter> episodeList,
                                    Action<EpisodeInGeneric> onClick) {
  if (!_verticalList->OnShowItem.HasListeners()) {
    _verticalList->Init(_objItem);
    _verticalList->OnShowItem.Add(this, &CharacterEpisodeListView::OnShowItem);
  }
  _episodeList = std::move(episodeList);
  _onClickEpisode = std::move(onClick);
  _objEmpty->SetActive(_episodeList.empty());
  _verticalList->SetItemCount(int(_episodeList.size()));
}
void CharacterEpisodeListView::OnShowItem(Ptr<Element> item, int index) {
  auto& episode = _episodeList[index];
  auto panel = item->Get<EpisodePanel>();
  panel->Show(episode, true);
  panel->PlayButton()->OnlyOnClick(this,
                                   [this, detail = episode.ToEpisodeDetail()] { _onClickEpisode(detail); });
}
