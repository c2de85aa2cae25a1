#include "Screens/Tutorial/FirstTutorialBattleController.h"

#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Screens/Battle/Request/BattleStartParams.h"
#include "Screens/PartyEdit/PartyEditOrder.h"
#include "Screens/Tutorial/FirstTutorialWinContent.h"
#include "Screens/Tutorial/PartyEditTutorialGuide.h"
#include "Screens/Tutorial/TutorialAPI.h"
#include "Screens/Tutorial/TutorialScreens.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserPartyVantor.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;
namespace Tutorial = AppConstData::Tutorial;

namespace {
constexpr const char* WIN_CONTENT_PATH = "Screen/Tutorial/FirstTutorialWinContent.template";
constexpr const char* GUIDE_PATH = "Screen/Tutorial/PartyEditTutorialGuide.template";

template <class T>
Task<Ptr<T>> Instantiate(std::string path, Ptr<SceneObject> parent) {
  auto original =
      co_await AssetCatalogManager::Inst()->LoadAssetAsync<Ptr<SceneObject>>(path, parent->token());
  co_return original->Clone(parent)->template Get<T>();
}

Task<> WinProc(APIResult reply, Ptr<SceneObject> parent) {
  auto content = co_await Instantiate<FirstTutorialWinContent>(WIN_CONTENT_PATH, parent);
  content->Setup(int(ScreenName::BattleResultWin), APIResult(reply));
}

// They are known by their places in the list, from 1.
std::vector<std::shared_ptr<UserUnit>> DemoUnits(const std::vector<APIResult>& party) {
  std::vector<std::shared_ptr<UserUnit>> units;
  for (auto& entry : party) {
    UserUnit& unit = *units.emplace_back(std::make_shared<UserUnit>());
    unit.unit_id = entry["unit_id"].Or(0);
    unit.rank = entry["rank"].Or(0);
    unit.level = entry["level"].Or(0);
    unit.user_unit_id = int64_t(units.size());
    unit.UserUnitRefType = int(AppConstData::Unit::UnitRefType::TUTORIAL_UNIT);
  }
  return units;
}
}  // namespace

Task<> FirstTutorialBattleController::LoadPartyEditScene() {
  const auto demo = (co_await TutorialAPI::Load("getDemoBattleData", {}, token()))["FirstTutorial"];
  const auto party = demo["PlayerParty"].Rows();
  std::vector<UnitParams::Record> enemies;
  for (auto& enemy : demo["MstEnemyGroup"].Rows()) enemies.emplace_back().Apply(enemy);
  const std::function<int64_t(const UserUnit&)> totalPower = [party](const UserUnit& unit) {
    const size_t index = size_t(unit.user_unit_id - 1);
    return index < party.size() ? party[index]["total_power"].Or(int64_t(0)) : 0;
  };

  const auto onWin = [me = Ptr(this)](APIResult reply, Ptr<SceneObject> parent) {
    if (me) me->_isWon = true;
    return WinProc(std::move(reply), parent);
  };
  OpenPartyEdit({.battle = {.mode = BattleConst::StageMode::DEMO_BATTLE,
                            .content = {{"next", int(Tutorial::Progress::Adv3)}},
                            .onWin = onWin},
                 .idols = DemoUnits(party),
                 .enemies = {enemies},
                 .totalPower = totalPower})
      .Forget();
  SoundManager::Inst()->PlayBGM(BGM_MUSIC_ID);
}

Task<> FirstTutorialBattleController::AwaitChangeUnitParts(Ptr<SceneObject> objAdv) {
  auto screen = TutorialScreens::Find<PartyEditSceneManager>(ScreenName::PartyEdit);
  if (!screen) co_return;
  auto guide = co_await Instantiate<PartyEditTutorialGuide>(GUIDE_PATH, screen->object()).With(token());
  TutorialScreens::SetActiveAdvCanvas(objAdv, false);
  co_await guide
      ->AwaitChange(screen->RootPlayerUnitParts(), Tutorial::PARTY_EDIT_UNIT_MOVE_INDEX_FROM,
                    Tutorial::PARTY_EDIT_UNIT_MOVE_INDEX_TO)
      .With(token());
  guide->object()->Destroy();
  TutorialScreens::SetActiveAdvCanvas(objAdv, true);
}

Task<> FirstTutorialBattleController::AwaitFinishBattle() {
  const auto isInBattle = [] { return !TutorialScreens::IsOnTop(ScreenName::FirstTutorial); };
  const auto isEditing = [] { return bool(TutorialScreens::Root(ScreenName::PartyEdit)); };
  for (;;) {
    co_await Until(
        [isInBattle, isEditing] {
          const auto changer = ScreenChanger::Current();  // none once an error has led back to the title
          return changer && !changer->IsChangingScene() && (isInBattle() || !isEditing());
        },
        token());
    if (!isInBattle()) {
      co_await LoadPartyEditScene();
      co_await Until(isEditing, token());
      continue;
    }
    co_await TutorialScreens::UntilOnTop(ScreenName::FirstTutorial, token());
    if (_isWon) co_return;
  }
}
