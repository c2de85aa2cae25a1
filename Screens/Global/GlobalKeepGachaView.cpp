/*
 * Shows the button to the "KeepGacha" scene and the number of draws left.
 */
#include "Screens/Global/GlobalKeepGachaView.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

COMPONENT(GlobalKeepGachaView)
FIELDS_IN(GlobalKeepGachaView, Component, _txtKeepGachaCount, _btnKeepGacha)

void GlobalKeepGachaView::Initialize() {
  _btnKeepGacha->object()->SetActive(false);
  _btnKeepGacha->OnlyOnClick(this, [] {
    Common::Inst()->SceneChanger->ChangeSceneFromLocal("KeepGacha", 0.1f, true, true);
    SoundManager::Inst()->PlayButtonSE();
  });
}
// Button and count are judged apart: id 3 with count 0 shows the button but hides the parent of
// the label, while id 0 hides the button whatever the count.
void GlobalKeepGachaView::SetKeepGachaView(int openKeepGachaID, int keepGachaCount) {
  _btnKeepGacha->object()->SetActive(openKeepGachaID > 0);
  _txtKeepGachaCount->text = Format("あと{0}回", keepGachaCount);
  _txtKeepGachaCount->object()->parent()->SetActive(keepGachaCount > 0);
}
