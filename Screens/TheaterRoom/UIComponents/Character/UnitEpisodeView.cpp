#include "Screens/TheaterRoom/UIComponents/Character/UnitEpisodeView.h"

#include "Screens/TheaterRoom/UIComponents/Episode/EpisodePanel.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"

using namespace Engine;

FIELDS_IN(UnitEpisodeView, Component, _textCharaName, _textUnitName, _episodeTemplate)

void UnitEpisodeView::Init(int charaId, std::vector<EpisodeInGeneric> episodeList,
                           Action<EpisodeInGeneric> onClickEpisode) {
  DelayInit(charaId, std::move(episodeList), std::move(onClickEpisode), _initCts.Renew(token())).Forget();
}
Task<> UnitEpisodeView::DelayInit(int charaId, std::vector<EpisodeInGeneric> episodeList,
                                  Action<EpisodeInGeneric> onClickEpisode, Token latest) {
  co_await Until([this] { return object()->activeInTree(); }, latest);
  if (auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(&MstUnit::character_id, charaId)) {
    _textCharaName->text = unit->name;
    _textUnitName->text = unit->dress_name;
  }
  _panels.HideAll();
  for (auto& episode : episodeList) {
    auto panel = _panels.Next(_episodeTemplate);
    panel->ShowByUnit(episode);
    panel->PlayButton()->OnlyOnClick(this, [onClickEpisode, episode] { onClickEpisode(episode); });
  }
}
