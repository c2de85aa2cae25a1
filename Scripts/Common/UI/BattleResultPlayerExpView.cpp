#include "Scripts/Common/UI/BattleResultPlayerExpView.h"

#include "Scripts/Common/MasterData/MstUserLevel.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;

COMPONENT(BattleResultPlayerExpView)
FIELDS_IN(BattleResultPlayerExpView, Component, _rootExp, _uiExpGauge, _currentExpText, _nextExpText,
          _textLevel)

void BattleResultPlayerExpView::SetupResultExpView() {
  auto& status = *UserData::Inst().USER_STATUS;
  const auto [gained, needed] = MstUserLevel::ProgressOf(status);
  _textLevel->text = std::to_string(status.level);
  _uiExpGauge->fillAmount = needed > 0 ? std::clamp(float(double(gained) / double(needed)), 0.f, 1.f) : 1;
  _currentExpText->text = std::to_string(gained);
  _nextExpText->text = std::to_string(needed);
}
