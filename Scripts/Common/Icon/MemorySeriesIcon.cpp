/*
 * Builds the large and the small tile of a memory series, and the overlay of pieces that lies on
 * the large one. The large tile loads a still and then, if asked for, an overlay under its secret
 * root, and turns visible only when this chain has ended well. The overlay is cloned from an
 * authored template or cut from the full still, then switched piece by piece, by ownership or by a
 * given list of ids. The small tile loads a single still and has no overlay. Build makes the nodes
 * that Init and ResetView use, so it has to run first.
 */
#include "Scripts/Common/Icon/MemorySeriesIcon.h"

#include "Engine/Ui/Make.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MstMemory.h"
#include "Scripts/Common/UserData/MemoryDataModel.h"

using namespace Engine;
using StillType = MemoryLoader::StillType;
using View = MemorySeriesSecretView::Object;

COMPONENT(MemorySeriesSecretView)
COMPONENT(MemorySeriesIconL)
COMPONENT(MemorySeriesIconS)
FIELDS_IN(MemorySeriesIconL, Component, _imgStill, _btnStill, _objRootSecretView, _objComplete)
FIELDS_IN(MemorySeriesIconS, Component, _imgStill, _objComplete)

// ---------------------------------------------------------------- the overlay
Task<Ptr<MemorySeriesSecretView>> MemorySeriesSecretView::LoadTemplate(int seriesId, View parent,
                                                                       Token token) {
  // Only the catalog decides between the two ways: a template that is listed but does not load
  // gives null, not slices.
  if (!ContentCatalog::Exists(Format(MemoryLoader::MEMORY_SERIES_SECRET_TEMPLATE_PATH, seriesId)))
    co_return co_await Slices(seriesId, parent, token);
  auto found = co_await Common::Inst()->AssetLoader->Memory.LoadSeriesSecretTemplate(seriesId, token);
  // The parent is tested after the wait, since it may go while the template loads. A null result
  // makes both Create methods return null too.
  co_return found&& parent ? found->Clone(parent)->Get<MemorySeriesSecretView>()
                           : Ptr<MemorySeriesSecretView>();
}
Task<Ptr<MemorySeriesSecretView>> MemorySeriesSecretView::Slices(int seriesId, View parent, Token token) {
  // The full still, not the grey one: an active slice covers the silhouette below it with the real
  // picture.
  auto still =
      co_await Common::Inst()->AssetLoader->Memory.LoadSeriesStill(seriesId, StillType::FullHD, token);
  auto root = Make::Node("SecretView", parent);
  root->Fill();
  auto view = root->object()->Add<MemorySeriesSecretView>();
  auto memories = MemoryDataModel().GetMstMemoryMatchedSeries(seriesId);
  for (size_t i = 0; i < memories.size(); ++i) {
    // With 4 memories each slice is .25 wide, and the third (i = 2) reaches from .5 to .75.
    float from = float(i) / float(memories.size()), width = 1 / float(memories.size());
    auto piece = Make::Node("Piece", root->object());
    piece->SetAnchors(from, 0, from + width, 1);
    auto image = piece->object()->Add<RawImage>();
    image->texture = still;
    // The same fractions as the anchors, so each slice shows just the part of the still that
    // belongs at its place.
    image->uv = {from, 0, width, 1};
    // The slices lie over the tile and must leave its taps to the button.
    image->raycastTarget = false;
    // Keeps the memory's id with its piece, because the setters look pieces up by id and not by
    // position.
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
  // A template with 3 pieces for a series of 4 memories is left alone as a whole instead of being
  // switched in part.
  if (memories.size() != _memoryImageDataList.size()) return;
  for (auto* memory : memories) {
    auto piece = std::ranges::find(_memoryImageDataList, memory->memory_id, &MemoryImageData::_memoryId);
    if (piece != _memoryImageDataList.end())
      piece->_objMemoryImage->SetActive(model.HasMemory(memory->memory_id));
  }
}
void MemorySeriesSecretView::SetMemoryView(int, const std::vector<int>& ids) {
  // All ids are checked before the first piece changes, so a single unknown id leaves the whole
  // overlay untouched. The counts may differ here: of the pieces 1, 2 and 3, the ids {2} leave
  // just the second active.
  for (int id : ids)
    if (std::ranges::find(_memoryImageDataList, id, &MemoryImageData::_memoryId) ==
        _memoryImageDataList.end())
      return;
  for (auto& piece : _memoryImageDataList)
    piece._objMemoryImage->SetActive(std::ranges::find(ids, piece._memoryId) != ids.end());
}

// ---------------------------------------------------------------- the looks
static Ptr<Image> Still(Ptr<SceneObject> root, Vector2 size, float radius) {
  auto e = root->GetOrAdd<Element>();
  e->size = e->wish = size;
  e->across = Place::CENTRE;
  root->GetOrAdd<Image>()->look = {
      .top = Palette::WHITE, .bottom = Palette::WHITE, .radius = radius, .shadow = 8, .drop = 3};
  auto still = Make::Box("Still", root, BoxStyle::Flat(Color::Clear()));
  // The inset of 6 on each side leaves a white rim: a tile of 860 x 488 holds a still of 848 x
  // 476.
  still->Get<Element>()->Fill(6, 6, 6, 6);
  // Smaller than the outer radius so that the corners run along the rim: 22 outside gives 17
  // inside.
  still->radius = radius - 5;
  still->raycastTarget = false;
  return still;
}
static Ptr<SceneObject> Complete(Ptr<SceneObject> root) {
  auto mark = Make::Box(
      "Complete", root,
      {.top = {255, 214, 90}, .bottom = {250, 150, 40}, .radius = 10, .border = 3, .line = Palette::WHITE},
      {150, 38});
  auto e = mark->Get<Element>();
  // Both anchors are one point, so the mark keeps its size of 150 x 38 and does not stretch with
  // the tile.
  e->anchorMin = e->anchorMax = {1, 0};
  e->position = {-70, 22};
  Make::Text("Text", mark->object(), "COMPLETE",
             {.size = 23,
              .weight = Weight::EXTRA,
              .color = Palette::WHITE,
              .align = Align::CENTRE,
              .lineSpacing = 1})
      ->Get<Element>()
      ->Fill();
  // Starts hidden; ShowComplete turns it on for the large tile and Init for the small one.
  mark->object()->SetActive(false);
  return mark->object();
}
void MemorySeriesIconL::Build(const std::string&) {
  _imgStill = Still(object(), {860, 488}, 22);
  _btnStill = object()->Add<Button>();
  auto root = Make::Node("RootSecretView", object());
  // The same inset as that of the still, or the pieces would not lie exactly over their parts of
  // the silhouette.
  root->Fill(6, 6, 6, 6);
  _objRootSecretView = root->object();
  _objComplete = Complete(object());
}
void MemorySeriesIconS::Build(const std::string&) {
  _imgStill = Still(object(), {300, 172}, 16);
  _objComplete = Complete(object());
}

// ---------------------------------------------------------------- MemorySeriesIconL
void MemorySeriesIconL::ResetView() {
  // Cancels the load of the former series first, then removes what it has left behind.
  _latest.Cancel();
  if (_objSecretView) _objSecretView->Destroy();
  // Cleared so that the next reset does not destroy the same overlay again.
  _objSecretView = nullptr;
  // The tile stays hidden until Show has a result, so the picture of the former series is not seen
  // under the new one.
  object()->SetActive(false);
  ShowComplete(false);
}
Task<> MemorySeriesIconL::Show(int seriesId, int stillType, Load overlay) {
  // Both loads below get this token, so the one Cancel in ResetView reaches whichever is under
  // way.
  auto token = _latest.Renew(this->token());
  bool isShown = false;
  try {
    _imgStill->sprite =
        co_await Common::Inst()->AssetLoader->Memory.LoadSeriesStill(seriesId, StillType(stillType), token);
    isShown = bool(_imgStill->sprite);
    if (overlay) {
      _objSecretView = co_await overlay(token);
      // With an overlay its result replaces that of the still: if it is missing the tile hides,
      // though the silhouette has loaded.
      isShown = bool(_objSecretView);
    }
  } catch (const std::exception&) {
    // A load that throws hides the tile. The exception ends here, as Init forgets the task and
    // nobody would receive it.
    isShown = false;
  }
  object()->SetActive(isShown);
}
void MemorySeriesIconL::Init(int seriesId) {
  ResetView();
  (MemoryDataModel().HasOpenStillCount(seriesId) ? ShowStillView(seriesId) : ShowSecretView(seriesId))
      .Forget();
}
Task<> MemorySeriesIconL::ShowStillView(int seriesId) { return Show(seriesId, int(StillType::FullHD), {}); }
Task<> MemorySeriesIconL::ShowSecretView(int seriesId) {
  Load overlay;
  // Without a single owned memory the overlay stays empty, and Show brings up the bare silhouette.
  if (!MemoryDataModel().GetUserMemoryMatchedSeries(seriesId).empty())
    overlay = [=, root = _objRootSecretView](Token token) {
      return MemorySeriesSecretView::CreateSeriesView(seriesId, root, token);
    };
  return Show(seriesId, int(StillType::GrayThumbnail), std::move(overlay));
}
// Takes the grey still even for a series that is open by now, since the list stands for an earlier
// state. The task is returned, so a caller can wait until the tile is ready before it goes on. An
// empty list gives the bare silhouette.
Task<> MemorySeriesIconL::InitByMemoryIdList(int seriesId, std::vector<int> ids) {
  ResetView();
  Load overlay;
  if (!ids.empty())
    overlay = [=, root = _objRootSecretView](Token token) {
      return MemorySeriesSecretView::CreateMemoryView(seriesId, ids, root, token);
    };
  return Show(seriesId, int(StillType::GrayThumbnail), std::move(overlay));
}

// ---------------------------------------------------------------- MemorySeriesIconS
void MemorySeriesIconS::ResetView() {
  ImageAttach::Clear(_imgStill, ImageAttach::Hide::OBJECT);
  _objComplete->SetActive(false);
}
void MemorySeriesIconS::Init(int seriesId) {
  ResetView();
  MemoryDataModel model;
  bool isRevealed = model.HasOpenStillCount(seriesId);
  // Set before the load and apart from it. Owning the complete series is not enough, the still
  // must be open too.
  _objComplete->SetActive(isRevealed && model.IsCompleteSeries(seriesId));
  ImageAttach::Show(_imgStill, ImageAttach::Hide::OBJECT, [=](Token latest) {
    // Uses the state read above, so the mark and the choice of still agree even if the data
    // changes later.
    return Common::Inst()->AssetLoader->Memory.LoadSeriesStill(
        seriesId, isRevealed ? StillType::Thumbnail : StillType::GrayThumbnail, latest);
  }).Forget();
}
