#include "Screens/EventTop/Featuring/EventIdolIntroduction.h"

#include "Screens/Adv/AdvManager.h"
#include "Screens/Bag/UnitDetailWindow.h"
#include "Screens/EventTop/EventRequest.h"
#include "Screens/EventTop/Featuring/EventIdolTalk.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/SimpleUiSkeletonView.h"
#include "Scripts/Const/SDMotionConst.h"

using namespace Engine;

COMPONENT(EventIdolIntroduction)
FIELDS_IN(EventIdolIntroduction, Component, _imageSimpleBg, _sampleAdvImage, _simpleSkeletonView,
          _simpleUnitName, _simpleDressName, _sampleAdvDescription, _btnUnitDetail, _btnPlaySampleAdv,
          _modelScale)

static constexpr const char* FIGURE_BG_PATH = "EventScreen/SampleUnit/event_trialidol_top_img{0:00}.png";
static constexpr int COMMON_MOTION = 0;

void EventIdolIntroduction::Show(int eventId, const MstEventInfo& info, Ptr<EventIdolTalk> talk) {
  _sampleAdvDescription->text = info.sample_adv_text;
  ImageAttach::Load(_sampleAdvImage, ImageAttach::Hide::NONE, info.sample_thumb_path);
  _btnPlaySampleAdv->OnlyOnClick(this, [=, this] { return PlayAdv(eventId, talk); });
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(info.unit_id);
  _btnUnitDetail->interactable = unit != nullptr;
  if (unit) SetSkeletonView(*unit);
}
void EventIdolIntroduction::SetSkeletonView(const MstUnit& unit) {
  using namespace SDUnitMotionFileNameConst;
  _simpleUnitName->text = unit.name;
  _simpleDressName->text = Format("【{0}】", unit.dress_name);
  ImageAttach::Load(_imageSimpleBg, ImageAttach::Hide::NONE, Format(FIGURE_BG_PATH, unit.camp_id));
  _simpleSkeletonView->Construct({}, _modelScale);
  _simpleSkeletonView
      ->Show(unit.unit_id, GetMotionNameByUnitId(COMMON_MOTION, int(CommonMotionMode::HAPPY), unit.unit_id))
      .Forget();
  _btnUnitDetail->OnlyOnClick(this, [unitId = unit.unit_id] {
    SoundManager::Inst()->PlayButtonSE();
    UnitDetailWindow::Create(unitId, int(AppConstData::Unit::Rank::ELITE), 1);
  });
}
Task<> EventIdolIntroduction::PlayAdv(int eventId, Ptr<EventIdolTalk> talk) {
  const APIResult reply =
      co_await Server::Change("EventTop", "getCollaboAdvData", {{"event_id", eventId}}).With(token());
  const std::string script = reply["AdvScript"].Or("");
  if (script.empty()) co_return;
  auto sound = SoundManager::Inst();
  const int music = sound->CurrentBGMMusicID();
  sound->StopBGM();
  talk->SetPuppetActive(false);
  const Completion<> ended(this);
  Common::Inst()->AdvManager->PlayAdvOverlay(script, true, [ended] { ended.Set(); });
  co_await ended;
  talk->SetPuppetActive(true);
  sound->PlayBGM(music);
}
