#include "Scripts/Common/UI/BattleResultPlayerExpView.h"

#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUserLevel.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;

COMPONENT(BattleResultPlayerExpView)
FIELDS_IN(BattleResultPlayerExpView, Component, _rootExp, _uiExpGauge, _currentExpText, _nextExpText,
          _textLevel)

void BattleResultPlayerExpView::SetupResultExpView() {
  auto& status = *UserData::Inst().USER_STATUS;
  int64_t before = 0, need = 0;
  for (auto& row : MasterData::Inst().MASTER_USER_LEVEL_LIST) {
    if (row.level < status.level) before += row.exp;
    if (row.level == status.level) need = row.exp;
  }
  const int64_t current = status.exp - before;
  _textLevel->text = std::to_string(status.level);
  _uiExpGauge->fillAmount = need > 0 ? std::clamp(float(double(current) / double(need)), 0.f, 1.f) : 1;
  _currentExpText->text = std::to_string(current);
  _nextExpText->text = std::to_string(need);
}
