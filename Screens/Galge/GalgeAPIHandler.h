// The requests of the memorial story. They end with the screen whose token it has.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/Network/APIResult.h"

class GalgeAPIHandler {
 public:
  using Reply = Engine::Task<APIResult>;
  explicit GalgeAPIHandler(Engine::Token token = {}) : _token(std::move(token)) {}
  void Construct(Engine::Token token) { _token = std::move(token); }

  Reply GetGalgeTopData() const;
  Reply CloseEventFromTop(int galgeId) const;
  Reply GetGalgeData(int galgeId) const;  // starts the story, or goes on with it
  Reply SelectEventPos(int galgeId, int posId) const;
  Reply ReadADVEvent(int galgeId, int posId) const;
  Reply AcquireCatalyst(int galgeId, int posId, int catalystId) const;
  Reply CloseEvent(int galgeId) const;
  Reply GetBattleReadyData(int galgeId, int posId, int progress) const;
  // The script of a scene. The story goes on without one that does not exist or whose request is dropped.
  Engine::Task<std::optional<std::string>> GetADVData(int advId) const;

 private:
  Engine::Token _token;
};
