// Lists what a bulk rank-up would raise. The player may untick some, and raises the rest with one request.
#pragma once
#include "Screens/Unit/LessonRoom/BulkRankUpPicker.h"
#include "Scripts/Common/Window/VantorWindow.h"

class BulkRankUpContent;

class BulkRankUpSelectWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(bool isUnitsRankUp, BulkRankUpPicker::List candidates, Engine::Action<> executedEvent);

 private:
  BulkRankUpPicker::List TickedCandidates() const;
  void UpdateView();
  Engine::Task<> ExecuteBulkRankUp();

  Engine::Ptr<BulkRankUpContent> _bulkRankUpContentTemplate;
  Engine::Ptr<Engine::SceneObject> _nonCandidateText;
  Engine::Ptr<Engine::Button> _btn_executeBulkRankUp;
  bool _isUnitsRankUp = true;
  BulkRankUpPicker::List _candidates;
  std::vector<Engine::Ptr<BulkRankUpContent>> _contents;  // one for each candidate
  Engine::Action<> _executedEvent;
};
