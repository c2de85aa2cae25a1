#include "Screens/Unit/Status/UnitStatusDetailPageView.h"

#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UserData/StatusView.h"

using namespace Engine;
namespace Id = AppConstData::Unit::StatusId;

COMPONENT(UnitStatusDetailPageView)
FIELDS_IN(UnitStatusDetailPageView, Component, _textTitle, _contentTemplate, _hpStatusViewContents,
          _atkStatusViewContents, _defStatusViewContents, _rootOtherStatusView)

void UnitStatusDetailPageView::ShowView(const StatusView& status, TextMode mode) {
  auto& descriptions = MasterData::Inst().UnitStatusDescriptionDict;
  auto values = status.GetStatusMapsByMultiStatusType(AppConstData::Unit::MULTI_STATUS_TYPE_ALL, true);
  auto showFixed = [&](const Rows& rows, std::array<int, 3> ids) {
    for (size_t i = 0; i < ids.size(); ++i) {
      auto* description = descriptions.Find(ids[i]);
      auto* value = values.Find(ids[i]);
      if (description && value) rows.at(i)->Set(*description, *value, mode);
      values.Remove(ids[i]);
    }
  };
  showFixed(_hpStatusViewContents, {Id::hp, Id::base_hp_rate, Id::hp_rate});
  showFixed(_atkStatusViewContents, {Id::atk, Id::base_atk_rate, Id::atk_rate});
  showFixed(_defStatusViewContents, {Id::def, Id::base_def_rate, Id::def_rate});

  values.Remove(Id::sp_heal);
  HideOtherStatusView();
  for (auto& description : descriptions)
    if (auto* value = values.Find(description.id))
      _otherRows.Next(_contentTemplate, _rootOtherStatusView)->Set(description, *value, mode);
}
