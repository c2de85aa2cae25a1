#include "Screens/Preregister/PreregisterDrawControls.h"

#include "Libraries/Orrel/Utils/Prefs.h"
#include "Screens/Preregister/PreregisterConst.h"
#include "Screens/Preregister/PreregisterSceneManager.h"
#include "Scripts/Common/UI/CheckBoxButton.h"

using namespace Engine;
using PreregisterConst::KEY_KEEP_GACHA_RESULT_ANIM_SKIP;

COMPONENT(PreregisterDrawControls)
FIELDS_IN(PreregisterDrawControls, Component, _buttonGacha, _txtGachaLeftCount, _txtGachaRecoverTime,
          _checkBoxButtonMovieSkip)

static constexpr const char* RECOVER_BUTTON_ON_MOVE_X = "Xでポストして回復する";

void PreregisterDrawControls::Init(Ptr<PreregisterSceneManager> scene, std::function<void()> onDraw) {
  _buttonGacha->OnlyOnClick(this, [scene, onDraw = std::move(onDraw)] {
    auto& data = scene->Data();
    if (data.IsEnd()) return;
    if (data.GachaStatus.DrawsLeft() > 0)
      onDraw();
    else if (!data.GachaStatus.is_accessed_x)
      scene->OnClickMoveX().Forget();
  });
}
void PreregisterDrawControls::Show(const UserPreregisterGachaStatus& status) {
  const int left = status.DrawsLeft();
  const bool isActive = left > 0 || !status.is_accessed_x;
  _buttonGacha->interactable = isActive;
  _txtGachaLeftCount->text =
      left > 0 ? Format("あと <size=32>{0}</size> 回", left) : RECOVER_BUTTON_ON_MOVE_X;
  _txtGachaLeftCount->object()->SetActive(isActive);
  _txtGachaRecoverTime->SetActive(!isActive);
  _checkBoxButtonMovieSkip->Initialize(Prefs::Load<bool>(KEY_KEEP_GACHA_RESULT_ANIM_SKIP));
}
void PreregisterDrawControls::SaveSkip() const {
  Prefs::Save(KEY_KEEP_GACHA_RESULT_ANIM_SKIP, _checkBoxButtonMovieSkip->IsOn());
}
