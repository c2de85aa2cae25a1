// The list of a tab's categories. It fills buttons; the tab waits for their taps.
#pragma once
#include "Screens/TheaterRoom/Model/EpisodeCategories.h"
#include "Scripts/Common/UI/ViewPool.h"

class EpisodeCategorySelectButton;

class IEpisodeCategorySelector {
 public:
  using Buttons = std::vector<Engine::Ptr<EpisodeCategorySelectButton>>;
  virtual void SetActive(bool active) = 0;
  virtual Buttons Prepare(const std::vector<EpisodeCategory>& candidates) = 0;  // one for each

 protected:
  ~IEpisodeCategorySelector() = default;
};

class EpisodeCategorySelector : public Engine::Component, public IEpisodeCategorySelector {
 public:
  HAS_FIELDS
  void SetActive(bool active) override { object()->SetActive(active); }
  Buttons Prepare(const std::vector<EpisodeCategory>& candidates) override;

 private:
  Engine::Ptr<EpisodeCategorySelectButton> _buttonOrigin;
  Engine::Ptr<Engine::SceneObject> _emptyView;
  ViewPool<EpisodeCategorySelectButton> _buttonInstances;
};
