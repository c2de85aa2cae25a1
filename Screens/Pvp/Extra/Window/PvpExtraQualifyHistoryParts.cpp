#include "Screens/Pvp/Extra/Window/PvpExtraQualifyHistoryParts.h"

#include "Screens/Battle/Window/BattleStatsParam.h"
#include "Screens/Pvp/Extra/PvpExtraResultContent.h"
#include "Screens/Pvp/Shared/PvpMatch.h"
#include "Scripts/Common/UI/PanelValueView.h"

using namespace Engine;

COMPONENT(PvpExtraQualifyHistoryParts)
FIELDS_IN(PvpExtraQualifyHistoryParts, PvpPlayerRow, _point, _textWinPoint, _textLosePoint, _rootWin,
          _rootLose, _buttonReplay)

void PvpExtraQualifyHistoryParts::Init(const UserPvpExtraHistory& history) {
  ShowPlayer({0, history.rival_user_favorite_unit_id, history.rival_user_favorite_frame_id,
              history.rival_user_name, history.rival_user_total_power});
  _point->SetText(history.rival_user_point);
  _textWinPoint->text = _textLosePoint->text = std::to_string(history.change_point);
  _rootWin->SetActive(history.is_win);
  _rootLose->SetActive(!history.is_win);
  _buttonReplay->OnlyOnClick(this, [json = history.stats_json, isWin = history.is_win == 1] {
    PvpMatch::ShowStats({BattleStatsParam::GetBattleStatsParamFromJson(json)}, isWin,
                        PvpExtraResultContent::Procs());
  });
}
