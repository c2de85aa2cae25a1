/*
 * Shows one mission as a row with its text, reward, count and gauge. While the goal is open the
 * challenge button shows, and once it is clear the grayout takes its place. Init sets both on each
 * call, so a row can be filled again for another mission.
 */
#include "Screens/Legion/LegionMission/LegionMissionItem.h"

#include "Libraries/Orrel/Utils/StringUtil.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Window/ShowRewards.h"

using namespace Engine;

FIELDS_IN(LegionMissionItem, Component, _icon, _txtMissionDescription, _txtCurrentMissionCount,
          _txtUpperLimitMissionCount, _imgGauge, _btnChallenge, _btnCheckLotteryResult, _objGrayout,
          _defaultFontSize, _multilineFontSize, _colorGaugeDefault, _colorGaugeClear)

static constexpr auto REWARD_GIFT_TYPE = GiftData::GiftType::ITEM;

void LegionMissionItem::Init(const Mission& mission, Action<> onChallenge) {
  const bool isClear = mission.progress.IsClear();
  object()->name = Format("Mission{0}", mission.goal.mission_id);
  SetDescription(mission.goal.description);
  SetGaugeText(mission.progress.clear_count, mission.goal.clear_condition, isClear);
  _icon->Init({REWARD_GIFT_TYPE, mission.reward.item_id, mission.reward.amount}, IconSize::DOT);
  _objGrayout->SetActive(isClear);
  _btnChallenge->object()->SetActive(!isClear);
  _btnChallenge->OnlyOnClick(this, onChallenge);
  // The handler holds its own copy of the prizes, so a click does not depend on the caller's
  // mission still being there.
  _btnCheckLotteryResult->OnlyOnClick(this, [prizes = mission.lotteryResult] {
    ShowRewards(
        {.added = prizes},
        {.Title = "抽選結果", .Message = "以下のアイテムが交換所の抽選に追加されました", .Grouping = false});
  });
}
void LegionMissionItem::SetDescription(const std::string& description) {
  // This looks for a backslash followed by the letter n, two characters in the text, and not for a
  // real line break.
  _txtMissionDescription->fontSize = description.contains("\\n") ? _multilineFontSize : _defaultFontSize;
  _txtMissionDescription->text = StringUtil::MultipleLine(description);
}
void LegionMissionItem::SetGaugeText(int clearCount, int clearCondition, bool isClear) {
  _txtCurrentMissionCount->text = std::to_string(clearCount);
  _txtCurrentMissionCount->color = isClear ? _colorGaugeClear : _colorGaugeDefault;
  _txtUpperLimitMissionCount->text = Format("/{0}", clearCondition);
  // A condition of zero would mean a division by zero, so the gauge stays empty then. A count of 3
  // out of 12 fills it to 0.25.
  _imgGauge->fillAmount = clearCondition > 0 ? float(clearCount) / float(clearCondition) : 0;
}
