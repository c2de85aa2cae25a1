#include "Screens/Pvp/Extra/Window/PvpExtraPlayerInfoWindow.h"

#include "Screens/Pvp/Extra/Final/PvpExtraPlayerSlot.h"
#include "Screens/Pvp/Shared/PvpPlayerRow.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"

using namespace Engine;

COMPONENT(PvpExtraPlayerInfoWindow)
FIELDS_IN(PvpExtraPlayerInfoWindow, VantorWindow, _player, _levelTexts, _unitIcons, _buttonProfile,
          _buttonClose)

static constexpr int PARTY_SIZE = 5, TOURNAMENT_LEVEL = 240;

void PvpExtraPlayerInfoWindow::Init(int64_t userID) { _userID = userID; }
Task<> PvpExtraPlayerInfoWindow::Prepare(Token token) {
  auto openProfile = [userID = _userID] { PvpPlayerRow::OpenProfile(userID); };
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  _buttonProfile->OnlyOnClick(this, openProfile);
  _player->Icon()->SetClickEvent(openProfile);
  const APIResult reply =
      co_await Server::Change("Pvp", "getPvpExtraPlayerInfo", {{"target_id", _userID}}).With(token);
  _player->ShowPlayer(reply["user"]);
  for (int job = 0; auto& text : _levelTexts) {
    text->text = Format("Lv{0}", reply["sphere"][job ? Format("job_{0}_level", job) : "job_all_level"].Or(0));
    ++job;
  }
  for (int i = 0; i < std::ssize(_unitIcons); ++i) {
    auto& unit =
        reply["unit"][Format("party_{0}", i / PARTY_SIZE + 1)][Format("unit_{0}", i % PARTY_SIZE + 1)];
    if (const int unitId = unit["unit_id"].Or(0); unitId >= 1)
      _unitIcons[i]->Set(unitId, unit["rank"].Or(1), TOURNAMENT_LEVEL);
    else
      _unitIcons[i]->SetBlank();
  }
}
