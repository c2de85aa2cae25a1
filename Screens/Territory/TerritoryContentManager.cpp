#include "Screens/Territory/TerritoryContentManager.h"

#include "Screens/Assistant/AssistantWindow.h"
#include "Screens/Global/GlobalFooter.h"
#include "Screens/Guild/Window/GuildSearchWindow.h"
#include "Screens/LevelSync/LevelSyncAPI.h"
#include "Screens/Territory/TerritoryAPIModel.h"
#include "Screens/Territory/TerritoryBadgeUtil.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/SimpleUiSkeletonView.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;
using enum TerritoryContentEnum;

COMPONENT(TerritoryContentManager)
FIELDS_IN(TerritoryContentManager, Component, _territoryContents)

void TerritoryContentManager::Initialize(Ptr<TerritoryAPIModel> model, int tutorialContentID) {
  _model = model;
  _tutorialContentID = tutorialContentID;
  ActivateContent();
  if (tutorialContentID == 0) SetSDChara();
  ShowUnlocked();
}
void TerritoryContentManager::ShowUnlocked() {
  Common::LockImageSets sets;
  for (auto& content : _territoryContents)
    sets.Set(content->ContentId(), _lockImageSets.emplace_back(content->CreateLockImageSet()).get());
  Common::Inst()->OpenUnlockStagingContent(std::move(sets)).Forget();
}
void TerritoryContentManager::ActivateContent() {
  Common::Inst()->GlobalFooter()->UpdateTerritoryBadge();  // refreshes the lesson room's flags, too
  for (auto& content : _territoryContents) DecisionCloseContents(*content);
}
void TerritoryContentManager::DecisionCloseContents(TerritoryContent& content) {
  const int contentId = content.ContentId();
  const bool isOpen = ContentLock::IsOpen(contentId);
  content.SetCloseUI(!isOpen);
  content.SetBadge(isOpen && IsBadge(content.ContentEnum()));
  content.SetReleaseCondition(contentId);  // its lock may still be on show
  content.SetButtonsEvent([this, &content, contentId] {
    if (ContentLock::Admit(contentId)) GoToScene(content);
  });
}
bool TerritoryContentManager::IsBadge(TerritoryContentEnum contentEnum) const {
  constexpr int DORM = AppConstData::ContentRelease::ContentID::CONTENT_ID_HOTEL_TOP;
  switch (contentEnum) {
    case MARKET:
      return TerritoryBadgeUtil::ShouldMarketBadge();
    case UNIT_RANK_UP:
      return TerritoryBadgeUtil::ShouldUnitRankUpBadge();
    case LEVEL_SYNC:
      return LevelSyncAPI::IsDisplayBadge();
    case GUILD:
      return TerritoryBadgeUtil::ShouldGuildBadge();
    case THEATER_ROOM:
      return TerritoryBadgeUtil::ShouldTheaterRoomOrTrustBadge();
    case ASSISTANT:
      return TerritoryBadgeUtil::ShouldAssistantBadge();
    case HOTEL:
      return ContentLock::IsOpen(DORM) && _model->GetBadgeState(DORM) == 1;
  }
  return false;
}

void TerritoryContentManager::GoToScene(TerritoryContent& content) {
  SoundManager::Inst()->PlayButtonSE();
  if (content.ContentEnum() == GUILD && !UserData::Inst().USER_STATUS->IsInGuild()) {
    ShowWindow<GuildSearchWindow>(false);
  } else if (content.ContentEnum() == ASSISTANT) {
    content.SetBadge(false);
    TerritoryBadgeUtil::UpdateAssistantBadge();
    ShowWindow<AssistantWindow>(std::exchange(_tutorialContentID, 0) == content.ContentId());
  } else {
    ScreenFlows::Open(content.GetScreenName()).Forget();
  }
}

// One of the player's idols practises her steps before the lesson room, or waits before the group's house.
void TerritoryContentManager::SetSDChara() {
  auto& owned = UserData::Inst().USER_UNIT_LIST;
  if (owned.empty()) return;
  const int unitId = owned[Random::Shared().Range(0, int(owned.size()))]->unit_id;
  const bool isPractising = Random::Shared().Range(0, 2) == 0;
  _territoryContents[size_t(isPractising ? UNIT_RANK_UP : GUILD)]
      ->SetSkeletonView(unitId, isPractising ? SimpleUiSkeletonView::SD_MOTION_STEP_S
                                             : SimpleUiSkeletonView::SD_MOTION_WAIT)
      .Forget();
}
