// The lesson room's tab of posters. A poster whose places are all taken strengthens its idols, and tells a
// story.
#pragma once
#include "Screens/Unit/LessonRoom/BaseLessonRoomTemplate.h"
#include "Scripts/Common/MasterData/MstUnitDiary.h"
#include "Scripts/Common/UI/ViewPool.h"

// Holds the widgets of the poster tab and the little state it needs between clicks. The base
// class's hooks build, show and hide the tab; the private methods redraw it or talk to the server.
// The poster button and status item fields serve as patterns from which the two pools supply as
// many views as the data asks for.
class UnitDiaryDiaryButton;
class UnitDiaryStatusItem;
class UnitDiaryUnitIcon;

class UnitDiarySceneManager : public BaseLessonRoomTemplate {
 public:
  HAS_FIELDS
  Engine::Task<> Construct() override;
  Engine::Task<> Show() override;
  void Hide() override;

 private:
  void InitDiaryList();
  void UpdateDiary(int diaryId);
  void UpdateDiaryStatus(int diaryId);
  void UpdateDiaryUnitIcon(int diaryId);
  // By value, so the coroutine has its own copy of the row across its wait.
  Engine::Task<> CheckDiaryCoroutine(MstUnitDiaryUnit slot);
  void OpenStatusDetail();
  void OnClickEpisode();
  Engine::Task<> LoadScript(int diaryId);

  Engine::Ptr<Engine::Button> _btnSetSupport, _btnAdv, _statusInfoButton;
  std::vector<Engine::Ptr<UnitDiaryUnitIcon>> _unitIconList;
  Engine::Ptr<UnitDiaryDiaryButton> _diaryButton;
  Engine::Ptr<Engine::Image> _posterImage;
  std::vector<Engine::Ptr<Engine::SceneObject>> _stepMarks, _nextStepStarImgObjs;
  Engine::Ptr<Engine::SceneObject> _btnAdvGray, _imageComplete, _rootNextStepObj, _statusEmptyText;
  Engine::Ptr<Engine::Label> _nextStepText;
  Engine::Ptr<UnitDiaryStatusItem> _statusItem;

  ViewPool<UnitDiaryDiaryButton> _diaryButtons;
  ViewPool<UnitDiaryStatusItem> _statusItems;
  // 0 until the first UpdateDiary.
  int _selectedDiaryId = 0;
  // True while LoadScript runs.
  bool _loadScript = false;
};
