// What the main quest earns while the player is away, as far as the home screen shows it.
#include <set>

#include "Engine/Data/Random.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Global/GlobalCanvasView.h"
#include "Screens/Home/AutoBattleWindow.h"
#include "Screens/Home/HomeLessonWindowView.h"
#include "Screens/Home/HomeSceneManager.h"
#include "Screens/Home/QuickBattleWindow.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/MasterData/MstVipLevel.h"
#include "Scripts/Common/UserData/UserAreaStage.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Utils/IntervalEvent.h"

using namespace Engine;

void HomeSceneManager::StartAutoBattleTimer() {
  mstVipLevel = UserData::Inst().USER_STATUS->GetMstVipLevel();
  maxTime = TimeSpan::FromHours(mstVipLevel ? mstVipLevel->auto_reward_hour : 0);
  auto refresh = [this] {
    diffTime = std::min(
        ServerTimeKeeper::Inst().Now() - UserData::Inst().USER_AREA_STAGE->receive_auto_reward_time, maxTime);
    lessonRoomView->SetLessonTimerText(diffTime);
  };
  refresh();
  intervalTimerEvent = std::make_unique<IntervalEvent>(.5f, object(), true);
  intervalTimerEvent->OnIntervalAction = refresh;
  intervalTimerEvent->StartSubscribe();
  intervalTimerEvent->StartInterval();
}
void HomeSceneManager::OpenAutoBattleRewardWindow() {
  auto onReceive = [this](Ptr<AutoBattleWindow>) {
    Common::Inst()->GlobalMenu()->UpdateView();
    diffTime = {};
    userAreaStage = UserData::Inst().USER_AREA_STAGE;
    userAreaStage->receive_auto_reward_time = ServerTimeKeeper::Inst().Now();
    if (auto canvas = Common::Inst()->GlobalReceiveAnimationCanvas)
      for (int item : {2050001, 2040001, 2050002}) canvas->MoveRewardEndPoint(item, canvas->TrfTreasurePos);
    ShowLessonWindow(userHomeSettingData, true).Forget();
  };
  Common::Inst()->WindowManager->Open<AutoBattleWindow>(
      LayerName::MAIN, WindowName::AUTO_BATTLE_WINDOW, [this, onReceive](Ptr<AutoBattleWindow> w) {
        auto me = Ptr(this);
        w->Init(
            [me, onReceive](Ptr<AutoBattleWindow> window) {
              if (me) onReceive(window);
            },
            [me](Next onFinish) {
              if (me)
                me->OpenContentReleaseAndTutorial(onFinish).Forget();
              else
                onFinish();
            });
      });
}
void HomeSceneManager::OnClickQuickReceive() {
  Common::Inst()->WindowManager->Open<QuickBattleWindow>(
      LayerName::MAIN, WindowName::QUICK_BATTLE_WINDOW, [me = Ptr(this)](Ptr<QuickBattleWindow> w) {
        w->OnClickReceive = [me](Ptr<QuickBattleWindow>, bool) {
          if (me) me->ShowQuickMarks();
        };
      });
}
void HomeSceneManager::ShowQuickMarks() {
  auto& stage = *UserData::Inst().USER_AREA_STAGE;
  objQuickAttention->SetActive(stage.receive_quick_reward_count == 0);
  animQuickRewardUpBalloon->SetActive(_hasQuickRewardUp && stage.GetRemainQuickCount() > 0);
}

Task<> HomeSceneManager::ShowLessonWindow(UserHomeSetting setting, bool isReceive) {
  auto& units = MasterData::Inst().MASTER_UNIT_LIST;
  std::set<int> standing, characters;  // nobody is in two places
  for (auto* list : {&setting.GetHomeUnitIds(), &setting.GetRandomHomeUnitIdList()})
    for (int id : *list) {
      standing.insert(id);
      auto* unit = units.Find(id);
      characters.insert(unit ? unit->character_id : 0);
    }
  auto owned = UserData::Inst().USER_UNIT_LIST.Records();
  Random::Shared().Shuffle(owned);
  std::vector<int> present;
  for (auto& mine : owned) {
    auto* unit = units.Find(mine->unit_id);
    if (!unit || standing.contains(mine->unit_id) || characters.contains(unit->character_id) ||
        !unit->IsReleaseAndNotEnemy())
      continue;
    present.push_back(mine->unit_id);
    characters.insert(unit->character_id);
  }
  const double most = maxTime.TotalSeconds();
  const float ratio = most > 0 ? std::floor(float(diffTime.TotalSeconds() / most) * 100) : 0;
  const auto& rooms = canShowLessonListIds;
  const int room = rooms.empty() ? 0 : rooms[size_t(Random::Shared().Range(0, int(rooms.size())))];
  co_await lessonRoomView->ShowLessonWindow(diffTime < maxTime, ratio, room, std::move(present), isReceive);
}
