// Wearing and raising charms.
#include "Sample/Server/Operation.h"
#include "Sample/Server/Values.h"
#include "Scripts/Common/AppConstData.h"

using namespace Engine;
using Sample::Call;
using Sample::Content;

static constexpr auto WORN = "UserArtifactEquip";

static Value WornBy(Call& call, int64_t userUnitId) {
  auto* worn = call.Find(WORN, "user_unit_id", userUnitId);
  return worn ? worn->Get("artifact_id") : Value();
}

static void Wear(Call& call, int64_t userUnitId, const Value& charm) {  // nil takes it off
  auto& worn = call.Player(WORN).EditList();
  std::erase_if(worn, [&](auto& row) { return row["user_unit_id"] == userUnitId; });
  if (!charm.IsNil()) worn.push_back(Value::Map{{"user_unit_id", userUnitId}, {"artifact_id", charm}});
  call.Send(WORN);
}

OPERATION(Artifact, equipArtifact) {
  const Value id = call.Number("artifact_id");
  auto* charm = call.Find("UserArtifact", "artifact_id", id);
  if (!charm) return call.Refuse("チャームを所持していません");
  const int slots =
      Content::Find("ArtifactSlotUnlock", "level", charm->Get("level").Or(0))->Get("slot_num").Or(1);
  if (std::ranges::count_if(call.Player(WORN).AsList(),
                            [&](auto& row) { return row["artifact_id"] == id; }) >= slots)
    return call.Refuse("スロットに空きがありません");
  Wear(call, call.Number("user_unit_id"), id);
}
OPERATION(Artifact, takeOffArtifact) { Wear(call, call.Number("user_unit_id"), {}); }

OPERATION(Artifact, exchangeArtifact) {
  const int64_t giver = call.Number("user_unit_id_1"), receiver = call.Number("user_unit_id_2");
  const Value given = WornBy(call, giver);
  Wear(call, giver, WornBy(call, receiver));
  Wear(call, receiver, given);
}

OPERATION(Artifact, levelUpArtifact) {
  constexpr int GOLD = AppConstData::Item::ItemId::GOLD;
  auto* charm = call.Find("UserArtifact", "artifact_id", call.Number("artifact_id"));
  if (!charm) return call.Refuse("チャームを所持していません");
  const int level = charm->Get("level").Or(0);
  for (auto& cost : Content::Table("MstArtifactReinforceMaterial")) {
    if (cost["artifact_id"] != charm->Get("artifact_id") || cost["level"] != level) continue;
    if (call.Amount(GOLD) < cost["gold"].Or(0) ||
        !call.Pay(cost["material_item_id"].Or(0), cost["material_item_amount"].Or(0)))
      break;
    call.Pay(GOLD, cost["gold"].Or(0));
    (*charm)["level"] = level + 1;
    return call.Send("UserArtifact");
  }
  call.Refuse("強化できません");
}
