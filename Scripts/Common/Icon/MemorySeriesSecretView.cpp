/*
 * Lays the revealed pieces of a still over its silhouette. Both Create methods get a view from
 * LoadTemplate, which clones an authored template or falls back on Slices, then switch the pieces
 * and return the view's object, or null if there is no view. The list of ids and pieces links the
 * two steps: Slices fills it itself, while a template has to bring its own.
 */
#include "Scripts/Common/Icon/MemorySeriesSecretView.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MstMemory.h"
#include "Scripts/Common/UserData/MemoryDataModel.h"

using namespace Engine;

using StillType = MemoryLoader::StillType;

using View = MemorySeriesSecretView::Object;

COMPONENT(MemorySeriesSecretView)

Task<Ptr<MemorySeriesSecretView>> MemorySeriesSecretView::LoadTemplate(int seriesId, View parent,
                                                                       Token token) {
  // The test is on the catalog, so slices serve only a series that has no template listed.
  if (!ContentCatalog::Exists(Format(MemoryLoader::MEMORY_SERIES_SECRET_TEMPLATE_PATH, seriesId)))
    co_return co_await Slices(seriesId, parent, token);
  auto found = co_await Common::Inst()->AssetLoader->Memory.LoadSeriesSecretTemplate(seriesId, token);
  // Checked after the wait, as the parent may be gone once the template is there.
  co_return found&& parent ? found->Clone(parent)->Get<MemorySeriesSecretView>()
                           : Ptr<MemorySeriesSecretView>();
}

Task<Ptr<MemorySeriesSecretView>> MemorySeriesSecretView::Slices(int seriesId, View parent, Token token) {
  auto still =
      co_await Common::Inst()->AssetLoader->Memory.LoadSeriesStill(seriesId, StillType::FullHD, token);
  auto root = SceneObject::Create("SecretView", parent)->Add<Element>();
  root->Fill();
  auto view = root->object()->Add<MemorySeriesSecretView>();
  auto memories = MemoryDataModel().GetMstMemoryMatchedSeries(seriesId);
  for (size_t i = 0; i < memories.size(); ++i) {
    // For 5 memories the width is .2, and the second slice (i = 1) runs from .2 to .4.
    float from = float(i) / float(memories.size()), width = 1 / float(memories.size());
    auto piece = SceneObject::Create("Piece", root->object())->Add<Element>();
    piece->SetAnchors(from, 0, from + width, 1);
    auto image = piece->object()->Add<RawImage>();
    image->texture = still;
    // Picture part and anchors must use the same fractions, else the slice would be shifted or
    // squeezed against the silhouette.
    image->uv = {from, 0, width, 1};
    // Keeps the overlay from taking the taps meant for the tile.
    image->raycastTarget = false;
    view->_memoryImageDataList.push_back({memories[i]->memory_id, piece->object()});
  }
  co_return view;
}

Task<View> MemorySeriesSecretView::CreateSeriesView(int seriesId, View parent, Token token) {
  auto view = co_await LoadTemplate(seriesId, parent, token);
  if (!view) co_return nullptr;
  view->SetSeriesView(seriesId);
  co_return view->object();
}

Task<View> MemorySeriesSecretView::CreateMemoryView(int seriesId, std::vector<int> ids, View parent,
                                                    Token token) {
  auto view = co_await LoadTemplate(seriesId, parent, token);
  if (!view) co_return nullptr;
  view->SetMemoryView(seriesId, ids);
  co_return view->object();
}

// An overlay that does not fit its series stays as it was authored.
void MemorySeriesSecretView::SetSeriesView(int seriesId) {
  MemoryDataModel model;
  auto memories = model.GetMstMemoryMatchedSeries(seriesId);
  // Different counts mean that the template was made for another set of memories, so no piece is
  // switched at all.
  if (memories.size() != _memoryImageDataList.size()) return;
  for (auto* memory : memories) {
    auto piece = std::ranges::find(_memoryImageDataList, memory->memory_id, &MemoryImageData::_memoryId);
    if (piece != _memoryImageDataList.end())
      piece->_objMemoryImage->SetActive(model.HasMemory(memory->memory_id));
  }
}

void MemorySeriesSecretView::SetMemoryView(int, const std::vector<int>& ids) {
  // A first pass that only checks: if any id has no piece, the overlay keeps its state. An empty
  // list passes and switches every piece off.
  for (int id : ids)
    if (std::ranges::find(_memoryImageDataList, id, &MemoryImageData::_memoryId) ==
        _memoryImageDataList.end())
      return;
  for (auto& piece : _memoryImageDataList)
    piece._objMemoryImage->SetActive(std::ranges::find(ids, piece._memoryId) != ids.end());
}
