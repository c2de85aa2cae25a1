#include "Screens/Dungeon/DungeonAPI.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Battle/Data/UnitParams.h"
#include "Screens/Battle/Request/BattleStartParams.h"
#include "Screens/Dungeon/Result/DungeonLoseContent.h"
#include "Screens/Dungeon/Result/DungeonResultContentBase.h"
#include "Screens/Dungeon/Result/DungeonWinContent.h"
#include "Screens/Labyrinth/UnitListIconAddHpAndSpBar.h"
#include "Screens/PartyEdit/PartyEditSceneManager.h"
#include "Screens/PartyEdit/PartyEditUnitList.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserDungeonUnit.h"
#include "Scripts/Common/UserData/UserPartyVantor.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Const/DungeonConst.h"

using namespace Engine;

std::vector<std::shared_ptr<UserUnit>> DungeonAPI::GetActivePlayerUserUnitList(const APIResult& reply) {
  const auto lent = reply.GetArrayValue<int64_t>("DungeonUserSampleUnitRefIDList");
  auto units = UserData::Inst().GetUserSampleUserUnitList();
  std::erase_if(units, [&](auto& unit) { return !std::ranges::count(lent, unit->UserUnitRefId()); });
  for (auto& unit : RecordList<UserUnit>(reply["DungeonUserUnitList"])) units.push_back(unit);
  for (auto& helper : RecordList<UserDungeonUserUnit>(reply["DungeonUserUnitSupportList"])) {
    auto& unit = units.emplace_back(helper->UserUnit());
    unit->UserUnitRefType = int(AppConstData::Unit::UnitRefType::HELPER_DUNGEON_UNIT);
    unit->dungeon_helper_unit_id = helper->dungeon_unit_group_id;
  }
  return units;
}

static void DescribeParties(SceneParameters& bag, const APIResult& reply) {
  PartyEditSceneManager::EnemyParties enemies(1);
  for (auto& enemy : reply.GetNestResultList("EnemyUnitInfoList")) enemies[0].emplace_back().Apply(enemy);
  bag.SetValue("user_party_list", RecordList<UserPartyVantor>(reply["UserPartyPlayer"]));
  bag.SetValue("enemy_party_list", std::move(enemies));
  bag.SetValue("enemy_total_power", reply.GetValue<int64_t>("EnemyTotalPower"));
  bag.SetValue("contentByUserUnitList", DungeonAPI::GetActivePlayerUserUnitList(reply));
  bag.SetValue("scrollItem", Templates::Get(UnitListIconAddHpAndSpBar::Address));
  bag.SetValue("scrollCellSize", DungeonAPI::SCROLL_ITEM_SIZE);
  bag.SetValue("onUpdateScrollItem",
               PartyEditUnitList::OnUpdateScrollItem(std::ref(DungeonAPI::OnUpdateUserUnitIcon)));
}

Task<> DungeonAPI::StartBattle(int category, int dungeonId, int posX, int posY, int stageAreaId,
                               std::string stageName, Token cancellation) {
  using Party = PartyEditSceneManager;
  using ResultProc = BattleStartParams::ResultProc;
  const Value::Map cell{{"dungeon_id", dungeonId}, {"x", posX}, {"y", posY}};
  const APIResult reply = co_await Server::Ask("DungeonBattle", "getBattleReadyData", cell, cancellation);
  SceneParameters bag{{"stage_mode", int(DungeonConst::GetStageModeFromCategory(category))},
                      {"area_id", stageAreaId},
                      {"stage_id", reply.GetValue("StageID", 0)},
                      {"partyTitleName", stageName},
                      {"isSilentBattle", IsPlaySilentBattle},
                      {"battle_content_params", cell}};
  DescribeParties(bag, reply);
  bag.SetValue("liveSkipButtonEvent", Party::OnSwitch([](bool isOn) { IsPlaySilentBattle = isOn; }));
  bag.SetValue("winProc", ResultProc(std::bind_front(SetUpBattleResult, true, stageName)));
  bag.SetValue("loseProc", ResultProc(std::bind_front(SetUpBattleResult, false, stageName)));
  bag.SetValue("on_end", Party::OnReply([](const APIResult&) { OnChangedLiveSkipMode(IsPlaySilentBattle); }));
  bag.SetValue("backCloseSceneEvent", Party::Callback([] { OnBackScenePartyToDungeon(); }));
  OnOpenPartyEditScene();
  if (auto changer = ScreenChanger::Current()) changer->Add(ScreenName::PartyEdit, std::move(bag));
}

Task<> DungeonAPI::SetUpBattleResult(bool isWin, std::string stageName, Value reply,
                                     Ptr<SceneObject> parent) {
  UserData::Inst().UpdateData(reply);
  const auto loaded = co_await AssetCatalogManager::Inst()->LoadAssetAsync<Ptr<SceneObject>>(
      isWin ? DungeonWinContent::Address : DungeonLoseContent::Address, parent->token());
  const auto content = loaded->Clone(parent);
  content->SetActive(true);
  content->Get<DungeonResultContentBase>()->Setup(reply, stageName, [] { OnChangedByResultScene(true); });
}

void DungeonAPI::OpenCloseConfirmWindow(Action<> onYes) {
  AskYesNo({.Title = "確認",
            .Message = "プレイ状況をリセットします\nよろしいですか？",
            .YesButtonText = "はい",
            .NoButtonText = "いいえ"})
      .IfYes(onYes);
}
