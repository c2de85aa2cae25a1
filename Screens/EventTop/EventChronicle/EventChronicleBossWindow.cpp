#include "Screens/EventTop/EventChronicle/EventChronicleBossWindow.h"

#include "Libraries/Orrel/Utils/StringUtil.h"
#include "Screens/EventTop/EventChronicle/EventChronicleBossRankingWindow.h"
#include "Screens/EventTop/EventChronicle/EventChronicleManager.h"
#include "Screens/Guild/Shared/GuildBossSkillIcon.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstStage.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(EventChronicleBossWindow)
FIELDS_IN(EventChronicleBossWindow, VantorWindow, _imageBoss, _imageCamp, _textName, _textDescription,
          _textChallengesLeft, _textChallengesMax, _rootChallengeCount, _skillIconTemplate, _buttonRanking,
          _buttonPartyEdit)

void EventChronicleBossWindow::Init(Ptr<EventChronicleManager> manager, Action<> onPartyEdit) {
  _manager = manager;
  if (!manager) return Close();
  _buttonRanking->OnlyOnClick(this, &EventChronicleBossWindow::OpenEventChronicleBossRankingWindow);
  _buttonPartyEdit->OnlyOnClick(this, [this, onPartyEdit] { Challenge(onPartyEdit); });
  _buttonPartyEdit->interactable = manager->IsDungeonOpen();
  _rootChallengeCount->SetActive(manager->IsDungeonOpen());
  _textChallengesLeft->text = std::to_string(manager->UserEventChronicleStatus.ChallengesLeft());
  _textChallengesMax->text = std::to_string(manager->UserEventChronicleStatus.boss_battle_count_max);
  if (auto& bosses = manager->MstEventChronicleBossList; !bosses.empty()) ShowBoss(*bosses.begin());
}
void EventChronicleBossWindow::ShowBoss(const MstEventChronicleBoss& boss) {
  _textName->text = boss.name;
  _textDescription->text = StringUtil::ReplaceEndLine(boss.desc);
  Common::Inst()->AssetLoader->UnitIllust.AttachUnitImage(_imageBoss, boss.image_unit_id, token());

  const auto group = MasterData::Inst().GetMstEnemyGroupList(boss.enemy_group_id);
  auto* unit = group.empty() ? nullptr : MasterData::Inst().MASTER_UNIT_LIST.Find(group.front()->unit_id);
  if (!unit) return;
  _imageCamp->sprite = Common::Inst()->AssetCache->Camp.GetSpriteCircle(unit->camp_id);
  CreateSkillIcons(unit->unit_id);
}
// The unit's first skill is its plain attack; the passive skill takes its place, at the end.
void EventChronicleBossWindow::CreateSkillIcons(int unitId) {
  for (bool isFirst = true;
       auto& skill : MasterData::Inst().MASTER_SKILL_LIST.All(&MstSkill::unit_id, unitId))
    if (!std::exchange(isFirst, false)) CopyView(_skillIconTemplate)->Set(skill);
  CopyView(_skillIconTemplate)->SetPassiveSkillFromData(_manager->MstEventChronicleBossPassiveSkill);
}

void EventChronicleBossWindow::Challenge(const Action<>& onPartyEdit) {
  if (!_manager || IsCloseCalled()) return;
  if (_manager->UserEventChronicleStatus.ChallengesLeft() == 0)
    return void(Tell("1日の挑戦回数を上限まで使いました"));
  onPartyEdit();
  Close();
}
Task<> EventChronicleBossWindow::OpenEventChronicleBossRankingWindow() {
  if (!_manager) co_return;
  co_await _manager->Request("getBossRanking").With(token());
  ShowWindow<EventChronicleBossRankingWindow>(_manager);
}
