#include "Screens/Field/FieldSceneManager.h"

#include "Screens/Battle/AutoProgressBackgroundNotice.h"
#include "Screens/Battle/BattleSeries.h"
#include "Screens/Field/FieldBadgeUtil.h"
#include "Screens/Field/FieldContent.h"
#include "Screens/Field/FieldEventDungeonBanner.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;
using namespace AppConstData::ContentRelease::ContentID;

FIELDS_IN(FieldSceneManager, BaseLoadWaitScreen, _touchGuard, _fieldContentList, _eventRewardUpObjDataList,
          _labyrinthAutoProgressNotice, _eventDungeonBanner)
REGISTER ScreenTemplate<FieldSceneManager>(ScreenName::Field);

FieldSceneManager::Target FieldSceneManager::TargetOf(const FieldContent& content) {
  static constexpr Target TARGETS[] = {{CONTENT_ID_PVP_TOP, ScreenName::PvpTop},
                                       {CONTENT_ID_TOWER, ScreenName::Tower},
                                       {CONTENT_ID_SUGOROKU, ScreenName::Sugoroku},
                                       {CONTENT_ID_GALGE_TOP, ScreenName::Galge_Top},
                                       {CONTENT_ID_PVP_EXTRA, ScreenName::PvpExtra},
                                       {CONTENT_ID_LABYRINTH, ScreenName::Labyrinth},
                                       {CONTENT_ID_LEGION, ScreenName::Legion},
                                       {CONTENT_ID_DUNGEON_EVENT_TOP, ScreenName::Dungeon_EventTop}};
  return TARGETS[size_t(content.ContentEnum())];
}

Task<> FieldSceneManager::Init(SceneParametersPtr) {
  _labyrinthAutoProgressNotice->ShowAutoProgressAnim(AutoProgressBackgroundNotice::Mode::NONE);
  if (LabyrinthAPI::HasInstance() && LabyrinthAPI::Inst()->IsPlayBackGround)
    LabyrinthAPI::Inst()->AddAutoProgressNotice("FieldSceneManager", _labyrinthAutoProgressNotice);
  co_await _model.LoadData(token());
  SoundManager::Inst()->PlayCommonSE("se_sys_transition");
  for (auto& content : _fieldContentList) DecisionCloseContents(*content);
  Common::Inst()->GlobalFooter()->UpdateFieldBadge();  // what it marked may be done, or has come up just now
  for (auto& icon : _eventRewardUpObjDataList) icon.ShowFor(_model.MstEventRewardUpList);
  _eventDungeonBanner->object()->SetActive(_model.OpenEventDungeonId > 0);
  if (_model.OpenEventDungeonId > 0) _eventDungeonBanner->Init(_model.OpenEventDungeonId).Forget();
  _touchGuard->SetActive(false);
  SoundManager::Inst()->PlayHomeBGM();
  Common::Inst()->GlobalMenu()->SlideInOverHub(ScreenName::Field, "Field");
  co_await ShowUnlocked().With(token());
  co_await BattleSeries::OpenResultOnArrival(token());
}
Task<> FieldSceneManager::ShowUnlocked() {
  Common::LockImageSets sets;
  for (auto& content : _fieldContentList)
    sets.Set(TargetOf(*content).contentId, _lockImageSets.emplace_back(content->CreateLockImageSet()).get());
  return Common::Inst()->OpenUnlockStagingContent(std::move(sets));
}

void FieldSceneManager::DecisionCloseContents(FieldContent& content) {
  const Target target = TargetOf(content);
  if (!ContentLock::IsOpen(target.contentId)) {
    content.SetReleaseCondition(target.contentId);
    return content.SetButtonsEvent([target] { ContentLock::Explain(target.contentId); });
  }
  const FieldContentData data = _model.ContentData(target.contentId);
  if (!data.IsOpen()) return content.SetButtonsEvent([] { Tell("開催期間外です"); });
  if (data.CanDisplayRanking())
    content.SetRankingUI(data.FavoriteUnitId, data.Name, data.TotalPower);
  else
    content.SetRankingUIPanel(FieldContent::NO_UNIT);
  content.SetBadge(FieldBadgeUtil::IsBadge(content.ContentEnum()));
  content.SetButtonsEvent([this, target] { GoTo(target).Forget(); });
}

Task<> FieldSceneManager::GoTo(Target target) {
  _touchGuard->SetActive(true);
  Finally lower([guard = _touchGuard] {
    if (guard) guard->SetActive(false);
  });
  if (target.contentId == CONTENT_ID_TOWER &&
      co_await BattleSeries::TryForeground(BattleConst::StageMode::TOWER))
    co_return;
  SoundManager::Inst()->PlayButtonSE();
  co_await ScreenFlows::Open(target.screen);
}
