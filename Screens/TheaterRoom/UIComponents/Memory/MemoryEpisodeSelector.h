// One series of memories with its episodes. Only the adult edition lists adult ones.
#pragma once
#include "Screens/TheaterRoom/Model/Episodes.h"
#include "Scripts/Common/UI/ViewPool.h"

class CheckBoxButton;
class EpisodePanelWithThumb;
class MemoryEpisodeSeriesView;

class MemoryEpisodeSelector : public Engine::Component {
 public:
  HAS_FIELDS
  void SetActive(bool isActive) { object()->SetActive(isActive); }
  void Init(int seriesId);
  // `onSelect` gets the place in this list, whatever the filter hides.
  void ShowEpisodes(std::vector<EpisodeInMemory> episodes, Engine::Action<size_t> onSelect);

 protected:
  void OnCreate() override;

 private:
  bool PassesFilter(const EpisodeInMemory& episode) const;
  void RefreshEpisodeList();

  Engine::Ptr<MemoryEpisodeSeriesView> _seriesView;
  Engine::Ptr<EpisodePanelWithThumb> _episodePanelTemplate;
  Engine::Ptr<Engine::SceneObject> _emptyView;
  Engine::Ptr<CheckBoxButton> _selectR18Button;
  Engine::Ptr<Engine::Button> _buttonToUnitMemory;
  ViewPool<EpisodePanelWithThumb> _buttonInstances;
  std::vector<EpisodeInMemory> _episodeDetails;
  Engine::Action<size_t> _onSelect;
};
