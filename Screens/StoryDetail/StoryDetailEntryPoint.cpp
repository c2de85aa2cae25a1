#include "Screens/StoryDetail/StoryDetailEntryPoint.h"

#include "Screens/StoryDetail/ChapterDetailView.h"
#include "Screens/StoryDetail/ChapterSelectButton.h"
#include "Screens/Unit/UnitNavigation.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstArea.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/UserData/UserAreaStage.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Utils/ScrollRectExtensions.h"

using namespace Engine;

FIELDS_IN(StoryDetailEntryPoint, BaseLoadWaitScreen, _chapterDetailView, _chapterButtonOrigin,
          _chapterButtonScroll, _backButton)

REGISTER ScreenTemplate<StoryDetailEntryPoint>(ScreenName::StoryDetail);

Task<> StoryDetailEntryPoint::Init(SceneParametersPtr) {
  _backButton->OnlyOnClick(this, [] { return ScreenFlows::GoBack(ScreenName::TheaterRoom); });
  const auto reply = co_await Server::Ask("TheaterRoom", "getAllMstAreaStageData", {}, token());
  _chapterDetailView->SetAllMstAreaStageList(reply["MstAreaStage"].As<Table<MstAreaStage>>());
  if (auto* area = MasterData::Inst().MASTER_AREA_LIST.Find(UserData::Inst().USER_AREA_STAGE->area_id)) {
    GenerateChapterButtons(area->area_id);
    co_await SetUI(*area);
  }
  UnitNavigation::ClearFrame("");
  SetPanelTitleView("ストーリー詳細", HeaderColorMode::TERRITORY);
}
void StoryDetailEntryPoint::GenerateChapterButtons(int defaultAreaId) {
  for (auto& area : MasterData::Inst().MASTER_AREA_LIST) {
    auto button = _chapterSelectButtons.emplace_back(CopyView(_chapterButtonOrigin));
    button->Init(area, UserData::Inst().USER_AREA_STAGE->IsAreaClear(area.area_id));
    button->Button()->OnlyOnClick(this, [this, area] { return SetUI(area); });
  }
  _chapterButtonScroll->content->LayOut();
  for (auto& button : _chapterSelectButtons)
    if (button->AreaId() == defaultAreaId)
      ScrollRectExtensions::ScrollItemToCenterX(_chapterButtonScroll, button->Get<Element>());
}
Task<> StoryDetailEntryPoint::SetUI(MstArea area) {
  for (auto& button : _chapterSelectButtons) button->SetUI(button->AreaId() == area.area_id);
  auto left = _chapterDetailView->ShowLeftSide(area);
  co_await _chapterDetailView->ShowRightSideWithoutAnimation(area);
  co_await left;
}
