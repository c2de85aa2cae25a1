#include "Screens/Tower/Result/TowerResultContentBase.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Battle/BattleSeries.h"
#include "Screens/Tower/TowerAPI.h"
#include "Scripts/Common/UI/BattleResultPlayerExpView.h"
#include "Scripts/Common/UI/CheckBoxButton.h"
#include "Scripts/Common/UI/CommonUIButton.h"

using namespace Engine;

FIELDS_IN(TowerResultContentBase, Component, _rootCurrentStage, _textStage, _battleResultPlayerExpView,
          BtnHome, BtnNext, ChkBoxSkipPartyEdit)

void TowerResultContentBase::Setup(int campId, int sceneID, const APIResult& apiResult) {
  _sceneId = sceneID;
  BattleIndex = apiResult["user_battle"]["battle_index"].Or(0);
  BattleCount = apiResult["user_battle"]["battle_count"].Or(0);
  _currentMstTowerStageData.camp_id = campId;  // a replay may tell of no stage
  if (const auto stage = apiResult["BattleResult"]["MstTowerStageData"]; !stage.IsNil())
    stage.Into(_currentMstTowerStageData);
  SetupView();
}
void TowerResultContentBase::SetupView() {
  const bool isLive = !BattleSeries::IsReplay(), isBackground = BattleSeries::IsBackgroundLive();
  _battleResultPlayerExpView->ShowResultExpView(isLive);
  _rootCurrentStage->SetActive(isLive);
  if (isLive) {
    _battleResultPlayerExpView->SetupResultExpView();
    SetStageName();
  }
  ChkBoxSkipPartyEdit->Initialize(true);
  ChkBoxSkipPartyEdit->object()->SetActive(isBackground);
}
void TowerResultContentBase::SetStageName() {
  auto& stage = _currentMstTowerStageData;
  _textStage->text = Format("<size=24><color=#FAFAFABF>{0}</color> </size> {1}-{2}",
                            stage.camp_id == TowerAPI::MAIN_ROAD ? "ridezar" : "レーベルロード",
                            stage.section_id, stage.floor_id);
  if (BattleCount > 1) _textStage->text += Format("-{0}", BattleIndex + 1);
}

void TowerResultContentBase::InitButton(Ptr<CommonUIButton> button, ButtonProcType type, const char* label) {
  if (label) button->Text()->text = label;
  button->object()->SetActive(type != ButtonProcType::HIDDEN);
  button->onClick().Add(this, [this, type] { OnClick(type); });
}
void TowerResultContentBase::InitReplayButtons() {
  InitButton(BtnHome, ButtonProcType::TOP, "戻る");
  InitButton(BtnNext, ButtonProcType::HIDDEN);
}
void TowerResultContentBase::OnClick(ButtonProcType type) {
  using enum ButtonProcType;
  if (type == TOP) {
    BattleSeries::TryBackWithAbortConfirm(
        {this, [this] { TowerAPI::ReloadScene({{"camp_id", _currentMstTowerStageData.camp_id}}); }});
  } else if (type == ON_TOP_WITH_NEXT && OnTopWithNext) {
    BattleSeries::TryBackWithAbortConfirm({this, OnTopWithNext});
  } else if (type == ON_BATTLE) {
    const bool skipsPartyEdit = ChkBoxSkipPartyEdit->object()->active() && ChkBoxSkipPartyEdit->IsOn();
    if (auto start = skipsPartyEdit ? OnBattleWithoutPartyEdit : OnBattle) start();
  } else if (type == CLOSE) {
    CloseAsync().Forget();
  }
}
Task<> TowerResultContentBase::CloseAsync() {
  if (OnClose) co_await OnClose().With(token());
  BattleSeries::TryBackWithAbortConfirm({this, [this] { ScreenChanger::Current()->Remove(_sceneId); }});
}
