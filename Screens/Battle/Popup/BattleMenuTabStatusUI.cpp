/*
 * Rebuilds the status tab for a unit: the profile at the top, then a basic and a detailed grid of
 * lines. SetContent chooses and empties a grid, and the Add methods then fill it through
 * CreateItem, which clones the template into the current grid. SetContent therefore has to come
 * before the lines meant for its grid. Since the lines are made anew on each Set, no badge or
 * colour is left from the unit before.
 */
#include "Screens/Battle/Popup/BattleMenuTabStatusUI.h"

#include "Screens/Battle/Popup/BattleMenuTabStatusItemUI.h"
#include "Screens/Battle/Simulation/BattleSimulation.h"
#include "Screens/Battle/StateEffect/StateEffectManager.h"
#include "Screens/Battle/UI/Unit/BattleUnitPictures.h"
#include "Screens/Battle/Unit/BattleUnit.h"
#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Unit/UnitRarityView.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;
using UnitConst::AttackType;

COMPONENT(BattleMenuTabStatusUI)
FIELDS_IN(BattleMenuTabStatusUI, Component, _orgStatusItem, _rtfBasicContent, _rtfDetailContent, _txtLv,
          _rarity, _imgCamp, _imgPositionIcon, _imgEquipTypeIcon, _imgRoleIcon)

namespace {
// Keys of the master of status descriptions.
enum StatusId { HP = 1, ATK, DEF, CRT, HIT, EVADE, SPEED, DRAIN, CRT_AMP = 11, CRT_REG, CC_HIT, CC_EVADE };
constexpr float RARITY_SCALE = .4193f;

// The ids of other players' idols mean nothing among the player's own.
int InteriorSkillLevelOf(const BattleUnit& unit) {
  // In these cases the level is 0, and so it is when the player's list lacks the id.
  if (unit.Status.Team != UnitConst::TeamType::PLAYER || unit.Battle.IsReplay) return 0;
  for (auto& owned : UserData::Inst().USER_UNIT_LIST)
    if (owned->user_unit_id == unit.Status.UserUnitId) return owned->interior_skill_level();
  return 0;
}
}  // namespace

void BattleMenuTabStatusUI::Set(const BattleUnit& unit) {
  ShowProfile(unit);
  SetContent(_rtfBasicContent);
  AddBasicLines(unit);
  SetContent(_rtfDetailContent);
  AddHitLines(unit.Status);
  AddRateLines(unit.Status);
  AddPositionLines(unit.Status);
}

void BattleMenuTabStatusUI::ShowProfile(const BattleUnit& unit) {
  auto& status = unit.Status;
  _txtLv->text = Format("Lv{0}", status.Level);
  auto hub = Common::Inst();
  // Without the hub there is no cache to take pictures from; the level is already set, and the
  // lines that Set adds afterwards do not depend on it.
  if (!hub) return;
  auto& cache = *hub->AssetCache;
  _imgCamp->sprite = BattleUnitPictures::CampIcon(unit);
  _imgPositionIcon->sprite = cache.Job.GetSprite(int(status.Job));
  _imgEquipTypeIcon->sprite = cache.EquipType.GetSprite(int(status.EquipType));
  _imgRoleIcon->sprite = cache.Role.GetSprite(AppConstData::Unit::Role(status.Data.Role));
  _rarity
      ->Show(status.Rank, UnitRarityView::FrameType::CENTER, true, RARITY_SCALE, InteriorSkillLevelOf(unit))
      .Forget();
}

void BattleMenuTabStatusUI::AddBasicLines(const BattleUnit& unit) {
  auto& s = unit.Status;
  // For mortal units the chain has a fixed order: the colour setting, then the delta, then the
  // text, because each step reads what the one before has stored. An immortal unit gets a word in
  // place of the numbers and no badge.
  auto& hp = CreateItem("HP", HP, true);
  if (s.IsImmortal)
    hp.SetText("無限");
  else
    hp.UseMaxDeltaColor().SetDelta(s.MaxHp.Value(), s.MaxHp.Org()).SetValueWithMax(s.Hp(), s.MaxHp.Value());
  CreateLongItem("SP").SetValueWithMax(s.Sp(), s.MaxSp);
  // The cast drops the fraction, so 99.9 shows as 99.
  CreateLongItem("元気").SetText(std::to_string(int64_t(unit.StateEffect.Shield.LastTotalShieldHp)));
  // Without an attack type there is no telling which pair of values applies, so power and guard
  // are left out.
  if (s.AttackType == AttackType::NONE) return;
  // PHYSICS stands behind the vocal labels and MAGIC behind the dance ones; the same split returns
  // in the lines of AddRateLines.
  const bool isVocal = s.AttackType == AttackType::PHYSICS;
  CreateItem("パワー", ATK).SetValue(isVocal ? s.AtkPhs : s.AtkMag, isVocal ? s.AtkPhsRatio : s.AtkMagRatio);
  CreateItem("ガード", DEF).SetValue(isVocal ? s.DefPhs : s.DefMag, isVocal ? s.DefPhsRatio : s.DefMagRatio);
}

void BattleMenuTabStatusUI::AddHitLines(const BattleUnitStatus& s) {
  CreateItem("クリティカル率", CRT).UsePercent().SetValue(s.CrtRatio);
  // The base of 1 turns a bonus into a full rate: a CrtDmgRatio of 0.5 shows as 150.00%. Lines
  // without a base show the ratio itself.
  CreateItem("クリティカルダメ率").UsePercent().SetValue(s.CrtDmgRatio, 1);
  CreateItem("クリティカル増幅", CRT_AMP).SetValue(s.CrtDmgAmpRatio);
  CreateItem("クリティカル抵抗", CRT_REG).SetValue(s.CrtDmgRegRatio);
  // Shown as whole points and not as a percentage: at a rate of 10000, a ratio of 0.03 is 300.
  CreateItem("命中", HIT).SetPoints(s.HitRatio);
  CreateItem("回避", EVADE).SetPoints(s.EvadeRatio);
  CreateItem("トラブル付与", CC_HIT).SetPoints(s.CCHitRatio);
  CreateItem("トラブル回避", CC_EVADE).SetPoints(s.CCEvadeRatio);
}

void BattleMenuTabStatusUI::AddRateLines(const BattleUnitStatus& s) {
  CreateItem("ボーカル耐性").UsePercent().SetValue(s.RegPhsRatio);
  CreateItem("ダンス耐性").UsePercent().SetValue(s.RegMagRatio);
  CreateItem("吸収力", DRAIN).SetPoints(s.DrnHpRatio);
  // The damage line names no kind, so it takes the ratio of the unit's own attack type and is
  // dropped for a unit without one.
  if (s.AttackType != AttackType::NONE)
    CreateItem("与ダメージ率")
        .UsePercent()
        .SetValue(s.AttackType == AttackType::MAGIC ? s.AtkMagDmgRatio : s.AtkPhsDmgRatio, 1);
  CreateItem("ボーカル被ダメ軽減").UsePercent().SetValue(s.DefPhsDmgRatio);
  CreateItem("ダンス被ダメ軽減").UsePercent().SetValue(s.DefMagDmgRatio);
  // The healing rates count from a normal 1 as well, so an unchanged unit shows 100.00% where its
  // ratio is 0.
  CreateItem("HP回復率").UsePercent().SetValue(s.HealRatio, 1);
  CreateItem("被HP回復率").UsePercent().SetValue(s.TargetHealRatio, 1);
  CreateItem("SP回復率").UsePercent().SetValue(s.HealSpRatio, 1);
  CreateItem("被SP回復率").UsePercent().SetValue(s.TargetHealSpRatio, 1);
  CreateLongItem("被ダメSP回復率").UsePercent().SetValue(s.GrantSpRatio);
}

void BattleMenuTabStatusUI::AddPositionLines(const BattleUnitStatus& s) {
  CreateItem("スピード", SPEED).SetValue(s.Speed);
  // A unit without a line in the formation gets no entry, and the lines after it move up one cell.
  if (s.FormationLine != UnitConst::FormationLine::NONE)
    CreateItem("初期位置").SetText(s.FormationLine == UnitConst::FormationLine::FRONT ? "前列" : "後列");
  // SetNumber and SetText write the text alone, so these lines never get a badge.
  CreateItem("注目度").SetNumber(s.TargetPriority());
  CreateItem("注目度順位").SetText(Format("{0}位", s.TargetPriorityRank));
  CreateLongItem("注目度上昇値").SetNumber(s.TargetPrioritySpeed);
}

void BattleMenuTabStatusUI::SetContent(Ptr<SceneObject> grid) {
  _rtfCurrentContent = grid;
  // The grid has to be empty before lines are added, because CreateItem works out the free column
  // from the number of children.
  grid->DestroyChildren();
}
// A long line has a row of the two columns to itself.
BattleMenuTabStatusItemUI& BattleMenuTabStatusUI::CreateItem(const char* label, int statusId,
                                                             bool isLongWidth) {
  // An odd count means the left cell is taken: after three lines a spacer fills the fourth cell,
  // the long line takes the fifth and the spacer below the sixth.
  if (isLongWidth && _rtfCurrentContent->childCount() % 2) AddSpacer();
  auto item = _orgStatusItem->object()->Clone(_rtfCurrentContent)->Get<Item>();
  // The clone is switched on here, so the template itself can stay inactive.
  item->object()->SetActive(true);
  if (isLongWidth) AddSpacer();
  item->Init(isLongWidth);
  // The master's name and percent flag win; the label given here is the fallback for an id that
  // the master does not know.
  if (!item->TryApplyStatusId(statusId)) item->SetName(label);
  return *item;
}
// An empty element that takes up one cell and counts as a child, which keeps the column reckoning
// in CreateItem right.
void BattleMenuTabStatusUI::AddSpacer() { SceneObject::Create("Spacer", _rtfCurrentContent)->Add<Element>(); }
