// Short-lived numbers and words over the units' panels: damage, healing, evasion and the like.
#pragma once
#include "Engine/Engine.h"

class BattleDamageTextUI;
class BattleUnitUI;

class BattleDamageTextPoolManager : public Engine::Component {
 public:
  HAS_FIELDS
  ENUM_IN_CLASS(DamageTextType, DAMAGE, CRITICAL, HEAL, INVALID, DODGE, SKILL_ABORT, FIXED_DEAD)
  static constexpr auto TextCritical = "クリティカル", TextNoDamage = "無敵",
                        TextZeroDamageP = "物理ダメージ無効", TextZeroDamageM = "魔法ダメージ無効",
                        TextEvade = "回避", TextSkillAbort = "スキル中断", TextFixedDown = "強制ダウン";

  // Without a text it shows the number; without a panel nothing.
  void MakeDamageText(int64_t damage, Engine::Ptr<BattleUnitUI> unit, DamageTextType type,
                      const char* damageText = nullptr);
  std::string ToRoundedDamageText(int64_t damage) const;  // with the units 万, 億, 兆 and 京
  void Clear() { _damageTextPool->DestroyChildren(); }

 private:
  using Texts = std::vector<Engine::Ptr<BattleDamageTextUI>>;
  Engine::Rect FreePlace(const Texts& shown, Engine::Vector2 size) const;

  Texts _playerTexts, _enemyTexts;  // what is copied, in the order of the types
  Engine::Ptr<Engine::SceneObject> _damageTextPool;
  float _decoFontSize = 1;
  bool _isUnitDamageColorControl = false, _isRoundDamageText = false;
  Engine::Color _colorMan, _colorOku, _colorCho, _colorKei;
  Engine::Vector2 _offset{0, -60}, _range{25, 10};
  float _columnDistance = 0;
  std::map<const BattleUnitUI*, Texts> _damageTextDic;
};
