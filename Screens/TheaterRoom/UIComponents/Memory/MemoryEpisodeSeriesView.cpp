#include "Screens/TheaterRoom/UIComponents/Memory/MemoryEpisodeSeriesView.h"

#include "Screens/TheaterRoom/Model/EpisodeCategories.h"
#include "Screens/TheaterRoom/UIComponents/Memory/MemorySeriesStillGallery.h"
#include "Screens/Unit/Memory/MemoryDetailWindow.h"
#include "Screens/Unit/Memory/MemoryIconRow.h"
#include "Scripts/Common/Icon/MemorySeriesIconL.h"
#include "Scripts/Common/UserData/MemoryDataModel.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

FIELDS_IN(MemoryEpisodeSeriesView, Component, _textTitle, _textOpenStill, _memorySeriesIcon, _memoryIcons,
          _btnDisplayStill, _objZoomGray, _stillGallery)

void MemoryEpisodeSeriesView::Set(int seriesId) {
  auto* series = FindOpenMemorySeries(seriesId);
  const int openStillCount = series ? series->open_still_count : 0;
  _textTitle->text = series ? series->name : "";
  _textOpenStill->text = Format(
      "シリーズ内のメモリーを<color=#ff8228>{0}種</"
      "color>集めると\nスチルの全画面表示とエピソードが開放されます",
      openStillCount);
  _memorySeriesIcon->Init(seriesId);
  _memorySeriesIcon->ShowComplete(MemoryDataModel().IsCompleteSeries(seriesId));
  _memoryIcons->SetMemoryIcons(seriesId, {this, [](int memoryId) { MemoryDetailWindow::Create(memoryId); }});
  _stillGallery->Hide();
  SetZoomButton(seriesId, openStillCount);
}
void MemoryEpisodeSeriesView::SetZoomButton(int seriesId, int openStillCount) {
  const bool isOpen = MemoryDataModel().HasOpenStillCount(seriesId);
  auto zoom = [=, this] {
    if (isOpen)
      _stillGallery->SetStill(seriesId).Forget();
    else
      Tell(Format("シリーズ内のメモリーを{0}種集めると\nスチルの全画面表示とエピソードが開放されます",
                  openStillCount));
  };
  _btnDisplayStill->OnlyOnClick(this, zoom);
  _memorySeriesIcon->Btn()->OnlyOnClick(this, zoom);
  _objZoomGray->SetActive(!isOpen);
}
