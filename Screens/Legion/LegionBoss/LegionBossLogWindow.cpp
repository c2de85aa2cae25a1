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
  _list->Init(_rowTemplate, _objNoLog);
  _list->Show(std::move(logList), this, &LegionBossLogWindow::ShowItem);
}
void LegionBossLogWindow::ShowItem(LegionBossLogScrollContent& row, const LegionBossLog& log, int index) {
  row.object()->name = Format("Log{0}", index + 1);
  row.Set(log, {this, [this, log] { return OpenStats(log); }});
}
Task<> LegionBossLogWindow::OpenStats(LegionBossLog log) {
  const std::string stats = co_await LegionAPI::Inst()->GetBossBattleStats(log.id).With(token());
  if (stats.empty()) co_return void(Tell("確認", "データがありません"));
  const BattleStartParams::ResultProc afterReplay = [name = _venueName, damage = log.damage](
                                                        const APIResult&, Ptr<SceneObject> parent) {
    return LegionBattleResults::SetUpBattleResultForBossReplay(name, damage, parent);
  };
  BattleStatsWindow::Create({BattleStatsParam::GetBattleStatsParamFromJson(stats)}, true,
                            {afterReplay, afterReplay});
}
