/*
 * Readies settings for battle: Build sorts the children by the moment they fire, and other methods
 * settle the texts and icon group that players see. Build must run before the child lists are
 * read, and again whenever ChildSettingsList changes, since the lists point into it.
 * BasicEffectKinds stands apart as the registry that makes settings objects by class name.
 */
#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicSettings.h"

#include "Screens/Battle/Config/BattleConfig.h"

using StateEffectConst::Category;
using StateEffectConst::ChildInvokeType;

Engine::Fields BaseBasicSettings::GetFields() const {
  static const Engine::FieldTable table(
      this,
      "IsChooseOneChild, ChildSettingsList, UISettings, Attr, AsStageTrap, IsIgnoreAnti, HitEffectSettings",
      {IsChooseOneChild, ChildSettingsList, UISettings, Attr, AsStageTrap, IsIgnoreAnti, HitEffectSettings});
  return {&table, (void*)this};
}

void BaseBasicSettings::Build() {
  auto add = [](Children& children, const ChildStateEffectSettings& child) {
    bool isLottery = child.ConditionOptions.Enabled && child.ConditionOptions.IsLottery;
    (isLottery ? children.Lottery : children.Plain).push_back(&child);
  };
  // Cleared first, so that building again does not list children twice.
  OnStartChildren = OnNaturalEndChildren = OnForceEndChildren = {};
  LinkedChildCount = 0;
  for (auto& child : ChildSettingsList) {
    LinkedChildCount += child.IsLinkedParent;
    auto type = child.InvokeType;
    if (type == ChildInvokeType::ON_START) add(OnStartChildren, child);
    // ON_END children go into both end lists; Kill reads just one of them, so they fire once
    // however the effect ends.
    if (type == ChildInvokeType::ON_NATURAL_END || type == ChildInvokeType::ON_END)
      add(OnNaturalEndChildren, child);
    if (type == ChildInvokeType::ON_FORCE_END || type == ChildInvokeType::ON_END)
      add(OnForceEndChildren, child);
  }
}

void BaseBasicSettings::OnGroupShift(int group) {
  for (auto& child : ChildSettingsList) child.OnGroupShift(group);
}

StateEffectConst::StateEffectID BaseBasicSettings::FirstStateEffectID() const {
  return OnStartChildren.Plain.empty() ? StateEffectConst::StateEffectID::NONE
                                       : OnStartChildren.Plain[0]->StateEffectID;
}

BasicUISettings BaseBasicSettings::BuildUISettings(const BattleConfig& config) const {
  BasicUISettings shown = UISettings;
  auto& all = config.BasicEffectDefaultUISettingsList;
  auto entry =  // of two for one kind, the later counts
      std::find_if(all.rbegin(), all.rend(), [&](auto& e) { return int(e.BasicEffectTag) == BefID(); });
  const size_t variant = size_t(DefaultUISettingsIndex());
  // A variant beyond the list is passed over, and the texts then fall back to the kind's own name
  // and detail.
  if (entry != all.rend() && variant < entry->UISettingsList.size()) {
    auto& usual = entry->UISettingsList[variant];
    if (shown.Icon.empty()) shown.Icon = usual.Icon;
    if (shown.Name.empty()) shown.Name = usual.Name;
    if (shown.Decs.empty()) shown.Decs = usual.Decs;
  }
  if (shown.Name.empty()) shown.Name = Name();
  if (shown.Decs.empty()) shown.Decs = Detail();
  return shown;
}

BaseBasicSettings::BuffIconGroup BaseBasicSettings::IconGroup() const {
  if (UISettings.IconGroup != BuffIconGroup::AUTO) return UISettings.IconGroup;
  auto cate = Cate();
  // The list is tested first, so a category in it counts as a buff before the debuff test is made.
  return StateEffectConst::CANCEL_BUFF_CATE_LIST.Contains(cate) ? BuffIconGroup::BUFF
         : cate == Category::DEBUFF || cate == Category::CC     ? BuffIconGroup::DEBUFF
                                                                : BuffIconGroup::SYSTEM;
}

std::vector<std::pair<std::string, BasicEffectKinds::Make>>& BasicEffectKinds::All() {
  // Created on the first call, so the static Entry objects can register in whatever order their
  // files are initialised.
  static std::vector<std::pair<std::string, Make>> all;
  return all;
}
std::shared_ptr<BaseBasicSettings> BasicEffectKinds::Create(const std::string& name) {
  for (auto& [n, make] : All())
    if (n == name) return make();
  return nullptr;
}
