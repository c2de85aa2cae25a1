#include "Screens/EventTop/Cheering/EventCheeringSelectCampWindow.h"

#include "Screens/EventTop/Cheering/EventCheeringCamp.h"
#include "Screens/EventTop/Cheering/EventCheeringCampConfirmWindow.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Const/EventConst.h"

using namespace Engine;

COMPONENT(EventCheeringSelectCampWindow)
FIELDS_IN(EventCheeringSelectCampWindow, VantorWindow, _camps)

void EventCheeringSelectCampWindow::Init(int eventId, Action<APIResult> onSelectCampEvent,
                                         const APIResult& reply) {
  const Table<MstEventCheeringLeader> leaders(reply["MasterData"]["EventCheeringLeadersInfo"]);
  for (int campId = 1; auto& camp : _camps) {
    auto* leader = leaders.Find(&MstEventCheeringLeader::camp_id, campId);
    const std::string leaderName = leader ? leader->name : "";
    camp.campName->text = EventCheeringCamp::NameOf(campId);
    camp.leaderName->text = leaderName;
    ImageAttach::Load(camp.leader, ImageAttach::Hide::NONE,
                      Format(EventCheeringConst::PATH_IMAGE_LEADER, campId));
    camp.button->OnlyOnClick(this, [=] {
      ShowWindow<EventCheeringCampConfirmWindow>(eventId, campId, leaderName, onSelectCampEvent);
    });
    ++campId;
  }
}
