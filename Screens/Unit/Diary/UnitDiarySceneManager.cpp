/*
 * Runs the poster tab: Construct loads the data and builds the list, and from then on UpdateDiary
 * redraws the whole tab for one poster. Clicks on a poster, and the end of a change to a place,
 * come back to that same method. _selectedDiaryId tells the detail window and the episode button
 * which poster is meant. Changes go to the server first, and the screen is redrawn from the
 * records afterwards.
 */
#include "Screens/Unit/Diary/UnitDiarySceneManager.h"

#include "Screens/Adv/AdvManager.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/Unit/Diary/UnitDiaryDiaryButton.h"
#include "Screens/Unit/Diary/UnitDiaryRules.h"
#include "Screens/Unit/Diary/UnitDiarySelectSupportWindow.h"
#include "Screens/Unit/Diary/UnitDiarySetDiaryUnitWindow.h"
#include "Screens/Unit/Diary/UnitDiaryStatusDetailWindow.h"
#include "Screens/Unit/Diary/UnitDiaryStatusItem.h"
#include "Screens/Unit/Diary/UnitDiaryUnitIcon.h"
#include "Screens/Unit/LessonRoom/UnitRankUpSceneManager.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/MiniMessageWindow.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/YesNoWindow.h"

using namespace Engine;

COMPONENT(UnitDiarySceneManager)
FIELDS_IN(UnitDiarySceneManager, BaseLessonRoomTemplate, _btnSetSupport, _btnAdv, _statusInfoButton,
          _unitIconList, _diaryButton, _posterImage, _stepMarks, _nextStepStarImgObjs, _btnAdvGray,
          _imageComplete, _rootNextStepObj, _statusEmptyText, _nextStepText, _statusItem)

static Task<> LoadDiaries() { MasterData::Inst().UpdateData(co_await Server::Change("UnitDiary", "index")); }

Task<> UnitDiarySceneManager::Construct() {
  _btnSetSupport->OnlyOnClick(this, [] { ShowWindow<UnitDiarySelectSupportWindow>(); });
  _statusInfoButton->OnlyOnClick(this, &UnitDiarySceneManager::OpenStatusDetail);
  _btnAdv->OnlyOnClick(this, &UnitDiarySceneManager::OnClickEpisode);
  // The list is built from master data that this reply updates, so the wait must come before
  // InitDiaryList.
  co_await LoadDiaries().With(token());
  InitDiaryList();
}
Task<> UnitDiarySceneManager::Show() {
  // The help button belongs to the global menu, not to this tab, so Hide has to take it away
  // again.
  Common::Inst()->GlobalMenu()->SetHelpButton([] { ShowWindow<InfoWindow>("ReferenceCabinDiary"); });
  co_return;
}
void UnitDiarySceneManager::Hide() { Common::Inst()->GlobalMenu()->HideHelpButton(); }

void UnitDiarySceneManager::InitDiaryList() {
  constexpr int FIRST_DIARY_ID = 1;
  // The id is copied into the action, as the row reference ends with its turn of the loop.
  for (auto& diary : MasterData::Inst().MASTER_UNIT_DIARY)
    _diaryButtons.Next(_diaryButton)->Set(diary.diary_id, [this, id = diary.diary_id] { UpdateDiary(id); });
  UpdateDiary(FIRST_DIARY_ID);
}
void UnitDiarySceneManager::UpdateDiary(int diaryId) {
  // The exchange stores the new id and compares the old one. A redraw of the same poster skips
  // loading the picture but still refreshes everything below. The field starts at 0, so the first
  // call with poster 1 does load it.
  if (std::exchange(_selectedDiaryId, diaryId) != diaryId)
    ImageAttach::Load(_posterImage, ImageAttach::Hide::COLOR,
                      Format("UnitDiary/LabelImage/ui_lesson_poster_label{0:D2}.png", diaryId));
  UpdateDiaryStatus(diaryId);
  UpdateDiaryUnitIcon(diaryId);
  _btnAdvGray->SetActive(!UnitDiaryRules::IsEpisodeAvailable(diaryId));
  // Every button is refreshed, not just the chosen one, because the earlier choice must lose its
  // colour.
  for (auto& button : _diaryButtons.All()) button->Refresh(diaryId);
  ParentManager->UpdateTabBadge();
}
void UnitDiarySceneManager::UpdateDiaryStatus(int diaryId) {
  // The count of reached steps doubles as an index: steps[reached - 1] is the current step and
  // steps[reached] the next. This relies on the rows coming in rising order of step. With 3 steps
  // and 1 reached, row 0 gives the bonuses and row 1 the next condition.
  const auto steps = UnitDiaryRules::Steps(diaryId);
  const auto reached = size_t(UnitDiaryRules::ReachedStepCount(diaryId));
  const bool isComplete = reached == steps.size();
  for (size_t i = 0; i < _stepMarks.size(); ++i) _stepMarks[i]->SetActive(i < reached);
  // One more star than the steps reached, since these picture the next step: with 1 reached, stars
  // 0 and 1 are lit.
  for (size_t i = 0; i < _nextStepStarImgObjs.size(); ++i) _nextStepStarImgObjs[i]->SetActive(i <= reached);
  _rootNextStepObj->SetActive(!isComplete);
  _imageComplete->SetActive(isComplete);
  // A complete poster has no next row, so the index is used only when a step is left.
  _nextStepText->text = isComplete ? "" : UnitDiaryRules::StepCondition(steps[reached]->step);
  _statusEmptyText->SetActive(reached == 0);
  // Items of the poster shown before are hidden first, so a shorter list leaves none of them
  // behind. With no step reached there is no current row to read, and the method ends here.
  _statusItems.HideAll();
  if (reached == 0) return;
  for (auto& [id, text] : steps[reached - 1]->ConvertStatusTextMap(false))
    _statusItems.Next(_statusItem)->Init(id, text);
}
void UnitDiarySceneManager::UpdateDiaryUnitIcon(int diaryId) {
  const auto slots = UnitDiaryRules::Slots(diaryId);
  for (size_t i = 0; i < _unitIconList.size(); ++i) {
    // Icons beyond the poster's places are hidden, and the test below keeps them from reading past
    // the end of slots.
    _unitIconList[i]->object()->SetActive(i < slots.size());
    if (i < slots.size())
      _unitIconList[i]->Show(*slots[i], [this, slot = *slots[i]] { CheckDiaryCoroutine(slot).Forget(); });
  }
}

// The slot is taken by value, because the wait for the server may outlast the row it was read
// from.
Task<> UnitDiarySceneManager::CheckDiaryCoroutine(MstUnitDiaryUnit slot) {
  const APIResult reply =
      co_await Server::Change("UnitDiary", "checkDiary", {{"diary_unit_id", slot.diary_unit_id}})
          .With(token());
  // Shared by both outcomes: run at once when the place has just opened for good, or handed to the
  // window to be run later.
  const Action<> redraw(this, [this, slot] { UpdateDiary(slot.diary_id); });
  // The presence of the key is what counts here; its value isn't read.
  if (reply.ContainsKey("is_unit_open")) {
    Tell("アイドルが永久解放状態になりました");
    redraw();
  } else {
    UnitDiarySetDiaryUnitWindow::Create(slot.diary_unit_id, slot.unit_id, redraw);
  }
}
void UnitDiarySceneManager::OpenStatusDetail() {
  ShowWindow<UnitDiaryStatusDetailWindow>(UnitDiaryRules::Steps(_selectedDiaryId));
}

void UnitDiarySceneManager::OnClickEpisode() {
  auto* diary = MasterData::Inst().MASTER_UNIT_DIARY.Find(_selectedDiaryId);
  // _loadScript blocks a second request while a script is being fetched.
  if (!diary || _loadScript) return;
  if (!UnitDiaryRules::IsEpisodeAvailable(_selectedDiaryId))
    return void(Tell("本ポスターの全てのアイドルを\n掲載すると閲覧できます"));
  // The id is copied when the question is asked, so the answer plays the episode named in the
  // message.
  AskYesNo({.Title = "エピソード",
            .Message = "エピソード「" + diary->adv_title + "」を再生します",
            .YesButtonText = "再生"})
      .IfYes(this, [this, id = _selectedDiaryId] { return LoadScript(id); });
}
Task<> UnitDiarySceneManager::LoadScript(int diaryId) {
  _loadScript = true;
  // Clears the flag however the coroutine ends, so a failed request doesn't block the button for
  // good.
  Finally done([this] { _loadScript = false; });
  const APIResult reply =
      co_await Server::Ask("UnitDiary", "getDiaryScenario", {{"diary_id", diaryId}}, token());
  // The current music is noted before it is stopped, so that it can be started again when the
  // story ends.
  const int music = SoundManager::Inst()->CurrentBGMMusicID();
  SoundManager::Inst()->StopBGM();
  Common::Inst()->AdvManager->PlayAdv(reply.GetValue("Script", ""),
                                      [music] { SoundManager::Inst()->PlayBGM(music); });
}
