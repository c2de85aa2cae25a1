/*
 * Runs the tab of lessons around one piece of state, the job of the page on show. Taps on icons,
 * level-ups, resets and received powder lead to ShowPage, which stores the job, fills its page
 * from JobBuffRules and then refreshes locks, levels and badges. Levels, costs and caps are read
 * anew at each draw, so a request that changes the user's data has only to be followed by
 * ShowPage.
 */
#include "Screens/Unit/JobBuff/JobBuffManager.h"

#include "Screens/Adv/AdvManager.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/Unit/JobBuff/JobBuffAPI.h"
#include "Screens/Unit/JobBuff/JobBuffAllItemWindow.h"
#include "Screens/Unit/JobBuff/JobBuffIcon.h"
#include "Screens/Unit/JobBuff/JobBuffLevelResetWindow.h"
#include "Screens/Unit/JobBuff/JobBuffRules.h"
#include "Screens/Unit/JobBuff/JobBuffSkillIcon.h"
#include "Screens/Unit/JobBuff/JobBuffStatus.h"
#include "Screens/Unit/LessonRoom/UnitRankUpSceneManager.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UI/CurrencyView.h"
#include "Scripts/Common/UI/CurrencyViewExtensions.h"
#include "Scripts/Common/UI/UIParticle.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/Status.h"
#include "Scripts/Common/UserData/UserContentRelease.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserJobBuff.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(JobBuffManager)
FIELDS_IN(JobBuffManager, BaseLessonRoomTemplate, _icons, _rootOpenContentJobBuffJob,
          _rootLockContentJobBuffJob, _textWarningLockedJobBuff, _jobBuffStatus, _costView, _btnLevelUp,
          _btnResetJob, _maskLevelUp, _textLevelMaxObj, _levelMaxPositionObj, _objJobBuffAllContents,
          _objJobBuffJobContents, _addEffectIcons, _unitScrollContents, _gridLayout)

template <class Row>
static Status StatusOf(const Row* row) {
  // Before the first level a lesson has no current row; an empty Status then stands for it beside
  // that of the target.
  return row ? row->GetStatus() : Status();
}

Task<> JobBuffManager::Construct() {
  _unitScrollContents->Init(*_gridLayout);
  _btnLevelUp->OnlyOnClick(this, &JobBuffManager::OnClickLevelUp);
  _btnResetJob->OnlyOnClick(this, &JobBuffManager::OnClickReset);
  // The index is the job, so the icons must be laid out in the order of Job. Init of the overall
  // icon selects it at once and draws its page within this loop, which is why the list is set up
  // before.
  for (size_t i = 0; i < _icons.size(); ++i)
    _icons[i]->Init(Job(i), [this, i] { OnClickIcon(Job(i)); }, Job(i) == Job::ALL);
  // Not awaited, so the tab does not wait for the server's answer before it opens.
  OfferEarnedItems().Forget();
  co_return;
}
Task<> JobBuffManager::Show() {
  Common::Inst()->GlobalMenu()->SetHelpButton([] { ShowWindow<InfoWindow>("ReferenceUnisonSphere"); });
  _counters.ShowOnly({JobBuffRules::OVERALL_ITEM, JobBuffRules::POSITION_ITEM});
  ShowPage(_job);  // the other tabs change idols and items
  co_return;
}
void JobBuffManager::Hide() {
  Common::Inst()->GlobalMenu()->HideHelpButton();
  _counters.Hide();
}
Task<> JobBuffManager::OfferEarnedItems() {
  co_await JobBuffAPI::GetItemStatus().With(token());
  // Story scenes may still be running when the answer arrives; the window waits until none is.
  co_await Until([] { return !Common::Inst()->AdvManager->IsAnyAdvRunning(); }, token());
  if (UserData::Inst().USER_JOB_BUFF_ITEM.empty()) co_return;
  // Reads _job when it runs, so it redraws the page that is open by then, not the one from which
  // the window was opened.
  const Action<> redraw(this, [this] { ShowPage(_job); });
  ShowWindow<JobBuffAllItemWindow>(redraw);
}

// ---------------------------------------------------------------- pages
void JobBuffManager::OnClickIcon(Job job) {
  // A position that is not admitted leaves the page as it was. The other icons are lowered even
  // so, because the tapped one has marked itself as chosen before this call.
  if (job == Job::ALL || ContentLock::Admit(JobBuffRules::POSITIONS_CONTENT_ID)) ShowPage(job);
  for (size_t i = 0; i < _icons.size(); ++i)
    if (Job(i) != job) _icons[i]->UnSelected();
}
void JobBuffManager::ShowPage(Job job) {
  // A position without a master row is ignored and _job keeps its value. The overall lesson is
  // exempt, as it need not be in that table.
  if (job != Job::ALL && !MasterData::Inst().MASTER_UNIT_JOB_DICT.Contains(int(job))) return;
  _job = job;
  _objJobBuffAllContents->SetActive(job == Job::ALL);
  _objJobBuffJobContents->SetActive(job != Job::ALL);
  if (job == Job::ALL)
    SelectUnisonSphereTop();
  else
    SelectMultiSphere(job);
  ReferenceUnisonSphereStatus();
  // Refreshes the badges of all lessons, not just this one: the positions share one powder, so a
  // level-up in one can leave another short, and an overall level can raise the cap for all.
  UpdateBadges();
}
void JobBuffManager::SelectUnisonSphereTop() {
  const auto lesson = JobBuffRules::Overall();
  // At the last level Target falls back to the current row, so both sides show the same values and
  // the last argument marks the end.
  _jobBuffStatus->Set(Job::ALL, StatusOf(lesson.current), StatusOf(lesson.Target()), !lesson.next);
  _btnLevelUp->object()->SetActive(true);
  // CanLevelUp is false at the last level too, so the mask covers the button there as well as when
  // powder is short.
  _maskLevelUp->SetActive(!lesson.CanLevelUp());
  _textLevelMaxObj->SetActive(!lesson.next);
  // Overall never sets isCapReached, so the notice about the cap belongs to the position pages
  // alone.
  _levelMaxPositionObj->SetActive(false);
  _btnResetJob->object()->SetActive(false);
  ShowCost(JobBuffRules::OVERALL_ITEM, lesson.next ? lesson.next->amount : 0, lesson.isAffordable);
}
void JobBuffManager::SelectMultiSphere(Job job) {
  const auto lesson = JobBuffRules::Position(job);
  _unitScrollContents->Show(JobBuffRules::UnitIdsOf(job), this, &JobBuffManager::ShowUnit);
  _jobBuffStatus->Set(job, StatusOf(lesson.current), StatusOf(lesson.Target()), !lesson.next,
                      JobBuffRules::ArePositionsOpen());
  // Slots count from 1 in the order of the icons. The increment sits in the second call, so both
  // calls get the same number.
  for (int slot = 1; auto& icon : _addEffectIcons) {
    icon->Set(job, slot);
    icon->SetupButtonOpenDescriptionWindow(job, slot++);
  }
  // Unlike on the overall page, the button disappears at the last level.
  _btnLevelUp->object()->SetActive(lesson.next);
  _maskLevelUp->SetActive(!lesson.CanLevelUp());
  _textLevelMaxObj->SetActive(!lesson.next);
  // isCapReached is worked out for the target, which at the last level is the current row, so the
  // notice also asks for a next level.
  _levelMaxPositionObj->SetActive(lesson.next && lesson.isCapReached);
  // Without a current row the lesson has no level yet and nothing to reset.
  _btnResetJob->object()->SetActive(lesson.current);
  // The cost shown can be 0 although the target has a price, so whether the powder suffices is
  // passed on its own.
  ShowCost(JobBuffRules::POSITION_ITEM, JobBuffRules::ShownPositionCost(job), lesson.isAffordable);
}
void JobBuffManager::ReferenceUnisonSphereStatus() {
  const bool isOpen = JobBuffRules::ArePositionsOpen();
  _rootOpenContentJobBuffJob->SetActive(isOpen);
  _rootLockContentJobBuffJob->SetActive(!isOpen);
  // A cap above 0 means that the overall lesson has done its part, so the text names the condition
  // of the content. Otherwise it names the first overall level that opens the positions: if that
  // is 5, {0} becomes 5.
  _textWarningLockedJobBuff->text =
      JobBuffRules::PositionCap() > 0  // high enough: a stage is missing
          ? UserContentRelease::GetConditionContentRelease(JobBuffRules::POSITIONS_CONTENT_ID)
          : Format(TEXT_WARNING_LOCKED_JOB_BUFF, JobBuffRules::OverallLevelThatOpensPositions());
  for (auto& icon : _icons) {
    // The front icon is the overall lesson, which loses its lock whether or not the positions are
    // open.
    if (isOpen || icon == _icons.front()) icon->Unlock();
    icon->SetLevelText();
  }
}
void JobBuffManager::ShowCost(AppConstData::Item::ItemId item, int64_t amount, bool isEnough) {
  CurrencyViewExtensions::SetupByItem(_costView, item, amount);
  _costView->SetViewEvent({});
  _costView->SetEnough(isEnough);
}
void JobBuffManager::UpdateBadges() {
  // Checking the content is enough here. With a cap of 0, a target of level 1 already counts as
  // above the cap, so CanLevelUp is false anyway.
  const bool hasPositions = ContentLock::IsOpen(JobBuffRules::POSITIONS_CONTENT_ID);
  _icons.front()->SetBadge(JobBuffRules::Overall().CanLevelUp());
  for (size_t i = 1; i < _icons.size(); ++i)
    _icons[i]->SetBadge(hasPositions && JobBuffRules::Position(Job(i)).CanLevelUp());
  ParentManager->UpdateTabBadge();
}
void JobBuffManager::ShowUnit(UnitListIcon& icon, int unitId) {
  // An idol whom the player does not own has no record to show, so she is drawn from her id with a
  // fixed rank and greyed out.
  auto owned = JobBuffRules::BestOwned(unitId);
  if (owned)
    icon.Set(owned);
  else
    icon.Set(unitId, int(AppConstData::Unit::Rank::ELITE), 1);
  icon.SetBgGrayOut(!owned);
}

// ---------------------------------------------------------------- buttons
static void ExplainPositionCap() {
  AskYesNo({.Title = "レベルアップ不可",
            .Message = "ポジションレッスンのレベル上限に到達したため\n"
                       "レベルアップできません\n\n"
                       "ポジションレッスンのレベル上限を上げるには\n"
                       "総合レッスンのレベルを上げる必要があります",
            .UseResultNoButton = false});
}
// Says why not, unless it is only for want of powder.
static bool CheckLevelUp(JobBuffManager::Job job) {
  if (job == JobBuffManager::Job::ALL) {
    const auto lesson = JobBuffRules::Overall();
    // With no next row, the level reached is itself the maximum, so it can serve as the number in
    // the message.
    if (!lesson.next) Tell(Format("現在の総合レッスンのレベル上限は{0}です", JobBuffRules::LevelOf(job)));
    return lesson.CanLevelUp();
  }
  const auto lesson = JobBuffRules::Position(job);
  // Checked apart from the powder, so a player who lacks both is told about the cap, while a lack
  // of powder alone stays silent.
  if (lesson.isCapReached) ExplainPositionCap();
  return lesson.CanLevelUp();
}
Task<> JobBuffManager::OnClickLevelUp() {
  // The player may open another page while the request runs. The redraw follows _job, but the
  // effect must play on the lesson that was levelled.
  const Job job = _job;
  if (_isLevelingUp || !CheckLevelUp(job)) co_return;
  _isLevelingUp = true;
  // Clears the flag on any way out, also when the request throws; otherwise the button would stay
  // dead.
  Finally done([this] { _isLevelingUp = false; });
  co_await JobBuffAPI::LevelUp(job).With(token());
  // Comes before the effect, so the icon already carries its new level when it plays.
  ShowPage(_job);
  _icons[size_t(job)]->LevelUp();
}
void JobBuffManager::OnClickReset() {
  // Runs only after a reset went through, and draws whichever page is open then.
  const Action<> redraw(this, [this] { ShowPage(_job); });
  ShowWindow<JobBuffLevelResetWindow>(_job, redraw);
}
