#include "Screens/Unit/Skill/SkillInfoPopupView.h"

#include <charconv>

#include "Engine/Data/Format.h"
#include "Engine/Data/Text.h"
#include "Engine/Ui/Make.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstSkill.h"
#include "Scripts/Const/UnitConst.h"

using namespace Engine;

COMPONENT(SkillTypeDetailView)
FIELDS_IN(SkillTypeDetailView, Component, _spHeaderView, _needSpView, _costSpView, _coolTimeHeaderView,
          _initialCoolTimeView, _coolTimeView, _otherHeaderView, _otherTextView)
COMPONENT(SkillInfoPopupView)
FIELDS_IN(SkillInfoPopupView, Component, _skillDescriptionTable, _skillTypeDetailView, _stateIconContentHost,
          _effectDescriptionPartOrigin)

void SkillTypeDetailView::OnBuilt() {
  object()->DestroyChildren();
  auto row = object()->GetOrAdd<Flow>();
  row->direction = Direction::ROW;
  auto fact = [](Ptr<SceneObject> parent, const char* caption) {
    if (*caption) Make::Text("Caption", parent, caption, {.size = 23});
    return Make::Text("Value", parent, "", {.size = 26, .weight = Weight::BOLD, .color = Palette::PINK});
  };
  auto group = [&](const char* name) { return Make::Line(name, object(), Direction::ROW, 12)->object(); };
  _spHeaderView = group("SP");
  _needSpView = fact(_spHeaderView, "必要SP");
  _costSpView = fact(_spHeaderView, "　消費SP");
  _coolTimeHeaderView = group("CoolTime");
  _initialCoolTimeView = fact(_coolTimeHeaderView, "初回クールタイム");
  _coolTimeView = fact(_coolTimeHeaderView, "　クールタイム");
  _otherHeaderView = group("Other");
  _otherTextView = fact(_otherHeaderView, "");
}

void SkillInfoPopupView::OnBuilt() {
  object()->DestroyChildren();
  auto column = object()->GetOrAdd<Flow>();
  column->direction = Direction::COLUMN;
  column->spacing = {0, 12};
  auto element = object()->Get<Element>();
  element->wish = element->least = {872, 520};
  auto part = [this]<class Part>(const char* name, Ptr<Part>& field) {
    field = Make::Node(name, object())->object()->template Add<Part>();
    field->OnBuilt();
  };
  part("TypeDetail", _skillTypeDetailView);
  part("DescriptionTable", _skillDescriptionTable);
  _skillDescriptionTable->Get<Element>()->grow = 1;
  _stateIconContentHost =
      Make::Line("Effects", _skillDescriptionTable->_contentHost, Direction::COLUMN, 4)->object();
  _effectDescriptionPartOrigin =
      Make::Node("Effect", _stateIconContentHost)->object()->Add<EffectDescriptionPart>();
  _effectDescriptionPartOrigin->OnBuilt();
}

void SkillTypeDetailView::ShowSkillDetailView(const MstSkill& skill) {
  const bool isSp = skill.number == 1, isPassive = !isSp && skill.skill_type == SkillType::PASSIVE,
             isActive = !isSp && skill.skill_type == SkillType::ACTIVE;
  _spHeaderView->SetActive(isSp);
  _coolTimeHeaderView->SetActive(isActive);
  _otherHeaderView->SetActive(isPassive);
  _needSpView->text = std::to_string(skill.need_sp);
  _costSpView->text = std::to_string(skill.cost_sp);
  _coolTimeView->text = Format("{0}秒", skill.cool_time / 10000);
  _initialCoolTimeView->text = Format("{0}秒", skill.initial_cool_time / 10000);
  _otherTextView->text = UnitConst::GetSkillModeText(UnitConst::SkillMode::PASSIVE);
}

void SkillInfoPopupView::Init(UnitSkill::SlotPtr slot) {
  if (!slot || !slot->CurrentSkill) return;
  Render(*slot->CurrentSkill, slot->SkillLevel, slot.get());
  _skillDescriptionTable->_scrollRect->SetVerticalNormalizedPosition(1);
}

void SkillInfoPopupView::Render(const MstSkill& skill, int, const UnitSkill::ISkillSlot* unitSkillSlot) {
  _skillDescriptionTable->Construct();
  _effectDescriptionPartOrigin->object()->SetActive(false);
  _skillDescriptionTable->_skillNameView->text = skill.skill_name;
  _skillTypeDetailView->ShowSkillDetailView(skill);
  ShowSkillLevelDescriptions(skill, unitSkillSlot);
  ShowEffectDescriptions(skill);
}

// The i-th of the rows that were made before, or a new one.
template <class Part>
static Part& Row(std::vector<Ptr<Part>>& pool, size_t i, Ptr<Part> origin, Ptr<SceneObject> host) {
  if (i == pool.size()) pool.push_back(origin->object()->Clone(host)->template Get<Part>());
  pool[i]->object()->SetActive(true);
  return *pool[i];
}
template <class Part>
static void HideAll(std::vector<Ptr<Part>>& pool) {
  for (auto& part : pool) part->object()->SetActive(false);
}

void SkillInfoPopupView::ShowSkillLevelDescriptions(const MstSkill& skill,
                                                    const UnitSkill::ISkillSlot* slot) {
  HideAll(_skillDescriptionInstances);
  size_t i = 0;
  for (auto& set : CreateDescriptionSets(skill.description, slot))
    Row(_skillDescriptionInstances, i++, _skillDescriptionTable->_descriptionPartOrigin,
        _skillDescriptionTable->_contentHost)
        .Show(set, false, "Lv{0}");
  _stateIconContentHost->SetAsLastSibling();
}

std::vector<SkillDescriptionSet> SkillInfoPopupView::CreateDescriptionSets(
    const std::string& originDescription, const UnitSkill::ISkillSlot* slot) {
  std::vector<SkillDescriptionSet> sets;
  for (auto& piece : Split(WithLineBreaks(originDescription), "<level>")) {
    SkillDescriptionSet set;
    if (piece.starts_with("Lv")) std::from_chars(piece.data() + 2, piece.data() + piece.size(), set.Level);
    const size_t colon = piece.find(':');
    set.Description =
        SkillDescriptionSet::EmphasizeNumberInString(colon == piece.npos ? piece : piece.substr(colon + 1));
    if (slot && slot->SkillLevel < set.Level) {
      set.ToUnlockCondition = slot->GetUnlockCondition(set.Level);
      set.IsShowUnlockCondition = true;
    }
    sets.push_back(std::move(set));
  }
  return sets;
}

void SkillInfoPopupView::ShowEffectDescriptions(const MstSkill& skill) {
  HideAll(_effectDescriptionInstances);
  if (skill.ref_effect_ids.empty() || skill.ref_effect_ids == "0") return;
  size_t i = 0;
  for (auto& id : Split(skill.ref_effect_ids, ","))
    if (auto* effect = MasterData::Inst().MASTER_EFFECT_DESCRIPTION_LIST.Find(std::atoi(id.c_str())))
      Row(_effectDescriptionInstances, i++, _effectDescriptionPartOrigin, _stateIconContentHost)
          .Show(*effect);
}
