/*
 * Shows the large tile through a chain of up to two loads: the still, then an overlay of pieces
 * over it. Init and InitByMemoryIdList reset the tile and choose the still and the overlay; Show
 * runs the chain and alone makes the tile visible again. ShowStillView and ShowSecretView do not
 * reset, so an overlay from before stays unless ResetView is called first.
 */
#include "Scripts/Common/Icon/MemorySeriesIconL.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/MemorySeriesSecretView.h"
#include "Scripts/Common/UserData/MemoryDataModel.h"

using namespace Engine;

using StillType = MemoryLoader::StillType;

COMPONENT(MemorySeriesIconL)
FIELDS_IN(MemorySeriesIconL, Component, _imgStill, _btnStill, _objRootSecretView, _objComplete)

void MemorySeriesIconL::ResetView() {
  // Before the overlay is destroyed, so that the former load is called off first.
  _latest.Cancel();
  if (_objSecretView) _objSecretView->Destroy();
  _objSecretView = nullptr;
  object()->SetActive(false);
  ShowComplete(false);
}

Task<> MemorySeriesIconL::Show(int seriesId, StillType type, Load overlay) {
  // Shared by both loads, so a cancel stops the chain at either step.
  auto token = _latest.Renew(this->token());
  bool isShown = false;
  try {
    _imgStill->sprite = co_await Common::Inst()->AssetLoader->Memory.LoadSeriesStill(seriesId, type, token);
    isShown = bool(_imgStill->sprite);
    if (overlay) {
      _objSecretView = co_await overlay(token);
      // Once an overlay is asked for, it alone decides whether the tile shows.
      isShown = bool(_objSecretView);
    }
  } catch (const std::exception&) {
    // Any failed load ends in a hidden tile, not in an exception for the caller.
    isShown = false;
  }
  object()->SetActive(isShown);
}

void MemorySeriesIconL::Init(int seriesId) {
  ResetView();
  (MemoryDataModel().HasOpenStillCount(seriesId) ? ShowStillView(seriesId) : ShowSecretView(seriesId))
      .Forget();
}

Task<> MemorySeriesIconL::ShowStillView(int seriesId) { return Show(seriesId, StillType::FullHD, {}); }

Task<> MemorySeriesIconL::ShowSecretView(int seriesId) {
  Load overlay;
  if (!MemoryDataModel().GetUserMemoryMatchedSeries(seriesId).empty())
    overlay = [=, root = _objRootSecretView](Token token) {
      return MemorySeriesSecretView::CreateSeriesView(seriesId, root, token);
    };
  return Show(seriesId, StillType::GrayThumbnail, std::move(overlay));
}

Task<> MemorySeriesIconL::InitByMemoryIdList(int seriesId, std::vector<int> ids) {
  ResetView();
  Load overlay;
  if (!ids.empty())
    overlay = [=, root = _objRootSecretView](Token token) {
      return MemorySeriesSecretView::CreateMemoryView(seriesId, ids, root, token);
    };
  return Show(seriesId, StillType::GrayThumbnail, std::move(overlay));
}
