#include "Screens/Sugoroku/Window/SugorokuAchievementWindow.h"

#include "Screens/Sugoroku/SugorokuAPI.h"
#include "Screens/Sugoroku/SugorokuSceneManager.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(SugorokuAchievementWindow)
FIELDS_IN(SugorokuAchievementWindow, VantorWindow, _templateAchievementParts, _rootAchievement)

void SugorokuAchievementParts::Init(const MstSugorokuAchievement& step, Action<> onReceive) {
  _textCondition->text = Format(step.condition, step.condition_count);
  _textCount->text = std::to_string(step.count);
  _textCountMax->text = std::to_string(step.condition_count);
  _imageProgressBar->fillAmount = step.IsAchieved() ? 1 : float(step.count) / float(step.condition_count);
  for (auto& gift : step.GiftList) GiftIcon::Create(_rootReward)->Init(gift, IconSize::LINE);
  _buttonReceive->interactable = step.IsReceivable();
  if (!step.IsReceivable()) _textReceive->text = step.IsAchieved() ? "受取済み" : "未受取";
  _buttonReceive->OnlyOnClick(this, onReceive);
}

Task<> SugorokuAchievementWindow::Prepare(Token token) {
  CreateParts(co_await SugorokuAPI::GetAchievement().With(token));
}
// The badge follows the reply also when this window has gone meanwhile.
void SugorokuAchievementWindow::CreateParts(const APIResult& reply) {
  if (_rootAchievement) _rootAchievement->DestroyChildren();
  bool isAnyReceivable = false;
  for (auto& map : reply["MasterData"]["MstSugorokuAchievement"].Rows()) {
    auto step = map.As<MstSugorokuAchievement>();
    step.GiftList = map["reward_list"].Rows<GiftData>();
    isAnyReceivable |= step.IsReceivable();
    if (_rootAchievement)
      CopyView(_templateAchievementParts, _rootAchievement)
          ->Init(step, {this, [this, series = step.series_id, id = step.receive_id] {
                          return Receive(series, id);
                        }});
  }
  if (_manager) _manager->SetAchievementBadgeActive(isAnyReceivable);
}
// It ends with the board, not with this window: the dice are the board's.
Task<> SugorokuAchievementWindow::Receive(int seriesId, int receiveId) {
  if (!_manager) co_return;
  const APIResult reply =
      co_await SugorokuAPI::ReceiveAchievementReward(seriesId, receiveId).With(_manager->token());
  if (reply["dice_is_over"].Or(0)) co_return void(Tell("確認", "サイコロの最大数を超えるため獲得できません"));
  CreateParts(reply);
  if (const int dice = reply["dice"].Or(0); dice > 0) _manager->Data().UserSugoroku.dice = dice;
  _manager->UpdateUI();
  auto gifts = GrantedBy(reply);
  ShowRewards(gifts);
}
