// One chapter of the main quest as an open book: what it is and yields on the left, and on the right what it
// is about and how it has ended.
#pragma once
#include "Engine/Engine.h"

struct MstArea;

// A picture that is taped into the book.
class ChapterDetailThumbnail : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Task<> Init(std::string address, std::string tapeColor);

 private:
  Engine::Ptr<Engine::Image> _imgBg;
  std::vector<Engine::Ptr<Engine::Image>> _imgTapeArray;
};

class ChapterDetailView : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Task<> ShowLeftSide(MstArea area);

  // For whoever stages the right side.
  Engine::Ptr<ChapterDetailThumbnail> ThumbnailAfterClear;
  Engine::Ptr<Engine::CanvasGroup> CanvasGroupThumbnailAfterClear, ClearedCommentBalloon, ImgSuccess;
  Engine::Ptr<Engine::Label> TxtDescription, TxtClearedComment;
  Engine::Ptr<Engine::RectMask> Mask;

 private:
  Engine::Ptr<Engine::Label> _txt_chapterNo, _txt_chapterName;
  Engine::Ptr<ChapterDetailThumbnail> _thumbnailBeforeClear;
  std::vector<Engine::Ptr<Engine::Label>> _textRewardPerMinutes;  // gold, idol experience, player experience
};
