#include "Screens/Galge/Window/GalgeClearWindow.h"

#include "Screens/BattleResult/BattleResultUnitPuppet.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Sound/Voice/UtilSystemVoice.h"
#include "Scripts/Common/UI/CongratulationsController.h"

using namespace Engine;

COMPONENT(GalgeClearWindow)
FIELDS_IN(GalgeClearWindow, VantorWindow, _congratulations, _contentGroup, _buttonClose, _rewardRoot, _puppet,
          _titleText, _unitName)

void GalgeClearWindow::Init(const WindowParam& windowParam) {
  Celebrate(windowParam.ShowUnitId).Forget();
  SoundManager::Inst()->PlayCommonSE("se_sys_unit_evolution_1");
  _titleText->text = windowParam.TitleText;
  if (auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(windowParam.ShowUnitId))
    _unitName->text = unit->name;
  for (auto& gift : windowParam.RewardList) GiftIcon::Create(_rewardRoot)->Init(gift, IconSize::RESULT);
  _puppet->Open(windowParam.ShowUnitId, "happy", "");
}
Task<> GalgeClearWindow::Celebrate(int unitId) {
  _buttonClose->interactable = false;
  _congratulations->AnimationEndEvent.Add(
      this, [this, unitId] { UtilSystemVoice::PlayVoiceCongratulationsByUnitId(unitId, token()); });
  co_await _congratulations->Reveal(_contentGroup);
  _buttonClose->interactable = true;
}
