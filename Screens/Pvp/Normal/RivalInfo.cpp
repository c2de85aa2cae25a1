#include "Screens/Pvp/Normal/RivalInfo.h"

using namespace Engine;

FIELDS_IN(RivalInfo, PvpPlayerRow, _btnBattle, _txtGetPoint, _txtNum, _imgChallengeTicket)

void RivalInfo::Init(const Rival& rival, std::string getPointText, int challengeCount,
                     Action<> moveBattleEvent) {
  ShowPlayer({rival.user_id, rival.favorite_unit_id, rival.favorite_frame_id, rival.name, rival.power});
  _btnBattle->OnlyOnClick(this, moveBattleEvent);
  _txtGetPoint->text = std::move(getPointText);
  _txtNum->text = challengeCount > 0 ? Format("あと{0}回無料", challengeCount) : "×1";
  _imgChallengeTicket->SetActive(challengeCount < 1);
}
