// The settings of one effect kind within a state effect: data, shared by all battles and never changed by
// them.
#pragma once
#include <memory>

#include "Screens/Battle/StateEffect/BasicEffect/BasicUISettings.h"
#include "Screens/Battle/StateEffect/BasicEffect/HitEffectObjectType.h"
#include "Screens/Battle/StateEffect/ChildStateEffectSettings.h"

class BaseBasicEffect;
class BattleArena;
struct BattleConfig;
struct TriggerSettings;

// What an effect kind decides when it is invoked, before its delay.
struct PrepareOptions {
  bool IsAbort = false;  // refused by a protection: the kind does not start
  std::optional<int> DamageSp, Id;
  BattleDamageStatus* DamageStatus = nullptr;  // to be used instead of a derived one
};

class BaseBasicSettings {
 public:
  using BasicUISettings = ::BasicUISettings;
  using BuffIconGroup = BasicUISettings::BuffIconGroup;
  struct BasicEffectHitEffectSettings {
    bool Enabled = false;
    HitEffectObjectType HitEffectType{};
    int HitSoundLabel = 0;
    FIELDS(Enabled, HitEffectType, HitSoundLabel)
  };
  struct Children {  // those of one moment; of the lottery ones, one is drawn
    std::vector<const ChildStateEffectSettings*> Plain, Lottery;
  };

  virtual ~BaseBasicSettings() = default;

  bool IsChooseOneChild = false;  // the first child that finds a target ends the walk
  std::vector<ChildStateEffectSettings> ChildSettingsList;
  BasicUISettings UISettings;
  StateEffectConst::Attribute Attr = StateEffectConst::Attribute::NORMAL;
  bool AsStageTrap = false;  // counts in no fire unit's records and never charges the fever
  bool IsIgnoreAnti = false;
  BasicEffectHitEffectSettings HitEffectSettings;
  virtual Engine::Fields GetFields() const;
  using FieldsDeclared = void;

  // Set by Build.
  Children OnStartChildren, OnNaturalEndChildren, OnForceEndChildren;
  int LinkedChildCount = 0;

  virtual int BefID() const = 0;
  virtual std::string Name() const = 0;
  virtual std::string Detail() const { return Name(); }  // what players read when UISettings has no text
  virtual StateEffectConst::Category Cate() const = 0;
  virtual StateEffectConst::Style Style() const = 0;
  virtual double Interval() const { return 0; }  // 0 never, -1 every step, else seconds
  virtual int DefaultUISettingsIndex() const { return 0; }
  virtual BaseBasicEffect* Create(BattleArena& arena) const = 0;
  virtual std::shared_ptr<BaseBasicSettings> Clone() const = 0;
  virtual void Prepare(PrepareOptions&, const ChildStateEffectSettings::Units&, BattleDamageStatus&) const {}
  // Adds a nested asset (a custom boost, a condition, an effect of a single hit) and hands out its fields;
  // none for a name that the kind does not know.
  virtual std::optional<Engine::Fields> AddPart(const std::string& /*kind*/) { return {}; }
  virtual const TriggerSettings* AttachedTrigger() const {
    return nullptr;
  }  // one that the kind gives to a unit
  virtual void Validate() const {}  // after each nested asset; throws a FormatError that names the field
  virtual void Build();
  virtual void OnGroupShift(int group);

  StateEffectConst::StateEffectID FirstStateEffectID() const;
  // What players see: the settings' own, else the battle's defaults for the kind, else its name and detail.
  BasicUISettings BuildUISettings(const BattleConfig& config) const;
  BuffIconGroup IconGroup() const;  // AUTO resolved by category
};
using BasicSettingsPtr = std::shared_ptr<const BaseBasicSettings>;

// Effect kinds by the names of their settings classes.
class BasicEffectKinds {
 public:
  using Make = std::shared_ptr<BaseBasicSettings> (*)();
  static std::vector<std::pair<std::string, Make>>& All();
  static std::shared_ptr<BaseBasicSettings> Create(const std::string& name);  // null for an unknown name
  template <class T>
  struct Entry {
    explicit Entry(const char* name) {
      All().emplace_back(name, [] { return std::shared_ptr<BaseBasicSettings>(std::make_shared<T>()); });
    }
  };
};
#define BASIC_EFFECT(Class) static const BasicEffectKinds::Entry<Class> kind##Class(#Class);
