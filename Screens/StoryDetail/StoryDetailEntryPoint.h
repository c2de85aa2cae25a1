// The book of the main quest, open at the player's chapter, over a row of all chapters.
#pragma once
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"

class ChapterDetailView;
class ChapterSelectButton;

struct MstArea;

class StoryDetailEntryPoint : public BaseLoadWaitScreen {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Init(SceneParametersPtr parameters) override;

 private:
  void GenerateChapterButtons(int defaultAreaId);
  Engine::Task<> SetUI(MstArea area);

  Engine::Ptr<ChapterDetailView> _chapterDetailView;
  Engine::Ptr<ChapterSelectButton> _chapterButtonOrigin;
  Engine::Ptr<Engine::ScrollView> _chapterButtonScroll;
  Engine::Ptr<Engine::Button> _backButton;
  std::vector<Engine::Ptr<ChapterSelectButton>> _chapterSelectButtons;
};
