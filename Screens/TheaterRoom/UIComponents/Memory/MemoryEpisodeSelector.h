// One series of memories with its episodes.
#pragma once
#include "Screens/TheaterRoom/Model/Episodes.h"
#include "Scripts/Common/UI/ViewPool.h"

class EpisodePanelWithThumb;
class MemoryEpisodeSeriesView;

class MemoryEpisodeSelector : public Engine::Component {
 public:
  HAS_FIELDS
  void SetActive(bool isActive) { object()->SetActive(isActive); }
  void Init(int seriesId);
  // `onSelect` gets the place in this list.
  void ShowEpisodes(const std::vector<EpisodeInMemory>& episodes, Engine::Action<size_t> onSelect);

 private:
  Engine::Ptr<MemoryEpisodeSeriesView> _seriesView;
  Engine::Ptr<EpisodePanelWithThumb> _episodePanelTemplate;
  Engine::Ptr<Engine::SceneObject> _emptyView;
  Engine::Ptr<Engine::Button> _buttonToUnitMemory;
  ViewPool<EpisodePanelWithThumb> _buttonInstances;
};
