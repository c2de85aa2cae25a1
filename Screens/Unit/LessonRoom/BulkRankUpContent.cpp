#include "Screens/Unit/LessonRoom/BulkRankUpContent.h"

#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/Unit/UtilRankUp.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

COMPONENT(BulkRankUpContent)
FIELDS_IN(BulkRankUpContent, Component, _targetIconRoot, _materialRoot, _resultIconRoot, _imgCheckIndicator,
          _onBgObj, _btn, _iconScale)

static Ptr<ItemIcon> AddCrystal(Ptr<SceneObject> parent, int itemId, float scale) {
  auto icon = ItemIcon::Create(parent, scale);
  icon->Init(itemId, 0);
  icon->SetDescriptionEvent();
  return icon;
}

void BulkRankUpContent::Set(bool isUnitRankUp, const BulkRankUpPicker::BulkRankUpSelected& candidate,
                            std::function<void()> onClickBtn) {
  _btn->OnlyOnClick(this, [this, onClickBtn] {
    _isSelected = !_isSelected;
    UpdateFrameView();
    onClickBtn();
  });
  UpdateFrameView();
  for (int material : candidate.MaterialIds)
    AddCrystal(_materialRoot, material, _iconScale)->SetTextAmount("1/1");
  if (isUnitRankUp)
    ShowUnit(candidate.TargetId);
  else
    ShowCrystal(int(candidate.TargetId));
}
void BulkRankUpContent::ShowUnit(int64_t userUnitId) {
  auto unit = UserData::Inst().GetUserUnitById(userUnitId);
  if (!unit) return;
  for (auto [root, rank] : {std::pair(_targetIconRoot, unit->rank), {_resultIconRoot, unit->rank + 1}}) {
    auto icon = UnitListIcon::Create(root, _iconScale);
    icon->Set(unit);
    icon->SetRankStageFrame(rank);
  }
}
void BulkRankUpContent::ShowCrystal(int itemId) {
  AddCrystal(_targetIconRoot, itemId, _iconScale);
  AddCrystal(
      _resultIconRoot,
      UtilRankUp::GetRankUpItemId(UtilRankUp::ItemUnitId(itemId), UtilRankUp::ItemUnitRank(itemId) + 1),
      _iconScale);
}
void BulkRankUpContent::UpdateFrameView() {
  _imgCheckIndicator->SetActive(_isSelected);
  _onBgObj->SetActive(_isSelected);
}
