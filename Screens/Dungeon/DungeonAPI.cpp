#include "Screens/Dungeon/DungeonAPI.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Screens/Battle/Data/UnitParams.h"
#include "Screens/Battle/Request/BattleStartParams.h"
#include "Screens/Dungeon/Result/DungeonLoseContent.h"
#include "Screens/Dungeon/Result/DungeonResultContentBase.h"
#include "Screens/Dungeon/Result/DungeonWinContent.h"
#include "Screens/Labyrinth/UnitListIconAddHpAndSpBar.h"
#include "Screens/PartyEdit/PartyEditOrder.h"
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
  const auto lent = reply["DungeonUserSampleUnitRefIDList"].Rows<int64_t>();
  auto units = UserData::Inst().GetUserSampleUserUnitList();
  std::erase_if(units, [&](auto& unit) { return !std::ranges::count(lent, unit->UserUnitRefId()); });
  for (auto& unit : reply["DungeonUserUnitList"].As<RecordList<UserUnit>>()) units.push_back(unit);
  for (auto& helper : reply["DungeonUserUnitSupportList"].As<RecordList<UserDungeonUserUnit>>()) {
    auto& unit = units.emplace_back(helper->UserUnit());
    unit->UserUnitRefType = int(AppConstData::Unit::UnitRefType::HELPER_DUNGEON_UNIT);
    unit->dungeon_helper_unit_id = helper->dungeon_unit_group_id;
  }
  return units;
}

static void DescribeParties(PartyEditOrder& order, const APIResult& reply) {
  constexpr auto ALL_ARE_DOWN =
      "アイドルが全員ダウンしています\nマップのメニューで「リセット」すると、最初から挑戦できます";
  order.SetEnemies(reply);
  order.parties = reply["UserPartyPlayer"].As<RecordList<UserPartyVantor>>();
  order.idols = DungeonAPI::GetActivePlayerUserUnitList(reply);
  order.rows = {.item = Templates::Get(UnitListIconAddHpAndSpBar::Address),
                .size = DungeonAPI::SCROLL_ITEM_SIZE,
                .nobody = ALL_ARE_DOWN,
                .onShow = std::ref(DungeonAPI::OnUpdateUserUnitIcon)};
}

Task<> DungeonAPI::StartBattle(int category, int dungeonId, int posX, int posY, int stageAreaId,
                               std::string stageName, Token cancellation) {
  const Value::Map cell{{"dungeon_id", dungeonId}, {"x", posX}, {"y", posY}};
  const APIResult reply = co_await Server::Ask("DungeonBattle", "getBattleReadyData", cell, cancellation);
  PartyEditOrder order{.battle = {.mode = DungeonConst::GetStageModeFromCategory(category),
                                  .area = stageAreaId,
                                  .stage = reply["StageID"].Or(0),
                                  .content = cell,
                                  .onWin = std::bind_front(SetUpBattleResult, true, stageName),
                                  .onLose = std::bind_front(SetUpBattleResult, false, stageName)},
                       .title = stageName,
                       .skipsLive = IsPlaySilentBattle,
                       .onSkipLive = [](bool isOn) { IsPlaySilentBattle = isOn; },
                       .onEnd = [](const APIResult&) { OnChangedLiveSkipMode(IsPlaySilentBattle); },
                       .onLeave = [] { OnBackScenePartyToDungeon(); }};
  DescribeParties(order, reply);
  OnOpenPartyEditScene();
  co_await OpenPartyEdit(std::move(order));
}

Task<> DungeonAPI::SetUpBattleResult(bool isWin, std::string stageName, APIResult reply,
                                     Ptr<SceneObject> parent) {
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
