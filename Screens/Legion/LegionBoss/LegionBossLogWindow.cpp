#include "Screens/Legion/LegionBoss/LegionBossLogWindow.h"

#include "Screens/Battle/Request/BattleStartParams.h"
#include "Screens/Battle/Window/BattleStatsParam.h"
#include "Screens/Battle/Window/BattleStatsWindow.h"
#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionBattle/LegionBattleResults.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(LegionBossLogScrollContent)
FIELDS_IN(LegionBossLogScrollContent, Component, _favoriteIcon, _buttonDetail, _textName, _textDamage)
COMPONENT(LegionBossLogWindow)
FIELDS_IN(LegionBossLogWindow, VantorWindow, _rowTemplate, _objNoLog, _list)

void LegionBossLogScrollContent::Set(const LegionBossLog& log, Action<> onClickDetail) {
  auto* member = LegionAPI::Inst()->LegionMemberDict.Find(log.user_id);
  _textName->text = member ? member->name : "";
  _textDamage->text = Format("{0:#,0}", log.damage);
  _buttonDetail->OnlyOnClick(this, std::move(onClickDetail));
  _favoriteIcon->object()->SetActive(member != nullptr);
  if (member)
    _favoriteIcon->Init(member->favorite_unit_id, member->favorite_frame_id, member->extra_frame_id,
                        member->favorite_skin_id);
}

void LegionBossLogWindow::Init(std::string venueName, std::vector<LegionBossLog> logList) {
  _venueName = std::move(venueName);
  _logList = std::move(logList);
  _objNoLog->SetActive(_logList.empty());
  _list->Init(_rowTemplate);
  _list->OnShowItem.Add(this, &LegionBossLogWindow::ShowItem);
  _list->SetItemCount(int(_logList.size()));
}
void LegionBossLogWindow::ShowItem(Ptr<Element> item, int index) {
  item->object()->name = Format("Log{0}", index + 1);
  item->Get<LegionBossLogScrollContent>()->Set(
      _logList[index], {this, [this, id = _logList[index].id] { return OpenStats(id); }});
}
Task<> LegionBossLogWindow::OpenStats(int64_t battleHistoryId) {
  const std::string stats = co_await LegionAPI::Inst()->GetBossBattleStats(battleHistoryId).With(token());
  if (stats.empty()) co_return void(Tell("確認", "データがありません"));
  const BattleStartParams::ResultProc afterReplay = [name = _venueName](const Value&,
                                                                        Ptr<SceneObject> parent) {
    return LegionBattleResults::SetUpBattleResultForBossReplay(name, parent);
  };
  BattleStatsWindow::Create({BattleStatsParam::GetBattleStatsParamFromJson(stats)}, true,
                            {afterReplay, afterReplay});
}
