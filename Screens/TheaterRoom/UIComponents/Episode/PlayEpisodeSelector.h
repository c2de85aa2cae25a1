// The list of a category's episodes. It fills panels; the tab waits for their taps.
#pragma once
#include "Scripts/Common/UI/ViewPool.h"

class EpisodePanel;
class IVisualizeInEpisodeButton;

class IPlayEpisodeSelector {
 public:
  using Episodes = std::vector<std::shared_ptr<IVisualizeInEpisodeButton>>;
  using Panels = std::vector<Engine::Ptr<EpisodePanel>>;
  virtual void SetActive(bool active) = 0;
  virtual Panels Prepare(const Episodes& candidates) = 0;  // one for each

 protected:
  ~IPlayEpisodeSelector() = default;
};

class PlayEpisodeSelector : public Engine::Component, public IPlayEpisodeSelector {
 public:
  HAS_FIELDS
  void SetActive(bool active) override { object()->SetActive(active); }
  Panels Prepare(const Episodes& candidates) override;

 private:
  Engine::Ptr<EpisodePanel> _panelOrigin;
  Engine::Ptr<Engine::SceneObject> _emptyView;
  ViewPool<EpisodePanel> _buttonInstances;
};
