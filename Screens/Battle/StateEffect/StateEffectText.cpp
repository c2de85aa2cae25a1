/*
 * Turns the enums and numbers of state effects into Japanese display text. The short functions
 * look a value up in a table of labels, and the longer ones put such labels together with
 * formatted values and conditions. Find, FindFlags and Join do the shared work and agree on one
 * rule: what has no label is an empty string, which Join leaves out along with its separator.
 * Nothing is stored between calls, so no order of calls is needed. Shares are passed as fractions,
 * and the format pattern writes them as percent.
 */
#include "Screens/Battle/StateEffect/StateEffectText.h"

#include "Engine/Data/Format.h"

using Engine::Format;

namespace StateEffectConst {
namespace {
// One row of a table: the numeric value of an enum, or one bit of a flag enum, and the text shown
// for it.
struct Label {
  int value;
  const char* text;
};
// The first row with the value wins. A value without a row gives an empty string rather than an
// error, so callers can pass the result straight on to Join.
std::string Find(std::initializer_list<Label> labels, int value) {
  for (auto& l : labels)
    if (l.value == value) return l.text;
  return {};
}
// Texts appear in the order of the table, not of the bits. Zero gives an empty string and bits
// without a row are dropped. With the cool time table, 5 is 1 + 4 and gives 現在値の短縮・最大値の短縮.
std::string FindFlags(std::initializer_list<Label> labels, int flags) {
  std::string text;
  for (auto& l : labels)
    if (flags & l.value) text += (text.empty() ? "" : "・") + std::string(l.text);
  return text;
}
// The separator is written only once there is text before it, so empty parts leave no gap: "",
// "a", "", "b" joined by "/" give "a/b". Callers build lists by passing the text so far as the
// first part, which may be empty on the first round.
std::string Join(const std::string& sep, std::initializer_list<std::string> parts) {
  std::string text;
  for (auto& p : parts)
    if (!p.empty()) text += (text.empty() ? "" : sep) + p;
  return text;
}
// Type 0 means no limit and gives no text; the other types all read alike. A value of 1.5 gives
// 攻撃力の150%を超えない.
std::string LimitText(int type, double value) {
  return type ? Format("攻撃力の{0:0.###%}を超えない", value) : std::string();
}
}  // namespace

// Braces do not protect commas in macro arguments, so the rows arrive as many pieces and
// __VA_ARGS__ puts them back together as one initializer list.
#define LABELS(Function, Type, ...) \
  std::string Function(Type v) { return Find({__VA_ARGS__}, int(v)); }
// For enums whose values are bits that can be set together. Here the order of the rows decides the
// order of the words in the text.
#define FLAG_LABELS(Function, Type, ...) \
  std::string Function(Type v) { return FindFlags({__VA_ARGS__}, int(v)); }

// Rows are matched by number and not by enum name, so renumbering an enum means changing its table
// as well. Different values may share a text, as 12, 13 and 14 do for DeltaStatusLayerMethodType.
LABELS(GetCategoryText, Category, {1, "ステータス更新"}, {2, "ダメージ"}, {3, "回復"}, {4, "バフ"},
       {5, "シールド"}, {6, "無敵効果"}, {7, "デバフ"}, {8, "行動阻害"}, {9, "継続効果"},
       {10, "トリガー付与"}, {11, "システム"}, {12, "行動"}, {99, "その他"})
LABELS(GetAttributeText, Attribute, {1, "通常"}, {2, "解除不可"})
LABELS(GetTriggerEventText, TriggerEvent, {1, "準備時"}, {2, "ステージ開始時"}, {3, "一定間隔"},
       {4, "ストックイベント1"}, {5, "ストックイベント2"}, {6, "ステージ終了時"}, {101, "通常攻撃"},
       {111, "EXスキル"}, {112, "スキル2"}, {113, "スキル3"}, {114, "スキル4"}, {201, "攻撃・スキル発動時"},
       {202, "ダメージを与えた時"}, {203, "ダメージを受けた時"}, {204, "戦闘不能にした時"},
       {205, "戦闘不能になった時"}, {206, "ダメージを受ける直前"}, {207, "攻撃・スキル発動直前"},
       {208, "回避した時"}, {211, "攻撃・スキル中断時"}, {251, "回復した時"}, {252, "回復を受けた時"},
       {301, "バフを受けた時"}, {302, "デバフを受けた時"}, {303, "行動阻害を受けた時"}, {304, "スタン終了時"},
       {305, "SP回復を受けた時"}, {351, "HP変化時"}, {352, "SP変化時"}, {353, "攻撃目標変化時"})
LABELS(GetTriggerIndexText, TriggerIndex, {0, "常時"})
LABELS(GetSkillLevelText, SkillLevelType, {-1, "指定なし"}, {0, "Lv0"}, {1, "Lv1"}, {2, "Lv2"}, {3, "Lv3"},
       {4, "Lv4"})
std::string GetLevelTypeText(LevelType v) {
  // Handled before the word replacement below, which would work on the parts of the name and not
  // give this phrase.
  if (v == LevelType::ONLY_ZERO) return "レベルなし";
  std::string name = Engine::ToText(v);
  // The order matters, because longer words must be replaced before the shorter ones they contain.
  // If SKILL_ came first, SKILL_EQUIP would end as スキルEQUIP, and if JOB_BUFF_ came before
  // JOB_BUFF_EXTRA, the latter would never be found.
  const std::pair<const char*, const char*> words[] = {{"EX_SKILL", "EXスキル"},
                                                       {"NORMAL_ATTACK", "通常攻撃"},
                                                       {"SKILL_EQUIP", "専用装備"},
                                                       {"SKILL_INTERIOR", "専用家具"},
                                                       {"SKILL_CATALYST", "ユニットアビリティ"},
                                                       {"SKILL_", "スキル"},
                                                       {"JOB_BUFF_EXTRA", "技能拡張"},
                                                       {"JOB_BUFF_", "技能"},
                                                       {"ARTIFACT", "チャーム"},
                                                       {"CATALYST", "触媒"},
                                                       {"STAGE_GIMMICK", "ステージギミック"},
                                                       {"_WITH_", "＋"},
                                                       {"_ALL", "（全レベル）"},
                                                       {"_COUNT", "（所持数）"}};
  // Each word is replaced until it no longer occurs, so no replacement may contain the word it
  // stands for, or the loop would not end. A name EX_SKILL_WITH_SKILL_EQUIP would become
  // EXスキル_WITH_SKILL_EQUIP, then EXスキル_WITH_専用装備 and last EXスキル＋専用装備.
  for (auto& [from, to] : words)
    for (size_t at; (at = name.find(from)) != std::string::npos;) name.replace(at, strlen(from), to);
  return name;
}

LABELS(GetTargetLayerText, TargetLayer, {0, "対象"}, {1, "自身"}, {2, "追従目標"}, {3, "追従目標の攻撃目標"},
       {4, "攻撃目標の攻撃目標"}, {5, "回復目標の攻撃目標"}, {6, "対象の攻撃目標"}, {101, "攻撃目標"},
       {102, "敵全体"}, {104, "攻撃目標以外の敵全体"}, {105, "対象以外の敵全体"}, {106, "自身を狙う敵全体"},
       {107, "戦闘不能の敵"}, {108, "戦闘不能を含む敵全体"}, {111, "敵の前衛"}, {112, "敵の中衛"},
       {113, "敵の後衛"}, {121, "敵の前列"}, {122, "敵の後列"}, {123, "正面の敵"}, {201, "回復目標"},
       {202, "味方全体"}, {203, "自身以外の味方"}, {204, "回復目標以外の味方"}, {205, "対象以外の味方"},
       {207, "戦闘不能の味方"}, {208, "戦闘不能を含む味方全体"}, {211, "味方の前衛"}, {212, "味方の中衛"},
       {213, "味方の後衛"}, {221, "味方の前列"}, {222, "味方の後列"}, {301, "全員"}, {302, "自身以外の全員"},
       {401, "効果の所有者"}, {501, "管理者"}, {502, "プレイヤー側全体"}, {503, "敵側全体"})
LABELS(GetAddnlTargetLayerText, AddnlTargetLayer, {11, "ボーカル属性"}, {12, "ダンス属性"}, {21, "前列"},
       {22, "後列"}, {31, "ボーカル担当"}, {32, "リーダー担当"}, {33, "ユーモア担当"}, {34, "ダンス担当"},
       {35, "サポート担当"}, {41, "近接装備"}, {42, "遠隔装備"}, {43, "魔法装備"}, {51, "陣営1"},
       {52, "陣営2"}, {53, "陣営3"}, {54, "陣営4"}, {55, "陣営5"}, {56, "陣営6"}, {57, "陣営7"})
LABELS(GetTargetOrderText, TargetOrder, {0, "指定なし"}, {1, "ランダム"}, {11, "重複なしランダム（初期化）"},
       {12, "重複なしランダム"}, {13, "重複なしランダム（循環）"}, {14, "ランダム5回"}, {15, "ランダム10回"},
       {101, "HPが低い順"}, {102, "HPが高い順"}, {103, "攻撃力が低い順"}, {104, "攻撃力が高い順"},
       {105, "物理防御力が低い順"}, {106, "物理防御力が高い順"}, {107, "魔法防御力が低い順"},
       {108, "魔法防御力が高い順"}, {109, "SPが低い順"}, {110, "SPが高い順"}, {111, "注目度が低い順"},
       {112, "注目度が高い順"}, {113, "合計与ダメージが低い順"}, {114, "合計与ダメージが高い順"},
       {115, "注目度が自身に近い順"}, {116, "注目度が自身から遠い順"}, {117, "注目度順位が低い順"},
       {118, "注目度順位が高い順"}, {119, "行動阻害命中率が低い順"}, {120, "行動阻害命中率が高い順"},
       {201, "HP割合が低い順"}, {202, "HP割合が高い順"}, {301, "最大HPが低い順"}, {302, "最大HPが高い順"},
       {401, "近い順"}, {402, "遠い順"}, {403, "番号が小さい順"}, {404, "番号が大きい順"})
LABELS(GetSingleTargetText, SingleTargetType, {1, "目標ユニット"}, {2, "実行ユニット"},
       {3, "目標ユニットの攻撃目標"}, {4, "目標ユニットの回復目標"}, {5, "実行ユニットの攻撃目標"},
       {6, "実行ユニットの回復目標"}, {7, "所有ユニット"}, {8, "所有ユニットの攻撃目標"},
       {9, "所有ユニットの回復目標"})
LABELS(GetSimpleTargetText, SimpleTargetType, {1, "目標ユニット"}, {2, "実行ユニット"})
LABELS(GetMultiTargetText, MultiTargetType, {1, "全員"}, {2, "味方全体"}, {3, "敵全体"})
LABELS(GetUnitAliveCountText, UnitAliveCountType, {1, "全員"}, {2, "味方全体"}, {3, "敵全体"})
LABELS(GetDeltaStatusLayerText, DeltaStatusLayerType, {1, "HP割合"}, {2, "注目度"}, {3, "注目度順位"},
       {4, "注目度順位（後ろから）"}, {5, "SP割合"})
LABELS(GetDeltaStatusLayerMethodText, DeltaStatusLayerMethodType, {1, "値"}, {2, "実行ユニットとの差"},
       {3, "目標ユニットとの差"}, {4, "所有ユニットとの差"}, {12, "差の絶対値"}, {13, "差の絶対値"},
       {14, "差の絶対値"})
LABELS(GetTargetPriorityLayerMethodText, TargetPriorityLayerMethodType, {1, "値"}, {2, "実行ユニットとの差"},
       {3, "所有ユニットとの差"}, {4, "目標ユニットとの差"}, {11, "順位"})
LABELS(GetSyncTargetPriorityUnitTypeText, SyncTargetPriorityUnitType, {1, "目標ユニット"},
       {2, "実行ユニット"}, {3, "派生元目標ユニット"})
LABELS(GetStackOverControlText, StackOverControlType, {0, "発動しない"}, {1, "古い効果と入れ替え"},
       {2, "古い効果と入れ替え、他を延長"}, {3, "既存の効果を延長"}, {4, "誰かが持つ間は発動しない"},
       {5, "他の全ての効果と入れ替え"})
LABELS(GetChildInvokeTypeText, ChildInvokeType, {0, "開始時"}, {1, "自然終了時"}, {2, "中断時"},
       {3, "終了時"})
LABELS(GetTriggerStackText, TriggerStackType, {1, "発動回数"}, {2, "連続発動回数"})
LABELS(GetSkillStatusValueText, SkillStatusValueType, {1, "詠唱回数"}, {2, "発動回数"})
LABELS(GetUnitDiffStatusText, UnitDiffStatusType, {1, "行動阻害命中率"}, {2, "行動阻害回避率"})
LABELS(GetUnitDiffMethodText, UnitDiffMethodType, {1, "相手が高い分"}, {2, "相手が低い分"})
LABELS(GetBuffAttachText, BuffAttachType, {0, "通常攻撃"}, {1, "EXスキル"}, {2, "スキル2"}, {3, "スキル3"},
       {4, "スキル4"}, {9, "全行動"})
LABELS(GetBuffAttackText, BuffAttackType, {1, "ボーカル属性"}, {2, "ダンス属性"}, {3, "全属性"})
LABELS(GetRefBuffAttackText, RefBuffAttackType, {0, "なし"}, {1, "ボーカル属性"}, {2, "ダンス属性"})
LABELS(GetBuffControlTypeText, BuffControlType, {0, "なし"}, {2, "バフ"}, {4, "デバフ"}, {6, "バフ・デバフ"})
FLAG_LABELS(GetCoolTimeBuffTypeText, CoolTimeBuffType, {1, "現在値の短縮"}, {2, "現在値の延長"},
            {4, "最大値の短縮"}, {8, "最大値の延長"})
LABELS(GetMaxCoolTimeValueText, MaxCoolTimeValueType, {1, "絶対値（秒）"}, {2, "固定値（秒、差分）"},
       {3, "割合"})
LABELS(GetChantingTimeValueText, ChantingTimeValueType, {1, "絶対値（秒）"}, {2, "固定値（秒、差分）"})
LABELS(GetCriticalBuffValueText, CriticalBuffValueType, {1, "クリティカル率"},
       {2, "クリティカルダメージ倍率"}, {3, "クリティカル増幅"}, {4, "クリティカル抵抗"})
LABELS(GetDamageValueText, DamageValueType, {1, "攻撃力の割合"}, {2, "固定値"}, {3, "HPの割合"},
       {4, "最大HPの割合"}, {5, "基礎最大HPの割合"}, {6, "欠損HPの割合"}, {7, "直近ダメージの割合"},
       {8, "直近回復量の割合"}, {9, "相手HPの割合"}, {10, "相手最大HPの割合"},
       {11, "相手スタン蓄積ダメージの割合"}, {12, "停止蓄積ダメージの割合"}, {13, "相手基礎最大HPの割合"},
       {14, "相手欠損HPの割合"}, {15, "攻撃目標の攻撃力の割合"}, {16, "直近HP減少量の割合"},
       {17, "直近HP消費量の割合"}, {18, "派生元目標ユニット最大HPの割合"})
LABELS(GetDamageSpValueTypeText, DamageSpValueType, {1, "固定値"}, {2, "SPの割合"}, {3, "最大SPの割合"},
       {4, "直近SP減少量の割合"}, {5, "直近SP回復量の割合"}, {1001, "余剰HP回復量の割合"})
LABELS(GetRatioValueText, RatioValueType, {1, "差分"}, {2, "実行ユニット基礎値の割合"},
       {3, "派生元目標ユニット基礎値の割合"}, {4, "目標ユニット基礎値の割合"})
LABELS(GetDeltaValueText, DeltaValueType, {1, "割合"}, {2, "固定値"}, {3, "目標ユニット基礎値の割合"},
       {4, "実行ユニット基礎値の割合"}, {5, "派生元目標ユニット基礎値の割合"}, {6, "継承ダメージの割合"},
       {7, "継承消費HPの割合"}, {8, "目標ユニット攻撃力の割合"}, {9, "目標ユニット防御力の割合"})
LABELS(GetDotScanTargetText, DotScanTargetType, {1, "HP"}, {2, "HP割合"}, {3, "SP"}, {4, "SP割合"},
       {5, "注目度"}, {6, "味方内の注目度順位"}, {7, "味方内の注目度順位（後ろから）"},
       {8, "シールド耐久度の合計"}, {101, "味方の生存数"}, {102, "敵の生存数"}, {103, "狙える味方の数"},
       {104, "全員の生存数"}, {105, "自身を狙うユニット数"}, {201, "状態効果のスタック数"},
       {901, "HPが限界線を下回った量"})
LABELS(GetDotSyncTargetText, DotSyncTargetType, {101, "味方の生存数"}, {102, "味方の戦闘不能数"},
       {103, "状態効果を持つ味方の数"}, {104, "味方の状態効果の合計スタック数"}, {201, "敵の生存数"},
       {202, "敵の戦闘不能数"}, {203, "状態効果を持つ敵の数"}, {204, "敵の状態効果の合計スタック数"},
       {301, "合計消費SP（1本単位）"})
FLAG_LABELS(GetHealSpText, HealSpFlags, {2, "SP回復力（実行時）"}, {4, "SP回復力（対象時）"},
            {8, "被ダメージ時のSP獲得"}, {16, "行動時のSP獲得"})
LABELS(GetHealText, HealType, {0, "回復効果のHP回復力（実行時）"}, {1, "回復効果のHP回復力（対象時）"})
LABELS(GetHealTriggerMethodText, HealTriggerMethodType, {1, "クールタイム"}, {2, "発動回数上限"},
       {3, "発動回数リセット"})
LABELS(GetTransferStatusText, TransferStatusType, {1, "攻撃力"}, {2, "防御力"})
LABELS(GetSkillCycleText, SkillCycleType, {1, "速度"})
LABELS(GetSkillCorrectionSymbolText, SkillCorrectionType, {10, "EX-A"}, {11, "EX-B"}, {20, "S2-A"},
       {21, "S2-B"}, {30, "S3-A"}, {31, "S3-B"}, {40, "S4-A"}, {41, "S4-B"})
LABELS(GetValueControlModeText, ValueControlModeType, {0, "固定"}, {1, "HP割合に連動"},
       {2, "HP減少割合に連動"}, {3, "回避率に連動"})
LABELS(GetAutoCancelCCTypeText, AutoCancelCCType, {0, "なし"}, {1, "EXスキル発動時に行動阻害を解除"},
       {2, "スキル2発動時に行動阻害を解除"}, {3, "EXスキル・スキル2発動時に行動阻害を解除"})
LABELS(GetAutoCancelCCTypeShortText, AutoCancelCCType, {0, "なし"}, {1, "EX"}, {2, "S2"}, {3, "EX・S2"})
LABELS(GetConvertInheritInputText, ConvertInheritInputType, {0, "未設定"}, {1, "シールド耐久度"})
LABELS(GetConvertInheritOutputText, ConvertInheritOutputType, {0, "未設定"}, {1, "継承ダメージ"},
       {2, "継承回復量"}, {3, "継承HP減少量"}, {4, "継承HP消費量"})
LABELS(GetCustomDamageEventText, CustomDamageEventType, {1, "攻撃時"}, {2, "防御時"})
LABELS(GetCallTriggerEventTargetText, CallTriggerEventTargetType, {1, "目標ユニット"}, {2, "実行ユニット"},
       {3, "所有ユニット"}, {4, "目標ユニットの攻撃目標"}, {5, "実行ユニットの攻撃目標"},
       {6, "所有ユニットの攻撃目標"})
LABELS(GetCallableTriggerEventText, CallableTriggerEvent, {0, "未選択"}, {4, "ストックイベント1"},
       {5, "ストックイベント2"})
LABELS(GetCallableUnitActionText, CallableUnitAction, {0, "未選択"}, {101, "通常攻撃"}, {111, "EXスキル"},
       {112, "スキル2"}, {113, "スキル3"}, {114, "スキル4"})
LABELS(GetProbabilisticEventTypeText, ProbabilisticEventType, {0, "未選択"},
       {1, "速度の減少率に応じて発動確率が上昇"})

std::string GetSkillTargetTypeShortText(SkillTargetType v) {
  // The named sets are tested before the single bits, since FindFlags would spell out each member
  // instead of giving the short name. Other combinations do get spelled out: 6 is 2 + 4 and gives
  // EX・スキル2.
  if (v == SkillTargetType::ALL) return "全行動";
  if (v == SkillTargetType::SKILL_ALL) return "全スキル";
  if (v == SkillTargetType::SKILL_X) return "EX以外の全スキル";
  return FindFlags({{1, "通常攻撃"}, {2, "EX"}, {4, "スキル2"}, {8, "スキル3"}, {16, "スキル4"}}, int(v));
}

// Keeps the order of the list. An empty list gives an empty string, and a layer without a label
// adds neither text nor separator.
std::string GetAddnlTargetLayerListText(const std::string& sep, const std::vector<AddnlTargetLayer>& list) {
  std::string text;
  for (auto layer : list) text = Join(sep, {text, GetAddnlTargetLayerText(layer)});
  return text;
}
// An id without a name is shown as its number, so the result is usable in a sentence either way.
std::string ToText(StateEffectID id) {
  auto* name = NamesOf(id).Find(int(id));
  return name ? *name : std::to_string(int(id));
}
// The whole-number 0 at the end selects the integer overload; it does not reach the text.
// Condition 2 with value 3 ends in のスタック3以上.
std::string GetStackLayerText(const StackLayer& v) {
  return ToText(v.StateEffectID) + "のスタック" + GetValueConditionText(v.Condition, v.Value, 0);
}
std::string GetStackLayerListText(const std::string& sep, const std::vector<StackLayer>& list) {
  std::string text;
  for (auto& layer : list) text = Join(sep, {text, GetStackLayerText(layer)});
  return text;
}
// Builds the text from the general to the particular: the base layer, the additional layers, the
// stack conditions, the status conditions and last the priority condition. The same separator is
// used at each level, so the result reads as one flat list.
std::string GetTargetLayerWithAddnlListText(const std::string& sep, const BattleLayerSettings& layer) {
  std::string text =
      Join(sep, {GetTargetLayerText(layer.Layer), GetAddnlTargetLayerListText(sep, layer.AddnlLayerList),
                 GetStackLayerListText(sep, layer.AddnlStackLayerList)});
  // These values are doubles, and 0.0 in place of 0 keeps the call on the double overload.
  for (auto& d : layer.AddnlDeltaStatusLayerOptionsList)
    text =
        Join(sep, {text, GetDeltaStatusLayerText(d.Type) + GetValueConditionText(d.Condition, d.Value, 0.0)});
  // Enabled has to be tested, because options left at zero would still produce text: condition 0
  // with value 0 reads 注目度0.
  auto& p = layer.AddnlTargetPriorityLayerOptions;
  if (p.Enabled) text = Join(sep, {text, "注目度" + GetValueConditionText(p.Condition, p.Value, 0.0)});
  return text;
}

// The third parameter has no name because the text does not depend on it; callers may pass
// whatever number picks the right overload.
std::string GetValueConditionText(ValueConditionType type, double value, double, bool isPercent) {
  // Indexed by the condition number, 0 to 4: the bare value, at most, at least, less than and more
  // than.
  const char* forms[] = {"{0}", "{0}以下", "{0}以上", "{0}未満", "{0}超過"};
  // The range check guards the array access. The number is formatted first and then placed in the
  // phrase, so one set of phrases serves both plain numbers and percent: 0.5 as percent with
  // condition 2 gives 50%以上.
  if (int(type) >= 0 && int(type) < 5)
    return Format(forms[int(type)], isPercent ? Format("{0:0.###%}", value) : Format("{0:0.###}", value));
  // Smallest, largest and their opposites compare units with each other, so the value is left out.
  // Numbers beyond 8 or below 0 give an empty string.
  return Find({{5, "最小"}, {6, "最大"}, {7, "最小以外"}, {8, "最大以外"}}, int(type));
}
// The casts are needed: with plain integers the call would choose this same overload and never
// return.
std::string GetValueConditionText(ValueConditionType type, int value, int max) {
  return GetValueConditionText(type, double(value), double(max));
}
// For values that are fractions: 0.3 with condition 1 gives 30%以下. The 1 is only a filler for the
// unused parameter.
std::string GetValueConditionTextP(ValueConditionType type, double value) {
  return GetValueConditionText(type, value, 1, true);
}
// The prefix goes in front without a separator, so it must bring its own particle or space. A
// status without a label leaves the prefix directly before the condition.
std::string GetValueConditionStatusText(const std::string& prefix, ValueConditionStatusType statusType,
                                        ValueConditionType condition, double value) {
  std::string status = Find({{1, "HP"},
                             {2, "SP"},
                             {3, "注目度"},
                             {4, "味方内の注目度順位"},
                             {5, "自身を狙う敵の数"},
                             {6, "シールド耐久度"}},
                            int(statusType));
  // Only HP_RATIO is written as percent. The other statuses are plain numbers, so an SP value of 3
  // with condition 2 reads SP3以上.
  return prefix + status +
         GetValueConditionText(condition, value, 0, statusType == ValueConditionStatusType::HP_RATIO);
}

std::string GetCoolTimeValue(CoolTimeValueType type, double value) {
  return Format(Find({{1, "{0:0.###}秒"}, {2, "現在値の{0:0.###%}"}, {3, "最大値の{0:0.###%}"}}, int(type)),
                value);
}
// Damage and shield limits share one wording, as both are measured against attack power.
std::string GetLimitDamageText(LimitDamageType type, double value) { return LimitText(int(type), value); }
std::string GetLimitShieldText(LimitShieldType type, double value) { return LimitText(int(type), value); }
// The type is tested here so that 自身の does not stand alone when there is no limit. After that
// LimitText needs just a type other than 0, hence the 1.
std::string GetLimitTransferStatusText(LimitTransferStatusType type, double value) {
  return int(type) ? "自身の" + LimitText(1, value) : std::string();
}
// Type 0 has no placeholder and ignores the value. Type 2 uses separate patterns for positive,
// negative and zero so that the sign always shows: 3 gives 差分(+3) and 0 gives 差分(+0).
std::string GetStackStatusDeltaTypeText(StackStatusDeltaType type, double value) {
  return Format(Find({{0, "変動なし"},
                      {1, "絶対値({0})"},
                      {2, "差分({0:+0;-0;+0})"},
                      {11, "割合（継承増加SP量）({0:0.###%})"},
                      {12, "割合（継承消失SP量）({0:0.###%})"}},
                     int(type)),
                value);
}

// Puts the condition, its threshold and the number of times together. Type 1 with 0.1 and a count
// of 3 ends in 10%×3回.
std::string GetDotEventText(DotEventType type, double value, int maxCount) {
  std::string text =
      Find({{0, "未選択"},
            {1, "合計ダメージ量で発動（最大HPの割合）"},
            {2, "SP保持量の到達で発動（絶対値）"},
            {3, "攻撃目標が戦闘不能で発動"},
            {4, "合計被HP回復量で発動（最大HPの割合）"},
            {5, "敵の戦闘不能回数で発動"},
            {6, "味方の戦闘不能回数で発動"},
            {7, "SP増加で発動（効果値無効）"},
            {8, "注目度の変化量で発動"},
            {9, "一度のダメージで発動（最大HPの割合）"},
            {10, "合計HP消費量で発動（最大HPの割合）"},
            {11, "スタックステータス数（ユニット固有能力スタック1）で発動"},
            {12, "合計HP減少量で発動（最大HPの割合）"},
            {13, "攻撃ダメージが0のときに発動"},
            {14, "合計HP減少量（ダメージ）で発動（最大HPの割合）"},
            {15, "一度のHP消費量で発動（最大HPの割合）"},
            {21, "敵の復活回数で発動"},
            {22, "味方の復活回数で発動"},
            {91, "合計ダメージ量を蓄積（一度のダメージ量が「最大HP*条件値」以上の場合）、効果終了時発動"}},
           int(type));
  int v = int(type);
  // Must be kept in step with the labels above: a new type measured as a share of maximum HP has
  // to be added here, or a threshold of 0.1 is printed as 0.1 and not as 10%.
  bool isRatio = v == 0 || v == 1 || v == 4 || v == 9 || v == 10 || (v >= 12 && v <= 15) || v == 91;
  text += Format(isRatio ? "{0:0.###%}" : "{0:0.###}", value);
  // A count below 1 adds no text about repetition.
  return maxCount >= 1 ? text + Format("×{0}回", maxCount) : text;
}

}  // namespace StateEffectConst

// Writes a name followed by its amount in parentheses. The addnl text is put before the closing
// parenthesis exactly as given, so it must bring its own separator.
std::string MakeDetailDamageValue(const std::string& name, StateEffectConst::DamageValueType type,
                                  double value, const std::string& addnl, bool isBasicAtk) {
  using enum StateEffectConst::DamageValueType;
  // Each case below either sets this or returns, so it is not null when the last line formats it.
  // A new case has to do one or the other.
  const char* of = nullptr;
  switch (type) {
    case TOTAL_VALUE:
      // A fixed amount is no share of anything, so it leaves early and is printed as a plain
      // number, 500 as 500.
      return Format("{0}({1:0.###}{2})", name, value, addnl);
    case TOTAL_RATIO:
      // The only case in which isBasicAtk changes the text; for the other types it has no effect.
      of = isBasicAtk ? "基礎攻撃力" : "攻撃力";
      break;
    case HP_RATIO:
      of = "HP";
      break;
    case MAX_HP_RATIO:
      of = "最大HP";
      break;
    case ORG_MAX_HP_RATIO:
      of = "基礎最大HP";
      break;
    case DEFICIT_HP_RATIO:
      of = "欠損HP";
      break;
    case INHERIT_DAMAGE_RATIO:
      of = "直近ダメージ";
      break;
    case INHERIT_HEAL_RATIO:
      of = "直近回復量";
      break;
    case TARGET_HP_RATIO:
      of = "相手HP";
      break;
    case TARGET_MAX_HP_RATIO:
      of = "相手最大HP";
      break;
    case STUN_CHARGED_DAMAGE:
      of = "相手スタン蓄積ダメージ";
      break;
    case STOP_CHARGED_DAMAGE:
      of = "停止蓄積ダメージ";
      break;
    case TARGET_ORG_MAX_HP_RATIO:
      of = "相手基礎最大HP";
      break;
    case TARGET_DEFICIT_HP_RATIO:
      of = "相手欠損HP";
      break;
    case ATTACK_TARGET_TOTAL_RATIO:
      of = "攻撃目標の攻撃力";
      break;
    case INHERIT_LOST_HP_RATIO:
      of = "直近HP減少量";
      break;
    case INHERIT_CONSUME_HP_RATIO:
      of = "直近HP消費量";
      break;
    case PREV_SELF_UNIT_MAX_HP_RATIO:
      of = "派生元目標ユニット最大HP";
      break;
    default:
      // Types without a case still show their value as percent, but without saying of what.
      return Format("{0}({1:.0###%}{2})", name, value, addnl);
  }
  // With MAX_HP_RATIO, 0.05 and an empty addnl, the part in parentheses reads 最大HPの5%.
  return Format("{0}({1}の{2:0.###%}{3})", name, of, value, addnl);
}
