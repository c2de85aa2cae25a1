/*
 * Asks the server for the enemies at one position and fills the window from the reply and from the
 * WindowParam that Init has stored. Init must therefore come before Prepare. A reward battle shows
 * its rewards, another battle the text on its catalyst. The button closes the window and hands
 * over to OnBattle.
 */
#include "Screens/Galge/Battle/GalgeEnemyInfoWindow.h"

#include "Screens/Galge/Window/GalgePickUpRewards.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MstStage.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;
using namespace GalgeConst;

COMPONENT(GalgeEnemyInfoWindow)
FIELDS_IN(GalgeEnemyInfoWindow, VantorWindow, _headerText, _txtEnemyDescription, _txtCatalystDescription,
          _totalPowerText, _processButtonText, _grayOutText, _charaIcons, _bgImage, _pickUpRewards,
          _processButton, _grayOutObj)

Task<> GalgeEnemyInfoWindow::Prepare(Token token) {
  const APIResult reply = co_await Server::Ask(
      "Galge", "getEnemyGroupData",
      {{"galge_id", _param.GalgeId}, {"progress", _param.Progress}, {"pos_id", _param.PosId}}, token);
  SetView(reply);
  _pickUpRewards->object()->SetActive(_param.IsRewardBattle);
  if (_param.IsRewardBattle)
    SetRewardView(reply);
  else
    _txtCatalystDescription->text = reply.GetValue("CatalystDetailText", "");
  SetButton();
  // Comes last, so that the caller hears of it only when the texts, icons and button are set.
  _param.OnInitCompleted();
}
void GalgeEnemyInfoWindow::SetView(const APIResult& reply) {
  _headerText->text = _param.WindowHeaderText;
  _txtEnemyDescription->text = _param.EnemyDescriptionText;
  if (!_param.BgPath.empty()) ImageAttach::Load(_bgImage, ImageAttach::Hide::COLOR, _param.BgPath);
  const auto enemies = ReadRecords<MstEnemyGroup>(reply["EnemyGroupList"]);
  // Runs over the icons, not the enemies: with five icons and three enemies the last two icons are
  // hidden, and enemies beyond the number of icons are not shown.
  for (size_t i = 0; i < _charaIcons.size(); ++i) {
    _charaIcons[i]->object()->SetActive(i < enemies.size());
    if (i < enemies.size()) _charaIcons[i]->Set(enemies[i].unit_id, enemies[i].rank, enemies[i].level);
  }
  // The default of -1 stands for a power that the reply does not give, which shows as question
  // marks. A power of 0 is still shown as a number.
  const auto power = reply.GetValue<int64_t>("EnemyTotalPower", -1);
  _totalPowerText->text = power < 0 ? "????????" : VantorTextFormat::ToRoundedStatusText(power);
}
void GalgeEnemyInfoWindow::SetRewardView(const APIResult& reply) {
  using Page = GalgeRewardWindow::Page;
  const GalgeRewardData rewards(_param.GalgeId, reply["RewardData"]);
  // Pairs the rewards of one step with whether the player already has them.
  auto rewardsOf = [&, received = reply.GetArrayValue<int>("RewardReceiveData")](int step) {
    return GalgeRewardData::GalgeReward::GetGiftReceivedList(rewards.GetRewardList(step), received);
  };
  const auto final = rewardsOf(GALGE_FINAL_EVENT_PROGRESS), half = rewardsOf(GALGE_HALF_EVENT_PROGRESS);
  // Any step other than the final one is treated as the half-way live. The rewards of both go
  // along, with the page that matches this battle.
  const bool isFinal = _param.Progress == GALGE_FINAL_EVENT_PROGRESS;
  _pickUpRewards->Show(isFinal ? final : half, {final, half, isFinal ? Page::FINAL : Page::HALF});
}
void GalgeEnemyInfoWindow::SetButton() {
  _processButtonText->text = Message::BATTLE_ACTION;
  _grayOutText->text = Message::ENOUGH_STAMINA;
  // The cover and the button hang on the same flag, so the cover shows just when the button cannot
  // be pressed.
  _grayOutObj->SetActive(!_param.IsAvailable);
  _processButton->interactable = _param.IsAvailable;
  _processButton->OnlyOnClick(this, [this] {
    Close();
    _param.OnBattle();
  });
}
