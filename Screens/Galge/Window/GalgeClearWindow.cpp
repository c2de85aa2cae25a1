#include "Screens/Galge/Window/GalgeClearWindow.h"

#include "Screens/BattleResult/BattleResultUnitPuppet.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/CongratulationsController.h"

using namespace Engine;

COMPONENT(GalgeClearWindow)
FIELDS_IN(GalgeClearWindow, VantorWindow, _congratulations, _contentGroup, _buttonClose, _rewardRoot, _puppet,
          _titleText, _unitName)

void GalgeClearWindow::Init(const WindowParam& windowParam) {
  _congratulations->Celebrate(windowParam.ShowUnitId, _contentGroup, _buttonClose).Forget();
  SoundManager::Inst()->PlayCommonSE("se_sys_unit_evolution_1");
  _titleText->text = windowParam.TitleText;
  if (auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(windowParam.ShowUnitId))
    _unitName->text = unit->name;
  for (auto& gift : windowParam.RewardList) GiftIcon::Create(_rewardRoot)->Init(gift, IconSize::RESULT);
  _puppet->Open(windowParam.ShowUnitId, "happy", "");
}
