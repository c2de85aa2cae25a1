#include "Screens/Legion/LegionBattle/LegionBattleLoseContent.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Screens/Battle/BattleSeries.h"
#include "Screens/Legion/LegionBattle/LegionBattleResults.h"
#include "Screens/Legion/LegionBattle/LegionEnemies.h"
#include "Scripts/Common/UI/AwaitedClick.h"
#include "Scripts/Common/UI/Countdown.h"
#include "Scripts/Utils/TextExtensions.h"

using namespace Engine;
using LegionBattleResults::ReturnTo;

COMPONENT(LegionBattleLoseContent)
FIELDS_IN(LegionBattleLoseContent, Component, _buttonGacha, _buttonWeapon, _buttonBack, _buttonRetry,
          _rootResult, _textStage, _healTime, _enemyIcons)
REGISTER TemplateAddress(LegionBattleLoseContent::Address, "LegionBattleLoseContent");

void LegionBattleLoseContent::Setup(std::string stageName, const LegionCell* venue, int enemyIndex) {
  _textStage->text = std::move(stageName);
  _buttonRetry->object()->SetActive(venue && LegionEnemies::Find(enemyIndex));
  _rootResult->SetActive(venue && !BattleSeries::IsReplay());
  if (!_rootResult->active()) return;

  OnAwaitedClick(_buttonGacha, this, [] { return ReturnTo(ScreenName::Gacha); });
  OnAwaitedClick(_buttonWeapon, this, [] {
    return ReturnTo(ScreenName::Legion, {{ConstLegion::SCENE_PARAM_OPEN_WEAPON_WINDOW, true}});
  });
  LegionEnemyUnitListIcon::Fill(_enemyIcons, LegionEnemies::UnitsOf(enemyIndex));
  _healTime->TextFunction = TimeSpanExtensions::ToClockString;
  _healTime->CountTo(LegionEnemies::HealTimeAt(*venue).value_or(DateTime()));
}
void LegionBattleLoseContent::OnClickBack(std::function<Task<>()> flow) {
  OnAwaitedClick(_buttonBack, this, std::move(flow));
}
void LegionBattleLoseContent::OnClickRetry(std::function<Task<>()> flow) {
  OnAwaitedClick(_buttonRetry, this, std::move(flow));
}
