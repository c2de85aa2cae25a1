#include "Screens/Preregister/PreregisterResultContainer.h"

#include "Libraries/Orrel/Utils/Prefs.h"
#include "Screens/Global/GlobalPanelTitleView.h"
#include "Screens/Preregister/PreregisterConst.h"
#include "Screens/Preregister/PreregisterDrawControls.h"
#include "Screens/Preregister/PreregisterKeepUnitIcon.h"
#include "Screens/Preregister/PreregisterSceneManager.h"
#include "Screens/Preregister/Window/PreregisterChangeUnitWindow.h"
#include "Screens/Preregister/Window/PreregisterDeleteUnitWindow.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CommonUIButton.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;
using namespace PreregisterConst;

COMPONENT(PreregisterResultContainer)
FIELDS_IN(PreregisterResultContainer, Component, _currentGachaResultIcon, _keepGachaKeepUnitIconArray,
          _buttonChangeArray, _noteDuplicate, _noteChoice, _drawControls, _buttonYes)

void PreregisterResultContainer::Init(Ptr<PreregisterSceneManager> parent) {
  _parentSceneManager = parent;
  _drawControls->Init(parent, [this] {
    if (!_parentSceneManager->IsPlayGacha())  // it would be refused, but only after she is decided on
      CreateConfirmWindow({this, &PreregisterResultContainer::DrawAgain});
  });
  _buttonYes->OnlyOnClick(this, [this] { CreateConfirmWindow({this, &PreregisterResultContainer::Finish}); });
  for (auto& card : object()->GetAll<PreregisterKeepUnitIcon>(true))
    card->SetOpenUnitDetailEvent([parent](int64_t unitId) { parent->OpenUnitDetail(unitId); });
  for (int slot = 1; auto& button : _buttonChangeArray) {
    button->Button()->OnlyOnClick(this, [this, slot] { Select(_changeIndex == slot ? 0 : slot); });
    ++slot;
  }
}

void PreregisterResultContainer::UpdateUI() {
  using enum PreregisterKeepUnitIcon::IconType;
  auto& data = _parentSceneManager->Data();
  _parentSceneManager->PanelTitleView()->Show({"ガチャリザルト", HeaderColorMode::GACHA}, true, false);
  _currentGachaResultIcon->Init(data.Drawn(), ICON_TYPE_GACHA_RESULT, data.GetMaxUnitLevel());
  for (int slot = 1; slot <= PreregisterData::KEEP_MAX; ++slot) {
    const auto* held = data.Held(slot);
    _keepGachaKeepUnitIconArray[slot - 1]->Init(held, ICON_TYPE_KEEP_UNSELECT, data.GetMaxUnitLevel());
    _buttonChangeArray[slot - 1]->Text()->text = held ? "入れ替える" : "キープする";
  }
  _drawControls->Show(data.GachaStatus);

  const bool isDuplicate = data.IsUnitDuplicate();
  _noteDuplicate->SetActive(isDuplicate);
  _noteChoice->SetActive(!isDuplicate);
  for (auto& button : _buttonChangeArray) button->SetInteractable(!isDuplicate);
  Select(0);
}
void PreregisterResultContainer::Select(int changeIndex) {
  _changeIndex = changeIndex;
  for (int slot = 1; auto& button : _buttonChangeArray) button->SetSelectButton(slot++ == changeIndex);
}
Task<> PreregisterResultContainer::PlayLevelUpAnimation(UserPreregisterGachaUnit before) {
  if (const size_t card = before.keep_number - 1; card < _keepGachaKeepUnitIconArray.size())
    co_await _keepGachaKeepUnitIconArray[card]->PlayLevelUpAnimation(before);
}

void PreregisterResultContainer::CreateConfirmWindow(Action<> onClickYes) {
  auto scene = _parentSceneManager;
  if (!scene->Data().IsResult()) return;  // she is decided on, and the next draw is on its way
  if (const int slot = _changeIndex)
    ShowWindow<PreregisterChangeUnitWindow>(scene->Data(), slot, onClickYes);
  else if (Prefs::Load<bool>(KEY_KEEP_GACHA_CONFIRM_SKIP) || scene->Data().IsUnitDuplicate())
    onClickYes();
  else
    ShowWindow<PreregisterDeleteUnitWindow>(scene->Data(), onClickYes);
}
Task<> PreregisterResultContainer::Confirm() {
  return _parentSceneManager->Request(
      "confirm", {{"result_index", _changeIndex},
                  {"skip_confirmation", Prefs::Load<bool>(KEY_KEEP_GACHA_CONFIRM_SKIP)}});
}
Task<> PreregisterResultContainer::DrawAgain() {
  _drawControls->SaveSkip();
  co_await Confirm();
  co_await _parentSceneManager->OnClickDrawGacha();
}
Task<> PreregisterResultContainer::Finish() {
  SoundManager::Inst()->PlayBGM(MUSIC_ID_HOME);
  co_await Confirm();
  _parentSceneManager->UpdateContainer();
}
