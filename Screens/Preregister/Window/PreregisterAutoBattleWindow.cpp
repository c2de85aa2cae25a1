#include "Screens/Preregister/Window/PreregisterAutoBattleWindow.h"

#include "Screens/Preregister/PreregisterConst.h"
#include "Screens/Preregister/PreregisterSceneManager.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/ConstUIColor.h"
#include "Scripts/Common/UI/DisabledButtons.h"
#include "Scripts/Utils/TextExtensions.h"

using namespace Engine;
using namespace PreregisterConst;

COMPONENT(PreregisterAutoBattleWindow)
FIELDS_IN(PreregisterAutoBattleWindow, VantorWindow, _titleText, _textTime, _maxTimeText, _textRewardPerHours,
          _rootIconParent, _objNoExistIndicator, _buttonYes, _buttonCancel)

namespace {
constexpr int HOUR = 3600, LEAST_SECONDS = 10;

int64_t EssenceIn(const UserPreregisterStatus& status, int64_t seconds) {
  return status.auto_star_second >= 1 ? seconds / status.auto_star_second : 0;
}
}  // namespace

std::vector<GiftData> PreregisterAutoBattleWindow::RewardsFor(const UserPreregisterStatus& status,
                                                              int64_t seconds) {
  using enum GiftData::GiftType;
  std::vector<GiftData> rewards{{ITEM, ITEM_ID_GOLD, seconds * status.auto_gold / HOUR},
                                {ITEM, ITEM_ID_UNIT_EXP, seconds * status.auto_unit_exp / HOUR},
                                {ITEM, ITEM_ID_STAR, EssenceIn(status, seconds + status.star_mod_sec)}};
  std::erase_if(rewards, [](auto& reward) { return reward.Amount < 1; });
  return rewards;
}

void PreregisterAutoBattleWindow::Init(Ptr<PreregisterSceneManager> scene, OnReceive onClickReceive) {
  constexpr TimeSpan CAP = PreregisterData::MAX_AUTO_REWARD_TIMESPAN;
  auto& data = scene->Data();
  auto& status = data.Status;
  _titleText->text = std::to_string(status.current_level);
  _maxTimeText->text = TimeSpanExtensions::ToClockString(CAP);
  _textTime->color =
      data.SinceCollection() > CAP ? ConstUIColor::STRING_ATTENTION : ConstUIColor::STRING_BLACK;
  ShowTime(data.Accrued());
  scene->OnElapsedAutoRewardTime.Add(this, &PreregisterAutoBattleWindow::ShowTime);
  const int64_t rates[] = {status.auto_gold, status.auto_unit_exp, EssenceIn(status, HOUR)};
  for (size_t i = 0; int64_t rate : rates)
    _textRewardPerHours[i++]->text = Format("+{0}<size=28><color=#fafafabf>/h</size></color>", rate);

  const int64_t seconds = data.Accrued().ticks / TimeSpan::SECOND;
  const bool isEmpty = seconds < LEAST_SECONDS;
  _objNoExistIndicator->SetActive(isEmpty);
  if (!isEmpty)
    for (auto& reward : RewardsFor(status, seconds))
      GiftIcon::Create(_rootIconParent)->Init(reward, IconSize::GIFT);
  _buttonYes->interactable = !isEmpty;
  _buttonYes->OnlyOnClick(this, [=, this] { return ReceiveAutoBattle(scene, onClickReceive); });
  _buttonCancel->OnlyOnClick(this, [this] { Close(); });
}
void PreregisterAutoBattleWindow::ShowTime(TimeSpan accrued) {
  _textTime->text = TimeSpanExtensions::ToClockString(accrued);
}

Task<> PreregisterAutoBattleWindow::ReceiveAutoBattle(Ptr<PreregisterSceneManager> scene,
                                                      OnReceive onClickReceive) {
  const Vector2 place = Get<Element>()->worldPosition();
  SoundManager::Inst()->PlayCommonSE("se_sys_item_get");
  co_await scene->Request("receiveAutoBattle");
  onClickReceive(place);
  if (!destroyed()) Close();
}
