// The episodes that come with a character's costumes. They are listed when the view is first seen.
#pragma once
#include "Screens/TheaterRoom/Model/Episodes.h"
#include "Scripts/Common/UI/ViewPool.h"

class EpisodePanel;

class UnitEpisodeView : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(int charaId, std::vector<EpisodeInGeneric> episodeList,
            Engine::Action<EpisodeInGeneric> onClickEpisode);

 private:
  Engine::Task<> DelayInit(int charaId, std::vector<EpisodeInGeneric> episodeList,
                           Engine::Action<EpisodeInGeneric> onClickEpisode, Engine::Token latest);

  Engine::Ptr<Engine::Label> _textCharaName, _textUnitName;
  Engine::Ptr<EpisodePanel> _episodeTemplate;
  ViewPool<EpisodePanel> _panels;
  Engine::CancelSource _initCts;
};
