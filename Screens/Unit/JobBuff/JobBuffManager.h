// The lesson room's tab of skill lessons: one for all idols, and one for each position with three skills.
#pragma once
#include "Screens/Global/HeaderCounters.h"
#include "Screens/Unit/LessonRoom/BaseLessonRoomTemplate.h"
#include "Scripts/Common/AppConstData.h"

class CachedVerticalList;
class CurrencyView;
class JobBuffIcon;
class JobBuffSkillIcon;
class JobBuffStatus;
class UnitListIcon;

class JobBuffManager : public BaseLessonRoomTemplate {
 public:
  HAS_FIELDS
  using Job = AppConstData::Unit::Job;
  // {0} takes the overall level that first gives the positions a cap above 0.
  static constexpr const char* TEXT_WARNING_LOCKED_JOB_BUFF =
      "ALLをLv{0}にすることで強化できるようになります";

  Engine::Task<> Construct() override;
  Engine::Task<> Show() override;
  void Hide() override;

 private:
  // Started once from Construct, so coming back to the tab through Show does not offer the powder
  // again.
  Engine::Task<> OfferEarnedItems();
  void OnClickIcon(Job job);
  // Sets _job and redraws everything that depends on levels or items; call it after either has
  // changed.
  void ShowPage(Job job);
  void SelectUnisonSphereTop();
  void SelectMultiSphere(Job job);
  void ReferenceUnisonSphereStatus();
  void ShowCost(AppConstData::Item::ItemId item, int64_t amount, bool isEnough);
  void UpdateBadges();
  void ShowUnit(UnitListIcon& icon, int unitId);

  Engine::Task<> OnClickLevelUp();
  void OnClickReset();

  // The front icon stands for the overall lesson, and the code casts indexes to Job and back.
  std::vector<Engine::Ptr<JobBuffIcon>> _icons;  // by job
  // Exactly one of the two is active after a draw.
  Engine::Ptr<Engine::SceneObject> _rootOpenContentJobBuffJob, _rootLockContentJobBuffJob;
  Engine::Ptr<Engine::Label> _textWarningLockedJobBuff;
  Engine::Ptr<JobBuffStatus> _jobBuffStatus;
  Engine::Ptr<CurrencyView> _costView;
  Engine::Ptr<Engine::Button> _btnLevelUp, _btnResetJob;
  // The mask shows whenever no level-up is possible, the second when no level is left, and the
  // third when the overall lesson holds the next level back.
  Engine::Ptr<Engine::SceneObject> _maskLevelUp, _textLevelMaxObj, _levelMaxPositionObj;
  Engine::Ptr<Engine::SceneObject> _objJobBuffAllContents, _objJobBuffJobContents;
  // Their order gives the slot numbers, from 1.
  std::vector<Engine::Ptr<JobBuffSkillIcon>> _addEffectIcons;
  Engine::Ptr<CachedVerticalList> _unitScrollContents;
  Engine::Ptr<Engine::Flow> _gridLayout;

  HeaderCounters _counters;
  Job _job = Job::ALL;  // of the page on show
  // Turns away further taps while a level-up is being requested.
  bool _isLevelingUp = false;
};
