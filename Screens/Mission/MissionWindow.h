// The missions: a chain of main ones, those of the day and of the week with their points, and permanent
// bonuses.
#pragma once
#include "Screens/Mission/MissionAPI.h"
#include "Screens/Mission/MissionBoard.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Window/VantorWindow.h"
#include "Scripts/Const/MissionConst.h"

class ExtendRewardMissionView;
class MainMissionItem;
class MissionPointGauge;
class RepeatMissionItem;
class ToggleTab;

class MissionWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using MissionType = MissionConst::MissionType;
  struct WindowParam {
    MissionType FirstPageMissionType = MissionType::DAIRY;
    std::optional<MissionAPI::EventItemCollection> EventItemCollection;  // the event that has opened it
  };
  void Init(WindowParam param);
  static std::string ConvertRemainTimeSecondsToViewFormat(int remainTimeSeconds);

  Engine::Task<> Receive(Engine::Vector2 from, int missionID);

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  Engine::Task<> Load(Engine::Token cancel);
  Engine::Task<> ReloadEachDay();
  void SetupTabs();
  void OnChangeTab(MissionType page);
  Engine::Task<> LoadExtendReward();
  void SetExtendRewardTabBadge(bool isShow) { _tabBadges.back()->SetActive(isShow); }
  bool IsRepeatType() const {
    return _currentType == MissionType::DAIRY || _currentType == MissionType::WEEKLY;
  }

  void SetMissionView(bool animPointGauge = false);
  void ShowAllReceiveButton();
  // Gives those just received.
  std::vector<Engine::Ptr<RepeatMissionItem>> ShowRows(const std::vector<int>& justReceived = {});

  Engine::Task<> ReceiveAll();
  Engine::Task<> ShowClaim(Engine::Task<APIResult> request, Engine::Vector2 from,
                           std::vector<int> missionIDs);
  Engine::Task<> ReceiveMissionPointReward();

  Engine::Ptr<ToggleTab> _toggleTab;
  std::vector<Engine::Ptr<Engine::SceneObject>> _tabBadges;  // by page
  Engine::Ptr<Engine::Button> _buttonHelp, _buttonSpecialLock, _buttonAllReceive;
  Engine::Ptr<Engine::Label> _textSpecialLock, _textRemainTime, _textAllReceiveNote;
  Engine::Ptr<Engine::SceneObject> _rootRepeatFooter, _rootRows;
  Engine::Ptr<Engine::ScrollView> _scrollRows;
  Engine::Ptr<MissionPointGauge> _pointGauge;
  Engine::Ptr<RepeatMissionItem> _repeatItemTemplate;
  Engine::Ptr<MainMissionItem> _mainItemTemplate;
  Engine::Ptr<ExtendRewardMissionView> _extendRewardView;

  WindowParam _param;
  MissionType _currentType = MissionType::DAIRY;
  MissionBoard _board;
  Engine::CancelSource _rowsShown;
};
