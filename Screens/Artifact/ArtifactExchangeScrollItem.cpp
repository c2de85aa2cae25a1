#include "Screens/Artifact/ArtifactExchangeScrollItem.h"

#include "Screens/Artifact/ArtifactDetailWindow.h"
#include "Screens/Artifact/ExchangeArtifactWindow.h"
#include "Screens/Artifact/UserArtifactManager.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/Icon/ArtifactIcon.h"
#include "Scripts/Common/MasterData/MstArtifact.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/ConstUIColor.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/UserArtifact.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Const/EquipmentConst.h"
#include "Scripts/Const/UnitConst.h"

using namespace Engine;

COMPONENT(ArtifactExchangeScrollItem)
FIELDS_IN(ArtifactExchangeScrollItem, Component, _labelBg, _artifactIcon, _txtArtifactName, _txtSlotCount,
          _txtLabelText, _txtAnotherControl, _btnEquip, _btnAnotherControl, _alreadyEquipLabel)

static int SlotsOf(const MstArtifact& artifact) {
  return EquipmentConst::GetArtifactSlotNum(UserArtifactManager::LevelOf(artifact.artifact_id),
                                            artifact.max_slot_num);
}

static void GoAndGet(int storyId) {
  if (!ContentLock::Admit(AppConstData::ContentRelease::ContentID::CONTENT_ID_GALGE_TOP)) return;
  SoundManager::Inst()->PlayButtonSE();
  Common::Inst()->WindowManager->CloseAllWindow().Forget();
  ScreenFlows::Open(ScreenName::Galge_Top, {{"galge_id", storyId}}).Forget();
}

ArtifactExchangeScrollItem::State ArtifactExchangeScrollItem::StateOf(const MstArtifact& artifact,
                                                                      const UserUnit& unit) {
  if (!UserData::Inst().USER_ARTIFACT_LIST.Contains(artifact.artifact_id)) return State::GO_AND_GET;
  if (UserArtifactManager::WornBy(unit.user_unit_id) == artifact.artifact_id) return State::ALREADY_EQUIPPED;
  if (!UserArtifactManager::CanWear(artifact, unit)) return State::CANNOT_EQUIP;
  return std::ssize(UserArtifactManager::WearersOf(artifact.artifact_id)) < SlotsOf(artifact)
             ? State::EQUIP
             : State::EXCHANGE;
}

void ArtifactExchangeScrollItem::Set(const MstArtifact& artifact, const UserUnit& unit, bool isGoingToGet) {
  const int id = artifact.artifact_id, level = UserArtifactManager::LevelOf(id);
  const int64_t userUnitId = unit.user_unit_id;
  _txtArtifactName->text = artifact.name;
  _artifactIcon->Set(id, level);
  _artifactIcon->SetOnClickEvent([=] { ShowWindow<ArtifactDetailWindow>(id, level); });
  _txtLabelText->text = "装着中アイドル";
  _txtSlotCount->text = Format("{0}<color=#6e647dbf>/{1}</color>", UserArtifactManager::WearersOf(id).size(),
                               SlotsOf(artifact));

  switch (StateOf(artifact, unit)) {
    case State::EQUIP:
      _btnEquip->object()->SetActive(true);
      return _btnEquip->OnlyOnClick(this, [=, this] { return Equip(id, userUnitId); });
    case State::EXCHANGE:
      return SetAnotherControl("交換", {this, [=] { ShowWindow<ExchangeArtifactWindow>(id, userUnitId); }});
    case State::ALREADY_EQUIPPED:
      _labelBg->color = ConstUIColor::SQUARE_BUTTON_SELECTED;
      return _alreadyEquipLabel->SetActive(true);
    case State::CANNOT_EQUIP:
      _txtLabelText->text = "";
      return SetAnotherControl("装着不可",
                               {this, [job = UnitConst::Job(artifact.category)] {
                                  Tell(Format("このチャームはポジションが{0}の\nアイドルのみ装着可能です。",
                                              UnitConst::GetJobText(job)));
                                }});
    case State::GO_AND_GET:
      _txtLabelText->text = artifact.acquire_description;
      _txtSlotCount->text = "";
      if (isGoingToGet)
        SetAnotherControl(_txtAnotherControl->text,
                          {this, [story = artifact.dungeon_id] { GoAndGet(story); }});
  }
}

void ArtifactExchangeScrollItem::SetAnotherControl(std::string text, Action<> onClick) {
  _txtAnotherControl->text = std::move(text);
  _btnAnotherControl->object()->SetActive(true);
  _btnAnotherControl->OnlyOnClick(this, onClick);
}

Task<> ArtifactExchangeScrollItem::Equip(int artifactId, int64_t userUnitId) {
  SoundManager::Inst()->PlayCommonSE("se_sys_equip_wear");
  co_await UserArtifactManager::EquipArtifact(artifactId, userUnitId).With(token());
  Common::Inst()->WindowManager->CloseAllWindow().Forget();
}
