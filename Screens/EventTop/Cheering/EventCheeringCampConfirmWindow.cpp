#include "Screens/EventTop/Cheering/EventCheeringCampConfirmWindow.h"

#include "Screens/EventTop/Cheering/EventCheeringCamp.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Const/GalgeConst.h"

using namespace Engine;

COMPONENT(EventCheeringCampConfirmWindow)
FIELDS_IN(EventCheeringCampConfirmWindow, VantorWindow, _imageLeaderInfo, _textDescription, _btnDecision,
          _btnCancell)

static constexpr const char* LAST_QUESTION =
    "\n{0}を応援しますか？\n\n\n<color=#FF4B78BF><size=32>※応援するレーベルはあとから変更できません";

void EventCheeringCampConfirmWindow::Init(int eventId, int campId, const std::string& leaderName,
                                          Action<APIResult> onSelectCampEvent) {
  const std::string campName = EventCheeringCamp::NameOf(campId);
  ImageAttach::Load(_imageLeaderInfo, ImageAttach::Hide::NONE, Format(PATH_LEADER_INFO, campId));
  _textDescription->text = Format(TEXT_DESCRIPTION, campName, leaderName);
  _btnCancell->OnlyOnClick(this, [this] { Close(); });
  const Action<> send(this, [=, this] { return SelectCamp(eventId, campId, onSelectCampEvent); });
  _btnDecision->OnlyOnClick(
      this, [=] { AskYesNo({.Title = "確認", .Message = Format(LAST_QUESTION, campName)}).IfYes(send); });
}
Task<> EventCheeringCampConfirmWindow::SelectCamp(int eventId, int campId,
                                                  Action<APIResult> onSelectCampEvent) {
  onSelectCampEvent(
      co_await Server::Change("EventCheering", "selectCamp", {{"event_id", eventId}, {"camp_id", campId}}));
  Common::Inst()->WindowManager->CloseAllWindow().Forget();
}
