#include "Screens/Unit/UnitProfileView.h"

#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/MasterData/MstUnit.h"

using namespace Engine;

COMPONENT(UnitProfileView)
FIELDS_IN(UnitProfileView, Component, _textMainName, _textDressName, _unitListIcon, _camp, _equipType, _job,
          _role)

template <class Row>
void UnitProfileView::Trait::Show(const Picture& picture, const Row* row) const {
  root->SetActive(row != nullptr);
  icon->sprite = picture;
  icon->object()->SetActive(bool(picture));
  text->text = row ? row->name : "";
}

void UnitProfileView::Show(const MstUnit& unit, int rank, int level) {
  _unitListIcon->Set(unit.unit_id, rank, level);
  SetUnitInfo(unit);
}
void UnitProfileView::Show(const MstUnit& unit, std::shared_ptr<UserUnit> userUnit) {
  _unitListIcon->Set(std::move(userUnit));
  SetUnitInfo(unit);
}
void UnitProfileView::SetUnitInfo(const MstUnit& unit) {
  auto& sprites = *Common::Inst()->AssetCache;
  auto& master = MasterData::Inst();
  _camp.Show(sprites.Camp.GetSpriteCircle(unit.camp_id), master.MASTER_CAMP_LIST.Find(unit.camp_id));
  _equipType.Show(sprites.EquipType.GetSprite(unit.equip_type),
                  master.MASTER_UNIT_EQUIP_TYPE_DICT.Find(unit.equip_type));
  _job.Show(sprites.Job.GetSprite(unit.job), master.MASTER_UNIT_JOB_DICT.Find(unit.job));
  _role.Show(sprites.Role.GetSprite(AppConstData::Unit::Role(unit.main_role)),
             master.MASTER_UNIT_MAIN_ROLE_DICT.Find(unit.main_role));
  _textMainName->text = unit.name;
  _textDressName->text = Format("【{0}】", unit.dress_name);
}
