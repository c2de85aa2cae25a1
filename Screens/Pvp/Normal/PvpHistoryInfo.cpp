/*
 * Fills the row of one past battle: opponent, outcome, change of points and, for a loss, the
 * rematch. Both buttons keep copies of what they need, since the entry belongs to the caller and a
 * tap comes later.
 */
#include "Screens/Pvp/Normal/PvpHistoryInfo.h"

#include "Screens/Battle/Window/BattleStatsParam.h"
#include "Screens/Pvp/Normal/PvpResultContentBase.h"
#include "Screens/Pvp/Normal/PvpSceneManager.h"
#include "Screens/Pvp/Shared/PvpMatch.h"
#include "Scripts/Common/UI/PanelValueView.h"

using namespace Engine;

COMPONENT(PvpHistoryInfo)
FIELDS_IN(PvpHistoryInfo, PvpPlayerRow, _btnBattle, _btnDetail, _panelGetPoint, _rootRematch, _txtGetPoint,
          _txtNum, _txtOutcome, _txtChangePoint, _colWinPoint, _colLosePoint)

void PvpHistoryInfo::Init(const Entry& entry, int userPoint, std::string numText,
                          Action<Rival> moveBattleEvent) {
  auto& [history, rival] = entry;
  // Only a loss that has not been fought again allows a rematch.
  const bool isWin = history.is_win == 1, canRematch = !isWin && !history.is_rematched;
  ShowPlayer({rival.user_id, rival.favorite_unit_id, rival.favorite_frame_id, rival.name, rival.power});
  // Only a win needs a sign added: 12 becomes "+12", while a negative number such as -8 brings its
  // own minus.
  _txtChangePoint->SetText((isWin ? "+" : "") + std::to_string(history.change_point));
  _txtChangePoint->SetTextColor(isWin ? _colWinPoint : _colLosePoint);
  _txtOutcome->text = isWin ? "勝利" : "敗北";
  _txtOutcome->color = isWin ? _colWinPoint : _colLosePoint;
  _panelGetPoint->SetActive(canRematch);
  _txtGetPoint->text = PvpSceneManager::GetWinPointText(userPoint, history.point);
  _txtNum->text = std::move(numText);
  // This area stays visible for every loss. After the rematch has been used, just its points panel
  // is hidden and its button disabled.
  _rootRematch->SetActive(!isWin);
  _btnBattle->interactable = canRematch;
  _btnBattle->OnlyOnClick(this, [moveBattleEvent, rival] { moveBattleEvent(rival); });
  // The statistics are kept as text and parsed only when the details are opened.
  _btnDetail->OnlyOnClick(this, [json = history.stats_json, isWin] {
    PvpMatch::ShowStats({BattleStatsParam::GetBattleStatsParamFromJson(json)}, isWin,
                        PvpResultContentBase::Procs(false));
  });
}
