#include "Screens/StoryDetail/ChapterDetailView.h"

#include "Screens/StoryDetail/StoryDetailAutoBattleRewardView.h"
#include "Scripts/Common/UserData/UserAreaStage.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;

FIELDS_IN(ChapterDetailView, Component, ThumbnailAfterClear, CanvasGroupThumbnailAfterClear,
          ClearedCommentBalloon, ImgSuccess, TxtDescription, TxtClearedComment, Mask, _txt_chapterNo,
          _txt_chapterName, _thumbnailBeforeClear, _autoBattleRewardView)

ChapterDetailView::ClearState ChapterDetailView::StateOf(const MstArea& area) {
  auto& now = *UserData::Inst().USER_AREA_STAGE;
  if (now.IsAreaClear(area.area_id)) return ClearState::Cleared;
  return now.area_id == area.area_id ? ClearState::Challenge : ClearState::None;
}

Task<> ChapterDetailView::ShowLeftSide(const MstArea& area) {
  _txt_chapterNo->text = std::to_string(area.area_id);
  _txt_chapterName->text = area.area_name;
  _autoBattleRewardView->Show(area);
  return _thumbnailBeforeClear->Init(area.bg_path_before_clear, area.tape_color_before_clear);
}
Task<> ChapterDetailView::ShowRightSideWithoutAnimation(const MstArea& area) {
  const ClearState state = StateOf(area);
  TxtDescription->text = state == ClearState::None ? "" : area.description;
  TxtClearedComment->text = area.clear_comment;
  for (auto& part : {ImgSuccess, CanvasGroupThumbnailAfterClear, ClearedCommentBalloon})
    part->object()->SetActive(state == ClearState::Cleared);
  // The next chapter's photo must not follow one that the player has yet to earn.
  const std::string photo = state == ClearState::Cleared ? area.bg_path_after_clear : "";
  return ThumbnailAfterClear->Init(photo, area.tape_color_after_clear);
}
void ChapterDetailView::SetAllMstAreaStageList(const Table<MstAreaStage>& stages) {
  _autoBattleRewardView->AllAreaStageList = stages;
}
