#include "Screens/Mission/ExtendRewardMissionView.h"

#include "Screens/Mission/ExtendRewardMissionBuffWindow.h"
#include "Screens/Mission/ExtendRewardMissionMergeData.h"
#include "Screens/Mission/ExtendRewardMissionScrollItem.h"
#include "Screens/Mission/MissionAPI.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Const/TheaterRoomConst.h"

using namespace Engine;

COMPONENT(ExtendRewardMissionView)
FIELDS_IN(ExtendRewardMissionView, Component, _templateScrollItem, _btnBuff, _btnScenario, _objNon)

static Map<int, int> NumbersOf(const APIResult& map) {
  Map<int, int> numbers;
  for (auto& [key, value] : map.Entries()) numbers.Set(Value(key).Or(0), value.Or(0));
  return numbers;
}

Task<> ExtendRewardMissionView::InitView(Action<bool> showTabBadgeAction, Action<> closeAction) {
  if (_isCompetedInit) co_return;
  _showTabBadgeAction = showTabBadgeAction;
  _closeAction = closeAction;
  _btnBuff->OnlyOnClick(this, &ExtendRewardMissionView::OpenBuffWindow);
  _btnScenario->OnlyOnClick(this, &ExtendRewardMissionView::GoToStories);
  const APIResult reply = co_await MissionAPI::GetExtendRewardMissionData().With(token());
  _mstExtendRewardMissionList = reply["MstExtendRewardMissionList"].As<Table<MstExtendRewardMission>>();
  _buffTypeItemDict = NumbersOf(reply["BuffTypeItemArray"]);
  _buffCategoryItemDict = NumbersOf(reply["BuffCategoryItemArray"]);
  SetScroll(reply);
  _isCompetedInit = true;
}
void ExtendRewardMissionView::SetScroll(const APIResult& reply) {
  using Mission = ExtendRewardMissionMergeData;
  _buffValueDict = NumbersOf(reply["AllBuffValueData"]);
  const auto missions = SortedBy(reply["ExtendRewardMissionMergeData"].Rows<Mission>(),
                                 Descending{&Mission::IsClear}, &Mission::buff_type);
  _objNon->SetActive(missions.empty());
  _rows.HideAll();
  for (auto& mission : missions)
    _rows.Next(_templateScrollItem)
        ->InitView(mission, _buffTypeItemDict.Get(mission.buff_type),
                   [this, type = mission.buff_type, id = mission.mission_id] { Open(type, id).Forget(); });
}
Task<> ExtendRewardMissionView::Open(int buffType, int missionId) {
  const APIResult reply = co_await MissionAPI::OpenExtendRewardMission(buffType, missionId).With(token());
  _showTabBadgeAction(reply["extend_mission_receivable_count"].Or(0) > 0);
  SetScroll(reply);
}

Task<> ExtendRewardMissionView::OpenBuffWindow() {
  co_await InitView(_showTabBadgeAction, _closeAction);  // the page's own request may have been dropped
  ShowWindow<ExtendRewardMissionBuffWindow>(_buffValueDict, _mstExtendRewardMissionList,
                                            _buffCategoryItemDict);
}
Task<> ExtendRewardMissionView::GoToStories() {
  using namespace TheaterRoomConst;
  const Action<> close = _closeAction;
  co_await ScreenFlows::Open(
      ScreenName::TheaterRoom,
      {{"Page", int(EpisodePage::Extra)}, {"ExtraCategoryDetail", int(ExtraCategoryDetail::EXTEND_REWARD)}});
  close();
}
