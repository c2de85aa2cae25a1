/*
 * Shows the progress on a floor and plays the animation for a finished one. SetProgressView
 * rebuilds the view from the run: texts, floor marks, then the clips. StartProgressAnim starts
 * from that view, lets FlyClips send the clips into the floor's mark, and rebuilds the view at the
 * end. Both halves share _progressViewItemList, which is emptied and filled again at each rebuild.
 */
#include "Screens/Labyrinth/LabyrinthProgressView.h"

#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Scripts/Common/Sound/SoundData.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;
using namespace LabyrinthConst;

FIELDS_IN(LabyrinthProgressView, Component, Strip, _floorChangedCanvas, _viewDataTable, _modeText, _stageText,
          _progressClearObjects, _progressViewItem, _progressViewParent, _effectComplete, _progressSlider,
          _floorClearMark, _startWaitTime, _clipAnimTime, _clipAnimWaitTime, _scaleAnimOnceValue,
          _effectCompleteWaitTime, _canvasFadeoutTime)

void LabyrinthProgressView::SetProgressView() {
  auto& progress = LabyrinthAPI::Inst()->USER_LABYRINTH_PROGRESS;
  SetDifficultyView(progress.difficulty);
  SetStageStatusView(progress.floor_id);
  CreateClipViewList();
}
void LabyrinthProgressView::SetDifficultyView(int difficulty) {
  const auto mode = DifficultyMode(difficulty);
  _modeText->text = mode == DifficultyMode::NORMAL ? "NORMAL" : mode == DifficultyMode::HARD ? "HARD" : "";
  _modeText->color = GetDifficultyTextColor(difficulty);
}
void LabyrinthProgressView::SetStageStatusView(int currentFloorId) {
  _stageText->text = Format("#<size=32>{0}</size>", currentFloorId);
  const bool isBossDone = LabyrinthAPI::Inst()->StatusOf(BOSS_CELL_ID) >= CellStatus::CATALYST_ACQUIRED;
  // On floor 3 the limit is 3, which lights marks 1 and 2; once the boss is done it is 4, and mark
  // 3 lights up too.
  for (int floor = 1; auto& mark : _progressClearObjects)
    mark->SetActive(floor++ < currentFloorId + isBossDone);
}
void LabyrinthProgressView::CreateClipViewList() {
  // Empties the list before destroying the clips, so the new strip starts with no entry from the
  // old one.
  for (auto& clip : std::exchange(_progressViewItemList, {})) clip->object()->Destroy();
  auto api = LabyrinthAPI::Inst();
  auto current = api->GetCell();
  if (!current) return;
  for (auto& cell : api->USER_LABYRINTH_STAGE_LIST)
    if (cell->open >= CellStatus::CATALYST_ACQUIRED && cell->floor_id == current->floor_id &&
        cell->event_type != int(EventType::START))
      AddClip(EventType(cell->event_type));
  if (current->event_cell_id == START_CELL_ID) return;
  // An unfinished cell was left out by the loop. It gets the background of EMPTY with its own
  // event's icon and comes last, so the mark for the current position falls on it.
  if (current->open < CellStatus::CATALYST_ACQUIRED)
    AddClip(EventType::EMPTY)->SetIcon(LookOf(EventType(current->event_type)).VignetteSprite);
  if (!_progressViewItemList.empty()) _progressViewItemList.back()->SetCurrentPosActive();
}
// The table is a list of images. The one whose object bears the enum value's name lends its colour
// and address; without a match the look is a default one.
LabyrinthProgressViewData LabyrinthProgressView::LookOf(EventType type) const {
  if (auto name = NamesOf(type).Find(int64_t(type)))
    for (auto& look : _viewDataTable)
      if (look->object()->name == *name) return {look->color, look->address};
  return {};
}
Ptr<LabyrinthProgressViewItem> LabyrinthProgressView::AddClip(EventType type) {
  auto clip = _progressViewItem->object()->Clone(_progressViewParent)->Get<LabyrinthProgressViewItem>();
  clip->object()->SetActive(true);
  clip->SetView(LookOf(type));
  return _progressViewItemList.emplace_back(clip);
}

Task<> LabyrinthProgressView::StartProgressAnim(int floorId) {
  SetProgressView();
  // Floor ids start at 1, so floor 3 uses index 2. An id of 0 or beyond the marks makes at()
  // throw.
  auto mark = _progressClearObjects.at(size_t(floorId - 1));
  // SetProgressView may already have lit this mark. It goes dark until the clips have arrived.
  mark->SetActive(false);
  _floorChangedCanvas->object()->SetActive(true);
  co_await Seconds(_startWaitTime, token());
  co_await FlyClips();
  _effectComplete->SetActive(true);
  SoundManager::Inst()->PlaySE("se_sys_player_lvup", SoundData::SE::Type::BATTLE_ENV);
  co_await Seconds(_effectCompleteWaitTime, token());
  mark->SetActive(true);
  co_await Animate(this, 1.f, 0.f, _canvasFadeoutTime, [this](float alpha) {
    _floorChangedCanvas->alpha = alpha;
  }).With(token());
  _floorChangedCanvas->object()->SetActive(false);
  // The clips have moved to the other canvas and faded out, so the strip is built afresh.
  SetProgressView();
}
Task<> LabyrinthProgressView::FlyClips() {
  // Goes through a copy, because a rebuild during one of the waits would empty the list under the
  // loop.
  for (int flown = 0; auto clip : std::vector(_progressViewItemList)) {
    if (!clip) continue;
    auto place = clip->Get<Element>();
    clip->object()->SetParent(_floorChangedCanvas->object(), true);
    const Vector2 from = place->worldPosition(), to = _floorClearMark->worldPosition();
    // The mark grows with each arrival: at a step of 0.1 the third clip brings it to 1.3.
    const float grown = 1 + _scaleAnimOnceValue * float(++flown);
    AnimatePart(clip.get(), _clipAnimTime, [place, from, to, clip](float t) {
      place->SetWorldPosition(Between(from, to, t));
      // The cube keeps the clip visible for most of the way: halfway the alpha is still 0.875.
      clip->Group->alpha = 1 - t * t * t;
    }).OnComplete([this, grown] { _floorClearMark->scale = {grown, grown}; });
    co_await Seconds(_clipAnimWaitTime, token());
  }
  // The flights are not awaited in the loop, so this gives the last one its full time to land.
  co_await Seconds(_clipAnimTime, token());
}
