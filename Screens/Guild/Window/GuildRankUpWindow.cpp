#include "Screens/Guild/Window/GuildRankUpWindow.h"

#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CongratulationsController.h"

using namespace Engine;

COMPONENT(GuildRankUpWindow)
FIELDS_IN(GuildRankUpWindow, VantorWindow, _congratulations, _contents, _textPreviousLevel, _textLevel,
          _textSubLeaders, _textMembers, _textEmblems, _textActivity, _buttonClose)

static constexpr double CLOSE_LOCK = 2;  // seconds

void GuildRankUpWindow::Init(int previousLevel, MstGuildLevel level, int usableEmblems) {
  Show(previousLevel, level, usableEmblems);
  WaitAnimation().Forget();
}
void GuildRankUpWindow::Show(int previousLevel, const MstGuildLevel& level, int usableEmblems) {
  _textPreviousLevel->text = std::to_string(previousLevel);
  _textLevel->text = std::to_string(level.level);
  _textSubLeaders->text =
      Format("最大で<color=#ffbe64>{0}名</color>をサブリーダーにできます", level.sub_leader_count);
  _textMembers->text = std::to_string(level.member_count);
  _textEmblems->text = std::to_string(usableEmblems);
  _textActivity->text = std::to_string(level.active_value_upper);
}
Task<> GuildRankUpWindow::WaitAnimation() {
  SoundManager::Inst()->PlayCommonSE("se_sys_unit_evolution_1");
  _congratulations->SetStagingType(CongratulationsController::StagingTypeEnum::LevelUp);
  _congratulations->Reveal(_contents).Forget();
  _buttonClose->interactable = false;
  co_await Seconds(CLOSE_LOCK, Clock::REAL, token());
  _buttonClose->interactable = true;
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
}
