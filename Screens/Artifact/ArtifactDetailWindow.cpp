#include "Screens/Artifact/ArtifactDetailWindow.h"

#include "Screens/Artifact/ArtifactReinforceWindow.h"
#include "Screens/Artifact/ArtifactSkillDescriptionSetGenerator.h"
#include "Screens/Artifact/EquipArtifactWindow.h"
#include "Screens/Artifact/UserArtifactManager.h"
#include "Screens/Unit/Skill/SkillDescriptionTable.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/ArtifactIcon.h"
#include "Scripts/Common/Icon/GiftDetail.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstArtifact.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Unit/StatusParamView.h"
#include "Scripts/Common/UserData/Status.h"
#include "Scripts/Common/UserData/UserArtifact.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(ArtifactDetailWindow)
REGISTER GiftDetail(GiftData::GiftType::ARTIFACT,
                    [](const GiftData& gift, bool) { ShowWindow<ArtifactDetailWindow>(gift.ID, 0); });
FIELDS_IN(ArtifactDetailWindow, VantorWindow, _txt_artifactName, _artifactIcon, _skillDescriptionTable,
          _statusParamView, _btn_takeOff, _btn_exchange, _btn_reinforce, _obj_reinforceBadge)

void ArtifactDetailWindow::Init(int artifactId, int artifactLevel) {
  auto* artifact = MasterData::Inst().MASTER_ARTIFACT_LIST.Find(artifactId);
  if (!artifact) return;
  _txt_artifactName->text = artifact->name;
  _artifactIcon->Set(artifactId, artifactLevel);
  _artifactIcon->SetButtonEnabled(false);
  ArtifactSkillDescriptionSetGenerator::Show(*_skillDescriptionTable, *artifact, artifactLevel, false);
  _statusParamView->SetStatusParamItems(MstArtifactStatus::GetStatus(artifactId, artifactLevel));
}

void ArtifactDetailWindow::InitUnitEquipMode(int artifactId, Action<> onReinforced, int64_t equipUserUnitId,
                                             bool canEquipReinforce, bool canEquipTakeoff,
                                             bool canEquipExchange) {
  _artifactId = artifactId;
  _equipUserUnitId = equipUserUnitId;
  _btn_takeOff->object()->SetActive(canEquipTakeoff);
  _btn_takeOff->OnlyOnClick(this, [this] { return TakeOff(); });
  _btn_exchange->object()->SetActive(canEquipExchange);
  _btn_exchange->OnlyOnClick(this, [this] { ShowWindow<EquipArtifactWindow>(_equipUserUnitId, true); });
  _btn_reinforce->object()->SetActive(canEquipReinforce &&
                                      UserData::Inst().USER_ARTIFACT_LIST.Contains(artifactId));
  _btn_reinforce->OnlyOnClick(this, [this, onReinforced] { OpenReinforceWindow(onReinforced); });
  ShowOwned();
}

void ArtifactDetailWindow::ShowOwned() {
  Init(_artifactId, UserArtifactManager::LevelOf(_artifactId));
  auto owned = UserData::Inst().USER_ARTIFACT_LIST.Find(_artifactId);
  const auto check = owned ? owned->CheckCanReinforce() : UserArtifact::CanReinforce{};
  _obj_reinforceBadge->SetActive(check.possible && !check.needsGenericMaterial);
}

void ArtifactDetailWindow::OpenReinforceWindow(Action<> onReinforced) {
  const Action<> refresh(this, [this, onReinforced] {
    ShowOwned();
    onReinforced();
  });
  const Action<> closeIfTakenOff(this, [this] {
    if (_equipUserUnitId != 0 && !UserArtifactManager::WornBy(_equipUserUnitId)) Close();
  });
  ShowWindow<ArtifactReinforceWindow>(_artifactId, refresh).Then(closeIfTakenOff);
}

Task<> ArtifactDetailWindow::TakeOff() {
  SoundManager::Inst()->PlayButtonSE();
  co_await UserArtifactManager::SendTakeOffArtifactRequest(_equipUserUnitId).With(token());
  Common::Inst()->WindowManager->CloseAllWindow().Forget();
}
