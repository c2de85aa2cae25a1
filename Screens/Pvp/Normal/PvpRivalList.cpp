#include "Screens/Pvp/Normal/PvpRivalList.h"

#include "Screens/Pvp/Normal/PvpSceneManager.h"
#include "Screens/Pvp/Normal/RivalInfo.h"
#include "Screens/Pvp/Shared/PvpRows.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"

using namespace Engine;

FIELDS_IN(PvpRivalList, Component, _rivalLayoutGroup, _btnUpdate, _templateRival)

void PvpRivalList::Init(const APIResult& resultList, int userPoint, int challengeCount,
                        Action<Rival, bool> onSelectRival) {
  _userPoint = userPoint;
  _challengeCount = challengeCount;
  _onSelectRival = std::move(onSelectRival);
  _btnUpdate->OnlyOnClick(this, [this] { return LoadRivalListData(1); });
  SetRivalList(resultList);
}
Task<> PvpRivalList::LoadRivalListData(int refresh) {
  const APIResult reply =
      co_await Server::Change("PvpNormal", "getRivalList", {{"refresh", refresh}}).With(token());
  SetRivalList(reply["RivalList"]);
}
void PvpRivalList::SetRivalList(const APIResult& resultList) {
  _rivalLayoutGroup->DestroyChildren();
  for (auto& entry : resultList.Rows()) {
    const Rival rival = Rival::WithParty(entry);
    PvpRows::Add(_templateRival, _rivalLayoutGroup, "Rival")
        ->Init(rival, PvpSceneManager::GetWinPointText(_userPoint, rival.point), _challengeCount,
               {this, [this, rival] { OnMoveBattle(rival); }});
  }
}
void PvpRivalList::OnMoveBattle(const Rival& rival) {
  if (PvpSceneManager::AdmitChallenge(_challengeCount)) _onSelectRival(rival, false);
}
