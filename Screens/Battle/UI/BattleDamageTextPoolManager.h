// Short-lived numbers and words over the units: damage, healing, evasion and the like.
#pragma once
#include "Engine/Engine.h"

class BattleDamageTextPoolManager : public Engine::Component {
 public:
  ENUM_IN_CLASS(DamageTextType, DAMAGE, CRITICAL, HEAL, INVALID, DODGE, SKILL_ABORT, FIXED_DEAD)
  static constexpr auto TextCritical = "クリティカル", TextNoDamage = "無敵",
                        TextZeroDamageP = "物理ダメージ無効", TextZeroDamageM = "魔法ダメージ無効",
                        TextEvade = "回避", TextSkillAbort = "スキル中断", TextFixedDown = "強制ダウン";

  void MakeDamageText(int64_t damage, Engine::Vector2 at, DamageTextType type, const char* text = nullptr);
  static std::string ToRoundedDamageText(int64_t damage);  // with the units 万, 億, 兆 and 京
  void Clear() { object()->DestroyChildren(); }
};
