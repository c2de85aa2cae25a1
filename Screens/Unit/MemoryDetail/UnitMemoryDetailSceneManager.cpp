#include "Screens/Unit/MemoryDetail/UnitMemoryDetailSceneManager.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Unit/Memory/MemoryDetailWindow.h"
#include "Screens/Unit/Memory/MemoryIconRow.h"
#include "Screens/Unit/Memory/MemorySeriesStatusView.h"
#include "Screens/Unit/MemoryDetail/SwitchViewByMemorySeriesId.h"
#include "Screens/Unit/MemoryDetail/UnitMemoryDetailSeriesIconForAnime.h"
#include "Screens/Unit/UnitNavigation.h"
#include "Scripts/Common/Icon/MemorySeriesIconL.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstMemory.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/MemoryDataModel.h"
#include "Scripts/Common/UserData/UserMemory.h"
#include "Scripts/Const/TheaterRoomConst.h"

using namespace Engine;

FIELDS_IN(UnitMemoryDetailSceneManager, BaseLoadWaitScreen, _btnBack, _btnToTheaterRoom, _objTheaterRoomLock,
          _objTheaterRoomBadge, _objNotOpen, _textSeriesName, _textOpenStillReason, _textOpenStatusReason,
          _memorySeriesIcon, _memoryIconView, _memorySeriesStatusView, _switchView, _templateAnime)
REGISTER ScreenTemplate<UnitMemoryDetailSceneManager>(ScreenName::UnitMemoryDetail);

static const MstMemorySeries* OpenSeries(int seriesId) {
  for (auto* series : MemoryDataModel().GetMstMemorySeriesListOpen())
    if (series->series_id == seriesId) return series;
  return nullptr;
}

Task<> UnitMemoryDetailSceneManager::Init(SceneParametersPtr parameters) {
  _parameters = parameters;
  SetCommonUI();
  co_await SetUI(parameters->GetValue<int>("SeriesId"));
  auto seriesIds = parameters->GetValue<std::vector<int>>("SeriesIdList");
  _switchView->SetEnable(seriesIds.size() > 1);
  _switchView->Construct(std::move(seriesIds), _seriesId,
                         {this, &UnitMemoryDetailSceneManager::SwitchSeries});
  SetPanelTitleView("メモリー詳細", HeaderColorMode::UNIT);
}
void UnitMemoryDetailSceneManager::OnLoaded() { PlayAnimeProc().Forget(); }
void UnitMemoryDetailSceneManager::SetCommonUI() {
  UnitNavigation::ClearFrame("");
  _btnBack->OnlyOnClick(this, &UnitMemoryDetailSceneManager::Back);
  _objTheaterRoomLock->SetActive(
      !ContentLock::IsOpen(AppConstData::ContentRelease::ContentID::CONTENT_ID_THEATER_ROOM));
  _btnToTheaterRoom->OnlyOnClick(this, [this] {
    return UnitNavigation::GotoTheaterRoom(
        {{"Page", int(TheaterRoomConst::EpisodePage::Memory)}, {"SeriesId", _seriesId}});
  });
}
// Theater room and book lead to each other: going back from here ends that round.
Task<> UnitMemoryDetailSceneManager::Back() {
  const int stacked = Get<ScreenInstance>()->SceneChanger->GetPeekSceneId();
  if (stacked < 0 || stacked == int(ScreenName::TheaterRoom))
    co_return co_await UnitNavigation::ReturnToUnitScreen(UnitSceneContentVariety::Memory);
  co_await ScreenFlows::GoBack(ScreenName::Unit);
}

Task<> UnitMemoryDetailSceneManager::SwitchSeries(int seriesId) {
  co_await SetUI(seriesId);
  co_await PlayAnimeProc();
}
Task<> UnitMemoryDetailSceneManager::SetUI(int seriesId) {
  auto* series = OpenSeries(seriesId);
  if (!series) co_return;
  auto reply = co_await Server::Ask("Memory", "getUnitMemoryDetailData", {{"series_id", seriesId}}, token());
  _seriesId = seriesId;
  _parameters->SetValue("SeriesId", seriesId);
  ShowSeries(*series);
  ShowBonus(*series);
  _objTheaterRoomBadge->SetActive(reply["existsAnyUnreadEpisode"].Or(false));
}
void UnitMemoryDetailSceneManager::ShowSeries(const MstMemorySeries& series) {
  _textSeriesName->text = series.name;
  _memorySeriesIcon->Init(series.series_id);
  _memorySeriesIcon->ShowComplete(false);
  _textOpenStillReason->object()->SetActive(!MemoryDataModel().HasOpenStillCount(series.series_id));
  _textOpenStillReason->text = Format(
      "シリーズ<color=#ff8228>{0}種</color>を獲得するとスチル付きエピソードが開放", series.open_still_count);
  _memoryIconView->SetMemoryIcons(series.series_id,
                                  {this, [](int memoryId) { MemoryDetailWindow::Create(memoryId); }});
}
void UnitMemoryDetailSceneManager::ShowBonus(const MstMemorySeries& series) {
  using enum StatusParamViewItem::ValueColor;
  const MemoryDataModel model;
  auto* bonus = MasterData::Inst().MASTER_MEMORY_STATUS_LIST.Find(series.status_id);
  const bool isComplete = model.IsCompleteSeries(series.series_id);
  _memorySeriesStatusView->SetStatusView(bonus ? bonus->ToSeriesStatus() : Status::Empty,
                                         isComplete ? Up : Default);
  _objNotOpen->SetActive(bonus && !isComplete);
  _textOpenStatusReason->text =
      Format("シリーズ<color=#ff8228>{0}種</color>すべてを獲得すると全員ボーナスが発動",
             int(model.GetMstMemoryMatchedSeries(series.series_id).size()));
}

Task<> UnitMemoryDetailSceneManager::PlayAnimeProc() {
  if (MemoryDataModel().ShouldPlayAnime(_seriesId)) co_await PlayAnime();
  _memorySeriesIcon->ShowComplete(_seriesId && MemoryDataModel().IsCompleteSeries(_seriesId));
}
Task<> UnitMemoryDetailSceneManager::PlayAnime() {
  TouchGuardScope guard;
  std::vector<int> seen;
  for (auto& memory : MemoryDataModel().GetUserMemoryMatchedSeries(_seriesId))
    if (memory->IsPlayedAnime()) seen.push_back(memory->memory_id);
  {
    auto overlay = CopyView(_templateAnime);
    Finally remove([overlay] {
      if (overlay) overlay->object()->Destroy();
    });
    co_await overlay->CreateIcon(_seriesId, std::move(seen));
    co_await overlay->PlayAnimeFlow();
  }
  co_await Server::Change("Memory", "updateMemoryAnimeState", {{"series_id", _seriesId}}).With(token());
}
