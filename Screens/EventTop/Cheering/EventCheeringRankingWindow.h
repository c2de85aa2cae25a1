// Ranks the camps by their cheering points, as they stand when it opens.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class EventCheeringRankingListContent : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(int rank, int campId, int64_t point);

 private:
  Engine::Ptr<Engine::Image> _imagePlate, _imageCampLogo;
  Engine::Ptr<Engine::Label> _textRank, _textCampName, _textPoint;
};

class EventCheeringRankingWindow : public VantorWindow {
 public:
  HAS_FIELDS
  struct RankingData {
    int rank = 0, camp_id = 0;
    int64_t point = 0;
    FIELDS(camp_id, point)
  };
  void Init(int eventId);
  static std::vector<RankingData> Ranked(std::vector<RankingData> camps);  // equal points share a rank

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  Engine::Ptr<EventCheeringRankingListContent> _templateListContent;
  int _eventId = 0;
};
