// One memorial story while its map is open. It turns the server's replies into the day, the stamina and the
// positions on show, and says what a position offers.
#pragma once
#include "Screens/Galge/Data/GalgeBattleData.h"
#include "Screens/Galge/Data/GalgeEventData.h"
#include "Screens/Galge/Data/GalgeRewardData.h"
#include "Screens/Galge/Data/UserGalgeUserUnit.h"
#include "Screens/Galge/GalgeAPIHandler.h"
#include "Screens/Galge/Map/GalgeMapAssetDataTable.h"
#include "Screens/Galge/Map/GalgeSelectViewItemData.h"
#include "Screens/Galge/Window/GalgeClearWindow.h"

// Call Construct first: until then there is no master data, and the requests have neither a story
// nor a token. Afterwards UpdateUserData is the one way in for news, and listeners learn of it
// through the reactive values and events. Replies may be partial; what they leave out keeps its
// last value.
class GalgeMainModel : public Engine::Object {
 public:
  using Positions = std::vector<GalgeSelectViewItemData>;
  // UserCurrentProgress is also where the model itself keeps its step, so setting it from outside
  // would move the story. It publishes a day when it changes, not when it is told again.
  Engine::Reactive<int> UserCurrentProgress, UserStaminaValue;
  Engine::Reactive<std::string> UserHelpText;
  Engine::Event<GalgeEventData> OnPlayEvent;
  // Construct already describes the positions, before a later listener can hear of it; such a
  // listener starts from SelectViewDatas.
  Engine::Event<Positions> OnUpdateViewData;
  // Can likewise be announced during Construct, if the story is resumed on the day of a live.
  Engine::Event<GalgeRewardBattleData> OnStartRewardBattle;

  void Construct(const APIResult& startReply, const std::vector<GalgeMapAssetDataRecord>& layouts,
                 Engine::Token token);
  void UpdateUserData(const APIResult& reply);

  // ---- the day's event
  void PlayEvent(int posId);
  Engine::Task<> SelectEventPos(int posId);
  Engine::Task<> ReadADVEvent(int posId);
  Engine::Task<> AcquireCatalystEvent(int catalystId, int posId);
  // Also takes in the reply, so the day and the stamina may have changed when the task ends.
  Engine::Task<GalgeBattleReadyData> ReadyBattleEvent(int posId);
  Engine::Task<> ResetEventStatus();  // ends the play-through

  // ---- what is known
  const Positions& SelectViewDatas() const { return _selectViewDatas; }
  const std::vector<UserGalgeCatalyst>& UserGalgeCatalystList() const { return _catalysts; }
  const UserGalgeUserUnit::List& UserGalgeUserUnitList() const { return _units; }
  const std::string& MapBgPath() const { return _mstGalge.bg_path; }
  bool IsPlayEventAdv() const { return _isPlayEventAdv; }  // the story has only just begun
  bool IsLoseEvent() const { return _isLoseEvent; }
  // The step after the final one is reached when the final live is cleared, not when it begins.
  bool IsFinished() const { return Step() > GalgeConst::GALGE_FINAL_EVENT_PROGRESS; }
  int GetStartEventAdvId() const;
  int GetLimitDay() const;  // days before the next live
  std::string GetRewardBattleName() const;
  std::string GetEventName(int progress, int posId) const;
  float GetStaminaRatio() const { return GetChangedStaminaRatio(UserStaminaValue.value()); }
  // Not limited to 0 to 1; AfterStamina, which is passed here for a preview, has been limited
  // already.
  float GetChangedStaminaRatio(int stamina) const;
  GalgeClearWindow::WindowParam GetRewardData() const;

 private:
  int Step() const { return UserCurrentProgress.value(); }
  bool ReadUserData(const APIResult& userData);
  int StepAfter(int step, bool hasStoryData) const;
  void PrepareLive();
  GalgeSelectViewItemData Describe(const GalgePosAssetData& place) const;
  void AddOptions(GalgeEventData& data, const MstGalgeMap& position) const;

  const MstGalgeProgress* FindStep(int step) const;
  const MstGalgeMap* FindPosition(int step, int posId) const;
  const MstGalgeMap* FirstPosition(int step) const;
  const UserGalgeProgress* FindChoice(int step) const;
  const UserGalgeProgress* EventInPlay() const;
  MstGalgeEvent EventOf(const MstGalgeMap* position) const;

  GalgeAPIHandler _handler;
  // A copy of the layout with the story's id, or empty if there is none, in which case no position
  // is described.
  std::optional<GalgeMapAssetDataRecord> _layout;
  MstGalge _mstGalge;
  std::vector<MstGalgeProgress> _mstProgresses;
  std::vector<MstGalgeMap> _mstPositions;
  std::vector<MstGalgeEvent> _mstEvents;
  GalgeRewardData _rewards;

  // Its progress is the step the server named last; the day on show is worked out from it and may
  // be further on.
  UserGalge _userGalge;
  std::vector<UserGalgeProgress> _choices;
  std::vector<UserGalgeCatalyst> _catalysts;
  std::vector<UserGalgeCatalystLotteryResult> _lotteryResults;
  // Outlives the reply it came in, so that copies arriving later can still be matched with their
  // groups.
  std::vector<UserGalgeHelperGroup> _helperGroups;
  UserGalgeUserUnit::List _units;

  Positions _selectViewDatas;
  // Empty until a live step is reached; being set is what keeps the live from being prepared
  // twice.
  std::optional<GalgeRewardBattleData> _rewardBattle;
  bool _isLoseEvent = false, _isPlayEventAdv = false;
};
