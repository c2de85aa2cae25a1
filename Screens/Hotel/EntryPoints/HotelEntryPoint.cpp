#include "Screens/Hotel/EntryPoints/HotelEntryPoint.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Hotel/EntryPoints/HotelInputBlocker.h"
#include "Screens/Hotel/EntryPoints/HotelSceneComponents.h"
#include "Screens/Hotel/EntryPoints/HotelVisitLauncher.h"
#include "Screens/Hotel/EntryPoints/HotelWorldViewController.h"
#include "Screens/Hotel/EntryPoints/SetUpMyselfHotelMode.h"
#include "Screens/Hotel/HotelConst.h"
#include "Screens/Hotel/MasterData/MstHotelData.h"
#include "Screens/Hotel/Mission/HotelMissionData.h"
#include "Screens/Hotel/Requests/HotelRequestCallerToServer.h"
#include "Screens/Hotel/Rooms/NowHotelRoomHolder.h"
#include "Screens/Hotel/UserData/HotelMissionBonus.h"
#include "Screens/Hotel/UserData/UserHotelData.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

FIELDS_IN(HotelEntryPoint, BaseLoadWaitScreen, _sceneComponents)
REGISTER ScreenTemplate<HotelEntryPoint>(ScreenName::Hotel);

struct HotelEntryPoint::Stores {
  MstHotelData Master;
  UserHotelData User;
  HotelMissionData Missions;
  HotelMissionBonus MissionBonus;
};
HotelEntryPoint::HotelEntryPoint() = default;
HotelEntryPoint::~HotelEntryPoint() = default;

Task<> HotelEntryPoint::Init(SceneParametersPtr parameters) {
  auto scene = _sceneComponents;
  scene->WorldView->Init();
  _stores = std::make_unique<Stores>();
  co_await HotelRequestCallerToServer::LoadData().With(token());

  auto roomHolder = object()->Add<NowHotelRoomHolder>();
  roomHolder->Construct(scene);
  scene->InputPanel->Init(scene->WorldView, roomHolder);
  scene->InputPanel->OnPointerUpBlank.Add(scene->WorldView, &HotelWorldViewController::ResetWorld);
  auto visits = object()->Add<HotelVisitLauncher>();
  visits->Construct(scene, roomHolder);

  if (const auto targetUserId = parameters->GetValue<int64_t>("targetHotelUserId")) {
    scene->BackButton->OnlyOnClick(this, Leave);
    co_await visits->OpenAsync(targetUserId);
  } else {
    auto ownMode = object()->Add<SetUpMyselfHotelMode>();
    ownMode->Construct(scene, roomHolder);
    co_await ownMode->SetUp(HotelConst::ROOM1_ID);
  }
  SoundManager::Inst()->PlayHomeBGM();
  Common::Inst()->GlobalMenu()->SlideOutWithFooter();
  HotelConst::SetupHotelGlobalMenu(true);
}
Task<> HotelEntryPoint::Leave() { return ScreenFlows::GoBack(ScreenName::Territory); }
void HotelEntryPoint::OnBackKey() { _sceneComponents->PressWayBack(); }
