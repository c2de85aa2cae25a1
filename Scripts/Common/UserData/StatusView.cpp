#include "Scripts/Common/UserData/StatusView.h"

#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/UserData/Status.h"

namespace {
struct Pair {
  float StatusView::* view;
  int Status::* status;
};
#define SAME(field) {&StatusView::field, &Status::field}
constexpr Pair FLOATS[] = {SAME(agi),
                           SAME(critical_rate),
                           SAME(hit_rate),
                           SAME(avoidance_rate),
                           SAME(physical_resistance),
                           SAME(magical_resistance),
                           SAME(critical_damage),
                           SAME(sp_heal),
                           SAME(drain),
                           SAME(critical_resist),
                           SAME(insight),
                           SAME(tenacity),
                           SAME(heal),
                           SAME(hp_rate),
                           SAME(atk_rate),
                           SAME(def_rate),
                           SAME(base_hp_rate),
                           SAME(base_atk_rate),
                           SAME(base_def_rate),
                           SAME(equip_hp_rate),
                           SAME(equip_atk_rate),
                           SAME(equip_def_rate)};
#undef SAME
}  // namespace

StatusView StatusView::ConvertStatusView(const Status& status) {
  StatusView view;
  view.hp = double(status.hp);
  view.atk = double(status.atk);
  view.def = double(status.def);
  for (auto& field : FLOATS) view.*field.view = float(status.*field.status);
  return view;
}

double StatusView::BindStatusValueFromId(const StatusView& view, int statusId) {
  namespace Id = AppConstData::Unit::StatusId;
  if (statusId == Id::hp) return view.hp;
  if (statusId == Id::atk) return view.atk;
  if (statusId == Id::def) return view.def;
  for (auto& field : FLOATS) {  // the field that the same id names in a block of whole numbers
    Status marked;
    marked.*field.status = 1;
    if (Status::BindStatusValueFromId(marked, statusId)) return view.*field.view;
  }
  return 0;
}

Engine::Map<int, double> StatusView::GetStatusMapsByMultiStatusType(int type, bool contains0) const {
  Engine::Map<int, double> map;
  for (auto& [id, zero] : Status::Empty.GetStatusMapsByMultiStatusType(type, true)) {
    namespace Id = AppConstData::Unit::StatusId;
    double value = id == Id::hp_rate    ? equip_hp_rate
                   : id == Id::atk_rate ? equip_atk_rate
                   : id == Id::def_rate ? equip_def_rate
                                        : BindStatusValueFromId(*this, id);
    if (value != 0 || contains0) map.Add(id, value);
  }
  return map;
}

StatusView operator+(StatusView a, const StatusView& b) {
  a.hp += b.hp;
  a.atk += b.atk;
  a.def += b.def;
  for (auto& field : FLOATS) a.*field.view += b.*field.view;
  return a;
}
StatusView operator-(StatusView a, const StatusView& b) {
  a.hp -= b.hp;
  a.atk -= b.atk;
  a.def -= b.def;
  for (auto& field : FLOATS) a.*field.view -= b.*field.view;
  return a;
}
StatusView operator*(StatusView a, float rate) {
  for (auto field : {&StatusView::hp, &StatusView::atk, &StatusView::def})
    a.*field = double(Engine::TowardZero<int64_t>(a.*field * double(rate)));
  for (auto& field : FLOATS) a.*field.view = float(Engine::TowardZero(a.*field.view * rate));
  return a;
}
