// All memorial stories as the server lists them: which are open, which one is in play, what they give.
#pragma once
#include "Screens/Galge/Data/UserGalge.h"
#include "Screens/Galge/GalgeAPIHandler.h"
#include "Screens/Galge/Top/GalgeEntryWindow.h"
#include "Screens/Galge/Top/GalgeTopItemViewData.h"
#include "Scripts/Common/MasterData/MstContentRelease.h"

class GalgeTopModel : public Engine::Object {
 public:
  explicit GalgeTopModel(Engine::Token token = {}) : _handler(std::move(token)) {}
  Engine::Event<> OnResetGalge;

  Engine::Task<> LoadData();
  Engine::Task<> ResetGalge(int galgeId);
  void ConvertApiResultToData(const APIResult& reply);

  const std::vector<GalgeTopItemViewData>& ViewDataList() const { return _viewDataList; }
  int CurrentIndex() const;  // of the card to centre
  const std::optional<MstContentTutorial>& ContentTutorialArtifact() const { return _contentTutorial; }
  GalgeEntryWindow::DataParam GetEntryWindowParam(int galgeId) const;

 private:
  void CreateViewData();
  GalgeTopItemViewData::GalgeTopItemLockData GetLockData(const MstGalge& mstGalge) const;
  UserGalge StateOf(int galgeId) const;

  GalgeAPIHandler _handler;
  std::vector<MstGalge> _stories;
  std::vector<UserGalge> _userStories;
  Engine::Map<int, GalgeRewardData> _rewards;
  Engine::Map<int, std::vector<int>> _receivedRewardIds;
  std::optional<MstContentTutorial> _contentTutorial;
  std::vector<GalgeTopItemViewData> _viewDataList;
};
