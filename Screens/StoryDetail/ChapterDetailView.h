// One chapter of the main quest as an open book: what it is and yields on the left, and on the right what it
// is about and how it has ended. Texts change at once; the tasks end when the pictures are there.
#pragma once
#include "Screens/StoryDetail/ChapterDetailThumbnail.h"
#include "Scripts/Common/MasterData/Table.h"

class StoryDetailAutoBattleRewardView;

struct MstArea;
struct MstAreaStage;

class ChapterDetailView : public Engine::Component {
 public:
  HAS_FIELDS
  enum class ClearState { None, Challenge, Cleared };
  static ClearState StateOf(const MstArea& area);

  Engine::Task<> ShowLeftSide(const MstArea& area);
  Engine::Task<> ShowRightSideWithoutAnimation(const MstArea& area);
  void SetAllMstAreaStageList(const Table<MstAreaStage>& stages);

  // For whoever stages the right side.
  Engine::Ptr<ChapterDetailThumbnail> ThumbnailAfterClear;
  Engine::Ptr<Engine::CanvasGroup> CanvasGroupThumbnailAfterClear, ClearedCommentBalloon, ImgSuccess;
  Engine::Ptr<Engine::Label> TxtDescription, TxtClearedComment;
  Engine::Ptr<Engine::RectMask> Mask;

 private:
  Engine::Ptr<Engine::Label> _txt_chapterNo, _txt_chapterName;
  Engine::Ptr<ChapterDetailThumbnail> _thumbnailBeforeClear;
  Engine::Ptr<StoryDetailAutoBattleRewardView> _autoBattleRewardView;
};
