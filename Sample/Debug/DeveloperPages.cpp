// The ways into the developer's tools: `client --page debug_boot` and so on. Nothing in the game leads to
// them.
#include "Sample/Page.h"
#include "Sample/Server/Content.h"
#include "Sample/WatchedBattle.h"
#include "Screens/Battle/BattleManager.h"
#include "Screens/Battle/Debug/DebugBattleFireLogViewer.h"
#include "Screens/Battle/Debug/DebugBattleStarterCatalystBoxUI.h"
#include "Screens/Battle/Debug/DebugBattleUnitStatus.h"
#include "Screens/Debug/BattleDebugLog.h"
#include "Screens/Debug/CheckSkeletonAnimation.h"
#include "Scripts/AssetCatalog/Loader/SDSkeletonLoader.h"
#include "Scripts/Common/Common.h"

using namespace Engine;

// Shows the catalyst box with the sample world's catalysts.
class BattleStarterPage : public Component {
 public:
  FIELDS(_box, _buttonSave, _textSaved)

 protected:
  void OnStart() override {
    const Value::List& catalysts = Sample::Content::Table("MstCatalyst");
    _box->Init({catalysts.begin(), catalysts.end()});
    _buttonSave->OnlyOnClick(this, [this] {
      _box->PrepareSave();
      _textSaved->text = Format("{0}種類を保存しました", _box->GetUsrCatalsytAmountDic().size());
    });
  }

 private:
  Ptr<DebugBattleStarterCatalystBoxUI> _box;
  Ptr<Button> _buttonSave;
  Ptr<Label> _textSaved;
};
COMPONENT(BattleStarterPage)

namespace {
// As the first scene, so that the hub comes as it does for the game.
void OpenScene(const char* tool) {
  auto& scenes = World::current->scenes;
  scenes.firstLoaded.Add(nullptr, Common::RuntimeInit);
  scenes.Load(tool, [tool] { Templates::Create<Component>(tool, nullptr); }, SceneMode::SINGLE).Forget();
}
// With --log the terminal tells of the battle, too.
Task<> WatchFireLog() {
  const auto manager = Sample::WatchedBattle::Open(Sample::WatchedBattle::RIVALS).Battle;
  co_await Until([manager] { return manager->IsInited; }, manager->token());
  const BattleSimulation& battle = manager->Battle();
  Templates::Create<DebugBattleFireLogViewer>("DebugBattleFireLogViewer", nullptr)->OnBattleInit(battle);
  DebugBattleUnitStatus::Create(battle.PlayerBattleUnitList, battle.EnemyBattleUnitList)
      ->SetParent(manager->object());
  BattleDebugLog::Launch(*manager->StartParams, manager->PlayMode, false);
  BattleDebugLog::LaunchResponse(*manager->StartParams, manager->PlayMode);
  BattleDebugLog::Start(battle);
  co_await Until([manager] { return manager->StageStatus().ResultWinTeam != UnitConst::TeamType{}; },
                 manager->token());
  BattleDebugLog::Finish(battle);
}
Task<> CheckMotions() {
  constexpr int IDOL = 100101;
  const auto checker = Templates::Create<CheckSkeletonAnimation>("CheckSkeletonAnimation", nullptr);
  const FigureRef figure = co_await SDSkeletonLoader::LoadAsync(IDOL, checker->token());
  co_await checker->Show(figure);
}

REGISTER Page("debug_boot", [] { OpenScene("DebugController"); });
REGISTER Page("debug_story", [] { OpenScene("DemoADVController"); });
REGISTER Page("debug_stage", [] { OpenScene("TimelinePreview"); });
REGISTER Page("debug_fire_log", [] { WatchFireLog().Forget(); });
REGISTER Page("debug_motions", [] { CheckMotions().Forget(); });
REGISTER Page("debug_starter", [] { Templates::Create<Component>("BattleStarterPage", nullptr); });
REGISTER Page("debug_looper", [] { Templates::Create<Component>("BattleLooperPage", nullptr); });
}  // namespace
