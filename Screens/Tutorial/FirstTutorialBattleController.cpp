#include "Screens/Tutorial/FirstTutorialBattleController.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetType.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Tutorial/FirstTutorialContents.h"
#include "Screens/Tutorial/TutorialAPI.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/SceneTemplates/ScreenNameToPathConverter.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserPartyVantor.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;
using BattleConst::StageMode;

static Value::Map BattleContentParams() { return {{"next", int(AppConstData::Tutorial::Progress::Adv3)}}; }

// The result screen shows the tutorial's rewards and its way on.
static Task<> WinProc(Value reply, Ptr<SceneObject> parent) {
  if (parent)
    FirstTutorialWinContent::Create(parent)->Setup(int(ScreenName::BattleResultWin), APIResult(reply));
  co_return;
}

Task<> FirstTutorialBattleController::LoadPartyEditScene() {
  const auto reply =
      (co_await TutorialAPI::Load("getDemoBattleData", {}, token())).GetNestResult("FirstTutorial");
  const auto party = reply.GetNestResultList("PlayerParty");
  std::vector<std::shared_ptr<UserUnit>> units;
  std::vector<int64_t> powers;
  for (auto& entry : party) {
    auto unit = units.emplace_back(std::make_shared<UserUnit>());
    unit->unit_id = entry.GetValue<int>("unit_id");
    unit->rank = entry.GetValue<int>("rank");
    unit->level = entry.GetValue<int>("level");
    unit->user_unit_id = int64_t(units.size());
    unit->UserUnitRefType = int(AppConstData::Unit::UnitRefType::TUTORIAL_UNIT);
    powers.push_back(entry.GetValue<int64_t>("total_power"));
  }
  const bool hasPartyEdit =
      ScreenNameToPathConverter::Exists(ScreenName::PartyEdit);
  if (!hasPartyEdit) co_return co_await StartBattle(int(units.size()));

  std::vector<UnitParams::Record> enemies;
  for (auto& enemy : reply.GetNestResultList("MstEnemyGroup")) enemies.emplace_back().Apply(enemy);
  SceneParameters bag;
  bag.SetValue("stage_mode", int(StageMode::DEMO_BATTLE));
  bag.SetValue("contentByUserUnitList", units);
  bag.SetValue("user_party_list", RecordList<UserPartyVantor>());
  bag.SetValue("enemy_party_list", std::vector<std::vector<UnitParams::Record>>{enemies});
  bag.SetValue("calcTotalPower", std::function<int64_t(const UserUnit&)>([powers](const UserUnit& unit) {
                 const size_t index = size_t(unit.user_unit_id - 1);
                 return index < powers.size() ? powers[index] : 0;
               }));
  bag.SetValue("winProc", BattleStartParams::ResultProc(WinProc));
  bag.SetValue("battle_content_params", BattleContentParams());
  ScreenChanger::Current()->Add(int(ScreenName::PartyEdit), std::move(bag));
  SoundManager::Inst()->PlayBGM(BGM_MUSIC_ID);
}
// Straight into the battle, as long as there is no party screen.
Task<> FirstTutorialBattleController::StartBattle(int unitCount) {
  auto start = std::make_shared<BattleStartParams>();
  auto& request = *start->Request;
  request.StageMode(StageMode::DEMO_BATTLE);
  request.BattleContentParams = BattleContentParams();
  auto& slots = request.PlayerDeck.DeckLayerList.emplace_back().DeckSlotList;
  for (int i = 1; i <= unitCount; ++i) {
    slots.emplace_back().SlotId = i;
    slots.back().SetRefUnit(i, BattleStartParams::RequestParams::UnitRefType::TUTORIAL_UNIT);
  }
  start->ResultEvent.WinProc = WinProc;
  co_await BattleLauncher::Inst()->OpenAsync(start).With(token());
}

Task<> FirstTutorialBattleController::AwaitFinishBattle() {
  for (auto screen : {ScreenName::Battle, ScreenName::FirstTutorial})
    co_await Until(
        [screen] {
          auto changer = ScreenChanger::Current();
          auto* top = changer ? changer->CurrentTopScene() : nullptr;
          return top && top->SceneID == int(screen);
        },
        token());
  Common::Inst()->Fade->In(0).Forget();
}
