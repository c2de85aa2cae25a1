#include "Screens/Unit/LessonRoom/BulkRankUpSelectWindow.h"

#include "Screens/Unit/LessonRoom/BulkRankUpContent.h"
#include "Screens/Unit/LessonRoom/RankUpAPI.h"
#include "Screens/Unit/LessonRoom/UnitBulkRankUpResultWindow.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(BulkRankUpSelectWindow)
FIELDS_IN(BulkRankUpSelectWindow, VantorWindow, _bulkRankUpContentTemplate, _nonCandidateText,
          _btn_executeBulkRankUp)

void BulkRankUpSelectWindow::Init(bool isUnitsRankUp, BulkRankUpPicker::List candidates,
                                  Action<> executedEvent) {
  _isUnitsRankUp = isUnitsRankUp;
  _candidates = std::move(candidates);
  _executedEvent = std::move(executedEvent);
  _btn_executeBulkRankUp->OnlyOnClick(this, &BulkRankUpSelectWindow::ExecuteBulkRankUp);
  _nonCandidateText->SetActive(_candidates.empty());
  for (auto& candidate : _candidates) {
    _contents.push_back(CopyView(_bulkRankUpContentTemplate));
    _contents.back()->Set(isUnitsRankUp, candidate, [this] { UpdateView(); });
  }
  UpdateView();
}
BulkRankUpPicker::List BulkRankUpSelectWindow::TickedCandidates() const {
  BulkRankUpPicker::List ticked;
  for (size_t i = 0; i < _candidates.size(); ++i)
    if (_contents[i]->IsSelected()) ticked.push_back(_candidates[i]);
  return ticked;
}
void BulkRankUpSelectWindow::UpdateView() {
  _btn_executeBulkRankUp->interactable = !TickedCandidates().empty();
}

Task<> BulkRankUpSelectWindow::ExecuteBulkRankUp() {
  const auto ticked = TickedCandidates();
  const Action<> executed = _executedEvent;
  std::vector<int64_t> idols;
  std::vector<int> crystals;
  if (_isUnitsRankUp) {
    co_await RankUpAPI::BulkRankUp(ticked);
    for (auto& idol : ticked) idols.push_back(idol.TargetId);
  } else {
    crystals = co_await RankUpAPI::RankUpItems(ticked);
  }
  executed();
  if (!idols.empty() || !crystals.empty()) ShowWindow<UnitBulkRankUpResultWindow>(idols, crystals);
  Close();
}
