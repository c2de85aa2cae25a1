#include "Screens/PvpGloryBuff/PvpGloryBuffManager.h"

#include "Screens/Global/GlobalMenu.h"
#include "Screens/Help/InfoWindow.h"
#include "Screens/Unit/LessonRoom/UnitRankUpSceneManager.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UI/BuffStatusView.h"
#include "Scripts/Common/UI/CurrencyCostView.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItemManager.h"

using namespace Engine;

COMPONENT(PvpGloryBuffManager)
FIELDS_IN(PvpGloryBuffManager, BaseLessonRoomTemplate, _textHeaderLevel, _textLevel, _textNextLevel,
          _rootNextLevel, _rootLevelMax, _rootCosts, _statusViews, _pointView, _coinView, _buttonLevelUp)

namespace {
struct Line {
  int statusId;
  int64_t MstPvpGloryBuff::* value;
  bool isRate;
};
constexpr Line LINES[]{{1, &MstPvpGloryBuff::hp, false},
                       {19, &MstPvpGloryBuff::hp_rate, true},
                       {2, &MstPvpGloryBuff::atk, false},
                       {21, &MstPvpGloryBuff::atk_rate, true}};

// Whether the player has enough.
bool ShowCost(const Ptr<CurrencyCostView>& view, int itemId, int64_t cost) {
  const int64_t owned = UserItemManager::GetAmount(itemId, true);
  view->SetIconImage(itemId);
  view->SetCurrencyText(cost, owned);
  view->SetDescription(itemId);
  return cost <= owned;
}
}  // namespace

Task<> PvpGloryBuffManager::Construct() {
  const APIResult reply = co_await Server::Change("PvpGloryBuff", "index").With(token());
  _mstPvpGloryBuffList = Table<MstPvpGloryBuff>(reply["MasterData"]["MstPvpGloryBuff"]);
  _buttonLevelUp->OnlyOnClick(this, &PvpGloryBuffManager::LevelUp);
  UpdateView(reply);
}
Task<> PvpGloryBuffManager::Show() {
  Common::Inst()->GlobalMenu()->SetHelpButton([] { ShowWindow<InfoWindow>("PvpGloryBuff"); });
  co_return;
}
void PvpGloryBuffManager::Hide() { Common::Inst()->GlobalMenu()->HideHelpButton(); }
Task<> PvpGloryBuffManager::LevelUp() {
  const APIResult reply = co_await Server::Change("PvpGloryBuff", "levelUp").With(token());
  UserData::Inst().IsPvpGloryBuffBadgeActive = reply["IsPvpGloryBuffBadgeActive"].Or(0) != 0;
  UpdateView(reply);
}
void PvpGloryBuffManager::UpdateView(const APIResult& reply) {
  const auto now = FromReply<MstPvpGloryBuff>(reply["UserData"]["UserPvpGloryBuff"]);
  const bool isLevelMax = now.level >= std::ssize(_mstPvpGloryBuffList);
  const MstPvpGloryBuff& next = isLevelMax ? now : _mstPvpGloryBuffList[std::max(now.level, 0)];
  _textHeaderLevel->text = std::to_string(now.level);
  _textLevel->text = Format("Lv{0}", now.level);
  _textNextLevel->text = Format("Lv{0}", now.level + 1);
  for (size_t i = 0; auto& line : LINES) {
    auto* description = MasterData::Inst().UnitStatusDescriptionDict.Find(line.statusId);
    const double unit = line.isRate ? 100 : 1;
    _statusViews[i++]->Show(description ? description->status : "", double(now.*line.value) / unit,
                            double(next.*line.value) / unit, line.isRate);
  }
  _rootNextLevel->SetActive(!isLevelMax);
  _rootCosts->SetActive(!isLevelMax);
  _rootLevelMax->SetActive(isLevelMax);
  const bool hasPoints = !isLevelMax && ShowCost(_pointView, next.item_id_1, next.amount_1);
  const bool hasCoins = !isLevelMax && ShowCost(_coinView, next.item_id_2, next.amount_2);
  _buttonLevelUp->interactable = hasPoints && hasCoins;
  if (ParentManager) ParentManager->UpdateTabBadge();
}
