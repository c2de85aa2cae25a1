#include "Screens/PartyEdit/PartySelectedUnitParts.h"

#include "Screens/PartyEdit/ButtonSelectFollow.h"
#include "Screens/PartyEdit/PartyTeams.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;

FIELDS_IN(PartySelectedUnitParts, Component, _imageBG, _imageRank, _imageCamp, _imageUnit, _rootUnit,
          _objPlus, _textLevel, _textName, _buttonSelectFollow, _teamColorBlue, _teamColorRed)

static constexpr int HIGHEST_FRAMED_RANK = 11;

// ---------------------------------------------------------------- who stands there
void PartySelectedUnitParts::Init(View view) {
  const View before = std::exchange(_view, std::move(view));
  ShowUnit(before.unitID);
  if (before.index == 0 || before.rank != _view.rank) ShowPlate();
}
void PartySelectedUnitParts::ShowUnit(int shownUnitId) {
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(_view.unitID);
  _rootUnit->SetActive(unit != nullptr);
  _imageCamp->object()->SetActive(unit != nullptr);
  _objPlus->SetActive(!unit && _view.isPlayer);
  if (!unit) return;
  _textName->text = unit->name;
  _textLevel->text = Format("Lv.{0}", _view.level);
  (_view.isPlayer ? _teamColorBlue : _teamColorRed).Apply(_textLevel);
  _imageCamp->sprite = Common::Inst()->AssetCache->Camp.GetSpriteCircle(unit->camp_id);
  if (shownUnitId != _view.unitID)
    Common::Inst()->AssetLoader->UnitIllust.AttachCard(_imageUnit, _view.unitID);
}
void PartySelectedUnitParts::ShowPlate() {
  const std::string sheet = BASE_SPRITE_PATH;
  const int frame = (std::min(_view.rank, HIGHEST_FRAMED_RANK) + 1) / 2;  // one for every two ranks
  ImageAttach::Load(_imageBG, ImageAttach::Hide::NONE,
                    sheet + (_view.isPlayer ? BG_PLAYER_PATH : BG_ENEMY_PATH));
  ImageAttach::Load(_imageRank, ImageAttach::Hide::NONE, sheet + Format(BG_RANK_PATH, frame));
}

// ---------------------------------------------------------------- gestures
void PartySelectedUnitParts::OnClick(const Pointer&) {
  using AppConstData::Tutorial::Progress;
  if (!IsMovable() || UserData::Inst().TutorialProgress() == int(Progress::DemoBattle)) return;
  if (auto onCancel = _view.onCancel) onCancel();
}
void PartySelectedUnitParts::OnBeginDrag(const Pointer&) {
  if (!IsMovable()) return;
  _isDragging = true;
  object()->parent()->SetAsLastSibling();  // above the others
}
void PartySelectedUnitParts::OnDrag(const Pointer& p) {
  if (!_isDragging) return;
  const float least = float(1 - _view.index) * SpanImage;
  const float most = float(PartyTeams::PARTY_UNIT_MAX - _view.index) * SpanImage;
  Get<Element>()->position.x = std::clamp(p.position.x - p.pressed.x, least, most);
  if (_view.onDrag) _view.onDrag(ConvertXToIndex());
}
void PartySelectedUnitParts::OnEndDrag(const Pointer&) {
  if (!_isDragging) return;
  const int target = ConvertXToIndex();
  Rest();
  if (auto tell = target ? _view.onChangeTo : _view.onDrag) tell(target);
}
void PartySelectedUnitParts::Rest() {
  _isDragging = false;
  if (auto place = Get<Element>()) place->position = {};
}
int PartySelectedUnitParts::ConvertXToIndex() const {
  return ConvertXToIndex(Get<Element>()->position.x, _view.index);
}
int PartySelectedUnitParts::ConvertXToIndex(float x, int index) {
  const int moved = int(x + (x > 0 ? SpanImage / 2 : -SpanImage / 2)) / int(SpanImage);
  const int target = index + moved;
  return moved && target >= 1 && target <= PartyTeams::PARTY_UNIT_MAX ? target : 0;
}
