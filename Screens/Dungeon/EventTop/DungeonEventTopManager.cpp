#include "Screens/Dungeon/EventTop/DungeonEventTopManager.h"

#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Dungeon/DungeonAPI.h"
#include "Screens/Dungeon/DungeonMapSceneView.h"
#include "Screens/Dungeon/EventTop/DungeonEventTopScroll.h"
#include "Screens/Dungeon/EventTop/DungeonInfoView.h"
#include "Screens/Dungeon/EventTop/DungeonTopLimitTime.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Screens/Global/GlobalFooter.h"
#include "Screens/Global/GlobalMenu.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/BaseLoadWaitScreen.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/UserDungeon.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/DungeonConst.h"

using namespace Engine;

FIELDS_IN(DungeonEventTopManager, BaseLoadWaitScreen, _scrollUI, _panel, _infoView, _remainTime, _btnReturn,
          _bgImage)
REGISTER ScreenTemplate<DungeonEventTopManager>(ScreenName::Dungeon_EventTop);

static constexpr auto KEY_SELECTED = "DungeonTopID";

Task<> DungeonEventTopManager::Init(SceneParametersPtr parameters) {
  _parameters = parameters;
  Common::Inst()->GlobalMenu()->SlideOutWithFooter();
  DungeonMapSceneView::SetHelpButton(DungeonConst::DUNGEON_CATEGORY_EVENT);
  _btnReturn->OnlyOnClick(this, &DungeonEventTopManager::OnBackScene);
  SetPanelTitleView(DungeonConst::TITLENAME_DUNGEONEVENT, HeaderColorMode::FIELD);
  co_await Reload();
}
Task<> DungeonEventTopManager::Reload() {
  _panel->SetActive(false);
  co_await LoadData();
  SoundManager::Inst()->PlayCommonSE("se_sys_transition");
  co_await _scrollUI->SetScroll(MstDungeonList, MstRevivalDungeonList, _rewards,
                                {this, &DungeonEventTopManager::SetDungeonChallengePanel});
  SetDungeonSelectFirst();
}
Task<> DungeonEventTopManager::LoadData() {
  const APIResult reply = co_await Server::Change("Dungeon", "index").With(token());
  MstDungeonList = reply["MstDungeon"].Rows<MstDungeon>();
  std::erase_if(MstDungeonList, [](auto& dungeon) { return !dungeon.IsEvent() && !dungeon.IsScenario(); });
  MstRevivalDungeonList = reply["MstRevivalDungeon"].Rows<MstDungeon>();
  UserDungeonList = reply["UserDungeon"].Rows<UserAllDungeon>();
  _rewards.ReadRewards(reply);
  _bgDatas = {};
  for (auto& dungeon : std::vector(MstDungeonList))
    _bgDatas.Set(dungeon.dungeon_id, co_await TryLoadSprite(dungeon.bg_path, token()));
}

// ---------------------------------------------------------------- choosing
const MstDungeon* DungeonEventTopManager::FindDungeon(int dungeonId) const {
  for (auto* list : {&MstDungeonList, &MstRevivalDungeonList})
    if (auto found = std::ranges::find(*list, dungeonId, &MstDungeon::dungeon_id); found != list->end())
      return &*found;
  return nullptr;
}
bool DungeonEventTopManager::IsPlayingDungeon(int dungeonId) const {
  const auto run = std::ranges::find(UserDungeonList, dungeonId, &UserAllDungeon::dungeon_id);
  return run != UserDungeonList.end() && run->is_progress == 1;
}
int DungeonEventTopManager::LatestPlayedDungeonId() const {
  UserAllDungeon latest{.update_time = DateTime(2000, 1, 1)};
  for (auto& run : UserDungeonList)
    if (run.is_progress == 1 && run.update_time > latest.update_time && FindDungeon(run.dungeon_id))
      latest = run;
  return latest.dungeon_id;
}
void DungeonEventTopManager::SetDungeonSelectFirst() {
  if (MstDungeonList.empty())
    return Tell("現在開催中のプロモーションはありません").Then(this, &DungeonEventTopManager::OnBackScene);
  int id = _parameters->GetValue(KEY_SELECTED, 0);
  if (!FindDungeon(id)) id = LatestPlayedDungeonId();
  SetDungeonChallengePanel(id ? id : _scrollUI->FirstBannerDungeonId());
}
void DungeonEventTopManager::SetDungeonChallengePanel(int dungeonID) {
  auto* dungeon = FindDungeon(dungeonID);
  if (!dungeon) return;
  _parameters->SetValue(KEY_SELECTED, dungeonID);
  const Action<> reset(this, [this, dungeonID] { return SetCloseDungeon(dungeonID); });
  DungeonInfoView::DataParam data{
      .MstDungeon = *dungeon,
      .IsPlaying = IsPlayingDungeon(dungeonID),
      .OnClickPlay = {this, [this, dungeonID] { return ChangeScene(dungeonID); }},
      .OnClickReset = {this, [reset] { DungeonAPI::OpenCloseConfirmWindow(reset); }}};
  data.SetRewards(_rewards);
  _scrollUI->SetBannerSelected(dungeonID);
  _bgImage->sprite = _bgDatas.Get(dungeonID);
  _bgImage->object()->SetActive(bool(_bgImage->sprite));
  _panel->SetActive(true);
  _infoView->SetView(data);
  _remainTime->SetView(dungeon->close);
}

// ---------------------------------------------------------------- entering, resetting, leaving
Task<> DungeonEventTopManager::ChangeScene(int id) {
  const MstDungeon dungeon = *FindDungeon(id);
  if (dungeon.close < ServerTimeKeeper::Inst().Now())
    co_return Tell("このプロモーションの期間は終了しました").Then(this, &DungeonEventTopManager::Reload);
  co_await ScreenFlows::Open(ScreenName::Dungeon, {{"dungeonId", id}, {"dungeonCategory", dungeon.category}});
}
Task<> DungeonEventTopManager::SetCloseDungeon(int dungeonID) {
  const APIResult reply =
      co_await Server::Change("Dungeon", "closeDungeon", {{"dungeon_id", dungeonID}}).With(token());
  UserDungeonList = reply["UserDungeon"].Rows<UserAllDungeon>();
  Tell(DungeonAPI::MESSAGE_CLOSED);
  SetDungeonChallengePanel(dungeonID);
}
Task<> DungeonEventTopManager::OnBackScene() { return ScreenFlows::GoBack(ScreenName::Field); }
