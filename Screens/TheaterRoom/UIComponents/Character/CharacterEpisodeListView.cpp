#include "Screens/TheaterRoom/UIComponents/Character/CharacterEpisodeListView.h"

#include "Screens/TheaterRoom/UIComponents/Episode/EpisodePanel.h"
#include "Scripts/Common/UI/CachedVerticalList.h"

using namespace Engine;

FIELDS_IN(CharacterEpisodeListView, Component, _objItem, _objEmpty, _verticalList)

void CharacterEpisodeListView::Init(std::vector<EpisodeInCharacter> episodeList,
                                    Action<EpisodeInGeneric> onClick) {
  _verticalList->Init(_objItem, _objEmpty);
  _verticalList->Show<EpisodePanel>(std::move(episodeList), [this, onClick](EpisodePanel& panel,
                                                                            auto& episode) {
    panel.Show(episode, true);
    panel.PlayButton()->OnlyOnClick(this, [onClick, detail = episode.ToEpisodeDetail()] { onClick(detail); });
  });
}
