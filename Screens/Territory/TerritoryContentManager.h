// The board of the territory: which facilities are open, which have news, and where they lead.
#pragma once
#include "Screens/Home/ContentReleaseLockImageSet.h"
#include "Screens/Territory/TerritoryContent.h"

class TerritoryAPIModel;

class TerritoryContentManager : public Engine::Component {
 public:
  HAS_FIELDS
  void Initialize(Engine::Ptr<TerritoryAPIModel> model, int tutorialContentID);
  void ActivateContent();
  bool IsBadge(TerritoryContentEnum contentEnum) const;
  void GoToScene(TerritoryContent& content);

 private:
  void DecisionCloseContents(TerritoryContent& content);
  void SetSDChara();
  void ShowUnlocked();

  std::vector<Engine::Ptr<TerritoryContent>> _territoryContents;
  Engine::Ptr<TerritoryAPIModel> _model;
  int _tutorialContentID = 0;  // of the content whose tutorial is running
  std::vector<std::unique_ptr<ContentReleaseLockImageSet>> _lockImageSets;
};
