#include "Screens/PartyEdit/PartySelectedUnitParts.h"

#include "Engine/Ui/Make.h"
#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UI/SimpleUiSkeletonView.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;

FIELDS_IN(PartySelectedUnitParts, Component, _isPlayer, _imageBG, _imageRank, _imageCamp, _empty, _badge,
          _textLevel, _textName, _figure)

// ---------------------------------------------------------------- the look
namespace {
// By every second rank, as the frames of the lists are.
constexpr Color RANK_COLORS[]{{214, 208, 224}, {176, 186, 204}, {110, 200, 130}, {86, 160, 250},
                              {176, 110, 245}, {255, 190, 60},  {255, 84, 150}};
constexpr Color CAMP_COLORS[]{{200, 190, 220}, {255, 110, 165}, {88, 160, 255}, {70, 205, 140},
                              {255, 170, 60},  {170, 120, 250}, {250, 90, 90},  {150, 205, 70}};
constexpr float WIDTH = 176, HEIGHT = 352;

template <class T>
Ptr<T> Unseen(Ptr<T> part) {  // by the finger
  part->raycastTarget = false;
  return part;
}
}  // namespace

Ptr<PartySelectedUnitParts> PartySelectedUnitParts::Build(Ptr<SceneObject> parent, int index, bool isPlayer) {
  auto holder = Make::Node((isPlayer ? "Player" : "Enemy") + std::to_string(index), parent, {WIDTH, HEIGHT});
  auto plate = Make::Box("Plate", holder->object(), {}, {WIDTH, HEIGHT});
  auto parts = plate->object()->Add<PartySelectedUnitParts>();
  parts->_isPlayer = isPlayer;
  parts->_imageBG = plate;

  auto empty = Make::Node("Empty", plate->object());
  empty->Fill();
  parts->_empty = empty->object();
  if (isPlayer) {
    auto plus = Unseen(Make::Icon("Plus", empty->object(), "add", 84, {255, 255, 255, 170}));
    plus->align = Align::CENTRE;
    plus->element()->Fill();
  }
  auto figure = Make::Node("Figure", plate->object(), {WIDTH, 300});
  figure->position = {0, 12};
  figure->object()->Add<CanvasGroup>()->blocksTouches = false;  // it stands out over its plate
  parts->_figure = figure->object()->Add<SimpleUiSkeletonView>();
  parts->_imageRank = Unseen(Make::Box("Rank", plate->object(), {}));
  parts->_imageRank->element()->Fill();

  auto foot = Make::Node("Foot", plate->object());
  parts->_badge = foot->object();
  foot->SetAnchors(0, 0, 1, 0);
  foot->SetOffsets({8, 8}, {-8, 68});
  auto shade = Unseen(
      Make::Box("Shade", foot->object(),
                isPlayer ? BoxStyle::Flat({52, 28, 96, 205}, 14) : BoxStyle::Flat({88, 20, 60, 215}, 14)));
  shade->element()->Fill();
  parts->_textName = Unseen(
      Make::Text("Name", foot->object(), "",
                 {.size = 21, .weight = Weight::BOLD, .color = Palette::WHITE, .align = Align::CENTRE}));
  parts->_textName->element()->Fill(6, 28, 6, 2);
  parts->_textLevel = Unseen(Make::Text("Level", foot->object(), "",
                                        {.size = 24,
                                         .weight = Weight::EXTRA,
                                         .color = isPlayer ? Color{170, 240, 255} : Color{255, 196, 214},
                                         .align = Align::CENTRE}));
  parts->_textLevel->element()->Fill(6, 2, 6, 28);
  parts->_imageCamp = Unseen(Make::Box("Camp", plate->object(), BoxStyle::Flat({}), {50, 50}));
  parts->_imageCamp->element()->SetAnchors(0, 1, 0, 1);
  parts->_imageCamp->element()->position = {28, -28};
  return parts;
}

// ---------------------------------------------------------------- who stands there
void PartySelectedUnitParts::Init(View view) {
  _view = std::move(view);
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(_view.unitID);
  if (!unit) _view.unitID = 0;
  _empty->SetActive(!unit);
  for (auto& part : {_imageRank->object(), _imageCamp->object(), _badge}) part->SetActive(unit != nullptr);
  ShowFigure();
  if (!unit) {
    _imageBG->look = {.top = {255, 255, 255, 16},
                      .bottom = {255, 255, 255, uint8_t(_isPlayer ? 60 : 24)},
                      .radius = 24,
                      .border = 3,
                      .line = {255, 255, 255, uint8_t(_isPlayer ? 150 : 40)}};
    return;
  }
  const Color camp = CAMP_COLORS[std::clamp(unit->camp_id, 0, 7)];
  _imageBG->look = _isPlayer
                       ? BoxStyle{.top = camp.Alpha(.25f), .bottom = camp.Alpha(.85f), .radius = 24}
                       : BoxStyle{.top = {255, 120, 160, 50}, .bottom = {150, 24, 84, 235}, .radius = 24};
  const Color rank = RANK_COLORS[size_t(std::ceil(float(std::clamp(_view.rank, 0, 11)) * .5f))];
  _imageRank->look = {.top = {0, 0, 0, 0}, .bottom = {0, 0, 0, 0}, .radius = 24, .border = 5, .line = rank};
  _textName->text = unit->name;
  _textLevel->text = Format("Lv.{0}", _view.level);
  _imageCamp->sprite = Common::Inst()->AssetCache->Camp.GetSpriteCircle(unit->camp_id);
  _imageCamp->object()->SetActive(bool(_imageCamp->sprite));
}
static Task<> Dance(Ptr<SimpleUiSkeletonView> figure, int unitId, bool isPlayer) {
  co_await figure->Show(
      unitId, isPlayer ? SimpleUiSkeletonView::SD_MOTION_STEP_S : SimpleUiSkeletonView::SD_MOTION_WAIT);
  figure->SetFlip(isPlayer);  // the teams face each other
}
void PartySelectedUnitParts::ShowFigure() {
  if (!_view.unitID) return _figure->DestroyCacheSkeletonObj();
  if (_figure->UnitId() == _view.unitID) return;
  _figure->Construct({0, -16, 0}, 2.05f);
  Dance(_figure, _view.unitID, _isPlayer).Forget();
}

// ---------------------------------------------------------------- gestures
void PartySelectedUnitParts::OnClick(const Pointer&) {
  using AppConstData::Tutorial::Progress;
  if (_view.unitID && _view.onCancel && UserData::Inst().TutorialProgress() != int(Progress::DemoBattle))
    _view.onCancel();
}
void PartySelectedUnitParts::OnBeginDrag(const Pointer&) {
  if (!IsMovable()) return;
  _isDragging = true;
  object()->parent()->SetAsLastSibling();  // above the others
}
void PartySelectedUnitParts::OnDrag(const Pointer& p) {
  if (!_isDragging) return;
  const float least = float(1 - _view.index) * SpanImage, most = float(5 - _view.index) * SpanImage;
  Get<Element>()->position = {std::clamp(p.position.x - p.pressed.x, least, most), 12};
  if (_view.onDrag) _view.onDrag(ConvertXToIndex());
}
void PartySelectedUnitParts::OnEndDrag(const Pointer&) {
  if (!_isDragging) return;
  const int target = ConvertXToIndex();
  auto onChangeTo = _view.onChangeTo;
  OnDisable();
  if (target && onChangeTo) return onChangeTo(target);
  if (_view.onDrag) _view.onDrag(0);
}
void PartySelectedUnitParts::OnDisable() {
  _isDragging = false;
  if (auto place = Get<Element>()) place->position = {};
}
int PartySelectedUnitParts::ConvertXToIndex() const {
  return ConvertXToIndex(Get<Element>()->position.x, _view.index);
}
int PartySelectedUnitParts::ConvertXToIndex(float x, int index) {
  const int moved = int(x + (x > 0 ? SpanImage / 2 : -SpanImage / 2)) / int(SpanImage);
  const int target = index + moved;
  return moved && target >= 1 && target <= 5 ? target : 0;
}
