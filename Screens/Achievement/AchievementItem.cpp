#include "Screens/Achievement/AchievementItem.h"

#include "Scripts/Common/Icon/GiftDetail.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Const/MissionConst.h"

using namespace Engine;

COMPONENT(AchievementItem)
FIELDS_IN(AchievementItem, Component, _textTitle, _textAchievementPoint, _textDetail, _textUpdateTime,
          _textClearCount, _rootUpdateTime, _imageBgGrayOut, _imageGauge, _buttonDetail, _buttonReceive,
          _giftIcon)

static constexpr int DETAIL_SIZE = 24, DETAIL_SIZE_IN_LINES = 20;

AchievementItem::State AchievementItem::StateOf(const MstAchievementMission& mission) {
  if (!mission.IsCleared()) return State::IN_PROGRESS;
  return mission.is_all_cleared ? State::FINISHED : State::CLAIMABLE;
}
float AchievementItem::Share(int64_t count, int64_t from, int64_t to) {
  return to == from ? 0 : std::clamp(float(count - from) / float(to - from), 0.f, 1.f);
}
std::string AchievementItem::CountText(int64_t count, int64_t goal) {
  return Format("<color={0}>{1}<color=#6e647dbf>/{2}", count >= goal ? "#ff8228" : "#6e647d", count, goal);
}
void AchievementItem::Init(const MstAchievementMission& mission, Action<> onClaim) {
  const State state = StateOf(mission);
  const GiftData gift = mission.GetGiftData();
  object()->SetActive(true);
  _textTitle->text = mission.name;
  _textAchievementPoint->text = std::to_string(mission.achievement_point);
  _textDetail->text = MissionConst::GetDetailText(mission.detail, DETAIL_SIZE, DETAIL_SIZE_IN_LINES);
  _textClearCount->text = CountText(mission.user_clear_count, mission.clear_count);
  _textUpdateTime->text = mission.update_time;
  _imageGauge->fillAmount = Share(mission.user_clear_count, mission.before_count, mission.clear_count);
  _giftIcon->Init(gift, IconSize::GOODS);
  _imageBgGrayOut->SetActive(state == State::FINISHED);
  _rootUpdateTime->SetActive(state == State::FINISHED);
  _buttonDetail->object()->SetActive(state == State::IN_PROGRESS);
  _buttonDetail->OnlyOnClick(this, [gift] {
    gift.Type == GiftData::GiftType::ITEM ? GiftDetail::ShowItem(gift.ID) : GiftDetail::Show(gift);
  });
  _buttonReceive->object()->SetActive(state == State::CLAIMABLE);
  _buttonReceive->OnlyOnClick(this, onClaim);
}
